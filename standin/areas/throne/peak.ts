/** The throne peak: a knockout from Monday to Sunday, its duels, and the bets on them. */
import { groupsIn } from '../../../src/game/battle/core/Rulebook.ts';
import { HeroDmblCMD } from '../../../src/game/common/HeroDmblCMD.ts';
import { startOfWeek } from '../../../src/game/common/phases.ts';
import { lineupString, readSeats } from '../../../src/game/lineup/record.ts';
import { mayChangeTeams, SETTLING } from '../../../src/game2/throne/peak/season.ts';
import type { DeployInfo, ThroneTargetInfo } from '../../../src/schema/types.ts';
import { answer, atLogin, book, DAY, HOUR, onTime, otherOf, type Player, part, Random, refuse } from '../../area.ts';
import { leadBeside, oneOfThreeInFight, shownTeamOf } from '../arena/gear.ts';
import { type Side, stagedBetween } from '../battle/fights.ts';
import { faceOf } from '../common/faces.ts';
import type { Match } from '../common/knockout.ts';
import { heroesIn, ownFighters, powerOfHero } from '../hero/own.ts';
import { guardLineUps } from '../hero/rebirth.ts';
import { checkedSet } from '../lead/actor.ts';
import { checkedTeam, machineGoesTo, noLineup } from '../lineup/lineups.ts';
import {
  bracketsAt,
  dayOf,
  FIGHTS_OVER,
  foughtBy,
  lastTopThree,
  matchBetween,
  ownMatch,
  standingsAt,
} from './peakWeek.ts';

const SIZES = [2, 3, 5] as const;

/** Trained heroes only: the untrained ones are there to be converted. */
const VETERAN_TEAMS = ['1:206#3:302', '1:105#3:205#5:102', '1:301#3:304#5:202#7:106#9:401'] as const;

export const peak = part('thronePeak', (player) => ({
  /** What `prepare` of a test may want in place of the season that runs all week. */
  season: 'running' as 'running' | 'none' | 'ahead' | 'over',
  teams: VETERAN_TEAMS.map(
    (formationMsg): DeployInfo => ({
      ...noLineup(),
      saveTalisman: '',
      ...(player.isVeteran && { formationId: 1, formationMsg }),
    }),
  ),
}));

// ---- the season

const SETTLED = 21.5 * HOUR;
/** On Sunday evening the next season is announced. */
const isSettled = (time: number): boolean => time >= startOfWeek(time) + 6 * DAY + SETTLED;

export function seasonOf(player: Player, time = player.now) {
  const week = startOfWeek(time);
  const next = startOfWeek(week + 8 * DAY);
  const starts = { running: isSettled(time) ? next : week, none: 0, ahead: next, over: week - 7 * DAY };
  const start = starts[peak(player).season];
  // Without the settling, which the login adds.
  return { start, end: start && start + 7 * DAY - SETTLING };
}
const timeMap = ({ start, end }: ReturnType<typeof seasonOf>, more = 0) => [
  { key: '1', value: String(start) },
  { key: '2', value: String(end && end + more) },
];

export function throneInfo(player: Player, userId: number, rank = 0) {
  const { name, sexId, level: userLv, server: serverId, power, ...looks } = faceOf(player, userId);
  const fightNum = userId === player.userId ? powerOfTeams(player) : power;
  return { ...looks, name, sexId, userLv, serverId, integral: pointsOf(power), rank, fightNum };
}
const pointsOf = (power: number): number => Math.max(0, Math.round((Math.log(power) - 9) * 300));
const teamHeroes = (player: Player, team: number) =>
  heroesIn(player, lineupString(peak(player).teams[team - 1] ?? noLineup()));
const powerOfTeams = (player: Player): number =>
  [1, 2, 3].flatMap((team) => teamHeroes(player, team)).reduce((sum, hero) => sum + powerOfHero(player, hero), 0);

const topThree = (player: Player, time: number) =>
  lastTopThree(player, isSettled(time) ? time + DAY : time).map((userId, i) => throneInfo(player, userId, i + 1));
export const isRunning = (player: Player): boolean => peak(player).season === 'running';
/** Before the first fights nobody has a rank. */
const rankAt = (player: Player, time: number): number =>
  foughtBy(time) ? standingsAt(player, time).indexOf(player.userId) + 1 : 0;

function standingAt(player: Player, time: number) {
  const lastSettled = (isSettled(time) ? startOfWeek(time) + 7 * DAY : startOfWeek(time)) - SETTLING;
  return {
    timeMap: timeMap(seasonOf(player, time), SETTLING),
    roleList: topThree(player, time),
    ranking: player.isVeteran ? 9 : 0,
    userRank: player.isVeteran && isRunning(player) ? rankAt(player, time) : 0,
    userStatus: Number(player.isVeteran),
    lastTime: peak(player).season === 'over' ? time - DAY : lastSettled,
    wzzzRank: player.isVeteran ? 26 : 0,
  };
}
atLogin(33820, (player) => standingAt(player, player.now));

