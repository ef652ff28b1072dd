/** Which affinity levels an experience reaches. All thresholds in the tables count from 0. */
import { clamp } from '../../../core/clamp.ts';
import { ParseData } from '../../../core/parse.ts';
import { getInstance } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import type { Row } from '../../../schema/types.ts';

export const AFFINITY_FEATURE = 69;

export type HeroLevel = Readonly<Row<'likeHeroAwardConfig'>>;
export interface Progress {
  have: number;
  need: number;
}

/** A hero's affinity levels. Heroes without any have no affinity. */
export const levelsOf = (heroId: number): readonly HeroLevel[] => Table.findArrByObj('likeHeroAwardConfig', { heroId });

export function heroLevelAt(exp: number, heroId: number): HeroLevel | undefined {
  const levels = levelsOf(heroId);
  return levels.findLast((row) => row.exp <= exp) ?? levels[0];
}

/** The experience within the present level. At the last level, both numbers are its threshold. */
export function heroProgress(exp: number, heroId: number): Progress {
  const now = heroLevelAt(exp, heroId);
  if (!now) return { have: exp, need: exp };
  const next = levelsOf(heroId).find(({ likeLevel }) => likeLevel === now.likeLevel + 1);
  return next ? { have: Math.max(0, exp - now.exp), need: next.exp - now.exp } : { have: now.exp, need: now.exp };
}

/** How full the bar is, from 0 to 1. At the last level it shows the experience beyond the threshold. */
export function heroShare(exp: number, heroId: number): number {
  const now = heroLevelAt(exp, heroId);
  const next = now && levelsOf(heroId).find(({ likeLevel }) => likeLevel === now.likeLevel + 1);
  const full = next ? next.exp - now.exp : (now?.exp ?? 0);
  return now && full > 0 ? clamp((exp - now.exp) / full, 0, 1) : 0;
}

export const getHeroAwards = (heroId: number): HeroLevel[] =>
  levelsOf(heroId).filter(({ name, likeLevel }) => name !== '0' && likeLevel !== 1);

export const totalRow = (lv: number): Readonly<Row<'likeUpgradeConfig'>> | undefined =>
  Table.getAll('likeUpgradeConfig').find((row) => row.lv === lv);

/** The total level. Before the first one in the table, it is the level below that, which has no row. */
export function totalLevelAt(exp: number): { lv: number; exp: number } | undefined {
  const rows = Table.getAll('likeUpgradeConfig');
  return rows.findLast((row) => row.exp <= exp) ?? (rows[0] && { lv: rows[0].lv - 1, exp: 0 });
}

export function totalProgress(exp: number): Progress {
  const { lv, exp: from } = totalLevelAt(exp) ?? { lv: 0, exp: 0 };
  const next = totalRow(lv + 1);
  return next ? { have: Math.max(0, exp - from), need: next.exp - from } : { have: exp, need: from };
}

/** A talent that a total level unlocks. */
export interface Stage {
  lv: number;
  talentId: number;
  intro: string;
}

export const stages = (): Stage[] =>
  ParseData(getInstance('GameConfigControl').getVal('like_stage_att')).flatMap(([lv = 0, talentId]) =>
    talentId ? [{ lv, talentId, intro: Table.get('talentConfig', talentId)?.intro ?? '' }] : [],
  );
