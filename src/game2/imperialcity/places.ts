/** The places of the cities in the tables, and the guards who hold them until a player does. */
import { ParseData } from '../../core/parse.ts';
import { Table } from '../../core/Table.ts';
import { npcSide } from '../../game/lineup/modes/enemies.ts';
import type { Row } from '../../schema/types.ts';

export type Place = Readonly<Row<'hczbSuitConfig'>>;
export type Guard = Readonly<Row<'hczbNpcConfig'>>;

/** Two values of a place's `type`: friends' heroes may fight for the first kind; the second has a chest. */
export const placeKind = { loans: 1, chest: 3 } as const;

export const CITIES = 16;
/** The glory king's city and seat, above all other cities. */
export const KING = { city: 17, seat: 1000 } as const;

export const placeOf = (suitId: number): Place | null => Table.findByObj('hczbSuitConfig', { suitId });
export const placeById = (id: number): Place | null => Table.get('hczbSuitConfig', id);
export const placesIn = (city: number): readonly Place[] => Table.findsByObj('hczbSuitConfig', { city });

/** A team of a place's guards as "npcId:position" pairs. Teams count from 1. */
export const npcTeamOf = ({ npc, npc2, npc3 }: Place, team: number): string => [npc, npc2][team - 1] ?? npc3;
export const guardOf = (id: number): Guard | null => Table.get('hczbNpcConfig', id);

const heroOfFirst = ({ npc }: Place) => {
  const [[id = 0] = []] = ParseData(npc);
  return Table.get('heroConfig', guardOf(id)?.heroId ?? 0);
};
/** The figure and the head of a place's first guard; empty without one. */
export const getAction = (place: Place): string => heroOfFirst(place)?.action ?? '';
export const getHeadImg = (place: Place): string => heroOfFirst(place)?.circleIcon ?? '';
/** The power of the first team. */
export const getPower = (place: Place): number => npcSide(place.npc, guardOf).power;

/** The ids of all guards in a place's three teams, each once, in the order of the teams. */
export const guardsOf = ({ npc, npc2, npc3 }: Place): number[] => [
  ...new Set([npc, npc2, npc3].flatMap((team) => ParseData(team).flatMap(([id = 0]) => (id > 0 ? [id] : [])))),
];
