/** The heroes of the other players, and any hero as he goes into a fight. */
import { getIsSatr, heroMaxStar } from '../../../src/game/hero/limits.ts';
import { type Attributes, addProperty, noAttributes } from '../../../src/game/hero/power/attributes.ts';
import { coefficientSettings, powerKeys, powerOf } from '../../../src/game/hero/power/formulas.ts';
import { type Other, ofCrowd, type Random, rowsOf, setting } from '../../area.ts';
import { heroes, skillIdOf } from './heroes.ts';
import { levelCaps, TOP_LEVEL } from './prices.ts';
import { newHero, type OwnedHero } from './roster.ts';
import { breakRowOf, designOf, starRowOf } from './steps.ts';

export type PlacedHero = OwnedHero & { position: number; go_into_battle: 1 };

/** A tank in front, two who deal damage in the middle, two who help at the back: class by position. */
const TEAM = [
  [2, 1],
  [4, 2],
  [6, 5],
  [7, 3],
  [9, 4],
] as const;

/** Five heroes, grown as far as fits the player's level. */
function drawTeam({ userId, level }: Other, random: Random, taken: readonly number[] = []): PlacedHero[] {
  return TEAM.map(([position, kind]) => {
    const bestQuality = level < 20 ? 4 : 5;
    const fitting = heroes.filter(
      ({ id, classes, quality }) => classes === kind && quality <= bestQuality && !taken.includes(id),
    );
    const good = level < 50 ? [] : fitting.filter((hero) => hero.quality >= 4);
    const { id, quality } = random.pick(good.length ? good : fitting);
    const lv = Math.min(Math.max(Math.round(level ** 2 / 38) + random.between(0, 6), level), TOP_LEVEL);
    const stars = getIsSatr(quality) ? Math.min(Math.floor(lv / 10) + random.between(0, 2), heroMaxStar) : 0;
    const hero = newHero(id, lv, levelCaps.filter((cap) => cap < lv).length, stars);
    const godBXActivation = quality === 5 && stars === heroMaxStar ? random.between(0, 1) : 0;
    return { ...hero, userId, godBXActivation, position, go_into_battle: 1 };
  });
}

/** The five heroes of another player's line-up. */
export const teamOf = ofCrowd('heroes', (other, random) => drawTeam(other, random));

/** Another player's three teams, for contests in which each side has several. The first is his line-up. */
export const teamsOf = ofCrowd('three teams', (other, random): readonly PlacedHero[][] => {
  const teams = [teamOf(other)];
  while (teams.length < 3)
    teams.push(
      drawTeam(
        other,
        random,
        teams.flat().map(({ heroId }) => heroId),
      ),
    );
  return teams;
});

/** position:heroId pairs. */
export const formationOf = (other: Other): string =>
  teamOf(other)
    .map(({ position, heroId }) => `${position}:${heroId}`)
    .join('#');

/** The attributes that a hero's level, breakthroughs and stars give him. */
export function attributesOf(hero: OwnedHero): Attributes {
  const stars = starRowOf(hero);
  const growth = rowsOf('heroLvConfig').find((it) => it.heroId === hero.heroId && it.starNum === (stars?.starNum ?? 0));
  const sum = noAttributes();
  for (const row of [designOf(hero), breakRowOf(hero), stars]) addProperty(sum, row);
  return addProperty(sum, growth, hero.heroLv);
}

export const powerOfAttributes = (attributes: Partial<Attributes>): number =>
  powerOf(attributes, Object.fromEntries(powerKeys.map((key) => [key, Number(setting(coefficientSettings[key]))])));

/** A hero as `BackFightHeroInfo`. `strength` multiplies health, attack and defence, in place of all that he wears. */
export function fighterOf(hero: OwnedHero, position: number, strength = 1) {
  const { heroId, heroLv, heroStar, userId, skinId: heroSkin } = hero;
  const attributes = attributesOf(hero);
  for (const key of ['hp', 'atk', 'def'] as const) attributes[key] = Math.ceil(attributes[key] * strength);
  const unlockLevels = designOf(hero)
    .skill.split('#')
    .map((slot) => Number(slot.split(':')[1]));
  const skills = hero.heroSkill
    .split('#')
    .map((lv, slot) => ({ skillId: skillIdOf(heroId, slot + 1), lv: Number(lv) }))
    .filter((_, slot) => heroLv >= (unlockLevels[slot] ?? 0));
  const rowIds = skills.map(({ skillId, lv }) => skillId * 10 + lv);
  return {
    id: heroId,
    heroId,
    heroLv,
    heroStar,
    heroSkin,
    userId,
    positionAtt: position,
    heroSkill: skills.map(({ skillId, lv }) => `${skillId}:${lv}`).join('#'),
    allSkill: rowIds.join('#'),
    autofight: `${rowIds[1]}#${rowIds[0]}`,
    ...attributes,
    nowHp: attributes.hp,
  };
}

/** Another player's line-up in a fight, about as strong as his power says. */
export function fightersOf(other: Other, team: readonly PlacedHero[] = teamOf(other), power = other.power) {
  const bare = team.reduce((sum, hero) => sum + powerOfAttributes(attributesOf(hero)), 0);
  return team.map((hero) => fighterOf(hero, hero.position, power / bare));
}
