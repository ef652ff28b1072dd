/** The peak arena: a round is a week, in which the others fight on while the player is away. */

import { HeroDmblCMD } from '../../../src/game/common/HeroDmblCMD.ts';
import { startOfWeek } from '../../../src/game/common/phases.ts';
import { type Stock, stageAt, stockAt } from '../../../src/game2/crossarena/peak/round.ts';
import {
  answer,
  atLogin,
  book,
  DAY,
  entrants,
  grant,
  HOUR,
  joined,
  MINUTE,
  maybeOnTime,
  onTime,
  otherOf,
  type Player,
  part,
  pay,
  Random,
  refuse,
  rowsOf,
  setting,
  times,
  weekly,
} from '../../area.ts';
import { powerOfPlayer, powerOfTeam } from '../arena/arena.ts';
import { looksOf, teamInFight } from '../arena/gear.ts';
import { type Fighter, type Reported, type Side, stagedBetween } from '../battle/fights.ts';
import { faceOf } from '../common/faces.ts';
import { fightNames } from '../common/fightNames.ts';
import { heroesIn, ownFighters } from '../hero/own.ts';
import { saveTalismans } from '../lead/actor.ts';
import { withLead } from '../lead/fielded.ts';
import { checkedTeam, lineups, mainLineup, noLineup, saveLineup } from '../lineup/lineups.ts';
import { everySunday, mailAward } from '../social/mail.ts';
import { cardText, ownSide } from './ladder.ts';

const GET_PLAYERS = 21003;
const SIGN_UP = 21004;
const CHANGE_DEFENCE = 21005;
const GET_TEAM = 21006;
const REPORT = 21007;
const MAY_CHALLENGE = 21008;
const BUY_FIGHTS = 21009;
const DEAL_ANEW = 21010;
const GET_REPLAY = 21011;
const GET_WINS = 21012;
const GET_STREAKS = 21013;
const GET_STREAK_LOGS = 21014;
const GET_OWN_LOGS = 21015;
const GET_MAIN_LOGS = 21016;
const SAVE_TALISMANS = 21020;
const GET_HEALTH = 21021;

const DEFENCE = HeroDmblCMD.JUEZHANDIANFENG;
const OPPONENTS = 5;
const KEPT_LOGS = 20;
/** Ms between two fights of the other players. */
const PACE = HOUR / 2;
const [STREAK, ENDED] = [1, 2];

const hours = (name: string): number => Number(setting(name)) * HOUR;
const signUpHours = (): number => Number(setting('dueltall_sign_up_hours'));
const stageOf = (time: number) => stageAt(time, signUpHours()).phase;
const stockRules = () => ({
  most: Number(setting('dueltall_fight_max')),
  every: Number(setting('dueltall_fight_minutes')) * MINUTE,
});
/** The player's power is that of his defence, because others meet that. */
const powerOf = (player: Player, userId: number): number => otherOf(userId)?.power ?? powerOfTeam(player, DEFENCE);

/**
 * One challenge between two players of the round. Unlike on the ladder, `isWin` speaks for the
 * challenger, `userId`, even if the player of this state is the one challenged.
 */
interface Fought {
  time: number;
  userId: number;
  beUserId: number;
  isWin: boolean;
  /** The challenger's rank after the fight, and by how many places he has risen. */
  rank: number;
  rankChange: number;
  /** The challenger's wins in a row: with this one, or those that his defeat has ended. */
  streak: number;
  /** Only the player's own challenges have it. */
  fight?: Reported;
}

/** Who took part in the last round, the best first. */
const hall = part('peakHall', () => ({ order: [] as number[] }));

/** The ranks once the player has joined: he stands below all who are stronger. */
function enter(player: Player, order: readonly number[]): number[] {
  // This relies on `order` running from strong to weak: the stronger ones are then its first
  // entries, and the slice takes up right after them. With two stronger among five, the player
  // gets rank 3 and the other three move down by one.
  const above = order.filter((id) => powerOf(player, id) > powerOfPlayer(player));
  return [...above, player.userId, ...order.slice(above.length)];
}

