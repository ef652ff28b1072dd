/*
 * Draws the list of level awards, in the order and with the states that the service gives. It is
 * drawn at the start and again with each message: new counts or claims, a change of the activity's
 * state, or a risen level. A row asks the service for its state when it is drawn.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { GradeSprintListBaseItem } from '../../../ui/cells.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { showTimeLeft } from '../../activity/page.ts';
import { showClaim } from '../../common/claimRow.ts';
import type { ClaimState } from '../../common/claimState.ts';
import type { SprintRow, SprintState } from './GradeSprintService.ts';

const service = () => getInstance('GradeSprintService');
/**
 * Two different reasons for not claiming look the same in a claim row; the tip and the button's
 * colour tell them apart.
 */
const shownAs: Record<SprintState, ClaimState> = {
  claimable: 'claimable',
  levelTooLow: 'unreached',
  noneLeft: 'unreached',
  claimed: 'claimed',
};

class GradeSprintList extends GradeSprintListBaseItem<SprintRow> {
  override dataChange(row: SprintRow): void {
    const state = service().getIdType(row);
    const claim = () => service().intoAward(row);
    // Both `claim` and `explain` call `intoAward`, which itself decides between sending the claim
    // and showing a tip.
    showClaim(this.claim, {
      title: row.text,
      award: row.award,
      progress: [getInstance('UserDataModel').userLv, row.lv],
      state: shownAs[state],
      words: T.LINGQU,
      claim,
      explain: claim,
    });
    if (state === 'noneLeft') paintButton(this.claim.button, 'yellow');
    this.x_left.text = `${T.HAISHENG} ${service().copiesLeft(row)} ${T.FENSHU}`;
  }
}

/** The page with the awards for levels. */
export class GradeSprintUi extends sceneView('GradeSprint/GradeSprint') {
  override init(): void {
    this.x_hbImg.skin = 'GradeSprint/GradeSprintImg2.jpg';
    this.x_timeLab.text = `${T.HUODONGSHIJIAN}:`;
    showTimeLeft(this.x_timeLab1, this.activityId);
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.DENGJICHONGCI);
    this.addMessage(MsgCMD.ACTIVITY_STATE);
    this.addMessage(MsgCMD.LEVEL_RISEN);
    // Comes after the subscriptions, because with fresh data `getMsg` sends the message at once.
    service().getMsg();
  }
  override recvMsg(): void {
    this.x_list.setData(service().showArr(), GradeSprintList);
  }
}
registerView('GradeSprintUi', GradeSprintUi);
