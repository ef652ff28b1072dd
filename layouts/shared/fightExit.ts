/** The way out of a run of fights, below the other signs at the right edge of the battle screen. */
import { iconButton, type Part } from '../kit/index.ts';

/** `offerExit(this.x_exitBtn, { text, leave })`. */
export const fightExit = (as = 'x_exitBtn'): Part =>
  iconButton(as, 'Fight/leaveRun.png', { kind: 'roundButton', sign: 'exit-door:red', right: 14, top: 239, w: 64 });
