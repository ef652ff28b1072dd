/** The throne peak: a knockout from Monday to Sunday, its duels, and the bets on them. */
import { weekday } from '../../../src/core/calendar.ts';
import { HeroDmblCMD } from '../../../src/game/common/HeroDmblCMD.ts';
import { startOfWeek } from '../../../src/game/common/phases.ts';
import { lineupString } from '../../../src/game/lineup/record.ts';
import { mayChangeTeams, SETTLING } from '../../../src/game2/throne/peak/season.ts';
import { answer, atLogin, book, DAY, HOUR, onTime, type Player, part, refuse, rowsOf, startOfDay } from '../../area.ts';
import { stagedBetween } from '../battle/fights.ts';
import { asFought } from '../common/asFought.ts';
import { faceOf } from '../common/faces.ts';
import type { Match } from '../common/knockout.ts';
import { pageOf } from '../common/ranking.ts';
import { guardLineUps } from '../hero/rebirth.ts';
import { machineGoesTo } from '../lineup/lineups.ts';
import { earnFrame } from '../player/frames.ts';
import { mailAward } from '../social/mail.ts';
import { duelDetail, duelRecord, throneInfo as infoOf, winnersOf } from './duels.ts';
import { bracketsAt, FIGHTS_OVER, foughtBy, lastPlaces, matchBetween, ownMatch, standingsAt } from './peakWeek.ts';
import { warRanking } from './standing.ts';
import { asSaved, asTold, checkedTeams, powerOfTeams, saveTalismans, sideOf, teamOf, throneTeams } from './teams.ts';

/**
 * Serves a weekly knockout whose matches come from `./peakWeek.ts` for a player and a time, so
 * only the season and the player's teams are kept as state here. The builders take an explicit
 * `time` because the same ones answer a login with `player.now` and a scheduled push with its own
 * moment. A change of teams first passes `refuseWhileFixed`, then `ownTeams.keep`, and only then
 * writes; details and replays read the teams back through `teamsOn` for the day of the duel. The
 * betting code builds on the exported helpers.
 */
const COURSEMSG = 33823;
const SAVEFABAOMSG = 33824;
const SAVE = 33825;
const DETAIL = 33828;
const REPLAY = 33829;
const RANKING = 33830;
const DUELS = 33834;

export const peak = part('thronePeak', (player) => ({
  /** The season runs all week, unless a test chooses something else in its `prepare`. */
  season: 'running' as 'running' | 'none' | 'ahead' | 'over',
  teams: throneTeams(player),
}));

/**
 * Remembers earlier teams, so that a past duel is shown with the teams that fought it. This works
 * only if `keep` runs before each change of `peak(player).teams`.
 */
const ownTeams = asFought('thronePeakTeams', (player) => peak(player).teams);

// ---- the season

const SETTLED = 21.5 * HOUR;
/** On Sunday evening the next season is announced. */
const isSettled = (time: number): boolean => time >= startOfWeek(time) + 6 * DAY + SETTLED;

/**
 * The running season jumps to next Monday once Sunday's results are settled. Adding 8 days before
 * `startOfWeek` lands well inside the next week, even if a clock change makes a day shorter or
 * longer. Without a season the start is 0, and `start &&` keeps the end at 0 too instead of a
 * negative time.
 */
export function seasonOf(player: Player, time = player.now) {
  const week = startOfWeek(time);
  const next = startOfWeek(week + 8 * DAY);
  const starts = { running: isSettled(time) ? next : week, none: 0, ahead: next, over: week - 7 * DAY };
  const start = starts[peak(player).season];
  // Without the time for settling, which `standingAt` adds.
  return { start, end: start && start + 7 * DAY - SETTLING };
}
/**
 * An end of 0 means no season, so `more` is not added to it.
 */
const timeMap = ({ start, end }: ReturnType<typeof seasonOf>, more = 0) => [
  { key: '1', value: String(start) },
  { key: '2', value: String(end && end + more) },
];

export const throneInfo = (player: Player, userId: number, rank = 0) =>
  infoOf(player, peak(player).teams, userId, rank);

/**
 * After settling on Sunday evening, the time is moved a day ahead into the new week, so that the
 * week just fought counts as the last one.
 */
const topThree = (player: Player, time: number) =>
  lastPlaces(player, isSettled(time) ? time + DAY : time)
    .slice(0, 3)
    .map((userId, i) => throneInfo(player, userId, i + 1));
export const isRunning = (player: Player): boolean => peak(player).season === 'running';
/** Before the first fights nobody has a rank. */
const rankAt = (player: Player, time: number): number =>
  foughtBy(time) ? standingsAt(player, time).indexOf(player.userId) + 1 : 0;

/**
 * `indexOf` + 1 turns a missing player into rank 0, the same value that stands for no rank
 * elsewhere. `lastTime` is the end of the latest settled week less `SETTLING`: this week's end
 * from Sunday 21:30 on, last week's before that. A season chosen as over reports one day ago
 * instead.
 */
