import { getInstance } from '../../core/registry.ts';
import { Table } from '../../core/Table.ts';
import type { NpcRow } from './core/builders.ts';
import type { Attributes } from './core/FightNpcInfo.ts';
import { groupsIn } from './core/Rulebook.ts';
import type { Camp } from './core/vocabulary.ts';
import { fightTypeOf, type NpcTable, type NpcTeam } from './fightTypes.ts';

function tableOf(fightType: number, camp: Camp): NpcTable {
  const { npcTable = 'npcConfig' } = fightTypeOf(fightType);
  return typeof npcTable === 'string' ? npcTable : npcTable(camp);
}

/** The NPCs of all modes. Which table serves a fight type stands in its row: see `enterFightType`. */
export const NpcConfig = {
  getById: (fightType: number, id: number, camp: Camp = 1): Readonly<NpcRow> | null =>
    Table.get(tableOf(fightType, camp), id),

  /** `team` is npcId:position pairs. Of two in one place the later counts. */
  getByNpc(fightType: number, team: string, camp: Camp = 1): NpcTeam {
    const ids = new Map(groupsIn(team).map(([id = 0, position = 0]) => [position, id]));
    const rows = [...ids].map(([position, id]) => [position, NpcConfig.getById(fightType, id, camp)] as const);
    return Object.fromEntries(rows.flatMap(([position, row]) => (row ? [[position, row]] : [])));
  },

  getPower: (npc: Readonly<Partial<Attributes>>): number => getInstance('PowerUtil').getPower(npc),

  getTeamPower(fightType: number, npc: string): number {
    const rows = Object.values(NpcConfig.getByNpc(fightType, npc));
    return rows.reduce((sum, row) => sum + NpcConfig.getPower(row), 0);
  },
};
