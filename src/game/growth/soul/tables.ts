/** The design tables of war souls. */
import { fromTables } from '../../../core/fromTables.ts';
import type { Row } from '../../../schema/types.ts';
import { rowChain } from '../../common/rowChain.ts';
import { type Attributes, attributeKeys, noAttributes } from '../../hero/power/attributes.ts';

export type SoulRow = Readonly<Row<'soulConfig'>>;

export const SOUL_FEATURE = 52;

export const soulLevelsOf = fromTables((quality: number) => rowChain('soulLvConfig', { quality }));

/** A level raises only those attributes that the soul has from the start. */
export function soulAttributes(row: SoulRow | null, lv: number): Attributes {
  const attributes = noAttributes();
  if (!row) return attributes;
  const level = soulLevelsOf(row.quality).at(lv);
  for (const key of attributeKeys) if (row[key] > 0) attributes[key] = row[key] + (level?.[key] ?? 0);
  return attributes;
}
