import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';

const TOO_FAST = 7;
/** The shortest time between two steps, in ms. */
const PAUSE = 500;

/** Where the player is in a codex. It outlives the screens. */
export class Browsing {
  /** The entries in the order in which the board last showed them. */
  ids: readonly number[] = [];
  chosen = 0;
  /** How far the board is scrolled. */
  currVal = 0;
  #lastTime = 0;

  /** Chooses the previous or the next entry; the first follows the last. False if the choice stays as it is. */
  step(by: -1 | 1): boolean {
    if (TimeUtil.now() - this.#lastTime < PAUSE) {
      TipsControl.showById(TOO_FAST);
      return false;
    }
    this.#lastTime = TimeUtil.now();
    const at = this.ids.indexOf(this.chosen);
    const next = (at < 0 ? undefined : this.ids[at + by]) ?? this.ids.at(by < 0 ? -1 : 0);
    this.chosen = next ?? this.chosen;
    return next !== undefined;
  }
}

/** Puts the owned entries first, and keeps the order within both groups. */
export const ownedFirst = <Entry>(entries: readonly Entry[], isOwned: (entry: Entry) => boolean): Entry[] => [
  ...entries.filter(isOwned),
  ...entries.filter((entry) => !isOwned(entry)),
];
