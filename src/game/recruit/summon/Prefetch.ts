import { SocketControl } from '../../../core/SocketControl.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';

/** Ms after which a request has been given up. */
const PATIENCE = 12_000;
/** Each refusal is a toast, so a server that keeps refusing is left alone. */
const MOST_TRIES = 3;

/** Fetches the state that a red dot lacks. Dots are worked out often: it asks again only when no reply has come. */
export class Prefetch {
  #tries = 0;
  #nextTry = 0;

  ask(send: () => void): void {
    const now = TimeUtil.now();
    if (SocketControl.isClose || this.#tries >= MOST_TRIES || now < this.#nextTry) return;
    this.#tries += 1;
    this.#nextTry = now + PATIENCE;
    send();
  }
}
