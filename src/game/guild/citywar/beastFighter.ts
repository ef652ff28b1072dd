import { ParseData } from '../../../core/parse.ts';
import { Table } from '../../../core/Table.ts';
import type { BackFightHeroInfo } from '../../../schema/types.ts';

const BOSS = 1;
const FIRST_LEVEL = 1;

/** A guild's beast as it fights for a city. The server sends its strength; what it can do is in its row. */
export function beastFighter(unit: BackFightHeroInfo): BackFightHeroInfo | undefined {
  const row = Table.get('factionBossConfig', Math.abs(unit.heroId));
  if (!row || unit.nowHp <= 0) return undefined;
  const { id, name, autofight } = row;
  const skillId = ParseData(row.skillId)
    .map(([family]) => `${family}:${FIRST_LEVEL}`)
    .join('#');
  return { ...unit, id, heroId: id, name, skillId, autofight, isBoss: BOSS, lv: unit.lv || 1, ratio: unit.ratio || 1 };
}

/** A beast's pictures, which aren't in the table of heroes. */
export function beastLook(bossId: number) {
  const row = Table.get('factionBossConfig', bossId);
  return row ? { quality: row.quality, icon: row.icon, circleIcon: row.circleIcon, action: row.action } : undefined;
}
