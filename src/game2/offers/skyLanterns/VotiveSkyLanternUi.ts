/*
 * Draws the lanterns of the activity and keeps them in step with the service, which holds their
 * states and tasks. Each message redraws all lanterns, while upDate goes over the task plates
 * alone. A tap notes its time in a map that the plates are shown by, then either opens the wish
 * panel for a lit lantern or shows a tip.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, getInstance2, makeView, registerView } from '../../../core/registry.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import { showTimeLeft } from '../../../game/activity/page.ts';
import { showAward } from '../../../game/common/AwardStrip.ts';
import { fillIn, TipsControl } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { paintEnough } from '../../../ui/tools/paintEnough.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { type Lantern, lanternState } from './VotiveSkyLanternService.ts';

const TIP_NOT_LIT = 264;
/** Ms for which a lantern's task shows after a tap. */
const TASK_SHOWN = 5000;
/**
 * Gives img1 as the picture of a lit lantern and img6 as that of an unlit one, in the order of the
 * names on the left.
 */
const [LIT, UNLIT] = [1, 6].map((number) => `VotiveSkyLantern/VotiveSkyLantern_img${number}.png`) as [string, string];
const service = () => getInstance2('VotiveSkyLanternService');

/** The page with the sky lanterns. */
export class VotiveSkyLanternUi extends sceneView('Game2/VotiveSkyLantern/VotiveSkyLantern') {
  /**
   * The six families run in parallel: the lantern with site 1 has its parts at index 0 of each, so
   * a site is lowered by one before it is looked up.
   */
  readonly #icons = family(this, 'x_propRT');
  readonly #lanterns = family(this, 'x_xuyuan');
  readonly #wished = family(this, 'x_yixuyuan');
  readonly #plates = family(this, 'x_taskImg');
  readonly #names = family(this, 'x_huoyue');
  readonly #values = family(this, 'x_val');
  /** When each lantern was tapped last, by its site. */
  readonly #tapped = new Map<number, number>();

  override init(): void {
    this.x_syLab0.text = T.HUODONGTIME;
    showTimeLeft(this.x_syTime0, this.activityId);
    this.x_syLab1.text = T.SKYLANTERN_5;
    this.x_lab1.text = T.SKYLANTERN_6;
    this.x_lab2.text = T.SKYLANTERN_7;
    onTap(this.x_again, () => service().reset());
    this.refresh();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.SKYLANTERN_MSG);
    this.addMessage(MsgCMD.SKYLANTERN_DIANLIANG);
    this.addMessage(MsgCMD.SKYLANTERN_RESET);
    // The timer is what makes a plate go away by itself: upDate checks the age of the tap again
    // without waiting for a message.
    TimeUtil.addTimer(this);
    // Asked last, when the three messages are already listened for, so that the answer finds the
    // page ready to redraw.
    service().getMsg();
  }
  override recvMsg(): void {
    this.refresh();
  }
  upDate(): void {
    this.#showTasks();
  }

  refresh(): void {
    for (const lantern of service().getTaskArr()) this.#showLantern(lantern);
    this.x_synum.text = service().getSurplusXuYuanNum();
    this.#showTasks();
  }
  #showLantern(lantern: Lantern): void {
    const at = lantern.site - 1;
    const [icon, button, wished] = [this.#icons[at], this.#lanterns[at], this.#wished[at]];
    // A lantern whose site has no matching parts on the page is passed over, and the others are
    // still drawn.
    if (!icon || !button || !wished) return;
    const state = service().getStateByDL(lantern.id);
    showAward(icon, lantern.award);
    wished.visible = state === lanternState.wished;
    button.visible = !wished.visible;
    // A wished lantern would get the lit picture here too, but its button has just been hidden.
    button.skin = state === lanternState.unlit ? UNLIT : LIT;
    onTap(button, () => this.#tap(lantern));
  }
  #tap(lantern: Lantern): void {
    const state = service().getStateByDL(lantern.id);
    // Noted for lit lanterns as well, so their plate also turns up, with the next upDate or
    // refresh rather than at once.
    this.#tapped.set(lantern.site, TimeUtil.now());
    if (state === lanternState.lit) {
      getInstance('ViewControl').addSmallPanel(makeView('VotiveSkyLanternTiShi', lantern));
    } else {
      TipsControl.showById(TIP_NOT_LIT);
      this.#showTasks();
    }
  }

  #showTasks(): void {
    for (const lantern of service().getTaskArr()) {
      const at = lantern.site - 1;
      const [plate, name, value] = [this.#plates[at], this.#names[at], this.#values[at]];
      const task = service().taskOf(lantern);
      if (!plate || !name || !value) continue;
      // A tap at 10,000 ms shows the plate until 14,999; at 15,000 the difference is 5000, no
      // longer below the limit. An untapped lantern counts as tapped at 0, which is long ago. This
      // is set before the check for a missing task, so that a plate without one is hidden.
      plate.visible = task !== undefined && TimeUtil.now() - (this.#tapped.get(lantern.site) ?? 0) < TASK_SHOWN;
      if (!task) continue;
      name.text = task.name;
      value.text = fillIn(T.CLAIM_PROGRESS, [task.have, task.need]);
      paintEnough(value, task.have >= task.need);
    }
  }
}
registerView('VotiveSkyLanternUi', VotiveSkyLanternUi);
