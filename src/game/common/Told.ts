import { Freshness } from '../../core/Freshness.ts';
import { SocketControl } from '../../core/SocketControl.ts';
import { inBackground } from '../../engine/background.ts';

/** What the server tells some time after the login, or only when it is asked. */
export interface LateState {
  readonly isKnown: boolean;
  ask(): void;
}

/** How often red dots ask for the state: a server that keeps refusing is left alone until the next login. */
const MOST_TRIES = 3;

/**
 * State that the server tells late, with the request that asks for it. The service calls `renew` in the reply, and
 * views that have to wait for the state take the whole object:
 *
 *     readonly told = new Told(() => this.getMsg());
 *     // in a view
 *     readonly #tap = new EarlyTap(this, () => season().told);
 */
export class Told extends Freshness implements LateState {
  readonly ask: () => void;
  readonly #asked = new Freshness();
  #tries = 0;

  constructor(ask: () => void) {
    super();
    this.ask = ask;
  }

  /**
   * Asks in the background, for a red dot whose state nobody else asks for. Dots are worked out often, so it asks again
   * only when the last request has ended.
   */
  prefetch(): void {
    if (!this.#asked.isKnown) this.#tries = 0;
    const mayBeWaiting = this.#tries > 0 && !SocketControl.isIdle;
    if (SocketControl.isClose || mayBeWaiting || this.#tries >= MOST_TRIES) return;
    this.#asked.renew();
    this.#tries += 1;
    inBackground(this.ask);
  }
  override renew(): void {
    super.renew();
    this.#tries = 0;
  }
}
