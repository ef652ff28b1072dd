/** What some modes ask of a team, for `conditions` of their line-up. The support hero counts. */
import { ParseData } from '../../../core/parse.ts';
import { getInstance } from '../../../core/registry.ts';
import { TxtContents } from '../../../core/texts.ts';
import { Contents } from '../../../ui/Contents.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { allHeroes, type LineupHero, type Team } from '../draft/team.ts';
import type { Condition } from '../mode.ts';
import { campOf } from './trials.ts';

/** The sign of the camp that two races share. */
const SHARED_CAMP = { id: 4, sign: 99 } as const;

const heroesNeeded = (sign: number, name: string, have: number, need: number): Condition => ({
  icon: Contents.getHeroRace(sign),
  text: fillIn(TxtContents.LINEUP_NEEDS, [need, name]),
  progress: `${have}/${need}`,
  isMet: have >= need,
});

/** The camp trial: so many heroes of its camp. */
export function campConditions(team: Team): Condition[] {
  const camp = getInstance('PublicGame2Fun').getCampInfo();
  if (!camp) return [];
  const have = allHeroes(team).filter((hero) => campOf(hero.getRace()) === camp.id).length;
  return [heroesNeeded(camp.id < SHARED_CAMP.id ? camp.id : SHARED_CAMP.sign, camp.race, have, camp.getHeroLimited())];
}

interface Tally {
  race: number;
  have: number;
  need: number;
}

/** How heroes stand against "race:count" pairs. A race that is named twice goes on counting on one tally. */
export function raceTallies(condition: string, heroes: readonly Pick<LineupHero, 'getRace'>[]): Tally[] {
  const tallies = new Map<number, number>();
  return ParseData(condition).map(([race = 0, need = 0]) => {
    const have = (tallies.get(race) ?? 0) + heroes.filter((hero) => hero.getRace() === race).length;
    tallies.set(race, have);
    return { race, have, need };
  });
}

/** The wave event: so many heroes of each of the day's races. */
export const dailyConditions = (team: Team): Condition[] =>
  raceTallies(getInstance('PublicGame2Fun').getConditionByDayXJMZ(), allHeroes(team)).map(({ race, have, need }) =>
    heroesNeeded(race, TxtContents.XJMZTXT1[race] ?? '', have, need),
  );
