import { deploy } from '../core/deploy.ts';
import { Http } from '../core/Http.ts';
import { stage } from '../ui/stage.ts';
import { DESIGN } from '../ui/views/BaseView.ts';
import { getSDK } from './channel/getSDK.ts';

/** The size of the screen in physical pixels. */
interface Size {
  readonly width: number;
  readonly height: number;
}

/** Fits the stage into a screen. On a tall screen, the stage also gets `share` of the extra height, at the top. */
export function fitInto(screen: Size, share: number): { scale: number; height: number; x: number; y: number } {
  const scale = Math.min(screen.width / DESIGN.width, screen.height / DESIGN.height);
  const isTall = scale < screen.height / DESIGN.height;
  const height = DESIGN.height + (isTall ? (screen.height / scale - DESIGN.height) * share : 0);
  return { scale, height, x: (screen.width - DESIGN.width * scale) / 2, y: screen.height - height * scale };
}

/** Starts the game once its page is open. */
export class Main {
  static #screen: Size = DESIGN;

  constructor(screen: Size & { onResize: () => void }) {
    Main.#screen = screen;
    screen.onResize = Main.refreshSize;
  }

  onConfigLoaded(): void {
    Main.refreshSize();
    Http.initPath();
    getSDK().init();
  }

  /** Called when the size of the screen has changed, or how much of it the player wants the game to fill. */
  static refreshSize(): void {
    const { scale, height, x, y } = fitInto(Main.#screen, deploy.scale);
    const isMoved = x !== stage.x || scale !== stage.scaleX;
    stage.scale = scale;
    stage.pos(x, y);
    if (height !== stage.height) stage.height = height;
    // Grounds that reach beyond the stage's sides have to follow.
    else if (isMoved) stage.emit('resize', stage);
  }
}
