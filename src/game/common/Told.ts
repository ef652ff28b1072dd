import { Freshness } from '../../core/Freshness.ts';
import { SocketControl } from '../../core/SocketControl.ts';
import { inBackground } from '../../engine/background.ts';

/** What the server tells some time after the login, or only when it is asked. */
export interface LateState {
  readonly isKnown: boolean;
  ask(): void;
}

/** Each refusal is a toast, so a server that keeps refusing is left alone. */
const MOST_TRIES = 3;

/**
 * Such a state together with its request. Its service renews it in the reply, and whoever has to wait for it gets it as
 * it is:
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
   * For a red dot that lacks it, where nobody else asks. Dots are worked out often: it asks again only when its request
   * has ended.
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
