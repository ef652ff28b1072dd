/*
 * Asks about one lit lantern in a small panel. The yes button passes the wish to the service and
 * leaves the panel open; the no button closes it. After the wish, one of three messages leads to
 * recvMsg, which closes the panel once the service reports another state than lit.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance2, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { spaced } from '../../../engine/text/spaced.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { type Lantern, lanternState } from './VotiveSkyLanternService.ts';

const service = () => getInstance2('VotiveSkyLanternService');

/** Asks whether the player makes his wish on a lantern. */
export class VotiveSkyLanternTiShi extends smallPanel('Game2/VotiveSkyLantern/VotiveSkyLanternTiShi')<Lantern> {
  /**
   * Kept because recvMsg is handed no lantern and has to ask the service for the state again.
   */
  #lampId = 0;

  override addViewHandler(): void {
    const { SKYLANTERN_MSG, SKYLANTERN_DIANLIANG, SKYLANTERN_RESET } = MsgCMD;
    this.addMessage(SKYLANTERN_MSG, SKYLANTERN_DIANLIANG, SKYLANTERN_RESET);
  }
  override initData(lantern: Lantern): void {
    this.#lampId = lantern.id;
    this.x_title.text = T.XUYUANRENWU;
    this.x_noLab.text = T.ZAIXIANGXIANG;
    this.x_yesLab.text = spaced(T.XUYUAN);
    onTap(this.x_yes, () => service().dianLiang(lantern.id));
    onTap(this.x_no, () => this.cost());
    const task = service().taskOf(lantern);
    // The buttons are wired before this point, so a lantern without a task can still be answered;
    // just its two task labels stay unfilled.
    if (!task) return;
    this.x_lab1.text = task.name + T.SKYLANTERN_9;
    this.x_lab2.text = fillIn(T.CLAIM_PROGRESS, [task.have, task.need]);
    this.x_lab2.color = task.have >= task.need ? '#009b04' : '#ff0000';
  }
  /** Closes once the wish is made, or a new day has put the lantern out. */
  override recvMsg(): void {
    if (service().getStateByDL(this.#lampId) !== lanternState.lit) this.cost();
  }
}
registerView('VotiveSkyLanternTiShi', VotiveSkyLanternTiShi);
