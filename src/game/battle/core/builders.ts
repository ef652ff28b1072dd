/** Attribute records from the server's fighters, from NPC rows and from the player's heroes. */
import type { BackFightHeroInfo } from '../../../schema/types.ts';
import {
  type Attributes,
  attributeRecord,
  type FightNpcInfo,
  type PvpAttributes,
  type UnitLook,
  type UnitSkills,
} from './FightNpcInfo.ts';
import { groupsIn, numbersIn, type Rulebook } from './Rulebook.ts';
import type { Skill } from './vocabulary.ts';

/** A row of any NPC table, or a fighter of the server in that shape. */
export interface NpcRow extends Attributes {
  id: number;
  heroId: number;
  name: string;
  lv: number;
  /** 1: boss. */
  isBoss: number;
  ratio: number;
  skillId: string;
  autofight: string;
  nowHp?: number;
}

/** One of the player's heroes, with the attributes that it has in this kind of fight. */
export interface OwnHero {
  heroId: number;
  lv: number;
  attributes: Readonly<Attributes & PvpAttributes>;
  /** 0: none. */
  skinId: number;
  learnt: readonly Skill[];
  /** Row ids of the skills that talents grant. */
  talentSkills: readonly number[];
  shengWuIcon: string;
}

type Look = Partial<UnitLook & Pick<FightNpcInfo, 'heroConfigId' | 'skin'>>;

export function lookOfHero(book: Rulebook, heroId: number, skinId = 0): Look {
  // Some modes send their enemies' ids negative.
  const hero = book.tables.get('heroConfig', Math.abs(heroId));
  if (!hero) return {};
  const skin = book.tables.get('heroSkinConfig', skinId);
  const { name, quality, classes, icon, circleIcon, halfImage } = hero;
  return {
    heroConfigId: hero.id,
    name,
    quality,
    classes,
    icon,
    circleIcon,
    halfImage,
    skin,
    action: (skin ?? hero).action,
  };
}

/** Skills as NPC and summon rows list them: by row id, or as family:level pairs. */
export function skillsOfRow(book: Rulebook, row: Pick<NpcRow, 'skillId' | 'autofight'>): UnitSkills {
  const skills = book.skillsIn(row.skillId);
  const autofight = groupsIn(row.autofight).map(([id = 0]) => id);
  const namesRows = autofight.some((id) => skills.some((skill) => skill.id === id));
  return { skills, showSkill: skills, autofight, skillVal: namesRows ? 'id' : 'skillId' };
}

export function initEnemy(book: Rulebook, fighter: Readonly<BackFightHeroInfo>): FightNpcInfo {
  const { heroId, nowHp } = fighter;
  const hero = book.tables.get('heroConfig', Math.abs(heroId));
  if (!hero) return attributeRecord(fighter, { heroId, heroConfigId: heroId, nowHp });
  return attributeRecord(fighter, {
    ...lookOfHero(book, heroId, fighter.heroSkin),
    heroId,
    nowHp,
    lv: fighter.heroLv,
    skills: book.skillsIn(fighter.allSkill),
    showSkill: book.skillsIn(handleSkill(fighter.heroSkill, hero.skill)),
    autofight: numbersIn(fighter.autofight),
  });
}

export function initNpc(book: Rulebook, npc: Readonly<NpcRow>): FightNpcInfo {
  const look = lookOfHero(book, npc.heroId);
  return attributeRecord(npc, {
    ...look,
    ...skillsOfRow(book, npc),
    name: npc.name || (look.name ?? ''),
    heroId: npc.heroId,
    npcId: npc.id,
    nowHp: npc.nowHp,
    lv: npc.lv,
    ratio: npc.ratio || 1,
    isBoss: npc.isBoss === 1,
  });
}

export function initHero(book: Rulebook, hero: OwnHero): FightNpcInfo {
  const order = book.tables.get('heroConfig', hero.heroId)?.autofight ?? '';
  return attributeRecord(hero.attributes, {
    ...lookOfHero(book, hero.heroId, hero.skinId),
    heroId: hero.heroId,
    lv: hero.lv,
    skills: [...hero.learnt, ...book.rows('skillConfig', hero.talentSkills)],
    showSkill: hero.learnt,
    autofight: getAutoFight(order, hero.learnt.map(({ skillId }) => skillId).join('#')),
    skillVal: 'skillId',
    shengWuIcon: hero.shengWuIcon,
  });
}

/**
 * A hero's skills as family:level pairs in the order of its row, with the levels that the server sent, and level 1
 * for those that it didn't. The server may name a skill by the id that replaces it.
 */
export function handleSkill(sent: string, ofRow: string): string {
  if (!sent) return sent;
  const levels = groupsIn(sent).filter((pair) => pair.length >= 2);
  return groupsIn(ofRow)
    .map((entry) => levels.find(([id]) => entry.includes(id!)) ?? [entry[0], 1])
    .map(([id, lv]) => `${id}:${lv}`)
    .join('#');
}

/** The families of an automatic order that are among the skills. */
export function getAutoFight(order: string, skills: string): number[] {
  const known = groupsIn(skills).map(([id]) => id);
  return groupsIn(order)
    .map(([id = 0]) => id)
    .filter((id) => known.includes(id));
}
