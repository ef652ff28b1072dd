/** The team cup: a knockout of teams from Monday to Sunday, its bracket, and the reports of its matches. */
import { weekday } from '../../../src/core/calendar.ts';
import { HeroDmblCMD } from '../../../src/game/common/HeroDmblCMD.ts';
import { startOfWeek } from '../../../src/game/common/phases.ts';
import { lineupString } from '../../../src/game/lineup/record.ts';
import { stage, stageAt } from '../../../src/game2/throne/cup/season.ts';
import { answer, DAY, HOUR, onTime, type Player, part, refuse, rowsOf, startOfDay } from '../../area.ts';
import { stagedBetween } from '../battle/fights.ts';
import { asFought } from '../common/asFought.ts';
import { faceOf, teamMembers, trioOf } from '../common/faces.ts';
import { fightWinners, type Match } from '../common/knockout.ts';
import { guardLineUps } from '../hero/rebirth.ts';
import { saveTalismans } from '../lead/actor.ts';
import { lineups, mainLineup, noLineup } from '../lineup/lineups.ts';
import { mailAward } from '../social/mail.ts';
import { seasonOf as arenaOf } from '../teamarena/team.ts';
import { fightersOf, hallCard, shownOf } from '../teamarena/teamMatch.ts';
import {
  foughtBy,
  groupOf,
  honoursOf,
  integralOf,
  MATCH_OVER,
  matchBetween,
  membersOf,
  OWN,
  ownMatch,
  ownMembers,
  pageAt,
  powersOf,
  standingsAt,
} from './cupWeek.ts';

const HONOURS = 200532;
const GET_MATCH = 200533;
const GET_BRACKET = 200535;
const RANKING = 200536;
const REPORTS = 200537;
const REPORT = 200540;
const REPLAY = 200541;
const SAVE_TALISMANS = 200544;
const SWAP = 200546;

/**
 * SWAP exchanges entries of `order` in place, so this part always holds the order for coming
 * matches. What counted on an earlier day is read through `ownOrder`.
 */
export const cup = part('teamCup', (player) => ({
  /** The season runs all week, unless a test chooses something else in its `prepare`. */
  season: 'running' as 'running' | 'none' | 'ahead' | 'over',
  /** The members of the player's team, in the order in which they fight. */
  order: ownMembers(player),
}));

const ownOrder = asFought('teamCupOrder', (player) => cup(player).order);

// ---- the season

export function seasonOf(player: Player, time = player.now) {
  // `week + 8 * DAY` lands a day inside the next week and `startOfWeek` rounds it back. With seven
  // days, a week that is an hour longer because of a clock change would round to its own Monday.
  const week = startOfWeek(time);
  const next = startOfWeek(week + 8 * DAY);
  const last = startOfWeek(week - DAY);
  const none = { start: 0, end: 0 };
  const seasons = {
    running: { start: week, end: next },
    none,
    ahead: { start: next, end: startOfWeek(next + 8 * DAY) },
    over: { start: last, end: week },
  };
  // 'none' has start and end 0, and 'ahead' and 'over' are the weeks after and before the one of
  // `time`.
  return seasons[cup(player).season];
}
export const timeMap = (player: Player, time = player.now) => {
  const { start, end } = seasonOf(player, time);
  return [
    { key: '1', value: String(start) },
    { key: '2', value: String(end) },
  ];
};
export const isRunning = (player: Player): boolean => cup(player).season === 'running';
/**
 * Undefined when `stageAt` finds no stage. SWAP then refuses, since it asks for one stage, while
 * SAVE_TALISMANS goes on, since it only excludes two.
 */
export const stageOf = (player: Player) => stageAt(seasonOf(player), player.now)?.stage;

// ---- teams

export const nameOf = (player: Player, id: string): string =>
  id === OWN ? (arenaOf(player).team?.name ?? '云上客') : (trioOf(id)?.name ?? '');
/** A team's members in the order in which they fight, or have fought on the day of `time`. */
const orderOf = (player: Player, id: string, time: number): number[] =>
  id === OWN ? ownOrder.at(player, startOfDay(time) + MATCH_OVER) : membersOf(player, id);

export function teamRecord(player: Player, id: string, rank = 0) {
  // The order as it stands now, unlike `orderOf`, which looks at a given day. `list1` keeps the
  // sequence of `teamMembers`, and `number` tells the place in the fights from 1, or 0 for a
  // member who is not in the order.
  const order = id === OWN ? cup(player).order : membersOf(player, id);
  return {
    teamId: id,
    teamName: nameOf(player, id),
    integral: integralOf(player, id),
    rank,
    list1: teamMembers(player, membersOf(player, id)).map((it) => ({ ...it, number: order.indexOf(it.userId) + 1 })),
  };
}
const ranked = (player: Player, ids: readonly string[]) => ids.map((id, i) => teamRecord(player, id, i + 1));

