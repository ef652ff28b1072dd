/** The ladder between servers: a hundred ranks, each held by a player or by the computer. */

import type { Camp } from '../../../src/game/battle/core/vocabulary.ts';
import { HeroDmblCMD } from '../../../src/game/common/HeroDmblCMD.ts';
import { lineupString } from '../../../src/game/lineup/record.ts';
import {
  answer,
  atLogin,
  book,
  daily,
  entrants,
  grant,
  HOUR,
  maybeOnTime,
  onTime,
  otherOf,
  type Player,
  part,
  pay,
  refuse,
  rowOf,
  rowsOf,
  setting,
  times,
} from '../../area.ts';
import { ownTeam, powerOfPlayer } from '../arena/arena.ts';
import { looksOf, teamInFight } from '../arena/gear.ts';
import { type Reported, type Side, stagedBetween } from '../battle/fights.ts';
import { npcFighters } from '../battle/foes.ts';
import { faceOf } from '../common/faces.ts';
import { fightNames } from '../common/fightNames.ts';
import { ownFighters } from '../hero/own.ts';
import { guardLineUps } from '../hero/rebirth.ts';
import { saveTalismans } from '../lead/actor.ts';
import { withLead } from '../lead/fielded.ts';
import { lineups } from '../lineup/lineups.ts';
import { cardOf } from '../social/friends.ts';
import { mailAward } from '../social/mail.ts';
import { did, TaskDataMsg } from '../task/deeds.ts';
import { totemPassExp } from '../totem/pass.ts';
import { LAST_RANK } from './ladderRows.ts';

const CROSS_ARENA_GET_USER_RANK_MSG = 201902;
const CROSS_ARENA_GET_FIGHT_SHOW = 201903;
const CROSS_ARENA_GET_FIGHT_RECORD = 201904;
const CROSS_ARENA_GET_RECORD_FIGHT = 201905;
const SAVE_TALISMANS = 201906;
const CROSS_ARENA_GET_BUY_FIGHT_COUNT = 201907;
const CROSS_ARENA_GET_RANK_TARGET_MSG = 201908;
const CROSS_ARENA_GET_FIGHT_TARGET_MSG = 201909;
const CROSS_ARENA_GET_FIGHT = 201910;
const CROSS_ARENA_GET_ONE_KEY_FIGHT = 201911;

const MAIN = 1100111;
const FIRST_RANK = 30;
const KEPT_RECORDS = 20;
const AWARD = {
  won: `12:1:30#2:1:15000#${totemPassExp(20)}`,
  lost: `12:1:10#2:1:5000#${totemPassExp(10)}`,
};

/**
 * One fight as the player saw it: `isWin` means that he won, even when he was the defender, and
 * `before` and `after` are his ranks. The rival's are derived from them in `sidesOf`.
 */
interface Fought {
  time: number;
  /** 0: the computer. */
  rivalId: number;
  /** The rank that was fought for. */
  rank: number;
  /** The player's ranks; 0: none. */
  before: number;
  after: number;
  isAttack: boolean;
  isWin: boolean;
  /** Absent for fights from the time before the player came. */
  fight?: Reported;
}

/**
 * True for 2, 5, 8 and so on up to 98, which leaves 67 of the hundred ranks to players. This
 * shapes just the first setup: once ranks change hands, `holders` alone tells who stands where.
 */
const isNpcRank = (rank: number): boolean => rank % 3 === 2;

/** Around the veteran stand players of about his strength. */
function firstHolders(player: Player): Record<number, number> {
  const power = powerOfPlayer(player);
  const stronger = entrants.filter((other) => other.power > power);
  const weaker = entrants.filter((other) => other.power <= power);
  const ranks = Array.from({ length: LAST_RANK }, (_, i) => i + 1).filter((rank) => !isNpcRank(rank));
  const above = ranks.filter((rank) => rank < FIRST_RANK);
  // Spreads the 19 player ranks above 30 over all stronger entrants. With 38 of them, `skipped` is
  // 1, so every second one is taken: 0, 2, 4 and so on to 36. With fewer than 19, nobody is
  // skipped and the places left over fall to the computer.
  const skipped = Math.max(stronger.length - above.length, 0) / above.length;
  const best = above.flatMap((_, i) => stronger[Math.floor(i * (1 + skipped))] ?? []);
  // A veteran has the weaker ones below him. A newcomer gets no rank himself, so the ranks after
  // 30 are filled with the stronger ones that were not picked above.
  const rest = player.isVeteran ? weaker : stronger.filter((other) => !best.includes(other));
  const below = ranks.filter((rank) => rank > FIRST_RANK);
  return Object.fromEntries([
    ...best.map(({ userId }, i) => [above[i], userId]),
    ...(player.isVeteran ? [[FIRST_RANK, player.userId]] : []),
    ...below.flatMap((rank, i) => (rest[i] ? [[rank, rest[i].userId]] : [])),
  ]);
}

