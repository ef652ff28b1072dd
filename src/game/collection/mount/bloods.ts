/** What the tables say of a mount's bloodline. */
import { ParseData } from '../../../core/parse.ts';
import { Table } from '../../../core/Table.ts';
import type { Row } from '../../../schema/types.ts';
import { isTopRow } from '../../common/rowChain.ts';
import { type AttributeRecord, addProperty, getInitPercentage } from '../../hero/power/attributes.ts';
import { type BloodRow, bloodLevelsOf, idsOf } from './tables.ts';

/** The `type` of a talent that raises the mount itself. */
const MOUNT_TALENT = 2;

export const getBloodConfig = (mountId: number): readonly BloodRow[] =>
  Table.findArrByObj('mountBloodConfig', { mountId });

/** The bloods in rows, by their group numbers. */
export function getBloodGroup(mountId: number): BloodRow[][] {
  const groupOf = ({ site }: BloodRow) => ParseData(site)[0]?.[0] ?? 0;
  const bloods = getBloodConfig(mountId);
  const groups = [...new Set(bloods.map(groupOf))].sort((a, b) => a - b);
  return groups.map((group) => bloods.filter((it) => groupOf(it) === group));
}

export const talentsOf = (blood: BloodRow | null): Readonly<Row<'talentConfig'>>[] =>
  idsOf(blood?.talentId).flatMap((id) => Table.get('talentConfig', id) ?? []);

/** What one level of a blood gives. Of its talents for the mount only the last counts, as on the server. */
export function getBloodProp(bloodId: number, lv: number, isAddTalent = false): AttributeRecord {
  const row = lv ? bloodLevelsOf(bloodId).at(lv) : null;
  const sum = addProperty(getInitPercentage(), row);
  if (!row || !isAddTalent || !isTopRow(row)) return sum;
  const talents = talentsOf(Table.get('mountBloodConfig', bloodId));
  return addProperty(
    sum,
    talents.findLast(({ type }) => type === MOUNT_TALENT),
  );
}

/** What several bloods, as in "id:level#id:level", give together, talents included. */
export const getBloodPropty = (levels: string): AttributeRecord =>
  ParseData(levels).reduce(
    (sum, [bloodId = 0, lv = 0]) => addProperty(sum, getBloodProp(bloodId, lv, true)),
    getInitPercentage(),
  );
