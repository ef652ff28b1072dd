import { Freshness } from '../../core/Freshness.ts';
import { SocketControl } from '../../core/SocketControl.ts';
import { inBackground } from '../../engine/background.ts';

/** Each refusal is a toast, so a server that keeps refusing is left alone. */
const MOST_TRIES = 3;

/**
 * State that a red dot lacks, and that nobody else fetches:
 *
 *     if (!this.#told.isKnown) this.#told.ask(() => this.getMsg());
 *
 * Dots are worked out often: it asks again only when its request has ended.
 */
export class Prefetch extends Freshness {
  readonly #asked = new Freshness();
  #tries = 0;

  ask(send: () => void): void {
    if (!this.#asked.isKnown) this.#tries = 0;
    const mayBeWaiting = this.#tries > 0 && !SocketControl.isIdle;
    if (SocketControl.isClose || mayBeWaiting || this.#tries >= MOST_TRIES) return;
    this.#asked.renew();
    this.#tries += 1;
    inBackground(send);
  }
  override renew(): void {
    super.renew();
    this.#tries = 0;
  }
}