/**
 * Group 0 means that the player takes no part: he is no veteran, or no season runs.
 */
const ownGroup = (player: Player, time: number): number =>
  player.isVeteran && isRunning(player) ? groupOf(player, time, OWN) : 0;

answer(HONOURS, ({ group }, player) => {
  const honours = honoursOf(player, player.now, group);
  return {
    rankModel: ranked(player, honours),
    // The player's team gets equally far in each season, so this is its best place, too.
    historyRank: honours.indexOf(OWN) + 1,
    statusRank: ownGroup(player, player.now),
  };
});
answer(RANKING, ({ group }, player) => ({
  userRankMsg: isRunning(player) ? ranked(player, standingsAt(player, player.now, group)) : [],
}));

// ---- the match of the player's team

const orderMap = (player: Player) =>
  cup(player).order.map((userId, i) => ({ key: String(i + 1), value: String(userId) }));
/**
 * Expects a match in which the player's team plays; for any other it just returns `one`.
 */
const rivalIn = ({ one, other }: Match<string>): string => (one === OWN ? other : one);
/**
 * Keeps the winner back until the match of `day` is fought. If `foughtBy` gives 2, the matches of
 * days 1 and 2 show their winner and that of day 3 gives ''.
 */
export const winnerAt = ({ winner }: Match<string>, day: number, time: number): string =>
  foughtBy(time) >= day ? winner : '';

/**
 * Serves both GET_MATCH and the push at midnight, hence the `time`. On a day without a match for
 * the team, spreading undefined adds nothing, so `teamModel` is left out of the reply.
 */
function matchAt(player: Player, time: number) {
  if (!player.isVeteran || !isRunning(player)) return {};
  const match = ownMatch(player, time);
  return { userTeamModel: teamRecord(player, OWN), ...(match && { teamModel: teamRecord(player, rivalIn(match)) }) };
}
/**
 * An empty string covers three cases: the player takes no part, his team has no match that day, or
 * the match is not over yet.
 */
const ownWinner = (player: Player, time: number): string => {
  const match = player.isVeteran && isRunning(player) ? ownMatch(player, time) : undefined;
  return match ? winnerAt(match, weekday(time), time) : '';
};
answer(GET_MATCH, (_, player) => ({
  ...matchAt(player, player.now),
  win: ownWinner(player, player.now),
  orderMap: player.isVeteran && isRunning(player) ? orderMap(player) : [],
}));
answer(SWAP, ({ place1, place2 }, player) => {
  if (!player.isVeteran || !isRunning(player)) refuse('你没有参加本赛季');
  if (stageOf(player) !== stage.preparation) refuse('当前不是准备阶段');
  const { order } = cup(player);
  // Places count from 1, so place 0 reads index -1 and is refused. Both places are checked before
  // anything is written, so a refused swap leaves the order as it was.
  const [one, two] = [order[place1 - 1] ?? refuse('没有这个位置'), order[place2 - 1] ?? refuse('没有这个位置')];
  // Must come before the two writes below: they change the live array, and reports of matches
  // already fought still need the former order.
  ownOrder.keep(player);
  order[place1 - 1] = two;
  order[place2 - 1] = one;
  return { orderMap: orderMap(player) };
});

// ---- reports and replays

/** Which team has won each fight of a match. After two victories there is no third fight. */
function winnersOf(player: Player, match: Match<string>, time: number): string[] {
  // The two lists of powers follow the fighting orders of that day, so equal indexes meet in the
  // same fight.
  const [one, other] = [match.one, match.other].map((id) => powersOf(player, orderOf(player, id, time)));
  const winners = fightWinners(
    match,
    one!.map((power, i) => [power, other![i]!]),
  );
  // [A, A, B] becomes [A, A], while [A, B, A] keeps all three. The result does not depend on
  // whether the match is over, so each caller has to hold it back until then.
  return winners[0] === winners[1] ? winners.slice(0, 2) : winners;
}

