interface Keyed {
  id?: unknown;
  type?: unknown;
  name?: unknown;
  title?: unknown;
  award?: unknown;
}
const isObject = (value: unknown): value is Keyed => typeof value === 'object' && value !== null;
const idOf = (value: unknown): string[] =>
  isObject(value) && value.id !== undefined ? [`${value.type}:${value.id}`] : [];

/**
 * What tells a row from the others when it is made anew: its id, those of the records in it, or its name. An award is
 * told by its title; a row of mere numbers and words by all of them.
 */
function keyOf(row: unknown): unknown {
  if (!isObject(row)) return row;
  const values = Object.values(row);
  const parts = values.filter((it) => isObject(it) && !Array.isArray(it));
  const [id = parts.flatMap(idOf).join()] = idOf(row);
  const title = row.title === undefined ? undefined : `${row.title}|${row.award}`;
  const words = values.filter((it) => ['string', 'number'].includes(typeof it)).join('|');
  return id || (row.name ?? title ?? parts[0] ?? (words || row));
}

/** What a list has shown last, and how far that was scrolled: its window may have been covered meanwhile. */
export interface LastShown {
  data: readonly unknown[];
  at: number;
}
export const NOTHING_SHOWN: LastShown = { data: [], at: 0 };

/** Whether most of the rows that a list has shown are still there, so that the player goes on where he was. */
export function isRefill(before: readonly unknown[], after: readonly unknown[]): boolean {
  const known = new Set(after.flatMap((row) => [row, keyOf(row)]));
  const left = before.filter((row) => known.has(row) || known.has(keyOf(row)));
  return before.length > 0 && left.length * 2 >= before.length;
}
