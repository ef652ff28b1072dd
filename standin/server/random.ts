import { hash } from 'node:crypto';

/** Chance that comes out the same for the same seed, so that tests and pictures repeat. */
export class Random {
  private readonly seed: string;
  private draws = 0;

  constructor(seed: string) {
    this.seed = seed;
  }

  /** At least 0 and less than 1. */
  next(): number {
    return hash('sha1', `${this.seed} ${this.draws++}`, 'buffer').readUInt32LE() / 2 ** 32;
  }

  /** A whole number; both ends can come. */
  between(least: number, most: number): number {
    return least + Math.floor(this.next() * (most - least + 1));
  }

  pick<T>(from: readonly T[]): T {
    return from[this.between(0, from.length - 1)]!;
  }

  /** `count` different elements. */
  some<T>(from: readonly T[], count: number): T[] {
    const left = [...from];
    return from.slice(0, count).flatMap(() => left.splice(this.between(0, left.length - 1), 1));
  }

  /** One element: the greater its weight, the likelier. */
  weighted<T>(from: readonly T[], weightOf: (one: T) => number): T {
    let left = this.next() * from.reduce((sum, one) => sum + weightOf(one), 0);
    for (const one of from) {
      left -= weightOf(one);
      if (left < 0) return one;
    }
    return from[0]!;
  }
}