/** A match, as lists of reports tell of it; `beton` is the team that the player has bet on. */
export function reportOf(player: Player, match: Match<string>, time: number, beton = '') {
  const { one, other } = match;
  // Compares days of the week only, so `time` has to lie in the current week. Before the match is
  // over the list is empty and both teams show 0 victories.
  const winners = foughtBy(player.now) >= weekday(time) ? winnersOf(player, match, time) : [];
  const wins = (id: string): number => winners.filter((it) => it === id).length;
  const cards = (id: string) => orderOf(player, id, time).map((userId) => hallCard(player, userId));
  // The cards follow the fighting order, but the captain is the first of `membersOf`, whatever
  // place he fights in.
  return {
    list1: cards(one),
    winNum1: wins(one),
    captain: membersOf(player, one)[0]!,
    list2: cards(other),
    winNum2: wins(other),
    captain2: membersOf(player, other)[0]!,
    teamName: nameOf(player, one),
    teamName2: nameOf(player, other),
    teamId: one,
    teamId2: other,
    time,
    beton,
  };
}
/** The days of the season up to now, by their midnights. */
export const daysSoFar = (player: Player): number[] => {
  const week = startOfWeek(player.now);
  // On a Wednesday this gives Monday, Tuesday and Wednesday. Today is included even before its
  // match, so whoever needs only fought days has to cut the list, as REPORTS does.
  return isRunning(player) ? Array.from({ length: weekday(player.now) }, (_, i) => week + i * DAY) : [];
};
answer(REPORTS, (_, player) => ({
  reportList: daysSoFar(player)
    .slice(0, player.isVeteran ? foughtBy(player.now) : 0)
    .flatMap((day) => {
      const match = ownMatch(player, day);
      // Turns the match so that the player's team comes first. The winner is an id and not a side,
      // so it stays right. The hour only shows in the report, as order and result go by the day.
      return match ? reportOf(player, { ...match, one: OWN, other: rivalIn(match) }, day + 21 * HOUR) : [];
    }),
}));

/** The match between two teams, in the order in which the request names them. */
function matchOf(player: Player, one: string, other: string) {
  const found = matchBetween(player, player.now, one, other) ?? refuse('没有这场比赛');
  // Days count from 1, so a match of day 3 is two days after Monday's midnight.
  const time = startOfWeek(player.now) + (found.day - 1) * DAY;
  return { match: { one, other, winner: found.match.winner }, isOver: foughtBy(player.now) >= found.day, time };
}
/** Whoever has saved no line-up for the cup fights with his main one. */
function ownRecord(player: Player) {
  // A saved entry without a formation counts as none.
  const saved = lineups(player)[HeroDmblCMD.HEROZDZBS];
  return saved?.formationMsg ? saved : mainLineup(player);
}

type Fighter = ReturnType<typeof faceOf> & ReturnType<typeof shownOf>;

answer(REPORT, ({ participant1, participant2 }, player) => {
  const { match, isOver, time } = matchOf(player, participant1, participant2);
  const orders = [participant1, participant2].map((id) => orderOf(player, id, time));
  // All three pairings are listed, even if the third was not fought or the match is still to come.
  // `winnerMap` tells which fights have a result.
  const fights = [0, 1, 2].map((i) => {
    const [one, other] = orders.map((order) => {
      const face = faceOf(player, order[i]!);
      return { ...face, ...shownOf(player, face.userId, ownRecord(player)) };
    }) as [Fighter, Fighter];
    return {
      id: i + 1,
      userId1: one.userId,
      name1: one.name,
      fightNum1: one.fightNum,
      fashion1: one.fashion,
      sexId1: one.sexId,
      frameId1: one.frameId,
      list1: one.list,
      userId2: other.userId,
      name2: other.name,
      fightNum2: other.fightNum,
      fashion2: other.fashion,
      sexId2: other.sexId,
      frameId2: other.frameId,
      list2: other.list,
    };
  });
  // Turns each winning team into its fighter in that fight. With orders [1, 2, 3] and [4, 5, 6],
  // victories of the second, first and second team give 4, 2 and 6.
  const winners = winnersOf(player, match, time).map((id, i) => orders[Number(id !== participant1)]![i]);
  return {
    fightRecord: {
      teamId1: participant1,
      teamName1: nameOf(player, participant1),
      teamId2: participant2,
      teamName2: nameOf(player, participant2),
      list: fights,
    },
    winnerMap: isOver ? winners.map((id, i) => ({ key: String(i + 1), value: String(id) })) : [],
  };
});

