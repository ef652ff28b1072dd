/** What the other players wear. */
import type { Camp } from '../../../src/game/battle/core/vocabulary.ts';
import type { EquipInfo, ThroneTargetInfo } from '../../../src/schema/types.ts';
import { type Other, ofCrowd, rowOf, rowsOf } from '../../area.ts';
import { type Fighter, leadFighter } from '../battle/fights.ts';
import { mountSkillOf } from '../battle/skills/mounts.ts';
import { fightersOf, teamOf, teamsOf } from '../hero/others.ts';

const firstId = (text: string): number => Number(text.split('#')[0]);
const firstOfPool = (pool: number): number =>
  rowsOf('equipAttributeConfig').find(({ attributeId }) => attributeId === pool)?.id ?? 0;

function pieceOf(id: number, equipId: number, lv: number): EquipInfo[] {
  const kind = rowOf('equipConfig', equipId);
  if (!kind) return [];
  const minor = kind.attributeMinor.split('#').map(Number).filter(Boolean).map(firstOfPool);
  return [
    {
      id,
      equipId,
      lv,
      classLv: kind.classLv,
      isLock: 0,
      suitId: firstId(kind.suitId),
      mainAttributeId: firstOfPool(kind.attributeMain),
      minorAttributeIds: minor.join('#'),
      washSuitId: 0,
      washMainAttributeId: 0,
      washMinorAttributeIds: '',
    },
  ];
}

const talismansAt = (level: number) => rowsOf('talismanConfig').slice(0, Math.min(Math.floor(level / 25), 3));
const skillOfSlot = (slot: number): number => 90011 + 10 * slot;
const LEAD_SPEED = 110;

const talismanSkillsOf = ({ level }: Other): number[] => talismansAt(level).map((_, slot) => skillOfSlot(slot));

/** A lead who is half as strong as the best of the heroes; none without a talisman. */
export function leadBeside(heroes: readonly Fighter[], camp: Camp, skills: readonly number[]): Fighter[] {
  const atk = Math.ceil(Math.max(0, ...heroes.map((hero) => hero.atk ?? 0)) / 2);
  return skills.length ? [leadFighter(camp, atk, LEAD_SPEED, skills)] : [];
}

/** Another player's lead, with the skill of his mount at its first level. */
function leadOf(other: Other, heroes: readonly Fighter[], camp: Camp): Fighter[] {
  const { mountId } = looksOf(other);
  const mountSkills = mountId ? [mountSkillOf(mountId, 1)] : [];
  return leadBeside(heroes, camp, talismanSkillsOf(other)).map((lead) => {
    return { ...lead, allSkill: [...mountSkills, lead.allSkill].join('#') };
  });
}

/** Another player's heroes and his lead. */
export function teamInFight(other: Other, camp: Camp): Fighter[] {
  const heroes = fightersOf(other);
  return [...heroes, ...leadOf(other, heroes, camp)];
}

/** How much of a player's power each of his three teams has. */
const SHARES = [0.5, 0.3, 0.2] as const;
const powerOfTeam = (other: Other, team: number): number => Math.round(other.power * (SHARES[team - 1] ?? 0));

type SeenHero = ThroneTargetInfo['list'][number];
/** What others see of a hero in a team. */
export function shownHero(hero: Omit<SeenHero, 'place'> & { position: number }): SeenHero {
  const { position: place, heroId, heroLv, heroStar, godActivation, godBXActivation, skinId } = hero;
  return { place, heroId, heroLv, heroStar, godActivation, godBXActivation, skinId };
}

/** One of a player's three teams, from 1, as others see it. In some contests teams have fewer than five heroes. */
export const shownTeamOf = (other: Other, team: number, size = 5): ThroneTargetInfo => ({
  fightNum: powerOfTeam(other, team),
  list: (teamsOf(other)[team - 1] ?? []).slice(0, size).map(shownHero),
});
/** One of a player's three teams in a fight, with his lead. */
export function oneOfThreeInFight(other: Other, team: number, camp: Camp, size = 5): Fighter[] {
  const heroes = fightersOf(other, teamsOf(other)[team - 1]?.slice(0, size), powerOfTeam(other, team));
  return [...heroes, ...leadOf(other, heroes, camp)];
}

/** The mounts and titles of the other players: many of a high level ride, and the best wear a title. */
export const looksOf = ofCrowd('looks', ({ level, userId }, random) => {
  const mountId = level >= 55 && random.between(0, 2) > 0 ? random.pick(rowsOf('mountConfig')).id : 0;
  // Players who stand beside each other on a podium have different titles.
  const titles = rowsOf('leadingTitleConfig');
  const title = level >= 84 ? titles[userId % titles.length]!.id : 0;
  return { mountId, mountStage: mountId && random.between(1, 2), title };
});

/** The least level of each division of the league, from the second on. */
const DIVISION_LEVELS = [44, 60, 80, 84, 87];
export const divisionOfOther = ({ level }: Other): number => 1 + DIVISION_LEVELS.filter((it) => it <= level).length;

/** The fields of `RankTargetUserInfo` for another player's heroes with their equipment, and his talismans. */
export function gearOf(other: Other) {
  const { level } = other;
  const quality = Math.min(Math.floor(level / 20), 4);
  const dressed = teamOf(other).map((hero) => {
    const worn = [1, 2, 3, 4, 5, 6].flatMap((slot) =>
      pieceOf(hero.heroId * 10 + slot, quality * 10 + slot, Math.ceil(level / 6)),
    );
    return { hero: { ...hero, ...Object.fromEntries(worn.map(({ id }, i) => [`equip${i + 1}`, id])) }, worn };
  });
  const talisman = talismansAt(level).map(({ id }) => ({
    talismanId: id,
    talismanLv: level,
    talismanStar: 1,
    talismanTalentLv: 1,
  }));
  const fighters = fightersOf(other);
  return {
    hero: dressed.map(({ hero }) => hero),
    equip: dressed.flatMap(({ worn }) => worn),
    heroAtt: fighters.map(({ heroId, hp, atk, def, sp }) => ({ key: String(heroId), value: { hp, atk, def, sp } })),
    talisman,
    title: looksOf(other).title,
    saveTalisman: talisman.map(({ talismanId }, i) => `${i + 1}:${talismanId}:${skillOfSlot(i)}`).join('#'),
  };
}
