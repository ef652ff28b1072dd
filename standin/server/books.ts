/** What the stand-in knows that a player holds, for the comparison with the client at the end of every test. */
import { enter } from './areas.ts';
import { type ItemKind, itemKinds } from './items.ts';
import type { Player } from './players.ts';
import { rowsOf } from './tables.ts';

/** Plain data, which can be sent into a page. */
export interface Books {
  items: { id: number; type: number; num: number }[];
  /** By the name of the book. */
  others: Record<string, unknown>;
}

const books = new Map<string, (player: Player) => unknown>();

/** More to compare than counts of things. The client's side has the same name, in `test/books/<area>.ts`. */
export function book(name: string, read: (player: Player) => unknown): void {
  enter(books, name, read);
}

function idsOf({ ids }: ItemKind): readonly number[] {
  if (typeof ids === 'string') return rowsOf(ids).map(({ id }) => id);
  return typeof ids === 'function' ? ids() : ids;
}

export function booksOf(player: Player): Books {
  const items = [...itemKinds].flatMap(([type, kind]) =>
    idsOf(kind).map((id) => ({ id, type, num: kind.count(player, id) })),
  );
  return { items, others: Object.fromEntries([...books].map(([name, read]) => [name, read(player)])) };
}