answer(REPLAY, ({ participant1, participant2, session }, player) => {
  const { match, isOver, time } = matchOf(player, participant1, participant2);
  const winner = winnersOf(player, match, time)[session - 1];
  // Sessions count from 1. The third of a match that ended after two has no winner and is refused
  // here, which also keeps the indexing below within the orders.
  if (!isOver || !winner) refuse('这场战斗还没有录像');
  const [one, other] = [participant1, participant2].map((id) =>
    faceOf(player, orderOf(player, id, time)[session - 1]!),
  );
  const sideOf = (userId: number, camp: 0 | 1) => ({
    userId,
    fighters: fightersOf(player, userId, camp, ownRecord(player)),
  });
  // The winner is handed over as a user id, so that the replay is staged for the same result as
  // the report.
  const record = stagedBetween(
    sideOf(one!.userId, 0),
    sideOf(other!.userId, 1),
    (winner === participant1 ? one : other)!.userId,
    session,
  );
  if (!record) return {};
  return {
    playback: {
      niceName: one!.name,
      sexId: one!.sexId,
      fashion: one!.fashion,
      userId: one!.userId,
      beUserId: other!.userId,
      beNiceName: other!.name,
      beSexId: other!.sexId,
      beFashion: other!.fashion,
      ...record,
    },
  };
});

// ---- the bracket

type Page = Parameters<typeof pageAt>[2];
/**
 * One page of the bracket as a single entry, with its places as `id:name`. Places whose team is
 * not known yet have no id and are left out.
 */
const resultsOf = (player: Player, time: number, page: Page) => ({
  key: String(page.session),
  value: Object.entries(pageAt(player, time, page)).flatMap(([key, id]) =>
    id ? { key, value: `${id}:${nameOf(player, id)}` } : [],
  ),
});
answer(GET_BRACKET, (page, player) => (isRunning(player) ? { resultMap: [resultsOf(player, player.now, page)] } : {}));

// ---- the line-up

answer(SAVE_TALISMANS, ({ saveTalisman }, player) => {
  // Talismans are locked only during betting and the match, whereas the order of fighters can
  // change only in the preparation stage.
  const now = stageOf(player);
  if (now === stage.betting || now === stage.match) refuse('当前阶段不可调整阵容');
  return saveTalismans(player, HeroDmblCMD.HEROZDZBS, saveTalisman);
});
// Gives only what was saved for the cup. There is no fallback to the main line-up here, unlike in
// `ownRecord`.
guardLineUps((player) => ({
  [HeroDmblCMD.HEROZDZBS]: lineupString(lineups(player)[HeroDmblCMD.HEROZDZBS] ?? noLineup()),
}));

// ---- what comes on time

export const daily = (hour: number) => (day: number, player: Player) => (isRunning(player) ? [day + hour] : []);
/**
 * `day` has to be a midnight, since only Monday's midnight equals the start of its own week.
 */
export const onMonday = (day: number, player: Player) => (isRunning(player) && startOfWeek(day) === day ? [day] : []);
/**
 * Days run from 1 for Monday to 7 for Sunday, and the time is the end of that day's match.
 */
const onDays =
  (...days: number[]) =>
  (day: number, player: Player) =>
    days.includes(weekday(day)) ? daily(MATCH_OVER)(day, player) : [];

onTime(1000371, onMonday, (player, time) => ({ seasonTimeMap: timeMap(player, time) }));
onTime(1000367, onMonday, (player, time) => ({ statusRank: ownGroup(player, time) }));
onTime(1000366, daily(0), matchAt);
onTime(1000359, daily(MATCH_OVER), (player, time) => ({ winner: ownWinner(player, time) }));

mailAward('组队争霸赛季排名', onDays(7), (player) => {
  const group = ownGroup(player, player.now);
  // Without a group the rank stays 0 and the standings are not read. Otherwise index 2 gives rank
  // 3, and a team that is not listed gets 0.
  const rank = group && standingsAt(player, player.now, group).indexOf(OWN) + 1;
  const bands = rowsOf('teamPeakRankConfig').filter(({ type }) => type === group);
  // Both ends of a band belong to it. If no band fits, the award is undefined.
  return [bands.find(({ min, max }) => min <= rank && rank <= max)?.award, rank];
});

/**
 * `half` names no session, because its push sends the pages of sessions 1 and 2 together.
 */
const [half, final, king] = [
  { group: 2, stage: 2 },
  { group: 2, stage: 1, session: 1 },
  { group: 1, stage: 1, session: 1 },
] as const;
onTime(1000362, onDays(1), (player, time) => ({
  resultMap: [1, 2].map((session) => resultsOf(player, time, { ...half, session })),
}));
onTime(1000363, onDays(1, 2, 3, 4), (player, time) => ({ resultMap: [resultsOf(player, time, final)] }));
// Day 4 is in both lists, so this page and the one of `final` are both sent then.
onTime(1000364, onDays(4, 5, 6, 7), (player, time) => ({ resultMap: [resultsOf(player, time, king)] }));
