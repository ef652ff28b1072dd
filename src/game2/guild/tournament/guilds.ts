/** Guilds as the tournament's maps carry them: texts whose pieces are joined by ":". */
import { ParseData3 } from '../../../core/parse.ts';
import type { MapStringInfo } from '../../../schema/types.ts';

/** The badge of a vacant place. */
export const NOBODY = { colour: 0, identification: '?' } as const;

interface Named {
  name: string;
  /** The mark on the guild's badge. */
  character: string;
  serverId: number;
  /** The badge's colour. */
  colour: number;
}
export interface RankedGuild extends Named {
  rank: number;
}
export interface BracketGuild extends Named {
  /** The guild's seat in its group of the bracket, from 1. */
  zu: number;
  /** The guild's id; 0: unknown. */
  mpId: number;
}

const numberIn = (piece: string | undefined, otherwise: number): number =>
  piece ? Number.parseInt(piece, 10) || 0 : otherwise;

function readNamed([name = '', character = '', serverId, colour]: readonly string[]): Named {
  return { name, character, serverId: numberIn(serverId, 0), colour: numberIn(colour, 1) };
}

/** Keys are places, values "name:mark:server:colour". */
export const readRanking = (map: readonly MapStringInfo[]): RankedGuild[] =>
  map.map(({ key, value }) => ({ rank: Number.parseInt(key, 10), ...readNamed(ParseData3(value, ':')) }));

/** Keys are seats, values "id:name:mark:server:colour". */
export const readBracket = (map: readonly MapStringInfo[]): BracketGuild[] =>
  map.map(({ key, value }) => {
    const [id, ...named] = ParseData3(value, ':');
    return { zu: Number.parseInt(key, 10), mpId: numberIn(id, 0), ...readNamed(named) };
  });

export interface BetGuild extends Named {
  lv: string;
}
/** Reads "name:mark:level:server:colour". If a guild has chosen no colour, some servers write "null" or 0 for it. */
export function readBetGuild(text: string): BetGuild {
  const [name = '', character = '', lv = '', serverId, colour] = ParseData3(text, ':');
  return { name, character, lv, serverId: numberIn(serverId, 0), colour: Number(colour) || 1 };
}
