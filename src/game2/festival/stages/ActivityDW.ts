/*
 * Draws the fair's page from the state that `ActivityDWService` keeps. `init` sets up what stays
 * the same and the buttons, then calls `recvMsg`, which draws all that can change. A tap on the
 * work button only asks the service; when the reply is in, the service sends `DW_DO_TASK`, and the
 * page draws itself anew. Awards are claimed in the two panels opened from here, and the page
 * hears of them by message too.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, getInstance2, makeView, registerView } from '../../../core/registry.ts';
import { textSetting } from '../../../core/settings.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { showCurrencies, showTimeLeft } from '../../../game/activity/page.ts';
import { previewAward } from '../../../game/common/AwardPreview.ts';
import { showCost } from '../../../game/common/cost.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, sceneView } from '../../../ui/views/scenes.ts';
import { festivalItem, goalKind, workPrice } from './ActivityDWService.ts';

const PLACES = 6;
const festival = () => getInstance2('ActivityDWService');

/** A place at the fair's long table. It shows the stage's own picture once the stage's progress is `num`. */
interface Desk {
  id: number;
  num: number;
}
class ActivityDWItem extends sceneItem('Game2/ActivityDW/ActivityDWItem')<Desk> {
  override dataChange({ id, num }: Desk): void {
    this.x_icon.skin = festival().deskOf(id, num);
  }
}

/** The page of the fair, with the stage on which the player works. */
export class ActivityDW extends sceneView('Game2/ActivityDW/ActivityDW') {
  /**
   * Read once, before `#showStage` first changes the width. Read later, it would be the width of a
   * partly filled bar, and the bar would shrink with each refresh.
   */
  readonly #full = this.x_progress.width;

  override init(): void {
    showTimeLeft(this.x_time, this.activityId);
    showCurrencies(this.activityId, [festivalItem()]);
    this.x_reward.show(textSetting('dw_reward_show'));
    onTap(this.x_workBtn, () => festival().getDoTask());
    onTap(this.x_stages, () => getInstance('ViewControl').addSmallPanel(makeView('ActivityDWStAward')));
    onTap(this.x_tasks, () => getInstance('ViewControl').addSmallPanel(makeView('ActivityDWTask')));
    onTap(this.x_rewards, () => previewAward({ title: T.DW1, note: T.DW2, award: allRewards() }));
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.DW_DO_TASK);
    this.addMessage(MsgCMD.DW_GET_STAWARD);
    this.addMessage(MsgCMD.DW_ZERO_REFRESH);
    this.addMessage(MsgCMD.ACTIVITY_STATE);
    this.addMessage(MsgCMD.GOOD_NUM_REFRESH);
  }
  override recvMsg(): void {
    this.#showStage();
    showCost(this.price, workPrice(), { held: true });
    this.x_workRed.visible = festival().canWork();
    this.x_stagesRed.visible = festival().hasClaimable(goalKind.stage);
    this.x_tasksRed.visible = festival().hasClaimable(goalKind.task);
    this.x_title.visible = festival().isGetTitle;
  }
  #showStage(): void {
    const stage = festival().getSelected();
    // A run without stages has none to show, but `recvMsg` still draws the price and the marks.
    if (!stage) return;
    const done = festival().getNumById(stage.id, goalKind.stage);
    const need = festival().getTaskNumById(stage.id, goalKind.stage);
    // Spreads the stage's need evenly over the places, rounded up. With a need of 10 the places
    // turn at 2, 4, 5, 7, 9 and 10, so at a progress of 4 the first two show this stage's picture
    // and the others that of the stage before.
    const desks = Array.from({ length: PLACES }, (_, i) => ({
      id: stage.id,
      num: Math.ceil((need * (i + 1)) / PLACES),
    }));
    this.x_stage.text = festival().isGetAll() ? T.DW_ALL_DONE : fillIn(T.DW_STEP, [festival().getOrder(stage)]);
    this.x_stageName.text = stage.name;
    this.x_bubble.skin = stage.bubbleRes;
    this.x_num.text = `${done}/${need}`;
    // Progress beyond the need must not push the bar past its full width: 12 of 10 counts as 1.
    this.x_progress.width = this.#full * Math.min(1, done / need);
    EuiUtil.setListData(this.x_desks, ActivityDWItem, desks);
  }
}
registerView('ActivityDW', ActivityDW);

const allRewards = (): string =>
  Table.getAll('dwRandomRewardConfig')
    .map(({ reward }) => reward)
    .join('#');
