import { Table } from '../../../core/Table.ts';
import type { Row } from '../../../schema/types.ts';
import { Tools } from '../../../ui/Tools.ts';

/** The first or the last skill of a relic or a mount. The column names rows of `skillConfig`: "star:row". */
export function skillOf(starSkill: string, isLast = false): Readonly<Row<'skillConfig'>> | null {
  const [, rowId = 0] = Tools.ParseData(starSkill).at(isLast ? -1 : 0) ?? [];
  return Table.get('skillConfig', rowId);
}
