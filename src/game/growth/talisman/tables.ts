/** The design tables of talismans. */
import { fromTables } from '../../../core/fromTables.ts';
import { Table } from '../../../core/Table.ts';
import type { Row } from '../../../schema/types.ts';
import { rowChain, unlockedAt } from '../../common/rowChain.ts';

export type TalismanRow = Readonly<Row<'talismanConfig'>>;

export const TALISMAN_FEATURE = 9;
/** The skip id of the talisman summon. */
export const TO_TALISMAN_SUMMON = 2601;

export const levelsOf = fromTables((quality: number) => rowChain('talismanLvConfig', { quality }));
export const starsOf = fromTables((quality: number) => rowChain('talismanStarConfig', { quality }));
export const talentLevelsOf = fromTables((quality: number) => rowChain('talismanTalentLvConfig', { quality }));

/** The row of `skillConfig` that a talisman lends at a star. */
export const skillAt = (row: TalismanRow | null, star: number): number | undefined =>
  unlockedAt(row?.starSkill, star).at(-1);

export const TalismanConfig = {
  getAllArr: (): readonly TalismanRow[] => Table.getAll('talismanConfig'),
  /** The round icon of a talisman, which is the same at every star. */
  getCircleIcon: (id: number): string => Table.get('talismanConfig', id)?.circleIcon ?? '',
};