/** If the veteran first comes while a round is fought, he takes part in it already. */
export const round = weekly('peakRound', (player) => {
  const others = entrants.filter((_, i) => i % 2 === 0).map(({ userId }) => userId);
  const isIn = player.isMidway && stageOf(player.now) === 'fights';
  // `until` starts where sign-up ends. If the player first comes in the middle of the week, the
  // first `roundOf` therefore works out all the fights since then in one go.
  return {
    isIn,
    /** All who take part, the first rank first. */
    order: isIn ? enter(player, others) : others,
    /** The fights of the others are worked out up to this time. */
    until: startOfWeek(player.now) + signUpHours() * HOUR,
    wins: {} as Record<number, number>,
    streaks: {} as Record<number, number>,
    bestStreaks: {} as Record<number, number>,
    safeUntil: {} as Record<number, number>,
    logs: [] as Fought[],
    ownLogs: [] as Fought[],
    streakLogs: [] as Fought[],
    // From here on, the state is the player's own.
    stock: { count: stockRules().most, since: player.now } as Stock,
    /** Hit points left and full, by hero, of those who have lost some. */
    wounds: {} as Record<string, readonly [number, number]>,
    opponents: [] as number[],
    dealtAt: 0,
    challenged: 0,
    /** The line-up of his present challenge. */
    team: noLineup(),
    freeAt: 0,
  };
});
type Round = ReturnType<typeof round>;

const bandOf = (rank: number) =>
  rowsOf('dueltallRankConfig').find(({ min, max }) => min <= rank && rank <= max) ?? refuse('没有这个名次');
const streakRow = (streak: number) => rowsOf('dueltallWinConfig').find(({ killstrrak }) => killstrrak === streak);

/** Enters a fight into the round: the winner takes the better rank. */
function settle(player: Player, now: Round, { time, userId, beUserId, isWin, fight }: Omit<Fought, Derived>): Fought {
  const { order, wins, streaks, bestStreaks, safeUntil } = now;
  const [from, to] = [order.indexOf(userId), order.indexOf(beUserId)];
  // Indexes count from 0, and a smaller one is the better rank. If index 9 beats index 5, the two
  // swap places: the challenger gets rank 6 with a `rankChange` of 4, the loser rank 10. A win
  // over somebody lower changes no rank.
  const rises = isWin && to < from;
  if (rises) [order[to], order[from]] = [userId, beUserId];
  // After a win, this includes the win; after a defeat, it is the length of the streak that just
  // ended, while the stored one goes back to 0. The streak of the one challenged stays as it is,
  // whatever the result.
  const streak = (streaks[userId] ?? 0) + Number(isWin);
  streaks[userId] = isWin ? streak : 0;
  if (isWin) {
    wins[userId] = (wins[userId] ?? 0) + 1;
    bestStreaks[userId] = Math.max(streak, bestStreaks[userId] ?? 0);
    // A beaten defender is protected for a while, by the row of the rank that he held before the
    // fight. A successful defence gives no protection.
    safeUntil[beUserId] = time + bandOf(to + 1).byFail * MINUTE;
  }
  const rank = (rises ? to : from) + 1;
  const fought = {
    time,
    userId,
    beUserId,
    isWin,
    rank,
    rankChange: rises ? from - to : 0,
    streak,
    ...(fight && { fight }),
  };
  const lists = [now.logs];
  if ([userId, beUserId].includes(player.userId)) lists.push(now.ownLogs);
  // Wins go into this list when their streak has a row in the table, defeats when they end a
  // streak of two or more.
  if (isWin ? streakRow(streak) : streak > 1) lists.push(now.streakLogs);
  for (const list of lists) {
    list.unshift(fought);
    list.length = Math.min(list.length, KEPT_LOGS);
  }
  return fought;
}
type Derived = 'rank' | 'rankChange' | 'streak';

