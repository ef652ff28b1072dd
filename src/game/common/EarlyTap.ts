import { getInstance } from '../../core/registry.ts';
import { timer } from '../../engine/timer.ts';
import type { LateState } from './whenKnown.ts';

/** ms; whoever has waited longer has turned to something else. */
const PATIENCE = 5000;

/**
 * After a login, the server may tell late how many tries the player has left. A tap on what takes one waits for that, as
 * long as the player waits at the window:
 *
 *     readonly #tap = new EarlyTap(this, { isKnown: () => season().told.isKnown, ask: () => season().getMsg() });
 *     // in touchTapHandler
 *     this.#tap.take(() => season().challenge());
 */
export class EarlyTap {
  readonly #view: object;
  readonly #state: LateState;
  #act = (): void => {};
  #waitsUntil = 0;

  constructor(view: object, state: LateState) {
    this.#view = view;
    this.#state = state;
  }

  /** A later tap takes the place of one that still waits. */
  take(act: () => void): void {
    timer.clear(this.#view, this.#look);
    if (this.#state.isKnown()) {
      act();
      return;
    }
    this.#act = act;
    this.#waitsUntil = timer.now + PATIENCE;
    // It ends with the view.
    timer.everyFrames(1, this.#view, this.#look);
    this.#state.ask();
  }
  readonly #look = (): void => {
    const isWaiting = timer.now <= this.#waitsUntil && !getInstance('ViewControl').smallPanel.numChildren;
    const isKnown = this.#state.isKnown();
    if (isWaiting && !isKnown) return;
    timer.clear(this.#view, this.#look);
    if (isWaiting) this.#act();
  };
}
