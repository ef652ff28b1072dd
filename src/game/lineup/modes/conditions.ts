/** What some modes ask of a team, for `conditions` of their line-up. The support hero counts. */
import { ParseData1 } from '../../../core/parse.ts';
import { getInstance } from '../../../core/registry.ts';
import { TxtContents } from '../../../core/texts.ts';
import { Contents } from '../../../ui/Contents.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { allHeroes, type Team } from '../draft/team.ts';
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

/** The wave event: so many heroes of the day's race. */
export function dailyConditions(team: Team): Condition[] {
  const [race, need] = ParseData1(getInstance('PublicGame2Fun').getConditionByDayXJMZ(), ':');
  if (race === undefined || need === undefined) return [];
  const have = allHeroes(team).filter((hero) => hero.getRace() === race).length;
  return [heroesNeeded(race, TxtContents.XJMZTXT1[race] ?? '', have, need)];
}
