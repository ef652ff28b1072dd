/** The guilds' points and ranks. Each battle moves points from the loser to the winner; each season begins anew. */
import { gradeAt } from '../../../src/game/guild/battle/grades.ts';
import { type Player, rowsOf } from '../../area.ts';
import { winnerOf } from './battleCourse.ts';
import { daysPast, guildIdOf, pairingsOn, seasonStart } from './battleGuilds.ts';
import { guildsOf } from './guilds.ts';

/** What the winner of a battle gains, and the loser loses. */
const STAKE = 100;
const BATTLES_A_SEASON = 12;
/** With how many points a guild begins each season. */
const firstPoints = (id: number): number => 9800 - 1100 * ((5 * id) % 6);

/** The season's days of battle that are over at a time, the last first. */
export const daysOfSeason = (time: number): number[] =>
  daysPast(time, BATTLES_A_SEASON).filter((day) => day >= seasonStart(time));

/** The points that each guild has at a time, by its id. */
function pointsAt(player: Player, time: number): (id: number) => number {
  const gains = new Map<number, number>();
  for (const day of daysOfSeason(time)) {
    for (const pair of pairingsOn(player, day)) {
      const winner = winnerOf(player, pair, day);
      for (const id of pair) gains.set(id, (gains.get(id) ?? 0) + (id === winner ? STAKE : -STAKE));
    }
  }
  return (id) => firstPoints(id) + (gains.get(id) ?? 0);
}

/** Guilds of other servers, which the player's only meets in the ranking. */
const STRANGERS =
  '青云门 天机阁 万花谷 昆仑墟 藏剑山庄 飞雪堂 沧浪亭 摘星楼 紫霞洞 白鹿书院 雁门 落英居 苍梧 碧水宫'.split(' ');

export function guildRanking(player: Player, time = player.now) {
  const pointsOf = pointsAt(player, time);
  const own = guildsOf(player).map(({ id, name, fightNum }) => ({
    id,
    serverId: player.server,
    name,
    rankNum: pointsOf(id),
    fightNum,
  }));
  const strangers = STRANGERS.map((name, i) => ({
    id: 0,
    serverId: player.server + 1 + (i % 3),
    name,
    rankNum: 11_500 - 780 * i,
    fightNum: 9_800_000 - 640_000 * i,
  }));
  return [...own, ...strangers].sort((a, b) => b.rankNum - a.rankNum).map((row, i) => ({ ...row, rank: i + 1 }));
}
export const ownRank = (player: Player): number =>
  guildRanking(player).find(({ id }) => id === guildIdOf(player))?.rank ?? 0;

/** The grade of the player's guild. */
export function ownGrade(player: Player, time = player.now) {
  return gradeAt(rowsOf('factionGradingLvConfig'), pointsAt(player, time)(guildIdOf(player)));
}
