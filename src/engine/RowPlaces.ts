import { thingOf } from './isRefill.ts';
import type { Node } from './Node.ts';
import { type Moment, timer } from './timer.ts';

/** A row of a list, for whoever wants to know what a finger on one of its nodes means. */
export interface Row {
  /** What `thingOf` gives for its data; its index in the list, where that is nothing. */
  thing: unknown;
  /** When it took the place of another one. */
  since: Moment | undefined;
  nodes: readonly Node[];
}

/** Remembers what stands at which place of a list, also while the list is filled anew. */
export class RowPlaces {
  /** When a row of any list was last filled with another thing. */
  static changed: Moment | undefined;
  readonly #rows = new Map<number, Omit<Row, 'nodes'>>();

  put(index: number, data: unknown): void {
    const thing = thingOf(data) ?? index;
    const before = this.#rows.get(index);
    if (before?.thing === thing) return;
    RowPlaces.changed = timer.moment;
    this.#rows.set(index, { thing, since: before && timer.moment });
  }
  row(index: number, nodes: readonly Node[]): Row {
    return { thing: index, since: undefined, ...this.#rows.get(index), nodes };
  }
}