/** One of the eager players challenges somebody near him. Now and then, somebody challenges the player instead. */
function othersFight(player: Player, now: Round, time: number): void {
  // Seeded by the time of the step, so the step draws the same numbers whenever it is worked out.
  // A change in the order of the draws below changes who fights whom.
  const random = new Random(`peak ${time}`);
  const { order, safeUntil } = now;
  const own = order.indexOf(player.userId);
  const isOnPlayer = own >= 0 && random.between(0, 11) === 0;
  const eager = order.filter((id) => id % 9 === 0 && id !== player.userId);
  // If the player is challenged, the challenger comes from the next few ranks below him. Near the
  // end of the list there may be nobody there.
  const userId = isOnPlayer ? order[own + random.between(1, 3)] : random.pick(eager);
  const others = order.filter((id) => id !== userId && id !== player.userId);
  // The challenger is missing from `others`, so an offset of -1 hits the next one above him and 0
  // the next one below, as long as the player does not stand above him. The maximum keeps the top
  // ranks from reaching past the start.
  const near = Math.max(order.indexOf(userId ?? 0) + random.between(-4, 3), 0);
  const beUserId = isOnPlayer ? player.userId : others[near];
  // Nobody steps in for a missing or protected opponent: the step just has no fight, and so no log
  // entry.
  if (!userId || !beUserId || time < (safeUntil[beUserId] ?? 0)) return;
  // The draw is a percentage of the challenger's power. With 80 against 100, he wins if it is
  // above 125; with equal powers, above 100.
  const isWin = powerOf(player, userId) * random.between(60, 160) > powerOf(player, beUserId) * 100;
  settle(player, now, { time, userId, beUserId, isWin });
}

/** The round as it stands now. Each challenge that the player has got back with time has healed his heroes. */
function roundOf(player: Player): Round {
  const now = round(player);
  // Catches up in steps of half an hour: with `until` at 10:00 and the time at 11:40, the fights
  // of 10:30, 11:00 and 11:30 are worked out, and the next call goes on from 11:30. A second call
  // at the same time adds no fights, so handlers can call this repeatedly.
  while (now.until + PACE <= player.now) {
    now.until += PACE;
    othersFight(player, now, now.until);
  }
  const stock = stockAt(now.stock, player.now, stockRules());
  // Has to compare before the new stock is stored, or no rise would be seen.
  if (stock.count > now.stock.count) now.wounds = {};
  now.stock = stock;
  if (now.isIn && !now.opponents.length && stageOf(player.now) === 'fights') deal(player, now);
  return now;
}

/** Deals the player's opponents: one from each stretch of ranks above him, and if they are too few, the next below. */
function deal(player: Player, now: Round): void {
  const own = now.order.indexOf(player.userId) + 1;
  const { intterval: step } = bandOf(own);
  // With rank 50 and a step of 5, a draw of 3 each time gives 47, 42, 37, 32 and 27. Near the top,
  // some fall to 0 or less and are replaced: at rank 3 with a step of 1, ranks 2 and 1 remain, and
  // 4, 5 and 6 fill up.
  const above = Array.from({ length: OPPONENTS }, (_, i) => own - i * step - player.random.between(1, step));
  const ranks = above.filter((rank) => rank > 0);
  const below = Array.from({ length: OPPONENTS - ranks.length }, (_, i) => own + i + 1);
  // These are ranks, not user ids, so who stands on them can change before the player challenges.
  // In a small round there may be fewer than five.
  now.opponents = [...ranks, ...below].filter((rank) => rank <= now.order.length).sort((a, b) => a - b);
  now.dealtAt = player.now;
}

// ---- what the player is told

function signUpState(player: Player) {
  const { isIn, order } = roundOf(player);
  const last = hall(player).order;
  const ids = last.length ? last : entrants.slice(0, OPPONENTS).map(({ userId }) => userId);
  const endRank = ids.map((id) => cardText(player, id)).join('#');
  return { endRank, isApply: Number(isIn), applyNum: order.length };
}
function roundState(player: Player) {
  const now = roundOf(player);
  const deployModel = lineups(player)[DEFENCE];
  return {
    applyNum: now.order.length,
    nextFreeTime: now.freeAt,
    ...(deployModel && { deployModel }),
    lastRecoverTime: now.stock.since,
    fightCount: now.stock.count,
    refreshTime: now.dealtAt,
    evenWin: now.streaks[player.userId] ?? 0,
    AllProtectTimeMap: Object.entries(now.safeUntil).map(([key, until]) => ({ key, value: String(until) })),
    // Until the fights begin, nobody has a rank.
    rank: stageOf(player.now) === 'fights' ? now.order.map((id, i) => ({ key: String(id), value: i + 1 })) : [],
    canFightSet: now.opponents,
  };
}
atLogin(1000243, signUpState);
atLogin(1000244, roundState);

/** When the week begins, and when its fights do. */
const begins = (day: number): number[] =>
  [startOfWeek(day), startOfWeek(day) + signUpHours() * HOUR].filter((time) => time >= day && time < day + DAY);
onTime(1000243, begins, signUpState);
onTime(1000244, begins, roundState);

