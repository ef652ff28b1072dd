interface Keyed {
  id?: unknown;
  type?: unknown;
  title?: unknown;
  award?: unknown;
}
const isObject = (value: unknown): value is Keyed => typeof value === 'object' && value !== null;
const isWord = (value: unknown): value is string | number => typeof value === 'string' || typeof value === 'number';

/** The name counts like an id, because the ids alone don't tell two guilds of a server apart. */
const isIdName = (key: string): boolean => key.endsWith('Id') || key.endsWith('id') || key === 'name';

/** A record's `id`, or else its other ids that aren't 0, such as a `userId`, and its name. Fast, for long lists. */
function idsOf(record: Keyed): string {
  if (record.id !== undefined) return `${record.type}:${record.id},`;
  let ids = '';
  for (const key in record) {
    const value = isIdName(key) && record[key as keyof Keyed];
    if (value && isWord(value)) ids += `${key}:${value},`;
  }
  return ids;
}
const partsOf = (row: Keyed): Keyed[] => Object.values(row).flat().filter(isObject);

/**
 * The thing for which a row stands, however often the row is made anew: its id, or else its other ids and its name,
 * with those of the records in it. A row without any is told by its title and award, if it has a title.
 */
export function thingOf(row: unknown): unknown {
  if (!isObject(row)) return row;
  const named = row.id === undefined ? [row, ...partsOf(row)] : [row];
  const title = row.title === undefined ? undefined : `${row.title}|${row.award}`;
  return named.map(idsOf).join('') || title;
}

/** What tells a row from the others. A row of mere numbers and words is told by all of these. */
function keyOf(row: unknown): unknown {
  const thing = thingOf(row);
  if (thing !== undefined || !isObject(row)) return thing;
  return partsOf(row)[0] ?? (Object.values(row).filter(isWord).join('|') || row);
}

/** What a list has shown before its window was covered, and how far that was scrolled. */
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
