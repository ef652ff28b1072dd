/** The places of the cities as the tables have them, and who guards them while no player does. */
import { ParseData } from '../../core/parse.ts';
import { Table } from '../../core/Table.ts';
import { npcSide } from '../../game/lineup/modes/enemies.ts';
import type { Row } from '../../schema/types.ts';

export type Place = Readonly<Row<'hczbSuitConfig'>>;
export type Guard = Readonly<Row<'hczbNpcConfig'>>;

/** `type` of a place. Friends' heroes may fight for the first kind, and the second has a chest. */
export const placeKind = { loans: 1, chest: 3 } as const;

export const CITIES = 16;
/** The glory king's, above all cities. */
export const KING = { city: 17, seat: 1000 } as const;

export const placeOf = (suitId: number): Place | null => Table.findByObj('hczbSuitConfig', { suitId });
export const placeById = (id: number): Place | null => Table.get('hczbSuitConfig', id);
export const placesIn = (city: number): readonly Place[] => Table.findsByObj('hczbSuitConfig', { city });

/** "npcId:position" pairs. Teams count from 1. */
export const npcTeamOf = ({ npc, npc2, npc3 }: Place, team: number): string => [npc, npc2][team - 1] ?? npc3;
export const guardOf = (id: number): Guard | null => Table.get('hczbNpcConfig', id);

const heroOfFirst = ({ npc }: Place) => {
  const [[id = 0] = []] = ParseData(npc);
  return Table.get('heroConfig', guardOf(id)?.heroId ?? 0);
};
/** The figure and the head of a place's first guard; empty without one. */
export const getAction = (place: Place): string => heroOfFirst(place)?.action ?? '';
export const getHeadImg = (place: Place): string => heroOfFirst(place)?.circleIcon ?? '';
/** Of the first team. */
export const getPower = (place: Place): number => npcSide(place.npc, guardOf).power;

/** Everybody in a place's three teams, once, in the order in which they come. */
export const guardsOf = ({ npc, npc2, npc3 }: Place): number[] => [
  ...new Set([npc, npc2, npc3].flatMap((team) => ParseData(team).flatMap(([id = 0]) => (id > 0 ? [id] : [])))),
];