/**
 * There are 48 steps in a day. They must fall on the times that `roundOf` gives to `until`,
 * because the two handlers below look a fight up by its exact time.
 */
const steps = (day: number): number[] =>
  Array.from({ length: DAY / PACE }, (_, i) => day + i * PACE).filter((time) => stageOf(time) === 'fights');
maybeOnTime(200103, steps, (player, at) => {
  const fought = roundOf(player).logs.find(({ time }) => time === at);
  return fought && { log: logOf(player, fought) };
});
maybeOnTime(200102, steps, (player, at) => {
  const fought = roundOf(player).ownLogs.find(({ time }) => time === at);
  return fought && { log: logOf(player, fought) };
});

answer(GET_PLAYERS, (_, player) => ({ applyUserMap: roundOf(player).order.map((id) => cardText(player, id)) }));

// ---- the defence

answer(SIGN_UP, (team, player) => {
  const now = roundOf(player);
  if (stageOf(player.now) !== 'signUp') refuse('报名已截止');
  if (now.isIn) refuse('已经报名了');
  const deployModel = saveLineup(player, DEFENCE, team);
  // He enters after his defence is saved. No fight is worked out during sign-up, so `order` still
  // has its first arrangement, on which `enter` relies.
  Object.assign(now, { isIn: true, order: enter(player, now.order) });
  return { applyNum: now.order.length, deployModel, isApply: 1 };
});
function refuseOutsiders(player: Player): Round {
  const now = roundOf(player);
  return now.isIn ? now : refuse('本轮尚未报名');
}
answer(CHANGE_DEFENCE, ({ cost: agreed, ...team }, player) => {
  const now = refuseOutsiders(player);
  // An empty price means that the change is free. `freeAt` moves on after a paid change as well.
  const price = player.now < now.freeAt ? setting('dueltall_deploy_cost') : '';
  // Another device may have changed the defence since, so that a change costs something now.
  if (price && price !== agreed) return { nextFreeTime: now.freeAt };
  const cost = price && pay(player, price);
  now.freeAt = player.now + hours('dueltall_deploy_hours');
  return { cost, deployModel: saveLineup(player, DEFENCE, team), nextFreeTime: now.freeAt };
});
answer(SAVE_TALISMANS, ({ saveTalisman }, player) => saveTalismans(player, DEFENCE, saveTalisman));

// ---- challenges

function refuseOutsideFights(player: Player): Round {
  if (stageOf(player.now) !== 'fights') refuse('本轮鏖战已结束');
  return refuseOutsiders(player);
}
/**
 * Gives the time in ms for which the user is still protected, 0 if not at all. `opponents` holds
 * ranks, so the user's present rank is checked: a target who has moved off the dealt ranks is
 * refused.
 */
function protectionOf(now: Round, player: Player, userId: number): number {
  if (!now.opponents.includes(now.order.indexOf(userId) + 1)) refuse('目标已更换');
  return Math.max((now.safeUntil[userId] ?? 0) - player.now, 0);
}

answer(MAY_CHALLENGE, ({ targetUserId }, player) => {
  const needTime = protectionOf(refuseOutsideFights(player), player, targetUserId);
  return { ret: needTime === 0, needTime };
});
answer(DEAL_ANEW, (_, player) => {
  const now = refuseOutsideFights(player);
  deal(player, now);
  return { canFightSet: now.opponents, refreshTime: now.dealtAt };
});
answer(BUY_FIGHTS, ({ num }, player) => {
  const now = refuseOutsideFights(player);
  if (num < 1 || now.stock.count + num > stockRules().most) refuse('挑战次数已满');
  const cost = pay(player, times(setting('dueltall_fight_cost'), num));
  // `since` stays, so the time already waited for the next challenge still counts. The wounds go,
  // as they do when a challenge comes back with time.
  now.stock.count += num;
  now.wounds = {};
  return { cost, lastRecoverTime: now.stock.since, fightCount: now.stock.count };
});
answer(GET_HEALTH, (_, player) => {
  const wounds = Object.entries(refuseOutsiders(player).wounds);
  return {
    heroHp: wounds.map(([key, [value]]) => ({ key, value })),
    heroMaxHp: wounds.map(([key, [, value]]) => ({ key, value })),
  };
});

