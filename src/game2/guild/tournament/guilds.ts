/** Guilds as the tournament's maps carry them: texts whose pieces are joined by ":". */
import { ParseData3 } from '../../../core/parse.ts';
import type { MapStringInfo } from '../../../schema/types.ts';

/** The badge of a vacant place. */
export const NOBODY = { colour: 0, identification: '?' } as const;

interface Named {
  name: string;
  /** The mark on its badge. */
  character: string;
  serverId: number;
  /** Of the badge. */
  colour: number;
}
export interface RankedGuild extends Named {
  rank: number;
}
export interface BracketGuild extends Named {
  /** The seat in its bracket, from 1. */
  zu: number;
  /** 0: unknown. */
  mpId: number;
}

const numberIn = (piece: string | undefined, otherwise: number): number =>
  piece ? Number.parseInt(piece, 10) || 0 : otherwise;

function readNamed([name = '', character = '', serverId, colour]: readonly string[]): Named {
  return { name, character, serverId: numberIn(serverId, 0), colour: numberIn(colour, 1) };
}

/** "name:mark:server:colour" by places. */
export const readRanking = (map: readonly MapStringInfo[]): RankedGuild[] =>
  map.map(({ key, value }) => ({ rank: Number.parseInt(key, 10), ...readNamed(ParseData3(value, ':')) }));

/** "id:name:mark:server:colour" by seats. */
export const readBracket = (map: readonly MapStringInfo[]): BracketGuild[] =>
  map.map(({ key, value }) => {
    const [id, ...named] = ParseData3(value, ':');
    return { zu: Number.parseInt(key, 10), mpId: numberIn(id, 0), ...readNamed(named) };
  });

export interface BetGuild extends Named {
  lv: string;
}
/** "name:mark:level:server:colour" of a bet. Some servers write "null" or 0 for a badge that nobody has chosen. */
export function readBetGuild(text: string): BetGuild {
  const [name = '', character = '', lv = '', serverId, colour] = ParseData3(text, ':');
  return { name, character, lv, serverId: numberIn(serverId, 0), colour: Number(colour) || 1 };
}
