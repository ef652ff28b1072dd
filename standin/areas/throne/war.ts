/** The throne war: a season of points, opponents near the player's strength, and a series of three fights with each. */
import { HeroDmblCMD } from '../../../src/game/common/HeroDmblCMD.ts';
import { lineupString } from '../../../src/game/lineup/record.ts';
import type { ThroneTargetInfo } from '../../../src/schema/types.ts';
import {
  answer,
  atLogin,
  book,
  crowd,
  DAY,
  daily,
  grant,
  HOUR,
  type Player,
  part,
  refuse,
  rowOf,
  rowsOf,
  setting,
  startOfDay,
} from '../../area.ts';
import { powerOfPlayer } from '../arena/arena.ts';
import { hasLevelFor } from '../city/features.ts';
import { claim, sell } from '../common/deals.ts';
import { machineGoesTo } from '../lineup/lineups.ts';
import { decrees } from '../offers/thronePass.ts';
import { everyNight, mailAward } from '../social/mail.ts';
import { throneInfo } from './duels.ts';
import { season, standing, warRanking } from './standing.ts';
import {
  asSaved,
  asTold,
  checkedTeams,
  ownTeamInFight,
  saveTalismans,
  shownTeam,
  sideOf,
  teamOf,
  throneTeams,
} from './teams.ts';

/**
 * Runs a series from search to report on one stored `match`. PIPEI takes a try and sets the match,
 * START hands out both sides of fight 1, 2 or 3, and FIGHT records its winner. Once the series is
 * decided, FIGHT turns the match into a report, clears it and moves the season's points, from
 * which grades, mails and ranking are read. The teams saved here also serve the bets on the throne
 * war.
 */
const MSG = 33501;
const PIPEI = 33502;
const TARGET_TEAMS = 33503;
const SAVE_FABAO = 33504;
const SAVE = 33505;
const START = 33506;
const FIGHT = 33507;
const REPORTS = 33508;
const ZHANBAO_XIANGQING = 33509;
const BUY = 33510;
const SJDW_AWARD = 33519;
const RANKING = 33520;

const FEATURE = 53;
const AWARD = `32:1:40#2:1:20000#${decrees(10)}`;
const POINTS = { won: 25, lost: -10 } as const;
/**
 * Older reports drop off the end of the list, and their details are then refused.
 */
const KEPT_REPORTS = 20;

/**
 * `winners` holds user ids in the order of the fights, two or three of them, since a series can
 * end after the second.
 */
interface Fought {
  time: number;
  rivalId: number;
  /** Who has won each fight. */
  winners: number[];
  /** The player's teams as they were then. */
  teams: ThroneTargetInfo[];
}

/**
 * An undefined `match` means that no series is running, and an undefined `reports` that nobody has
 * asked for them yet.
 */
export const war = part('throneWar', (player) => ({
  teams: throneTeams(player),
  /** The opponent who was found, until all of his fights were reported. */
  match: undefined as { rivalId: number; winners: number[] } | undefined,
  reports: undefined as Fought[] | undefined,
  /** The client has asked for the season, as it does as soon as the feature is open. */
  isTold: false,
}));
/**
 * `bought` is keyed by the id of the ware. BUY sells a single ware with id 0, so `buysOf` reads
 * key 0, and a missing key means that nothing was bought.
 */
const today = daily('throneWarToday', () => ({
  tries: Number(setting('throne_war_numMax')),
  bought: {} as Record<number, number>,
}));
const buysOf = (player: Player): number => today(player).bought[0] ?? 0;

// ---- the season

answer(MSG, (_, player) => {
  // Until this is set, `book` below reports nothing about the war.
  war(player).isTold = true;
  const { points, best, claimed } = standing(player);
  return {
    endTime: season.timesOf(player).endTime,
    throneIntegral: points,
    maxThroneIntegral: best,
    frequency: today(player).tries,
    buyCount: buysOf(player),
    awardIdMsg: claimed.join('#'),
    isMatched: war(player).match !== undefined,
    ...asTold(war(player).teams),
  };
});
answer(BUY, ({ buyNum }, player) => {
  // The award is empty because the ware is tries, which are added by hand below. That comes after
  // `sell`, so that a refused purchase adds none.
  const ware = { id: 0, award: '', cost: setting('throne_war_cost'), limit: Number(setting('throne_buy_war_num')) };
  const { cost } = sell(player, today(player).bought, ware, buyNum);
  today(player).tries += buyNum;
  return { cost, frequency: today(player).tries, buyCount: buysOf(player) };
});
answer(SJDW_AWARD, ({ awardId }, player) => {
  const { claimed, best } = standing(player);
  const row = rowOf('throneGradingConfig', awardId) ?? refuse('没有这个段位');
  // The best points count here, not the present ones, so a grade once reached can still be claimed
  // after defeats.
  const award = claim(player, claimed, { id: awardId, award: row.gradingAward }, best >= row.integral);
  return { award, finalAward: claimed.join('#') };
});
answer(RANKING, ({ pageNum }, player) => {
  const { own, page } = warRanking(player);
  // A row without `other` is the player's own, and takes his power from `powerOfPlayer`.
  return {
    userRankMsg: page(pageNum).map(({ other, score: rankData, ...row }) => ({
      ...row,
      rankData,
      fightNum: other?.power ?? powerOfPlayer(player),
    })),
    userRank: own.rank,
    throneIntegral: own.score,
  };
});