answer(GET_TEAM, ({ targetUserId, ...team }, player) => {
  const now = refuseOutsideFights(player);
  if (now.stock.count < 1) refuse('挑战次数不足');
  if (protectionOf(now, player, targetUserId)) refuse('对手正受保护');
  // The team is checked and kept here, and `REPORT` takes its fighters from it. The challenge
  // itself is used up there, not here.
  now.team = checkedTeam(player, team, mainLineup(player));
  now.challenged = targetUserId;
  const other = otherOf(targetUserId)!;
  const { mountId, mountStage: mountHxStage } = looksOf(other);
  return { fightHero: teamInFight(other, 1), rideMount: { mountId, mountHxStage } };
});

/** A fighter with the hit points that earlier fights have left him. */
function woundedIn({ wounds }: Round, fighter: Fighter): Fighter {
  // Works with the ratio, as the full hit points may have changed since: 300 left of 1000 become
  // 360 of 1200. Heroes without an entry count as 1 of 1, so they start at full strength.
  const [left, full] = wounds[fighter.heroId ?? 0] ?? [1, 1];
  return { ...fighter, nowHp: Math.ceil((fighter.hp ?? 0) * (left / full)) };
}
answer(REPORT, ({ targetUserId: beUserId, winUserId, randomSeed: seed, fightMap, heroHp }, player) => {
  const now = refuseOutsideFights(player);
  if (now.challenged !== beUserId || now.stock.count < 1) refuse('没有进行中的挑战');
  const { most } = stockRules();
  const heroes = ownFighters(player, heroesIn(player, now.team));
  // Built before the new wounds are entered below, so the replay shows the heroes as they went
  // into this fight.
  const own = withLead(player, heroes, 0, now.team).map((it) => woundedIn(now, it));
  // Clears the target, so that the same challenge cannot be reported twice.
  now.challenged = 0;
  // If the stock was full, no refill was under way, and its clock starts now. Otherwise the
  // running wait goes on.
  now.stock = { count: now.stock.count - 1, since: now.stock.count < most ? now.stock.since : player.now };
  // The text lists `hero:left:full`, parted by `#`. An empty text gives a hero of 0 and is
  // skipped.
  for (const [heroId, left, full] of heroHp.split('#').map((it) => it.split(':').map(Number)))
    if (heroId && full) now.wounds[heroId] = [left ?? 0, full];
  // Read before `settle` moves him, because the award goes by the rank from which he fought.
  const oldRank = now.order.indexOf(player.userId) + 1;
  const isWin = winUserId === player.userId;
  // A defeat heals everybody. Else the player would lose all further fights, too.
  if (!isWin) now.wounds = {};
  const fight = { own, seed, fightMap };
  const fought = settle(player, now, { time: player.now, userId: player.userId, beUserId, isWin, fight });
  deal(player, now);
  const { award1, award2 } = bandOf(oldRank);
  return {
    oldRank,
    newRank: fought.rank,
    award: grant(player, isWin ? award1 : award2),
    evenWinAward: grant(player, (isWin && streakRow(fought.streak)?.award) || ''),
    canFightSet: now.opponents,
    refreshTime: now.dealtAt,
    fightCount: now.stock.count,
    lastRecoverTime: now.stock.since,
    log: logOf(player, fought),
  };
});

// ---- rankings, and what they win

/** The players with a score, the highest first. */
const ranked = ({ order }: Round, scores: Record<number, number>): number[] =>
  order.filter((id) => scores[id]).sort((a, b) => scores[b]! - scores[a]!);
function standings(player: Player, scores: Record<number, number>) {
  // `ranked` leaves out whoever has no score and keeps ties in the order of the round, as the sort
  // is stable. A player who is not in it gets `myRank` 0.
  const ids = ranked(roundOf(player), scores);
  return {
    rank: ids.map((userId, i) => {
      return { userId, rank: i + 1, num: scores[userId]!, frameId: faceOf(player, userId).frameId };
    }),
    myRank: ids.indexOf(player.userId) + 1,
  };
}
answer(GET_WINS, (_, player) => {
  const { wins } = roundOf(player);
  return { ...standings(player, wins), winNum: wins[player.userId] ?? 0 };
});
answer(GET_STREAKS, (_, player) => {
  const { bestStreaks } = roundOf(player);
  return { ...standings(player, bestStreaks), evenWinTop: bestStreaks[player.userId] ?? 0 };
});

