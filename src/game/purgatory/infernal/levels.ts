/** The levels of the infernal trial and what they bring, by its tables. */
import { idsIn, isGiven } from '../../../core/parse.ts';
import { numberSetting, textSetting } from '../../../core/settings.ts';
import { Table } from '../../../core/Table.ts';
import type { Row } from '../../../schema/types.ts';

import type { RankBand } from '../../common/rankRow.ts';

export type LianYuTrialLevelInfo = Readonly<Row<'infernalLevelConfig'>>;

/** Stands in place of a level if none is left. */
export const ALL_PASSED = -1;

export const levelOf = (id: number): LianYuTrialLevelInfo | null =>
  id > 0 ? Table.get('infernalLevelConfig', id) : null;
export const levelAfter = (id: number): number => {
  const next = levelOf(id)?.nextLevel ?? 0;
  return next > 0 ? next : ALL_PASSED;
};

export const levelsIn = (text: string): number[] => idsIn(text).filter(Boolean);

/** How many levels bring their pass award in a week. Each further one brings the fixed award. */
export const slotCount = (): number => numberSetting('infernal_days_award_num');
/** The pass awards of a week, in the order in which they are earned. */
export const slotAwards = (): string[] =>
  Table.getAll('infernalLevelConfig')
    .slice(0, slotCount())
    .map(({ everydayAward }) => everydayAward);

interface Passed {
  /** How many levels have brought a pass award. */
  openPassNum: number;
  startLevel: number;
  /** The highest level passed this week; below `startLevel` if none was passed. */
  topLevel: number;
}
/** All pass awards of a week so far. */
export function gatheredAward({ openPassNum, startLevel, topLevel }: Passed): string {
  const slots = slotAwards().slice(0, openPassNum);
  const passed = topLevel - startLevel + 1;
  const beyond = openPassNum === slotCount() ? Math.max(passed - openPassNum, 0) : 0;
  return [...slots, ...Array<string>(beyond).fill(textSetting('infernal_fixed_award'))].filter(isGiven).join('#');
}

export const firstClearLevels = (): LianYuTrialLevelInfo[] =>
  Table.getAll('infernalLevelConfig').filter(({ firstAward }) => isGiven(firstAward));

export const rankBands = (): RankBand[] =>
  Table.getAll('infernalRankConfig').map(({ firstRank: from, lastRank: to, award }) => ({ from, to, award }));