/** The player's grade. Without points he hasn't fought yet, and has none. */
function ownGrade(player: Player) {
  const { points } = standing(player);
  // `findLast` needs the rows in rising order of `integral`. With thresholds of 0, 500 and 1000,
  // 745 points would give the second row.
  return points ? rowsOf('throneGradingConfig').findLast(({ integral }) => integral <= points) : undefined;
}
mailAward('王座之战每日段位', everyNight, (player) => [ownGrade(player)?.daysAward, ownGrade(player)?.name]);
// One millisecond is taken off because a season that ends at midnight has its last day before
// that. On other days the list of times is empty.
mailAward(
  '王座之战赛季段位',
  (day, player) => (day === startOfDay(season.timesOf(player).endTime - 1) ? everyNight(day) : []),
  (player) => [ownGrade(player)?.seasonAward, ownGrade(player)?.name],
);

// ---- the player's teams

atLogin(1000354, (player) => asTold(war(player).teams));
answer(SAVE, (fields, player) => {
  // The assignment comes after all checks, so a refused request leaves the stored teams as they
  // were.
  war(player).teams = checkedTeams(player, fields, war(player).teams);
  return asSaved(war(player).teams);
});
answer(SAVE_FABAO, (fields, player) => saveTalismans(player, war(player).teams, fields));
machineGoesTo(HeroDmblCMD.WANGZUOZZ, (player, { type }) => teamOf(war(player).teams, type));

// ---- matches

/** Somebody of about the player's strength, and nobody twice in a row. */
function findRival(player: Player): number {
  const power = powerOfPlayer(player);
  // The logarithm of the ratio makes half and double the power equally far away: from 1000, both
  // 500 and 2000 are at about 0.69.
  const distance = (of: number): number => Math.abs(Math.log(of / power));
  // Reports are kept newest first, so the first one names the latest opponent.
  const last = reportsOf(player)[0]?.rivalId;
  // `filter` makes a new array, so sorting it leaves the shared `crowd` in its order, on which
  // `reportsOf` relies for its places.
  const near = crowd
    .filter(({ userId }) => userId !== last)
    .sort((a, b) => distance(a.power) - distance(b.power))
    .slice(0, 6);
  return player.random.pick(near).userId;
}
// A match costs a try when it is found. Whoever asks again before it is fought is told of the same opponent.
answer(PIPEI, (_, player) => {
  const state = war(player);
  if (!hasLevelFor(player, FEATURE)) refuse('功能尚未开启');
  if (!state.match) {
    if (state.teams.some(({ formationMsg }) => !formationMsg)) refuse('请先布置三支队伍');
    if (today(player).tries <= 0) refuse('挑战次数不足');
    // The try is taken after the checks, so a refusal costs nothing.
    today(player).tries--;
    state.match = { rivalId: findRival(player), winners: [] };
  }
  return { frequency: today(player).tries, throneModel: throneInfo(player, state.teams, state.match.rivalId) };
});
const matchOf = (player: Player) => war(player).match ?? refuse('没有进行中的对战');
answer(TARGET_TEAMS, (_, player) => {
  const { rivalId } = matchOf(player);
  const team = (n: number) => shownTeam(player, war(player).teams, rivalId, n);
  return { targetTeam1: team(1), targetTeam2: team(2), targetTeam3: team(3) };
});