export const ladder = part('ladder', (player) => ({
  /** The user on each rank; none: the computer. */
  holders: firstHolders(player),
  records: undefined as Fought[] | undefined,
}));
export const ladderToday = daily('ladderToday', () => ({ left: Number(setting('cross_arena_num_max')), bought: 0 }));

/** The rank of a user; 0: none. */
export const rankOf = (player: Player, userId: number): number =>
  Number(Object.entries(ladder(player).holders).find(([, holder]) => holder === userId)?.[0] ?? 0);

/**
 * Distances upwards. From rank 30 they give 29, 28, 26, 23 and 19; from rank 5 just 4, 3 and 1,
 * because zero and negative ranks are dropped.
 */
const STEPS = [1, 2, 4, 7, 11];
/** The ranks that the player may challenge: some above his own, or the next ones below if he is the first. */
function targetsOf(player: Player): number[] {
  // Without a rank, the player counts as standing right below the last one, at 101, so his targets
  // are 100, 99, 97, 94 and 90.
  const rank = rankOf(player, player.userId) || LAST_RANK + 1;
  return rank === 1 ? [2, 3, 4] : STEPS.map((step) => rank - step).filter((it) => it > 0);
}

/**
 * Integer keys of an object come in ascending order, so the list runs from the best rank down.
 * Ranks of the computer are missing from it.
 */
const holdersOf = (player: Player) => Object.entries(ladder(player).holders).map(([key, value]) => ({ key, value }));

function stateOf(player: Player) {
  const deployModel = lineups(player)[HeroDmblCMD.KFARENA];
  const { left, bought } = ladderToday(player);
  return {
    surplusCount: left,
    buyCount: bought,
    fightShow: targetsOf(player).join(':'),
    ...(deployModel && { deployModel }),
    sign: 1,
  };
}

// The ranks come in two pushes, and all other state with the second.
atLogin(MAIN, (player) => {
  // The split counts entries, not ranks. As the computer's ranks are missing, the first thirty
  // entries can reach further down than rank 30.
  const holders = holdersOf(player);
  player.pushAfter(MAIN, { ...stateOf(player), rankUserMap: holders.slice(30) });
  return { rankUserMap: holders.slice(0, 30) };
});
onTime(MAIN, (day) => [day], stateOf);

answer(CROSS_ARENA_GET_FIGHT_SHOW, (_, player) => ({ fightShow: targetsOf(player).join(':') }));
/** A player's card as text. */
export function cardText(player: Player, id: number): string {
  const { power, userId, name, sexId, server, fashion, title, frameId, mountId, mountStage } = faceOf(player, id);
  return [power, userId, name, sexId, server, fashion, title, frameId, mountId, mountStage, '', 0].join(':');
}
answer(CROSS_ARENA_GET_USER_RANK_MSG, ({ rankUserIds }, player) => ({
  map: rankUserIds.split(':').map((key) => ({ key, value: cardText(player, Number(key)) })),
}));
answer(CROSS_ARENA_GET_RANK_TARGET_MSG, ({ rankId }, player) => {
  const userId = ladder(player).holders[rankId];
  return userId ? { rankTargetUser: cardOf(player, userId) } : { isNpc: '1' };
});

mailAward(
  '跨服竞技场每日排名',
  (day) => [day],
  (player) => {
    // Rank 0, for a player without one, lies in no band since the first starts at 1, so the award
    // is undefined.
    const rank = rankOf(player, player.userId);
    return [rowsOf('crossArenaConfig').find(({ start, end }) => start <= rank && rank <= end)?.award, rank];
  },
);

// ---- the defence

answer(SAVE_TALISMANS, ({ saveTalisman }, player) => saveTalismans(player, HeroDmblCMD.KFARENA, saveTalisman));
guardLineUps((player) => {
  const defence = lineups(player)[HeroDmblCMD.KFARENA];
  return defence ? { [HeroDmblCMD.HEROFJKFJJC]: lineupString(defence) } : {};
});

