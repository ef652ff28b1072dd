import { Table } from '../../../core/Table.ts';
import type { Row } from '../../../schema/types.ts';
import { Tools } from '../../../ui/Tools.ts';

/** The first skill of a relic; its column holds "star:skillId:lv" triples. */
export function skillOf(starSkill: string): Readonly<Row<'skillConfig'>> | null {
  const [, skillId = 0, lv = 1] = Tools.ParseData(starSkill)[0] ?? [];
  return skillId ? Table.findByObj('skillConfig', { skillId, lv }) : null;
}