function standingAt(player: Player, time: number) {
  const lastSettled = (isSettled(time) ? startOfWeek(time) + 7 * DAY : startOfWeek(time)) - SETTLING;
  return {
    timeMap: timeMap(seasonOf(player, time), SETTLING),
    roleList: topThree(player, time),
    ranking: player.isVeteran ? lastPlaces(player, time).indexOf(player.userId) + 1 : 0,
    userRank: player.isVeteran && isRunning(player) ? rankAt(player, time) : 0,
    userStatus: Number(player.isVeteran),
    lastTime: peak(player).season === 'over' ? time - DAY : lastSettled,
    wzzzRank: warRanking(player).own.rank,
  };
}
atLogin(33820, (player) => standingAt(player, player.now));

answer(RANKING, ({ pageNum }, player) => {
  // Ranks are given before the page is cut, so later pages go on counting instead of starting
  // again at 1.
  const standings = standingsAt(player, player.now).map((userId, i) => ({ userId, rank: i + 1 }));
  return {
    rankList: pageOf(player, standings, pageNum).map(({ userId, rank }) => {
      const { integral: rankData, ...face } = throneInfo(player, userId);
      const { name, serverId, fashion, sexId, frameId, fightNum } = face;
      return { rank, userId, name, serverId, fashion, sexId, frameId, fightNum, rankData };
    }),
    userRank: rankAt(player, player.now),
    throneIntegral: throneInfo(player, player.userId).integral,
  };
});

// ---- the player's duel

export const winnerAt = (match: Match<number> | undefined, day: number, time: number): number =>
  match && foughtBy(time) >= day ? match.winner : 0;

/**
 * A player who is out, or has no running season, gets an empty `roleList` and `win` 0. The win is
 * also 0 until the day's fights are over, so the result isn't told early.
 */
function duelAt(player: Player, time: number) {
  const match = player.isVeteran && isRunning(player) ? ownMatch(player, time) : undefined;
  const roleList = match ? [match.one, match.other].map((it) => throneInfo(player, it)) : [];
  return { roleList, win: winnerAt(match, weekday(time), time) };
}
atLogin(33821, (player) => duelAt(player, player.now));

/**
 * Midnights from Monday up to and including today: on a Wednesday there are three. Outside a
 * running season there are none.
 */
export const daysSoFar = (player: Player): number[] => {
  const week = startOfWeek(player.now);
  return isRunning(player) ? Array.from({ length: weekday(player.now) }, (_, i) => week + i * DAY) : [];
};
export const recordOf = (player: Player, match: Match<number>, timestamp: number, support = 0) =>
  duelRecord(player, match, { timestamp, group: weekday(timestamp), isOver: isDecided(player, timestamp), support });
/**
 * Takes any time within the day of the duel, since it counts from that day's start; a bet placed
 * at 13:20 is decided only once `FIGHTS_OVER` has passed on its day.
 */
export const isDecided = (player: Player, time: number): boolean => player.now >= startOfDay(time) + FIGHTS_OVER;
answer(DUELS, (_, player) => ({
  list: daysSoFar(player).flatMap((day) => {
    // Days on which the player has no match are dropped from the list.
    const match = ownMatch(player, day);
    return match ? recordOf(player, match, day + 12 * HOUR) : [];
  }),
}));

// ---- any duel in detail

/** The player's teams, as they were or will be when the duels of a day of this week are fought. */
const teamsOn = (player: Player, day = weekday(player.now)) =>
  ownTeams.at(player, startOfWeek(player.now) + (day - 1) * DAY + FIGHTS_OVER);

answer(DETAIL, ({ target1: one, target2: other }, player) => {
  const found = matchBetween(player, player.now, one, other);
  // Two players who don't meet this week can still be compared: `isOver` is then false, `victory`
  // stays empty, and the fallback winner below is never shown.
  const isOver = found !== undefined && foughtBy(player.now) >= found.day;
  // With the players in the order in which the request names them.
  const match = { one, other, winner: found?.match.winner ?? one };
  return duelDetail(player, teamsOn(player, found?.day), match, isOver);
});

answer(REPLAY, ({ target1, target2, session }, player) => {
  const found = matchBetween(player, player.now, target1, target2);
  if (!found || foughtBy(player.now) < found.day) refuse('这场战斗还没有录像');
  const teams = teamsOn(player, found.day);
  // `winnersOf` gives user ids, not sides, so it doesn't matter that the request may name the
  // players in the other order. Sessions count from 1; one without a fight of its own falls back
  // to the winner of the whole duel.
  const winner = winnersOf(player, teams, found.match)[session - 1] ?? found.match.winner;
  const record = stagedBetween(
    sideOf(player, teams, target1, session, 0),
    sideOf(player, teams, target2, session, 1),
    winner,
    session,
  );
  if (!record) return {};
  const [one, other] = [faceOf(player, target1), faceOf(player, target2)];
  return {
    playback: {
      userId: target1,
      niceName: one.name,
      sexId: one.sexId,
      fashion: one.fashion,
      beUserId: target2,
      beNiceName: other.name,
      beSexId: other.sexId,
      beFashion: other.fashion,
      ...record,
    },
  };
});

// ---- the bracket

const GROUP_SIZE = [2, 2, 8, 1];
/**
 * Turns each slot into a string of six fields joined by colons. A slot that isn't decided becomes
 * '0' but keeps its key, so the bracket still has its place.
 */