answer(33830, ({ pageNum }, player) => {
  const standings = standingsAt(player, player.now);
  return {
    rankList: standings.slice((pageNum - 1) * 10, pageNum * 10).map((userId, i) => {
      const { integral: rankData, ...face } = throneInfo(player, userId);
      const { name, serverId, fashion, sexId, frameId, fightNum } = face;
      return { rank: (pageNum - 1) * 10 + i + 1, userId, name, serverId, fashion, sexId, frameId, fightNum, rankData };
    }),
    userRank: rankAt(player, player.now),
    throneIntegral: throneInfo(player, player.userId).integral,
  };
});

// ---- the player's duel

export const winnerAt = (match: Match<number> | undefined, day: number, time: number): number =>
  match && foughtBy(time) >= day ? match.winner : 0;

function duelAt(player: Player, time: number) {
  const match = player.isVeteran && isRunning(player) ? ownMatch(player, time) : undefined;
  const roleList = match ? [match.one, match.other].map((it) => throneInfo(player, it)) : [];
  return { roleList, win: winnerAt(match, dayOf(time), time) };
}
atLogin(33821, (player) => duelAt(player, player.now));

export const daysSoFar = (player: Player): number[] => {
  const week = startOfWeek(player.now);
  return isRunning(player) ? Array.from({ length: dayOf(player.now) }, (_, i) => week + i * DAY) : [];
};
export function recordOf(player: Player, match: Match<number>, time: number, support = 0) {
  const [one, other] = [faceOf(player, match.one), faceOf(player, match.other)];
  return {
    userId1: one.userId,
    petName1: one.name,
    sexId1: one.sexId,
    frameId1: one.frameId,
    fashion1: one.fashion,
    userId2: other.userId,
    petName2: other.name,
    sexId2: other.sexId,
    frameId2: other.frameId,
    fashion2: other.fashion,
    support,
    victory: isDecided(player, time) ? match.winner : 0,
    timestamp: time,
    group: dayOf(time),
  };
}
export const isDecided = (player: Player, time: number): boolean =>
  player.now >= new Date(time).setHours(0, 0, 0, 0) + FIGHTS_OVER;
answer(33834, (_, player) => ({
  list: daysSoFar(player).flatMap((day) => {
    const match = ownMatch(player, day);
    return match ? recordOf(player, match, day + 12 * HOUR) : [];
  }),
}));

// ---- any duel in detail

function shownTeam(player: Player, userId: number, team: number): ThroneTargetInfo {
  const other = otherOf(userId);
  const size = SIZES[team - 1]!;
  // Where everybody has five heroes, the first team is the strongest.
  if (other) return shownTeamOf(other, 4 - team, size);
  const heroes = teamHeroes(player, team);
  return {
    fightNum: heroes.reduce((sum, hero) => sum + powerOfHero(player, hero), 0),
    list: heroes.map(({ position: place, heroId, heroLv, heroStar, godActivation, godBXActivation, skinId }) => ({
      place,
      heroId,
      heroLv,
      heroStar,
      godActivation,
      godBXActivation,
      skinId,
    })),
  };
}
/** Whoever wins the duel wins two of its fights. */
const winnersOf = ({ one, other, winner }: Match<number>): number[] => {
  const lost = new Random(`${one} ${other} lost`).between(0, 2);
  return [0, 1, 2].map((fight) => (fight === lost ? (winner === one ? other : one) : winner));
};

answer(33828, ({ target1, target2 }, player) => {
  const found = matchBetween(player, player.now, target1, target2);
  const user = (userId: number) => {
    const { name: petName, userLv: lv, ...info } = throneInfo(player, userId);
    const { sexId, fashion, integral, serverId, title, frameId } = info;
    return { userId, petName, lv, sexId, fashion, integral, serverId, title, frameId };
  };
  const teams = (userId: number) =>
    [1, 2, 3].map((team) => ({ key: String(team), value: shownTeam(player, userId, team) }));
  const isOver = found && foughtBy(player.now) >= found.day;
  return {
    leftUser: user(target1),
    rightUser: user(target2),
    leftHero: teams(target1),
    rightHero: teams(target2),
    victory: isOver ? winnersOf(found.match).map((userId, i) => ({ key: String(i + 1), value: String(userId) })) : [],
  };
});

