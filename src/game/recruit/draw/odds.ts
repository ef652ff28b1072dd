/** Works out the published odds from the rows of a pool. */
import { ParseData } from '../../../core/parse.ts';
import type { Odds } from '../../common/odds.ts';

export interface ItemOdds {
  award: string;
  num: number;
}
interface GroupedRow extends ItemOdds {
  group: number;
}

/** The group of rows that are listed one by one. */
const SINGLE = -1;

export const sumOf = (odds: readonly { num: number }[]): number => odds.reduce((sum, { num }) => sum + num, 0);

/** The rows with a weight above 0. */
export const shownOdds = <Row extends { award: string }>(
  rows: readonly Row[],
  weightOf: (row: Row) => number,
): ItemOdds[] => rows.map((row) => ({ award: row.award, num: weightOf(row) })).filter(({ num }) => num > 0);

export const rarestFirst = (odds: ItemOdds[]): ItemOdds[] => odds.sort((one, other) => one.num - other.num);

/** One entry for each group, the lowest number first, and the rows that are listed one by one. */
export function groupOdds(
  rows: readonly GroupedRow[],
  iconOf: (group: number) => string,
): { groups: Odds[]; singles: ItemOdds[] } {
  const inGroup = (number: number) => rows.filter(({ group }) => group === number);
  const numbers = [...new Set(rows.map(({ group }) => group))].filter((it) => it !== SINGLE).sort((a, b) => a - b);
  return {
    groups: numbers.map((number) => ({ icon: iconOf(number), num: sumOf(inGroup(number)) })),
    singles: inGroup(SINGLE).map(({ award, num }) => ({ award, num })),
  };
}

/** Merges entries of the same thing into one, with the sum of their weights. */
export function getSameArr(odds: readonly ItemOdds[]): ItemOdds[] {
  const merged = new Map<string, ItemOdds>();
  for (const { award, num } of odds) {
    const thing = String(ParseData(award)[0]?.slice(0, 2));
    const first = merged.get(thing);
    merged.set(thing, { award: first?.award ?? award, num: (first?.num ?? 0) + num });
  }
  return [...merged.values()];
}
