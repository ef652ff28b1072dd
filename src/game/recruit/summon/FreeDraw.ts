import { TimeUtil } from '../../../core/TimeUtil.ts';

/** The free single draw of a summon. Only the server says whether there is one. */
export class FreeDraw {
  readonly #next: () => number;
  #asked = 0;

  /** `next` gives 0 while a free draw is there. Ours: otherwise it gives the time of the next one, in ms. */
  constructor(next: () => number) {
    this.#next = next;
  }
  get isThere(): boolean {
    return this.#next() === 0;
  }
  /** True once when the time of the next free draw has come: only the server can say that it is there. */
  hasCome(): boolean {
    const next = this.#next();
    if (next === 0 || next > TimeUtil.now() || next === this.#asked) return false;
    this.#asked = next;
    return true;
  }
}
