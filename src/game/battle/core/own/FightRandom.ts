import { CERTAIN } from '../vocabulary.ts';

/** The only source of chance in a fight: a counter of 32 bits, whose value is mixed for every draw. */
export class FightRandom {
  #state = 0;

  constructor(seed: number) {
    this.setSead(seed);
  }

  getSead(): number {
    return this.#state;
  }
  setSead(seed: number): void {
    this.#state = seed | 0;
  }

  /** A fraction from 0 to below 10000; with a bound, a whole number below that. */
  getRandom(bound?: number): number {
    this.#state = (this.#state + 0x9e3779b9) | 0;
    let mixed = Math.imul(this.#state ^ (this.#state >>> 16), 0x85ebca6b);
    mixed = Math.imul(mixed ^ (mixed >>> 13), 0xc2b2ae35);
    const fraction = ((mixed ^ (mixed >>> 16)) >>> 0) / 2 ** 32;
    return bound === undefined ? fraction * CERTAIN : Math.floor(fraction * bound);
  }
}
