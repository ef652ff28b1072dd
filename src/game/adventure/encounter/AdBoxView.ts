/*
 * Lets the player open a chest at a chest checkpoint: the first tap on one changes its picture,
 * reports the checkpoint to `AdManager` and closes the pop-up 500 ms later. `isClict` makes
 * further taps in that time do nothing, as each would report the checkpoint again. Removal clears
 * the `isClick` that was set on opening.
 */
import { getInstance, registerView } from '../../../core/registry.ts';
import { family } from '../../../engine/family.ts';
import type { Touch } from '../../../engine/Node.ts';
import { timer } from '../../../engine/timer.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { checkpointKind } from '../checkpoints.ts';
import { SEE_CHOICE, showStranger } from './stranger.ts';

/** Three chests. Which one is opened makes no difference. */
export class AdBoxView extends smallPanel('Adventure/AdBoxView') {
  isClict = false;

  override initData(): void {
    showStranger(this.x_img);
  }

  override touchTapHandler({ target }: Touch): void {
    const chest = family(this, 'x_btn').find((it) => it === target);
    if (!chest || this.isClict) return;
    this.isClict = true;
    chest.skin = 'Adventure/Box/ad_box1.png';
    getInstance('AdManager').finishEvent(checkpointKind.chest);
    timer.once(SEE_CHOICE, this, this.cost);
  }

  override removeViewHandler(): void {
    getInstance('AdManager').isClick = false;
  }
}
registerView('AdBoxView', AdBoxView);