// If the player was interrupted, he begins anew with the first fight.
answer(START, ({ type }, player) => {
  const match = matchOf(player);
  const { teams } = war(player);
  const fightHero = ownTeamInFight(player, teams, type);
  if (!fightHero.length) refuse('请先布置三支队伍');
  // This must come before the check of the order, or a series broken off after its first fight
  // could not begin again: one winner would be stored where fight 1 expects none.
  if (type === 1) match.winners = [];
  // Fight n needs exactly n - 1 recorded winners. After one fight, type 2 passes and type 3 is
  // refused.
  if (match.winners.length !== type - 1) refuse('战斗顺序有误');
  return { fightHero, targetFightHero: [...sideOf(player, teams, match.rivalId, type, 1).fighters] };
});
// Two victories win a series at once. It is lost after the third fight.
answer(FIGHT, ({ type, winUserId }, player) => {
  const match = matchOf(player);
  const state = standing(player);
  // A fight reported twice is refused, because its first report has already made the list one
  // longer.
  if (match.winners.length !== type - 1) refuse('战斗已经结算');
  match.winners.push(winUserId);
  const isWon = match.winners.filter((it) => it === player.userId).length === 2;
  // After two defeats the series still waits for its third fight: with type 2 and no victory the
  // points come back unchanged.
  if (!isWon && type < 3) return { throneIntegral: state.points };
  // The teams are copied into the report as they are shown now, since the player may change them
  // later.
  const report = { ...match, time: player.now, teams: ownTeams(player) };
  // The new report goes to the front, where `findRival` looks for the latest opponent.
  war(player).reports = [report, ...reportsOf(player)].slice(0, KEPT_REPORTS);
  war(player).match = undefined;
  // Points stop at 0, so a defeat at 5 points gives 0. From 745 a victory gives 770 and lifts a
  // best of 760 to 770, while a defeat gives 735 and leaves the best alone.
  state.points = Math.max(0, state.points + POINTS[isWon ? 'won' : 'lost']);
  state.best = Math.max(state.best, state.points);
  // A lost series answers with an empty award. The totem counters tell a victory by this field, so
  // it must stay empty here.
  return { throneIntegral: state.points, award: isWon ? grant(player, AWARD) : '' };
});

// ---- reports

const ownTeams = (player: Player): ThroneTargetInfo[] =>
  [1, 2, 3].map((team) => shownTeam(player, war(player).teams, player.userId, team));

/** The veteran has fought before. */
function reportsOf(player: Player): Fought[] {
  const state = war(player);
  const own = player.userId;
  // The list is built once and then kept, because details are looked up by the exact time of a
  // report. The veteran's three lie 5, 29 and 53 hours back, newest first like later ones. A new
  // player's empty list is kept too.
  state.reports ??= (player.isVeteran ? [26, 31, 22] : []).map((place, i) => {
    const { userId: rivalId } = crowd[place]!;
    const winners = [
      [own, rivalId, own],
      [rivalId, own, rivalId],
      [own, own],
    ][i]!;
    return { time: player.now - i * DAY - 5 * HOUR, rivalId, winners, teams: ownTeams(player) };
  });
  return state.reports;
}
/**
 * Two victories make the player the winner. Anything less names the rival, which fits because only
 * decided series are stored.
 */
const winnerOf = ({ userId }: Player, { rivalId, winners }: Fought): number =>
  winners.filter((it) => it === userId).length === 2 ? userId : rivalId;

answer(REPORTS, (_, player) => ({
  list: reportsOf(player).map((report) => {
    // The rival's data are worked out at each request, and the fields are picked one by one so
    // that nothing else from `throneInfo` is sent.
    const { userLv: lv, ...info } = throneInfo(player, war(player).teams, report.rivalId);
    const { userId, name, sexId, fashion, serverId, title, frameId, fightNum, integral } = info;
    const winner = winnerOf(player, report);
    const rival = { userId, name, sexId, fashion, serverId, title, frameId, fightNum, integral, lv };
    return { ...rival, winner, time: report.time };
  }),
}));
answer(ZHANBAO_XIANGQING, ({ time, targetUserId }, player) => {
  const report = reportsOf(player).find((it) => it.time === time && it.rivalId === targetUserId);
  const { winners, teams } = report ?? refuse('战报已过期');
  // `isVictory` carries the winner's user id, not a yes or no. The player's troops come from the
  // report, the rival's are looked up now.
  return {
    list: winners.map((isVictory, i) => ({
      type: i + 1,
      isVictory,
      userTroop: teams[i]!,
      targetTroop: shownTeam(player, war(player).teams, targetUserId, i + 1),
    })),
  };
});

book('throneWar', (player) => {
  if (!war(player).isTold) return {};
  const { points, claimed } = standing(player);
  const teams = war(player).teams.map(lineupString).join(' ');
  return { teams, points, tries: today(player).tries, claimed: claimed.length };
});
