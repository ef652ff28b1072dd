/** What the idle chest of the secret realm gathers. Ours: `award` of `secretConfig` is what an hour brings. */
import { ParseData } from '../../../core/parse.ts';

/** "id:type:num" joined by "#", without what doesn't come to one yet. `percent` more comes by the guild's rank. */
export const incomeOf = (award: string, minutes: number, percent: number): string =>
  ParseData(award)
    .map(([id, type, hourly = 0]) => ({ id, type, num: Math.floor((hourly * minutes * (100 + percent)) / 6000) }))
    .filter(({ num }) => num > 0)
    .map(({ id, type, num }) => `${id}:${type}:${num}`)
    .join('#');

/** Both awards together; the same thing is counted as one. */
export function sumOf(...awards: readonly string[]): string {
  const counts = new Map<string, number>();
  for (const [id, type, num = 0] of awards.flatMap((it) => ParseData(it))) {
    const thing = `${id}:${type}`;
    counts.set(thing, (counts.get(thing) ?? 0) + num);
  }
  return [...counts].map(([thing, num]) => `${thing}:${num}`).join('#');
}
