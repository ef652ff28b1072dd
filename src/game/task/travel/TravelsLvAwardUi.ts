/*
 * Lists the travel levels that carry an award and lets the player claim them. The panel keeps
 * nothing but the activity's id; levels and claim states are asked of TravelsLvService at each
 * redraw. A claim goes out through the service, whose reply sends TRAVELSVL_AWARD, and that
 * message draws the list again.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { TravelsLvAwardListBaseItem } from '../../../ui/cells.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { paintEnough } from '../../../ui/tools/paintEnough.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import type { TravelLevel } from './TravelsLvService.ts';

const travels = () => getInstance('TravelsLvService');

/**
 * The id travels with the row, because the service would otherwise fall back on its current
 * activity.
 */
interface LevelAward {
  config: TravelLevel;
  activityId: number;
}

class TravelsLvAwardList extends TravelsLvAwardListBaseItem<LevelAward> {
  override dataChange({ config, activityId }: LevelAward): void {
    const state = travels().getLvAward(config, activityId);
    this.x_list.show(config.award);
    this.x_timeLab.text = T.YIJIEYPUJI;
    this.x_timeLab1.text = config.lv;
    this.x_timeLab2.text = T.JI;
    paintEnough(this.x_timeLab1, travels().getLv(activityId) >= config.lv);
    // The claimed mark and the button exclude each other. An unreached level keeps its button, in
    // grey, and can still be tapped.
    this.x_getImg.visible = state === 'claimed';
    this.x_btn.visible = state !== 'claimed';
    this.x_redImg.visible = state === 'claimable';
    paintButton(this.x_btn, state === 'claimable' ? 'yellow' : 'grey');
    // The state is worked out anew at the tap, since it may have changed after the row was drawn.
    onTap(this.x_btn, () => {
      if (travels().getLvAward(config, activityId) === 'claimable') travels().intoLvAward(config.id, activityId);
      else TipsControl.show(T.DENGJIBUZU);
    });
  }
}

/** The awards of the travel levels; opened with the activity's id. */
export class TravelsLvAwardUi extends smallPanel('TravelsLv/TravelsLvAward')<number> {
  override initData(): void {
    this.recvMsg();
  }
  /**
   * Claims send the first message. The second tells of new points, which can raise the level and
   * so make more rows claimable.
   */
  override addViewHandler(): void {
    this.addMessage(MsgCMD.TRAVELSVL_AWARD);
    this.addMessage(MsgCMD.TRAVELSLV_MSG);
  }
  override recvMsg(): void {
    const activityId = this.data;
    const levels = travels().showLvAward(activityId);
    this.x_list.setData(
      levels.map((config) => ({ config, activityId })),
      TravelsLvAwardList,
    );
  }
}
registerView('TravelsLvAwardUi', TravelsLvAwardUi);
