/** The player among the crowd, for every ranking. */
import { crowd, type Other, type Player } from '../../area.ts';
import { role } from '../player/role.ts';

/** The fields have the names that most records of rankings give them. */
export interface Ranked {
  rank: number;
  score: number;
  userId: number;
  name: string;
  serverId: number;
  sexId: number;
  fashion: number;
  frameId: number;
  /** None for the player himself. */
  other: Other | undefined;
}

export interface Ranking {
  /** The best first. */
  rows: Ranked[];
  /** The player's own row. Its rank is 0 while he has no score. */
  own: Ranked;
  /** The rows of a page; `number` is 1 for the first. */
  page(number: number, size?: number): Ranked[];
}

/** One page of a list, from 1 on. */
export function pageOf<Row>(player: Player, rows: readonly Row[], page: number, size = 10): Row[] {
  const length = player.world.rankPage ?? size;
  return rows.slice((page - 1) * length, page * length);
}

/** Players without a score aren't ranked. Those of other servers take part only with `acrossServers`. */
export function ranking(
  player: Player,
  score: number,
  scoreOf: (other: Other) => number,
  acrossServers = false,
): Ranking {
  const { userId, server: serverId } = player;
  const { petName: name, sexId, dressFashion: fashion, dressHeadFrame: frameId } = role(player);
  const own: Ranked = { rank: 0, score, userId, name, serverId, sexId, fashion, frameId, other: undefined };
  const others = crowd
    .filter(({ isForeign }) => acrossServers || !isForeign)
    .map((it) => ranked(it, scoreOf(it), serverId));
  const rows = [...others, own].filter((it) => it.score > 0).sort((a, b) => b.score - a.score);
  for (const [i, row] of rows.entries()) row.rank = i + 1;
  return { rows, own, page: (number, size) => pageOf(player, rows, number, size) };
}

function ranked(other: Other, score: number, server: number): Ranked {
  const { userId, name, sexId, fashion, headFrame: frameId, serversOn } = other;
  return { rank: 0, score, userId, name, serverId: server + serversOn, sexId, fashion, frameId, other };
}
