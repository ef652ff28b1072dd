/** What the server tallies for an activity: lists of claimed ids, and counts by key. Nothing here changes its input. */
import { idsIn, ParseData1 } from '../../core/parse.ts';
import type { MapIntInfo, MapStringInfo } from '../../schema/types.ts';

/** `claimed` lists ids, as in "4#7". */
export const isClaimed = (claimed: string | undefined, id: number): boolean => idsIn(claimed).includes(id);

export const withClaim = (claimed: string | undefined, claim: number | string): string =>
  claimed ? `${claimed}#${claim}` : String(claim);

/** 0 for a key without an entry. */
export const countOf = (counts: readonly (MapIntInfo | MapStringInfo)[] | undefined, key: number): number =>
  Number(counts?.find((it) => Number(it.key) === key)?.value) || 0;

/** The counts with another value for a key, which gets an entry if it has none. */
export function withCount(counts: readonly MapIntInfo[], key: number, value: number): MapIntInfo[] {
  return withEntry(counts, key, value);
}
/** Like `withCount`, for counts that travel as texts. */
export function withTextCount(counts: readonly MapStringInfo[], key: number, value: number): MapStringInfo[] {
  return withEntry(counts, key, String(value));
}
/** Like `withCount`, for any other text, such as joined ids. */
export function withText(entries: readonly MapStringInfo[], key: number, text: string): MapStringInfo[] {
  return withEntry(entries, key, text);
}

/** The ids under a key, whose value lists them all, as in "4:7". */
export const idsUnder = (lists: readonly MapStringInfo[] | undefined, key: number): readonly number[] =>
  idsIn(lists?.find((it) => Number(it.key) === key)?.value);

function withEntry<V>(entries: readonly { key: string; value: V }[], key: number, value: V) {
  const isIt = (entry: { key: string }): boolean => Number(entry.key) === key;
  if (!entries.some(isIt)) return [...entries, { key: String(key), value }];
  return entries.map((entry) => (isIt(entry) ? { ...entry, value } : entry));
}

/** Stands for a target that the table doesn't name. */
const OUT_OF_REACH = 999;
/** The count that a task asks for, from its "condition:target". */
export const targetOf = (condition: string): number => ParseData1(condition, ':')[1] ?? OUT_OF_REACH;
