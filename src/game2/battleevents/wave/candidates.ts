/** The one-key line-up of the wave event. */
import { ParseData } from '../../../core/parse.ts';
import type { Candidates } from '../../../game/lineup/draft/oneKey.ts';
import { type LineupHero, TEAM_SIZE } from '../../../game/lineup/draft/team.ts';

/**
 * Chooses the strongest heroes of the races that the day's condition names, and then the strongest of all. `ranked` has
 * the strongest first. With `isSupport`, the next one after those on the grid becomes the support hero.
 */
export function getHeroXJMZ<H extends LineupHero>(
  ranked: readonly H[],
  condition: string,
  isSupport: boolean,
): Candidates<H> {
  const heroArr: H[] = [];
  let support: H | undefined;
  const taken = new Map<number, number>();
  const isFull = () => heroArr.length >= TEAM_SIZE;
  for (const [race = 0, count = 0] of ParseData(condition)) {
    for (const hero of ranked) {
      if (taken.get(race)! >= count) break;
      if (hero.getRace() !== race || heroArr.includes(hero) || hero === support) continue;
      if (isFull() && !isSupport) break;
      if (isFull()) support = hero;
      else heroArr.push(hero);
      taken.set(race, (taken.get(race) ?? 0) + 1);
    }
  }
  if (!condition) return { heroArr };
  const others = ranked.filter((hero) => !heroArr.includes(hero) && hero !== support);
  while (!isFull() && others.length) heroArr.push(others.shift()!);
  if (isSupport) support ??= others[0];
  return { heroArr, hero: support };
}
