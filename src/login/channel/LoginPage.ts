import { loader } from '../../engine/Loader.ts';
import type { Touch } from '../../engine/Node.ts';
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
    loader.load([this.bgImg.skin, this.btn.skin], { priority: 0, done: gamePage.show });
  }
  override refreshSize(): void {
    super.refreshSize();
    if (this.stage) coverScreen(this.bgImg);
  }
  override touchTapHandler({ target }: Touch): void {
    if (target === this.btn) this.#signIn();
  }
}
