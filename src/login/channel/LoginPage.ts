import { loader } from '../../engine/Loader.ts';
import type { Touch } from '../../engine/Node.ts';
import { timer } from '../../engine/timer.ts';
import { sceneView } from '../../ui/views/scenes.ts';
import { gamePage } from '../gamePage.ts';
import { bringToLife, coverScreen } from '../scenery.ts';

/** The first screen: the player signs in with the channel. */
export class LoginPage extends sceneView('SelectService/SignIn') {
  readonly #signIn: () => void;

  constructor(signIn: () => void) {
    super();
    this.isMainPanel = false;
    this.#signIn = signIn;
    bringToLife(this.bgImg);
    loader.load([this.bgImg.skin, this.btn.skin], { priority: 0 });
    timer.onStep(this.#reveal);
  }
  /** Uncovers the game once its landscape is drawn or known to be missing. Until then, the page shows its own. */
  readonly #reveal = (): void => {
    if (this.bgImg.isPending || this.btn.isPending) return;
    timer.offStep(this.#reveal);
    gamePage.show();
  };
  override refreshSize(): void {
    super.refreshSize();
    if (this.stage) coverScreen(this.bgImg);
  }
  override touchTapHandler({ target }: Touch): void {
    if (target === this.btn) this.#signIn();
  }
}
