/** What pop-ups show of a hero whom the player may not own, or of one at full growth. */
import { ParseData } from '../../../core/parse.ts';
import { getInstance } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { HeroConfig, type HeroRow, type TalentRow } from '../HeroConfig.ts';
import type { HeroInfo } from '../HeroInfo.ts';
import { getIsSatr, TOP } from '../limits.ts';
import { type Attributes, addProperty, noAttributes } from '../power/attributes.ts';
import { SkillConfig, type SkillRow } from '../SkillConfig.ts';

export interface SkillTipRow {
  type: 1;
  /** Place among the hero's skills, from 1 on. */
  id: number;
  skill: SkillRow;
  heroId: number;
  /** Whether the skill is that of the design tables, not an owned hero's. */
  isConfig: boolean;
}
export interface TalentTipRow {
  type: 2;
  skill: TalentRow;
  heroId?: number;
  /** The owned or shared hero whose talent it is. */
  info?: HeroInfo;
  isConfig?: boolean;
  /** At full growth. */
  isMax?: boolean;
  isUnlock?: boolean;
  unlockLv?: number;
}
export type HeroTipRow = SkillTipRow | TalentTipRow;

/** The skills in the text of a hero's row and his talent: at full growth, or as the shared or owned hero has them. */
export function getTipsSkillData(skills: string, heroId: number, isMax: boolean, shared?: HeroInfo): HeroTipRow[] {
  if (!skills) return [];
  const hero = isMax ? null : (shared ?? getInstance('HeroService').getHeroDataById1(heroId));
  const rows: HeroTipRow[] = [];
  let isConfig = isMax;
  for (const [index, [ownId = 0, unlockLv, , replacement = 0]] of ParseData(skills).entries()) {
    if (unlockLv === undefined) continue;
    const skillId = replacement && (isMax || hero?.getIsUnlockById(replacement)) ? replacement : ownId;
    const reached = isMax
      ? SkillConfig.getMaxBySkillId(skillId)
      : hero && SkillConfig.getBySkillIdAndLv(skillId, hero.getSkillLvBySkillId(skillId) || 1);
    isConfig ||= !reached;
    const skill = reached ?? SkillConfig.getBySkillIdAndLv(skillId, 1);
    if (skill) rows.push({ type: 1, id: index + 1, skill, heroId, isConfig });
  }
  if (!getIsSatr(HeroConfig.getByHeroId(heroId)?.quality ?? 0)) return rows;
  const talent = hero ? hero.addTalentData() : addTalentData(heroId);
  return talent ? [...rows, talent] : rows;
}

/** The last talent of a hero of the tables. */
export function addTalentData(heroId: number): TalentTipRow | null {
  const steps = HeroConfig.getTalentIdArr1(heroId);
  const skill = Table.get('talentConfig', steps.at(-1)?.[1] || steps[0]?.[1] || 1);
  const unlockLv = steps[0]?.[0] || 1;
  return skill && { type: 2, skill, heroId, isUnlock: true, unlockLv, isMax: true, isConfig: true };
}

/** The attributes of a hero with all breakthroughs and stars. The sum ends at the first row that the tables lack. */
export function getMaxPower(hero: HeroRow | null, lv: number): Attributes {
  const sum = addProperty(noAttributes(), hero);
  const lastBreak = hero && Table.findByObj('heroProgressConfig', { heroId: hero.id, nextId: TOP });
  if (!hero || !lastBreak) return sum;
  addProperty(sum, lastBreak);
  const topStar = HeroConfig.getTopStarRow(hero.id);
  if (!topStar && getIsSatr(hero.quality)) return sum;
  addProperty(sum, topStar);
  return addProperty(sum, HeroConfig.getLvDataById(hero.id, topStar?.starLv ?? 0), lv);
}
