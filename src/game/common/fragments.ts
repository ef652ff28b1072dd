/** Fragments that make talismans, mounts, children, relics and the like. */
import { fragmentsNeeded } from '../../schema/columns.ts';

interface FragmentRow {
  /** id:type:num of the whole thing, then the fragments that it takes. */
  readonly compound: string;
}

/** How many fragments make one whole thing; 0 where the row doesn't say. */
export const fragmentNeed = (row: FragmentRow | null | undefined): number => fragmentsNeeded(row?.compound ?? '');

/** The player's fragments of one thing. */
export abstract class FragmentStack<Row extends FragmentRow = FragmentRow> {
  readonly id: number;
  num: number;

  constructor(id: number, num: number) {
    this.id = id;
    this.num = num;
  }

  abstract get config(): Readonly<Row> | null;

  /** Whether the player has the whole thing, and can't have it twice. */
  get isOwned(): boolean {
    return false;
  }
  get needNum(): number {
    return fragmentNeed(this.config);
  }
  /** How many whole things the stack makes now. A row without a need makes none. */
  get makes(): number {
    const need = this.needNum;
    return need > 0 && !this.isOwned ? Math.max(0, Math.floor(this.num / need)) : 0;
  }
  /** Why it makes none. */
  get obstacle(): 'owned' | 'short' | undefined {
    if (this.isOwned) return 'owned';
    return this.makes ? undefined : 'short';
  }
}

/**
 * All stacks of one kind. A stack stays when its last fragment is spent.
 *
 *     readonly #fragments = new FragmentBag((id, num) => new MountDebrisInfoModel(id, num));
 */
export class FragmentBag<Stack extends FragmentStack> {
  all: Stack[] = [];
  readonly #make: (id: number, num: number) => Stack;

  constructor(make: (id: number, num: number) => Stack) {
    this.#make = make;
  }

  get(id: number): Stack | undefined {
    return this.all.find((it) => it.id === id);
  }
  get composable(): Stack[] {
    return this.all.filter((it) => it.makes > 0);
  }

  /** Takes the server's list, without fragments that the tables don't know. */
  replace(counts: readonly { id: number; num: number }[]): void {
    this.all = counts.map(({ id, num }) => this.#make(id, num)).filter((it) => it.config);
  }
  change(id: number, by: number): void {
    const stack = this.get(id);
    if (stack) stack.num += by;
    else if (by > 0) this.all.push(this.#make(id, by));
    else console.warn(`No fragments of ${id} to spend`);
  }
}
