import { TimeUtil } from '../../core/TimeUtil.ts';
import type { IdNumInfo } from '../../schema/types.ts';

/** Things that the player has for ever or for some time: titles and fashions. */
export class Leases {
  /** When each thing ends, by its id, in ms of the server's clock; 0 or less: never. */
  readonly #ends = new Map<number, number>();

  /** `list` has the server's entries: `id` is the thing, `num` its end. */
  constructor(list: readonly IdNumInfo[] = []) {
    for (const { id, num } of list) if (!this.has(id)) this.add(id, num);
  }

  add(id: number, end: number): void {
    this.#ends.set(id, end);
  }
  /** When a thing ends; undefined if the player doesn't have it, or no longer. */
  endOf(id: number): number | undefined {
    const end = this.#ends.get(id);
    return end !== undefined && (end <= 0 || end > TimeUtil.now()) ? end : undefined;
  }
  has(id: number): boolean {
    return this.endOf(id) !== undefined;
  }
  get ids(): number[] {
    return [...this.#ends.keys()].filter((id) => this.has(id));
  }

  /** Forgets the things that have ended. Returns false if there are none. */
  dropEnded(): boolean {
    const ended = [...this.#ends.keys()].filter((id) => !this.has(id));
    for (const id of ended) this.#ends.delete(id);
    return ended.length > 0;
  }
}
