import { deploy } from '../core/deploy.ts';
import { TextInput } from '../engine/TextInput.ts';
import { timer } from '../engine/timer.ts';
import type { BaseSmallPanel } from './views/BaseSmallPanel.ts';

/** Ms for which the screen has to be free: whatever a closed pop-up, a fight or a reply leads to has opened by then. */
const CALM = 400;

const reasons = [() => TextInput.isTyping];

/** Keeps pop-ups that come by themselves waiting while `isBusy`. A watched fight and an open pop-up always do so. */
export function holdPopUps(isBusy: () => boolean): void {
  reasons.push(isBusy);
}

interface Turn {
  /** Makes the pop-up when its turn has come; undefined if there is no longer a reason for it. */
  make(): BaseSmallPanel | undefined;
  /** Called if the player leaves the game before the pop-up's turn. */
  drop?(): void;
}

/** The queue of pop-ups that come by themselves. Each waits until nothing else has the player's attention. */
export class PopUpTurns {
  #waiting: Turn[] = [];
  readonly #isFree: () => boolean;
  readonly #show: (panel: BaseSmallPanel) => void;

  constructor(isFree: () => boolean, show: (panel: BaseSmallPanel) => void) {
    this.#isFree = isFree;
    this.#show = show;
  }

  add(turn: Turn, isNext = false): void {
    if (deploy.isQuiet) {
      turn.drop?.();
      return;
    }
    this.#waiting[isNext ? 'unshift' : 'push'](turn);
    this.wait();
  }
  clear(): void {
    for (const { drop } of this.#waiting.splice(0)) drop?.();
  }

  /** Lets the next one come once the screen has been free for a while. Also called when a pop-up has closed. */
  wait(): void {
    if (this.#waiting.length) timer.once(CALM, this, this.#showNext);
  }
  #showNext(): void {
    if (!this.#isFree() || reasons.some((isBusy) => isBusy())) {
      this.wait();
      return;
    }
    let next: BaseSmallPanel | undefined;
    while (!next && this.#waiting.length) next = this.#waiting.shift()?.make();
    if (next) this.#show(next);
  }
}
