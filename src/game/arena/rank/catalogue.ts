/*
 * Builds the lists of boards that can be opened, from constants and config tables, and picks the
 * first players out of a server reply. The two halves meet in keyOf: an entry's type and id give
 * the same key under which firstsIn returns its first player. The entries are made without
 * `first`, which has to be joined to them afterwards.
 */
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { RankNewInfo, Replies } from '../../../schema/types.ts';
import { TalismanConfig } from '../../growth/talisman/tables.ts';
import { HeroConfig } from '../../hero/HeroConfig.ts';
import { board, growthKind } from './boards.ts';

export interface BoardEntry {
  /** The board's type and parameter, with which its pages are requested. */
  type: number;
  id: number;
  name: string;
  icon: string;
  /** The first player; undefined if nobody is ranked yet. */
  first?: RankNewInfo | undefined;
}

export type Firsts = Replies[31406];

const LEAST_QUALITY = 4;
const BOSS_QUALITY = 6;
const FIRST_SKIN = 2000;

/**
 * Each row holds the board's type, the reply field with its first player and the key of its name
 * in the texts. The order here is the order of the entries.
 */
const serverBoards = [
  [board.checkpoint, 'checkpointRank', 'RANK_CHECKPOINT'],
  [board.power, 'fightNumRank', 'RANK_POWER'],
  [board.guild, 'associationRank', 'RANK_GUILD'],
  [board.tower, 'babelRank', 'RANK_TOWER'],
  [board.arena, 'arenaRank', 'RANK_ARENA'],
  [board.infernal, 'infernalRank', 'RANK_INFERNAL'],
] as const;

/** The first players in a reply, by `keyOf` their board. */
export function firstsIn(reply: Firsts, catalogueType: number): [string, RankNewInfo][] {
  // These boards use their type as id too, as serverEntries does, so power has the key "2:2". Both
  // places must change together.
  const named = serverBoards.map(([type, field]) => [keyOf(type, type), reply[field]] as const);
  // The reply's ids do not tell their type, so the caller must pass the one they belong to: id 12
  // becomes "7:12" for talismans but "8:12" for mounts.
  const listed = reply.catalogue.map(({ id, first }) => [keyOf(catalogueType, id), first] as const);
  return [...named, ...listed].flatMap(([key, first]) => (first ? [[key, first]] : []));
}

export const keyOf = (type: number, parameter: number): string => `${type}:${parameter}`;

export const serverEntries = (): BoardEntry[] =>
  serverBoards.map(([type, , name]) => ({ type, id: type, name: T[name], icon: `Rank/board${type}.png` }));

/**
 * Highest quality first, and the lower id first among equals. It sorts a copy, which leaves the
 * table's own array in its order.
 */
const bestFirst = <Kind extends { id: number; quality: number }>(rows: readonly Kind[]): Kind[] =>
  rows.toSorted((a, b) => b.quality - a.quality || a.id - b.id);

/**
 * Qualities 4, 5 and 7 pass but 6 does not; id 1999 passes but 2000 does not.
 */
export const heroEntries = (race: number): BoardEntry[] =>
  bestFirst(Table.findArrByObj('heroConfig', { race }))
    .filter(({ id, quality }) => quality >= LEAST_QUALITY && quality !== BOSS_QUALITY && id < FIRST_SKIN)
    .map(({ id, name }) => ({ type: board.hero, id, name, icon: HeroConfig.getIcon(id) }));

export function growthEntries(kind: number): BoardEntry[] {
  if (kind === growthKind.mounts) {
    return bestFirst(Table.getAll('mountConfig')).map(({ id, name }) => {
      // Only the first form found lends its icon; a mount without forms gets an empty one.
      const [form] = Table.findArrByObj('mountHxConfig', { mountId: id });
      return { type: board.mount, id, name, icon: form?.icon ?? '' };
    });
  }
  return bestFirst(Table.getAll('talismanConfig'))
    .filter(({ quality }) => quality >= LEAST_QUALITY)
    .map(({ id, name }) => ({ type: board.talisman, id, name, icon: TalismanConfig.getCircleIcon(id) }));
}
