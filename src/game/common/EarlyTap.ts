import { timer } from '../../engine/timer.ts';
import type { LateState } from './Told.ts';
import { sayNotLoaded } from './whenKnown.ts';
import { inSight } from './whileHere.ts';

/** Ms for which a tap waits. A player who has waited longer has turned to something else. */
const PATIENCE = 5000;

/**
 * After a login, the server may tell late how many tries the player has left, or which window a button leads to. A tap
 * waits for that, as long as the player stays where he has tapped. If the server doesn't tell it in time, he reads so:
 *
 *     readonly #tap = new EarlyTap(this, () => season().told);
 *     // in touchTapHandler
 *     this.#tap.take(() => season().challenge());
 *
 * So a service mustn't forget the state when it sends a purchase: the player's next tap would wait for the answer, and
 * then buy a second time.
 */
export class EarlyTap {
  /** The view with the button; or its service, if the button stands in several windows. */
  readonly #owner: object;
  readonly #state: () => LateState;
  #act = (): void => {};
  #since = 0;
  #place: ReturnType<typeof inSight>;

  constructor(owner: object, state: () => LateState) {
    this.#owner = owner;
    this.#state = state;
  }

  /** A later tap takes the place of one that still waits. */
  take(act: () => void): void {
    timer.clear(this.#owner, this.#look);
    if (this.#state().isKnown) {
      act();
      return;
    }
    this.#act = act;
    this.#since = timer.now;
    this.#place = inSight();
    // If the owner is a view, the wait ends when it closes.
    timer.everyFrames(1, this.#owner, this.#look);
    this.#state().ask();
  }
  readonly #look = (): void => {
    const isThere = this.#place === inSight();
    const isWaiting = isThere && timer.now <= this.#since + PATIENCE;
    const { isKnown } = this.#state();
    if (isWaiting && !isKnown) return;
    timer.clear(this.#owner, this.#look);
    if (isWaiting) this.#act();
    else if (isThere) sayNotLoaded(this.#since);
  };
}