// ---- challenges

answer(CROSS_ARENA_GET_BUY_FIGHT_COUNT, ({ num }, player) => {
  const today = ladderToday(player);
  if (num < 1 || today.bought + num > Number(setting('cross_arena_num_buy'))) refuse('购买次数不足');
  const cost = pay(player, times(setting('cross_arena_num_cost'), num));
  today.bought += num;
  today.left += num;
  return { cost };
});

function refuseWithoutTry(player: Player): void {
  if (ladderToday(player).left < 1) refuse('挑战次数不足');
}
/**
 * Does what a won and a lost challenge have in common: it uses up a try, counts the deed for the
 * tasks and grants the award. It does not check `left`, so `refuseWithoutTry` has to come first.
 */
function challenged(player: Player, isWin: boolean): string {
  ladderToday(player).left--;
  did(player, TaskDataMsg.KUAFUJINGJICHANG);
  return grant(player, isWin ? AWARD.won : AWARD.lost);
}

answer(CROSS_ARENA_GET_FIGHT_TARGET_MSG, ({ rankId }, player) => {
  refuseWithoutTry(player);
  if (!targetsOf(player).includes(rankId)) refuse('目标已更换');
  const other = otherOf(ladder(player).holders[rankId] ?? 0);
  if (!other) return { isNpc: '1' };
  const { mountId, mountStage: mountHxStage } = looksOf(other);
  return { fightHero: teamInFight(other, 1), rideMount: { mountId, mountHxStage } };
});

// The winner takes the rank, and who held it gets the winner's.
answer(
  CROSS_ARENA_GET_FIGHT,
  ({ winUserId, targetUserId: rivalId, rankId: rank, randomSeed: seed, fightMap }, player) => {
    refuseWithoutTry(player);
    const { holders } = ladder(player);
    // The rank must still be a target and still have the holder that the client fought. The
    // computer has no entry in `holders`, so it counts as 0, which is also its `rivalId`.
    if (!targetsOf(player).includes(rank) || (holders[rank] ?? 0) !== rivalId) refuse('目标已更换');
    // `before` has to be read here, because the swap below changes what `rankOf` finds.
    const [isWin, before] = [winUserId === player.userId, rankOf(player, player.userId)];
    // The first player challenges ranks 2 to 4, so a win there must not move him down. A player
    // without a rank rises with any win.
    const rises = isWin && (before === 0 || rank < before);
    if (rises) {
      // From rank 30, a win over a player on 28 puts the winner on 28 and that rival on 30. A win
      // over the computer on 26 leaves 30 without an entry, which hands it to the computer.
      // Without an earlier rank, `before` is 0: the delete finds nothing, and a beaten rival drops
      // off the ladder.
      delete holders[before];
      holders[rank] = player.userId;
      if (before && rivalId) holders[before] = rivalId;
    }
    const after = rises ? rank : before;
    // The fighters are kept with the seed and `fightMap`, so that a replay shows the team of this
    // fight even if the player has changed it since.
    const { fighters: own } = ownSide(player, HeroDmblCMD.KFJJCATTACK, 0);
    const fight = { own, seed, fightMap };
    const fought = { time: player.now, rivalId, rank, before, after, isAttack: true, isWin, fight };
    keepRecord(player, fought);
    // The changes read like `7:28#9:30`: user 7 now stands on 28 and user 9 on 30. If the computer
    // was beaten, its part has user 0.
    const changes = [[player.userId, rank], ...(before ? [[rivalId, before]] : [])];
    return {
      rankIsChange: rises ? changes.map((it) => it.join(':')).join('#') : '',
      award: challenged(player, isWin),
      fightRecordModel: recordOf(player, fought),
    };
  },
);

// Counts as a win with its award, but no fight takes place: neither the ranks nor the records
// change.
answer(CROSS_ARENA_GET_ONE_KEY_FIGHT, (_, player) => {
  refuseWithoutTry(player);
  return { award: challenged(player, true) };
});

// ---- records

