import { deploy } from '../core/deploy.ts';
import { TextInput } from '../engine/TextInput.ts';
import { timer } from '../engine/timer.ts';
import type { BaseSmallPanel } from './views/BaseSmallPanel.ts';
import { viewEvents } from './views/viewEvents.ts';

/** For so long the screen has to be free, in ms. What follows a pop-up, a fight or a reply has opened by then. */
const CALM = 400;

const reasons = [() => TextInput.isTyping];

/** Enters what no pop-up may interrupt by itself, beside a watched fight and another pop-up. */
export function holdPopUps(isBusy: () => boolean): void {
  reasons.push(isBusy);
}

interface Turn {
  /** Makes the pop-up when its turn has come; nothing when there is no longer a reason for it. */
  make(): BaseSmallPanel | undefined;
  /** The player has gone before it came. */
  drop?(): void;
}

/** Pop-ups that come by themselves. Each waits until nothing else has the player's attention. */
export class PopUpTurns {
  #waiting: Turn[] = [];
  readonly #isFree: () => boolean;
  readonly #show: (panel: BaseSmallPanel) => void;

  constructor(isFree: () => boolean, show: (panel: BaseSmallPanel) => void) {
    this.#isFree = isFree;
    this.#show = show;
    viewEvents.on('popupClosed', this.#wait, this);
  }

  add(turn: Turn, isNext = false): void {
    if (deploy.isQuiet) {
      turn.drop?.();
      return;
    }
    this.#waiting[isNext ? 'unshift' : 'push'](turn);
    this.#wait();
  }
  clear(): void {
    for (const { drop } of this.#waiting.splice(0)) drop?.();
  }

  #wait(): void {
    if (this.#waiting.length) timer.once(CALM, this, this.#showNext);
  }
  #showNext(): void {
    if (!this.#isFree() || reasons.some((isBusy) => isBusy())) {
      this.#wait();
      return;
    }
    let next: BaseSmallPanel | undefined;
    while (!next && this.#waiting.length) next = this.#waiting.shift()?.make();
    if (next) this.#show(next);
  }
}