mailAward('巅峰竞技本轮排名', everySunday, (player) => {
  const now = roundOf(player);
  // Stored even if the player took no part, because `signUpState` shows it to him too.
  hall(player).order = now.order;
  if (!now.isIn) return '';
  const lists = [now.order, ranked(now, now.wins), ranked(now, now.bestStreaks)];
  const ranks = lists.map((ids) => ids.indexOf(player.userId) + 1);
  const awards = ranks.map((rank, i) => {
    const row = rowsOf('dueltallTopConfig').find(({ min, max }) => min <= rank && rank <= max);
    // The three lists go with the columns `award1` to `award3`: the second, for wins, reads
    // `award2`. The cast just satisfies the type checker.
    return row?.[`award${i + 1}` as 'award1'] ?? '';
  });
  const words = ranks.flatMap((rank, i) => (rank ? `${['名次', '胜场', '最高连胜'][i]}第 ${rank} 名` : []));
  return [joined(awards), words.join('，')];
});

// ---- reports

const signOf = ({ time }: Fought): string => String(time);

function logOf(player: Player, fought: Fought) {
  const { userId, beUserId, isWin, rank, rankChange, time: addTime } = fought;
  const [{ name: niceName, server: serverId }, other] = [faceOf(player, userId), faceOf(player, beUserId)];
  return {
    userId,
    niceName,
    serverId,
    rank,
    rankChange,
    beUserId,
    beServerId: other.server,
    beNiceName: other.name,
    winUserId: isWin ? userId : beUserId,
    addTime,
  };
}
answer(GET_MAIN_LOGS, (_, player) => ({ rank: roundOf(player).logs.map((fought) => logOf(player, fought)) }));
// `sign` goes out with these logs alone, because a replay is looked up in `ownLogs`.
answer(GET_OWN_LOGS, (_, player) => ({
  rank: roundOf(player).ownLogs.map((fought) => ({ ...logOf(player, fought), sign: signOf(fought) })),
}));
answer(GET_STREAK_LOGS, (_, player) => ({
  rank: roundOf(player).streakLogs.map(({ userId, beUserId, isWin, streak, time: addTime }) => {
    // The winner is listed first in both cases. After a defeat that is the defender who ended the
    // streak, so its length goes out as `beEvenWinNum`, on the loser's side.
    const [winner, loser] = (isWin ? [userId, beUserId] : [beUserId, userId]).map((id) => faceOf(player, id));
    return {
      userId: winner!.userId,
      niceName: winner!.name,
      serverId: winner!.server,
      frameId: winner!.frameId,
      beUserId: loser!.userId,
      beNiceName: loser!.name,
      beServerId: loser!.server,
      beFrameId: loser!.frameId,
      addTime,
      ...(isWin ? { evenWinNum: streak, type: STREAK } : { beEvenWinNum: streak, type: ENDED }),
      awardId: (isWin && streakRow(streak)?.id) || 0,
    };
  }),
}));

answer(GET_REPLAY, ({ sign }, player) => {
  const fought = roundOf(player).ownLogs.find((it) => signOf(it) === sign);
  if (!fought) return {};
  const { userId, beUserId, isWin, fight, time } = fought;
  const sideOf = (id: number, camp: 0 | 1): Side => {
    const other = otherOf(id);
    if (other) return { userId: id, fighters: teamInFight(other, camp) };
    // The player's own side: his defence if he was challenged, else the team under `MAOXIAN`.
    // Fighters kept with the fight replace either.
    const present = ownSide(player, camp ? DEFENCE : HeroDmblCMD.MAOXIAN, camp);
    return fight ? { ...present, fighters: fight.own } : present;
  };
  const names = fightNames(faceOf(player, userId), faceOf(player, beUserId), isWin ? userId : beUserId);
  const seed = fight?.seed ?? time % 1000;
  const record = stagedBetween(sideOf(userId, 0), sideOf(beUserId, 1), names.winUserId, seed, fight?.fightMap);
  return record ? { fightMsg: { ...names, ...record } } : {};
});

book('peakArena', (player) => {
  const { isIn, order, stock, streaks } = roundOf(player);
  const rank = stageOf(player.now) === 'fights' ? order.indexOf(player.userId) + 1 : 0;
  return { isIn, rank, fights: stock.count, streak: streaks[player.userId] ?? 0 };
});
