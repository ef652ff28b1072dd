import { ParseData, ParseData1 } from '../../core/parse.ts';
import { Table } from '../../core/Table.ts';
import type { Row } from '../../schema/types.ts';

export type SkillRow = Readonly<Row<'skillConfig'>>;

/** One level of a skill, as its tip lists it. */
export interface SkillLevelLine {
  text: string;
  color: string;
  lv: string;
}
const colours = { current: 'ffad81', ahead: 'aea3b5', passed: 'e6e6ff' } as const;

/** The design rows of skills: one for each level. */
export const SkillConfig = {
  getBySkillIdAndLv: (skillId: number, lv: number): SkillRow | null =>
    Table.findArrByObj('skillConfig', { skillId, lv })[0] ?? null,

  /** `skills` are skillId:level pairs. */
  getBySkillIdsAndLv: (skills: string): SkillRow[] =>
    ParseData(skills).flatMap(([skillId = 0, lv = 1]) => SkillConfig.getBySkillIdAndLv(skillId, lv) ?? []),

  /** The rows of all levels of a skill, the lowest first. */
  getAllLvDataById: (skillId: number): SkillRow[] =>
    Table.findArrByObj('skillConfig', { skillId }).toSorted((one, other) => one.lv - other.lv),

  getMaxBySkillId: (skillId: number): SkillRow | null => SkillConfig.getAllLvDataById(skillId).at(-1) ?? null,

  /** The terms that the descriptions of a skill use, explained. */
  getSkillTipDib(skillId: number): Readonly<Row<'skillRuleConfig'>>[] {
    const ids = SkillConfig.getAllLvDataById(skillId).flatMap(({ ruleText }) => ParseData1(ruleText));
    return [...new Set(ids)].flatMap((id) => Table.get('skillRuleConfig', id) ?? []);
  },

  /** The levels of a skill that has reached `lv`; 0: it is locked. `appointData`: only the rows with these ids. */
  getSkillUpTipDib(skillId: number, lv: number, appointData: readonly number[] = []): SkillLevelLine[] {
    const rows = appointData.length
      ? Table.findArr('skillConfig', 'id', appointData)
      : SkillConfig.getAllLvDataById(skillId);
    const colourOf = (row: SkillRow) => (row.lv > lv ? colours.ahead : row.lv < lv ? colours.passed : colours.current);
    return rows.map((row) => ({ text: row.text, color: colourOf(row), lv: `Lv.${row.lv}` }));
  },
};
