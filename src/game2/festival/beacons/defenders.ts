import { ParseData } from '../../../core/parse.ts';
import { Table } from '../../../core/Table.ts';
import type { Row } from '../../../schema/types.ts';

export type CityRow = Readonly<Row<'activityCityConfig'>>;

/** A defender is known by his place, because a city may have the same fighter twice. */
export interface Defender {
  npc: Readonly<Row<'npcCityConfig'>>;
  position: number;
}

export const defendersOf = (city: CityRow | null): Defender[] =>
  ParseData(city?.npc).flatMap(([id = 0, position = 0]) => {
    const npc = Table.get('npcCityConfig', id);
    return npc ? { npc, position } : [];
  });

/** The hit points of a defender in a text of "npcId:position:hp" entries; undefined if he is unhurt. */
export const hpIn = (hurt: string | undefined, position: number): number | undefined =>
  ParseData(hurt).find(([id, place]) => id && place === position)?.[2];
