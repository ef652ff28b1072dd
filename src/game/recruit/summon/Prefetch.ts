import { SocketControl } from '../../../core/SocketControl.ts';

/** Each refusal is a toast, so a server that keeps refusing is left alone. */
const MOST_TRIES = 3;

/** Fetches the state that a red dot lacks. Dots are worked out often: it asks again only when its request has ended. */
export class Prefetch {
  #tries = 0;

  ask(send: () => void): void {
    const mayBeWaiting = this.#tries > 0 && !SocketControl.isIdle;
    if (SocketControl.isClose || mayBeWaiting || this.#tries >= MOST_TRIES) return;
    this.#tries += 1;
    send();
  }
}
