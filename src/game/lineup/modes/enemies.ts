import { ParseData } from '../../../core/parse.ts';
import { getInstance } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import type { Row } from '../../../schema/types.ts';
import type { EnemySide, Figure } from '../mode.ts';
import { GRID_SLOTS } from '../record.ts';

/** What the tables of enemies have in common. */
export type NpcRow = Readonly<Pick<Row<'pastDreamNpcConfig'>, 'heroId' | 'name' | 'lv' | 'hp' | 'atk' | 'def' | 'sp'>>;

function figureOf({ heroId, name, lv }: NpcRow): Figure {
  const hero = Table.get('heroConfig', heroId);
  return {
    getName: () => name,
    getLv: () => lv,
    getAction: () => hero?.action ?? '',
    getClasses: () => hero?.classes ?? 0,
    getQuality: () => hero?.quality ?? 0,
  };
}

/** The enemies of a table's "npcId:position" pairs, for `enemy` of a mode. Of two in one slot the later one stands. */
export function npcSide(npcTeam: string, rowOfNpc: (id: number, slot: number) => NpcRow | null): Required<EnemySide> {
  const ids = new Map(ParseData(npcTeam).map(([id = 0, slot = 0]) => [slot, id]));
  const slots = new Map<number, Figure>();
  let power = 0;
  for (const slot of GRID_SLOTS) {
    const id = ids.get(slot);
    const row = id ? rowOfNpc(id, slot) : null;
    if (!row) continue;
    slots.set(slot, figureOf(row));
    power += getInstance('PowerUtil').getPower(row);
  }
  return { slots, power };
}
