import { TimeUtil } from '../../core/TimeUtil.ts';
import type { IdNumInfo } from '../../schema/types.ts';

/** Things that the player has for ever or until some moment: titles and fashions. */
export class Leases {
  /** On the server's clock, in ms; 0 or less: never. */
  readonly #ends = new Map<number, number>();

  /** As the server lists them: an id and its end. */
  constructor(list: readonly IdNumInfo[] = []) {
    for (const { id, num } of list) if (!this.has(id)) this.add(id, num);
  }

  add(id: number, end: number): void {
    this.#ends.set(id, end);
  }
  /** Nothing for what the player lacks, or has no longer. */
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

  /** Forgets those that have ended. False when none has. */
  dropEnded(): boolean {
    const ended = [...this.#ends.keys()].filter((id) => !this.has(id));
    for (const id of ended) this.#ends.delete(id);
    return ended.length > 0;
  }
}
