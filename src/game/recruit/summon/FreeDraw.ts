import { TimeUtil } from '../../../core/TimeUtil.ts';

/** The free single draw of a summon. Only the server says whether there is one. */
export class FreeDraw {
  readonly #next: () => number;
  #asked = 0;

  /** `next` is 0 while there is one. Ours: otherwise it tells when the next one comes, in ms. */
  constructor(next: () => number) {
    this.#next = next;
  }
  get isThere(): boolean {
    return this.#next() === 0;
  }
  /** True once for each time that has come: then the state has to be asked for anew. */
  hasCome(): boolean {
    const next = this.#next();
    if (next === 0 || next > TimeUtil.now() || next === this.#asked) return false;
    this.#asked = next;
    return true;
  }
}
