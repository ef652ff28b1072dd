import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { timer } from '../../../engine/timer.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { checkpointKind } from '../checkpoints.ts';
import { showStranger } from './stranger.ts';

const AUTO_CLOSE = 3000;

/** A stranger meets the player. It is opened with the kind of checkpoint: a quiz or three chests follow. */
export class AdLiuBuView extends smallPanel('Adventure/AdLiuBuView')<number> {
  override initData(type: number): void {
    showStranger(this.x_img);
    this.x_lab.text = type === checkpointKind.quiz ? T.AD_QUIZ_GREETING : T.AD_CHEST_GREETING;
    if (getInstance('AdService').isAuto) timer.once(AUTO_CLOSE, this, this.cost);
  }

  /** Any tap goes on. */
  override touchTapHandler(): void {
    this.cost();
  }

  /** Opens the quiz or the chests. Nothing follows when all pop-ups are removed at once, which doesn't call this. */
  override cost(): void {
    const next = this.data === checkpointKind.quiz ? makeView('AdAnswerPanelUi') : makeView('AdBoxView');
    super.cost();
    getInstance('AdManager').isClick = true;
    getInstance('ViewControl').addSmallPanel(next);
  }

  override removeViewHandler(): void {
    getInstance('AdManager').isClick = false;
  }
}
registerView('AdLiuBuView', AdLiuBuView);
