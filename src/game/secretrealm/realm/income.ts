/** What the idle chest of the secret realm gathers. Ours: `award` of `secretConfig` is what an hour brings. */
import { clamp } from '../../../core/clamp.ts';
import { ParseData } from '../../../core/parse.ts';

/** What gathers in so many minutes, rounded down for each thing. `percent` is the bonus by the guild's rank. */
export const incomeOf = (award: string, minutes: number, percent: number): string =>
  ParseData(award)
    .map(([id, type, hourly = 0]) => ({ id, type, num: Math.floor((hourly * minutes * (100 + percent)) / 6000) }))
    .filter(({ num }) => num > 0)
    .map(({ id, type, num }) => `${id}:${type}:${num}`)
    .join('#');

/** Adds awards up. Each thing stands in the result once. */
export function sumOf(...awards: readonly string[]): string {
  const counts = new Map<string, number>();
  for (const [id, type, num = 0] of awards.flatMap((it) => ParseData(it))) {
    const thing = `${id}:${type}`;
    counts.set(thing, (counts.get(thing) ?? 0) + num);
  }
  return [...counts].map(([thing, num]) => `${thing}:${num}`).join('#');
}

/** The bonus item, with which the chest gathers so many percent more. */
export interface BonusItem {
  /** The minute of the idle time in which the item's effect ends. */
  until: number;
  percent: number;
}

/** What gathers between two minutes of the idle time, if the item works from the first of them on. */
export function incomeBetween(
  award: string,
  [from, to]: readonly [number, number],
  percent: number,
  item: BonusItem,
): string {
  const minutes = Math.max(to - from, 0);
  const more = (clamp(item.until - from, 0, minutes) * item.percent) / 100;
  return incomeOf(award, minutes + more, percent);
}