/** The veteran has fought before, and been challenged. */
function recordsOf(player: Player): Fought[] {
  const state = ladder(player);
  // Made on first use and then kept. From old to new, they take the player from 36 to 30, down to
  // 34 and back to 30, where a veteran starts. `rank` serves here to pick the rival by who holds
  // it at this moment.
  state.records ??= (player.isVeteran ? [34, 28, 36] : []).map((rank, i) => ({
    time: player.now - (i + 1) * 6 * HOUR,
    rivalId: state.holders[rank] ?? 0,
    rank,
    before: [34, 30, 36][i]!,
    after: [30, 34, 30][i]!,
    isAttack: i !== 1,
    isWin: i !== 1,
  }));
  return state.records;
}
function keepRecord(player: Player, fought: Fought): void {
  ladder(player).records = [fought, ...recordsOf(player)].slice(0, KEPT_RECORDS);
}
const signOf = ({ time }: Fought): string => String(time);

/** The attacker and the defender, with their ranks before and after. */
function sidesOf(player: Player, { rivalId, rank, before, after, isAttack }: Fought) {
  const own = { ...faceOf(player, player.userId), before, after };
  const npc = { userId: 0, name: rowOf('crossArenaNpcConfig', rank)?.name ?? '', sexId: 1, fashion: 1, frameId: 0 };
  // A win swaps the two ranks, so the rival's are the player's the other way round: if he went
  // from 30 to 28, the rival went from 28 to 30.
  const rival = { ...(rivalId ? faceOf(player, rivalId) : npc), before: after, after: before };
  return isAttack ? ([own, rival] as const) : ([rival, own] as const);
}

function namesOf(player: Player, fought: Fought) {
  const [one, other] = sidesOf(player, fought);
  return fightNames(one, other, fought.isWin ? player.userId : fought.rivalId);
}

function recordOf(player: Player, fought: Fought) {
  const [one, other] = sidesOf(player, fought);
  return {
    ...namesOf(player, fought),
    frameId: one.frameId,
    oldRank: one.before,
    rank: one.after,
    beFrameId: other.frameId,
    beOldRank: other.before,
    beRank: other.after,
    addTime: fought.time,
    sign: signOf(fought),
  };
}

// Each evening, the next one below the player tries to take his rank, and fails.
maybeOnTime(
  1100113,
  (day) => [day + 20 * HOUR],
  (player, time) => {
    const rank = rankOf(player, player.userId);
    // Places come in ascending order, so the first one beyond the player's is the nearest below.
    // The computer has no entries and is passed over.
    const [, rivalId] = Object.entries(ladder(player).holders).find(([place]) => Number(place) > rank) ?? [];
    if (!rank || !rivalId) return undefined;
    const fought = { time, rivalId, rank, before: rank, after: rank, isAttack: false, isWin: true };
    keepRecord(player, fought);
    return { model: recordOf(player, fought) };
  },
);

answer(CROSS_ARENA_GET_FIGHT_RECORD, (_, player) => ({
  fightRecord: recordsOf(player).map((fought) => recordOf(player, fought)),
}));

export function ownSide(player: Player, key: number, camp: Camp): Side {
  const heroes = ownFighters(player, ownTeam(player, key));
  return { userId: player.userId, fighters: withLead(player, heroes, camp, lineups(player)[key]) };
}
function rivalSide({ rivalId, rank }: Fought, camp: Camp): Side {
  const other = otherOf(rivalId);
  const { npc = '' } = rowOf('crossArenaNpcConfig', rank) ?? {};
  return {
    userId: rivalId,
    fighters: other ? teamInFight(other, camp) : npcFighters(npc, (id) => rowOf('arenaNpcConfig', id)),
  };
}

answer(CROSS_ARENA_GET_RECORD_FIGHT, ({ sign }, player) => {
  const fought = recordsOf(player).find((it) => signOf(it) === sign);
  if (!fought) return {};
  const { isAttack, time, fight } = fought;
  const present = ownSide(player, isAttack ? HeroDmblCMD.KFJJCATTACK : HeroDmblCMD.KFARENA, isAttack ? 0 : 1);
  // Fighters kept with the fight take precedence over the present team, which stands in for
  // records without them.
  const own = fight ? { ...present, fighters: fight.own } : present;
  const rival = rivalSide(fought, isAttack ? 1 : 0);
  const [one, other] = isAttack ? [own, rival] : [rival, own];
  const names = namesOf(player, fought);
  // Without a kept seed, the last three digits of the time serve, so the same record gets the same
  // seed at each viewing.
  const record = stagedBetween(one, other, names.winUserId, fight?.seed ?? time % 1000, fight?.fightMap);
  return record ? { fightMsg: { ...names, ...record } } : {};
});

book('ladder', (player) => ({ ...ladderToday(player), rank: rankOf(player, player.userId) }));
