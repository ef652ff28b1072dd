import type { Random } from '../../standin/server/random.ts';
import type { Sight, Target } from './sight.ts';

const WAY_OUT = /mask|return|back|close|cancel|exit|leave/i;

/** Remembers what each tap led to, and chooses the next. */
export class Pathfinder {
  readonly #random: Random;
  /** Taps by the targets' ids and kinds. For a kind, a tap that changes nothing counts more, and news sets it to 0. */
  readonly #tapped = new Map<string, number>();
  readonly #known = new Set<string>();
  /** By target: what could be tapped when it had been tapped the last time. */
  readonly #leadsTo = new Map<string, Target[]>();

  constructor(random: Random) {
    this.#random = random;
  }

  /** How little a tap promises. New nodes come first, then new contents of known ones; ways out come last. */
  wear({ id, kind }: Target): number {
    const isWayOut = WAY_OUT.test(kind.split(': ')[1]!);
    return 8 * this.#taps(id) + Math.log2(1 + this.#taps(kind)) + (isWayOut ? 2 : 0);
  }
  #taps(key: string): number {
    return this.#tapped.get(key) ?? 0;
  }

  learn({ id, kind }: Target, before: Sight, after: Sight): void {
    const isNews = after.targets.some((it) => !this.#known.has(it.kind));
    for (const it of [...before.targets, ...after.targets]) this.#known.add(it.kind);
    this.#leadsTo.set(id, after.targets);
    this.#tapped.set(id, this.#taps(id) + 1);
    this.#tapped.set(kind, isNews ? 0 : this.#taps(kind) + (before.motion === after.motion ? 8 : 1));
  }

  /** The first tap on the way to the target that is nearest and costs least. */
  choose(here: readonly Target[], cost: (it: Target) => number): Target {
    const queue = here.map((first) => ({ first, last: first, steps: this.#random.next() }));
    queue.sort((a, b) => a.steps - b.steps);
    const met = new Set(here.map((it) => it.id));
    let best = { first: here[0]!, cost: Number.POSITIVE_INFINITY };
    for (const { first, last, steps } of queue) {
      const all = steps / 3 + cost(last);
      if (all < best.cost) best = { first, cost: all };
      for (const next of this.#leadsTo.get(last.id) ?? []) {
        if (!met.has(next.id)) queue.push({ first, last: next, steps: steps + 1 });
        met.add(next.id);
      }
    }
    return best.first;
  }
}
