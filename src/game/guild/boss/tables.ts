import { ParseData } from '../../../core/parse.ts';
import { Table } from '../../../core/Table.ts';
import type { Row } from '../../../schema/types.ts';
import { SkillConfig } from '../../hero/SkillConfig.ts';
import type { SkillTipRow } from '../../hero/service/tipData.ts';

export type BossRow = Readonly<Row<'associationBossConfig'>>;
export type BossNpcRow = Readonly<Row<'associationBossNpcConfig'>>;
export type DamageAwardRow = Readonly<Row<'associationBossTaskConfig'>>;
export type TreasureRow = Readonly<Row<'associationBossAwardConfig'>>;

export const GuildBossAwardConfig = {
  /** The treasures of a boss of this level. */
  getByLv(lv: number): TreasureRow[] | null {
    const rows = Table.getAll('associationBossAwardConfig').filter(({ lvMin, lvMax }) => lvMin <= lv && lv <= lvMax);
    return rows.length ? rows : null;
  },
};

export const bossOfLevel = (lv: number): BossRow | null =>
  Table.findArrByObj('associationBossConfig', { lv })[0] ?? null;

/** The rows of the boss's units, by their positions. `npc` is "npcId:position#npcId:position". */
export function getByNpc(npc: string): Record<number, BossNpcRow> {
  const rows = new Map(Table.getAll('associationBossNpcConfig').map((row) => [row.id, row]));
  return Object.fromEntries(
    ParseData(npc).flatMap(([id = 0, position = 0]) => {
      const row = rows.get(id);
      return row ? [[position, row]] : [];
    }),
  );
}

/** The skills of all the boss's units, each once; null if they have none. */
export function getBossSkill(boss: BossRow, lv: number, isMax: boolean): SkillTipRow[] | null {
  const ids = new Set(Object.values(getByNpc(boss.npc)).flatMap(familiesOf));
  const skills = [...ids].flatMap(
    (id) => SkillConfig.getBySkillIdAndLv(id, lv) ?? Table.findArrByObj('skillConfig', { skillId: id })[0] ?? [],
  );
  if (!skills.length) return null;
  return skills.map((skill, i) => ({ type: 1, id: i + 1, heroId: boss.id, isConfig: isMax, skill }));
}

/** The `skillId`s of a unit's skills. Its row lists ids of `skillConfig`, or "skillId:level" pairs. */
const familiesOf = ({ skillId }: BossNpcRow): number[] =>
  ParseData(skillId).flatMap(([id = 0, lv]) => (lv === undefined ? (Table.get('skillConfig', id)?.skillId ?? []) : id));