function sideOf(player: Player, userId: number, team: number, camp: 0 | 1): Side {
  const other = otherOf(userId);
  if (other) return { userId, fighters: oneOfThreeInFight(other, 4 - team, camp, SIZES[team - 1]) };
  const heroes = ownFighters(player, teamHeroes(player, team));
  const skills = groupsIn(peak(player).teams[team - 1]?.saveTalisman ?? '').flatMap(([, , skill]) => skill ?? []);
  return { userId, fighters: [...heroes, ...leadBeside(heroes, camp, skills)] };
}
answer(33829, ({ target1, target2, session }, player) => {
  const found = matchBetween(player, player.now, target1, target2);
  if (!found || foughtBy(player.now) < found.day) refuse('这场战斗还没有录像');
  const winner = winnersOf(found.match)[session - 1] ?? found.match.winner;
  const record = stagedBetween(
    sideOf(player, target1, session, 0),
    sideOf(player, target2, session, 1),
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
const resultsOf = (player: Player, time: number, stage: number) =>
  bracketsAt(player, time, stage).map((slots, i) => ({
    key: String(i + 1),
    value: Object.entries(slots).map(([key, userId]) => {
      if (!userId) return { key, value: '0' };
      const { server, name, frameId, sexId, fashion } = faceOf(player, userId);
      return { key, value: [userId, server, name, frameId, sexId, fashion].join(':') };
    }),
  }));
answer(33823, ({ type, groupType }, player) => {
  const size = GROUP_SIZE[type - 1] ?? refuse('没有这个赛程');
  if (!isRunning(player)) return {};
  return { resultMap: resultsOf(player, player.now, type).slice((groupType - 1) * size, groupType * size) };
});

// ---- the player's teams

const [two, three, five] = [0, 1, 2];
const asReply = ({ teams }: { teams: DeployInfo[] }) => ({
  deployModelTwo: teams[two]!,
  deployModelThree: teams[three]!,
  deployModelFive: teams[five]!,
});
atLogin(1000355, (player) => {
  const { deployModelTwo, deployModelThree, deployModelFive } = asReply(peak(player));
  return deployModelTwo.formationMsg
    ? { deployModel1: deployModelTwo, deployModel2: deployModelThree, deployModel3: deployModelFive }
    : {};
});
const refuseWhileFixed = (player: Player): void => {
  const { start, end } = seasonOf(player);
  if (!mayChangeTeams({ start, end }, player.now)) refuse('竞猜和比赛期间不能调整阵容');
};
answer(33825, (fields, player) => {
  refuseWhileFixed(player);
  const { teams } = peak(player);
  const saved = (['two', 'three', 'five'] as const).map((name, i) => {
    const team = { formationId: fields[`${name}FormationId`], formationMsg: fields[`${name}FormationMsg`] };
    const record = checkedTeam(player, team, teams[i]);
    if (readSeats(record.formationMsg).length > SIZES[i]!) refuse('上阵人数已满');
    return record;
  });
  const heroIds = saved.flatMap((record) => readSeats(lineupString(record)).map(([, heroId]) => heroId));
  if (new Set(heroIds).size < heroIds.length) refuse('英雄不能重复上阵');
  peak(player).teams = saved;
  return { ...asReply(peak(player)), fightNum: powerOfTeams(player) };
});
answer(33824, ({ saveTalisman, type }, player) => {
  refuseWhileFixed(player);
  const deployModel = peak(player).teams[type - 1] ?? refuse('没有这支队伍');
  deployModel.saveTalisman = checkedSet(player, saveTalisman);
  return { deployModel };
});
machineGoesTo(HeroDmblCMD.WANGZUODFS, (player, { type }) => peak(player).teams[type - 1] ?? refuse('没有这支队伍'));
const defenceString = (player: Player): string => peak(player).teams.map(lineupString).filter(Boolean).join('#');
guardLineUps((player) => ({ [HeroDmblCMD.HEROFJWZDFS]: defenceString(player) }));

// ---- what comes on time

export const daily = (hour: number) => (day: number, player: Player) => (isRunning(player) ? [day + hour] : []);
const onMonday = (day: number, player: Player) => (isRunning(player) && startOfWeek(day) === day ? [day] : []);
const onSunday = (day: number, player: Player) => (isRunning(player) && dayOf(day) === 7 ? [day + SETTLED] : []);

onTime(1000415, onMonday, (player) => ({ text: player.isVeteran ? String(player.userId) : '' }));
onTime(33820, onMonday, standingAt);
onTime(33820, daily(FIGHTS_OVER), standingAt);
onTime(33821, daily(0), (player, time) => duelAt(player, time));
onTime(1000332, daily(FIGHTS_OVER), (player, time) => ({ winner: duelAt(player, time).win }));

/** The days on which each stage is fought. */
const STAGE_DAYS = { 1000416: [1, 2], 1000417: [3, 4], 1000418: [5], 1000419: [6, 7] } as const;
for (const [i, command] of ([1000416, 1000417, 1000418, 1000419] as const).entries()) {
  const days: readonly number[] = STAGE_DAYS[command];
  onTime(
    command,
    (day, player) => (days.includes(dayOf(day)) ? daily(FIGHTS_OVER)(day, player) : []),
    (player, time) => ({ resultMap: resultsOf(player, time, i + 1) }),
  );
}

onTime(1000336, onSunday, (player, time) => ({ timeMap: timeMap(seasonOf(player, time)) }));
onTime(1000414, onSunday, (player, time) => ({ roleList: topThree(player, time) }));

book('thronePeak', (player) => defenceString(player));