const resultsOf = (player: Player, time: number, stage: number) =>
  bracketsAt(player, time, stage).map((slots, i) => ({
    key: String(i + 1),
    value: Object.entries(slots).map(([key, userId]) => {
      if (!userId) return { key, value: '0' };
      const { server, name, frameId, sexId, fashion } = faceOf(player, userId);
      return { key, value: [userId, server, name, frameId, sexId, fashion].join(':') };
    }),
  }));
answer(COURSEMSG, ({ type, groupType }, player) => {
  // A `type` outside 1 to 4 finds no size and is refused.
  const size = GROUP_SIZE[type - 1] ?? refuse('没有这个赛程');
  if (!isRunning(player)) return {};
  // Both numbers count from 1: type 3 with group 2 has size 8 and takes the brackets at index 8 to
  // 15.
  return { resultMap: resultsOf(player, player.now, type).slice((groupType - 1) * size, groupType * size) };
});

// ---- the player's teams

atLogin(1000355, (player) => asTold(peak(player).teams));
/**
 * Must run before anything is kept or written, as it stops the request by refusing.
 */
const refuseWhileFixed = (player: Player): void => {
  const { start, end } = seasonOf(player);
  if (!mayChangeTeams({ start, end }, player.now)) refuse('竞猜和比赛期间不能调整阵容');
};
// The order is needed: the old teams are kept before the new ones replace them, or earlier duels
// would be shown with the new teams. The reply reads the state again, so it tells what was stored.
answer(SAVE, (fields, player) => {
  refuseWhileFixed(player);
  ownTeams.keep(player);
  peak(player).teams = checkedTeams(player, fields, peak(player).teams);
  const { teams } = peak(player);
  return { ...asSaved(teams), fightNum: powerOfTeams(player, teams) };
});
// The live teams are handed on here, so they too must be kept first.
answer(SAVEFABAOMSG, (fields, player) => {
  refuseWhileFixed(player);
  ownTeams.keep(player);
  return saveTalismans(player, peak(player).teams, fields);
});
machineGoesTo(HeroDmblCMD.WANGZUODFS, (player, { type }) => teamOf(peak(player).teams, type));
/**
 * Teams without a lineup string are left out, so no empty piece stands between the separators.
 */
const defenceString = (player: Player): string => peak(player).teams.map(lineupString).filter(Boolean).join('#');
guardLineUps((player) => ({ [HeroDmblCMD.HEROFJWZDFS]: defenceString(player) }));

// ---- what comes on time

export const daily = (hour: number) => (day: number, player: Player) => (isRunning(player) ? [day + hour] : []);
/**
 * Gives the moments of a push for one day; an empty list means none. The comparison holds only
 * when `day` is the midnight that opens the week.
 */
export const onMonday = (day: number, player: Player) => (isRunning(player) && startOfWeek(day) === day ? [day] : []);
const onSunday = (day: number, player: Player) => (isRunning(player) && weekday(day) === 7 ? [day + SETTLED] : []);

onTime(1000415, onMonday, (player) => ({ text: player.isVeteran ? String(player.userId) : '' }));
onTime(33820, onMonday, standingAt);
onTime(33820, daily(FIGHTS_OVER), standingAt);
// At midnight the new day's pair is sent with `win` 0; the winner follows in a push of its own
// when the fights are over.
onTime(33821, daily(0), (player, time) => duelAt(player, time));
onTime(1000332, daily(FIGHTS_OVER), (player, time) => ({ winner: duelAt(player, time).win }));

/** The days on which each stage is fought. */
const STAGE_DAYS = { 1000416: [1, 2], 1000417: [3, 4], 1000418: [5], 1000419: [6, 7] } as const;
// The place of a command in this list is its stage: 1000416 is stage 1 and goes out on Monday and
// Tuesday, 1000419 is stage 4 and goes out on Saturday and Sunday.
for (const [i, command] of ([1000416, 1000417, 1000418, 1000419] as const).entries()) {
  const days: readonly number[] = STAGE_DAYS[command];
  onTime(
    command,
    (day, player) => (days.includes(weekday(day)) ? daily(FIGHTS_OVER)(day, player) : []),
    (player, time) => ({ resultMap: resultsOf(player, time, i + 1) }),
  );
}

mailAward('王座巅峰赛季排名', onSunday, (player) => {
  const rank = player.isVeteran ? rankAt(player, player.now) : 0;
  if (rank === 1) earnFrame(player, 'throneChampion');
  // The award is that of the row whose range holds the rank, both ends included; a rank in no
  // range gives undefined.
  return [rowsOf('thronepeakRankConfig').find(({ min, max }) => min <= rank && rank <= max)?.award, rank];
});
// This push falls on the very moment of settling, and `isSettled` includes it, so the times sent
// are those of the next season.
onTime(1000336, onSunday, (player, time) => ({ timeMap: timeMap(seasonOf(player, time)) }));
onTime(1000414, onSunday, (player, time) => ({ roleList: topThree(player, time) }));

book('thronePeak', (player) => defenceString(player));
