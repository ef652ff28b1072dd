/** The cross-server boss. The players of all servers wear it down; every three hours it comes back stronger. */
import { freeRefreshes } from '../../../src/game/secretrealm/boss/restock.ts';
import {
  answer,
  atFirst,
  atLogin,
  book,
  crowd,
  DAY,
  daily,
  grant,
  HOUR,
  MINUTE,
  ofCrowd,
  onTime,
  type Player,
  part,
  pay,
  refuse,
  rowOf,
  rowsOf,
  setting,
  startOfDay,
} from '../../area.ts';
import { powerOfPlayer } from '../arena/arena.ts';
import { hasLevelFor } from '../city/features.ts';
import { sell } from '../common/deals.ts';
import { ranking } from '../common/ranking.ts';
import { role } from '../player/role.ts';
import { enterCounter } from '../shop/counter.ts';
import { mailAward } from '../social/mail.ts';
import { did, TaskDataMsg } from '../task/deeds.ts';
import { BOSS_COUNT, healthOf, TOP_LEVEL } from './bossRows.ts';
import { cardOf } from './realm.ts';

/**
 * Runs the boss hunt, its ranking and its shop. The boss is not stored: his kind, level and health
 * are computed from the clock, less the player's own damage of the day in `hunt`. An attack goes
 * from `START`, which hands out that health, to `REPORT`, which counts the attack, saves the
 * damage and pays the award. `REPORT` also moves the player in the standings that the ranking and
 * the evening mail use. The shop keeps its own stock, purchases and free restocks, apart from the
 * hunt.
 */
const [GET_MSG, SHOP_BUY, REFRESH] = [31306, 31307, 31308] as const;

const STATE = 31300;
const ENTER = 31301;
const START = 31302;
const REPORT = 31303;
const RANKING = 31305;
const HIT = 31309;
const NEW_LEVEL = 31310;

const FEATURE = 11;
/**
 * Fights can start until 22 hours into the day, when the ranking mail is due.
 */
const SETTLED = 22 * HOUR;
const LEVEL_EVERY = 3 * HOUR;

/** The player's attacks on the boss. `dealt` is his damage by the boss's level. */
export const hunt = daily('bossHunt', ({ isMidway }) => ({
  attacks: isMidway ? 1 : 0,
  best: isMidway ? 480_000 : 0,
  dealt: {} as Record<number, number>,
}));

// ---- the boss

const bossOfDay = (time: number): number => 1 + (Math.round(startOfDay(time) / DAY) % BOSS_COUNT);
/** How many times the boss has come back today. */
const returnsAt = (time: number): number =>
  Math.min(TOP_LEVEL - 1, Math.floor((time - startOfDay(time)) / LEVEL_EVERY));

/**
 * Health falls in a straight line to a fifth of the full value over three hours, as if other
 * players struck, and then the player's damage at this level comes off. At 04:30 the level is 2
 * and half the time has passed, so 120 million * 0.6 = 72 million is left before that. It stays at
 * 1000 or more, so he cannot be met dead.
 */
function bossAt(player: Player) {
  const { now } = player;
  const bossLv = 1 + returnsAt(now);
  const share = ((now - startOfDay(now)) % LEVEL_EVERY) / LEVEL_EVERY;
  const left = healthOf(bossLv) * (1 - 0.8 * share) - (hunt(player).dealt[bossLv] ?? 0);
  return { bossId: bossOfDay(now), bossLv, bossHp: Math.max(1000, Math.floor(left)) };
}

const levelRow = (bossId: number, lv: number) =>
  rowsOf('crossBossLvConfig').find((row) => row.bossId === bossId && row.lv === lv);
/** The award for an attack on yesterday's boss at his highest level. */
export const yesterdaysAward = (player: Player): string =>
  levelRow(bossOfDay(startOfDay(player.now) - 1), TOP_LEVEL)!.award!;

/**
 * One millisecond before the start of today lies in yesterday, which gives yesterday's boss.
 */
const stateOf = (player: Player) => ({
  time: startOfDay(player.now) + SETTLED,
  attackNum: hunt(player).attacks,
  bossId: bossOfDay(player.now),
  yesterday: player.isVeteran ? `${bossOfDay(startOfDay(player.now) - 1)}#${TOP_LEVEL}` : '',
});
atLogin(1000264, stateOf);
answer(STATE, (_, player) => stateOf(player));

/**
 * Called at the start and again at the report. Since only the report adds to `attacks`, a fight
 * that is begun but not reported uses up no attempt.
 */
function mayAttack(player: Player): void {
  if (!hasLevelFor(player, FEATURE)) refuse('等级不足');
  if (hunt(player).attacks >= Number(setting('cross_boss_num'))) refuse('今日挑战次数已用完');
}
answer(START, (_, player) => {
  mayAttack(player);
  // Checked here and not in the report, so a fight begun just before closing can still be handed
  // in.
  if (player.now >= startOfDay(player.now) + SETTLED) refuse('今日的狩猎已经结束');
  const { bossId, bossLv, bossHp } = bossAt(player);
  return { fightHero: [{ nowHp: bossHp }], bossLv, bosId: bossId };
});

/**
 * Other players deal between 0.8 and 2 times their power, so a power of 100000 gives 80000 to
 * 200000.
 */
const harmOf = ofCrowd('huntHarm', ({ power }, random) => Math.round((power * random.between(8, 20)) / 10));
/**
 * Ranks by the best single attack, not by the day's total.
 */
const standings = (player: Player) => ranking(player, hunt(player).best, harmOf, true);

answer(REPORT, ({ bossId, bossLv, harm }, player) => {
  mayAttack(player);
  const row = levelRow(bossId, bossLv) ?? refuse('没有这个首领');
  const today = hunt(player);
  // The old rank has to be read before `best` changes, or the climb would come out as 0.
  const before = standings(player).own.rank;
  today.attacks++;
  today.best = Math.max(today.best, Number(harm));
  today.dealt[bossLv] = (today.dealt[bossLv] ?? 0) + Number(harm);
  const { rows, own } = standings(player);
  // Ranks start at 1 and the array at 0, so the player just ahead of rank 5 sits at index 3. For
  // rank 1 the index is -1, nothing is found and the gap is sent as 0.
  const above = rows[own.rank - 2];
  did(player, TaskDataMsg.KUAFU_BOSS);
  return {
    award: grant(player, row.award!),
    num: today.attacks,
    rank: own.rank,
    harm: above ? above.score - own.score : 0,
    changeRank: before ? before - own.rank : 0,
    userBossHpHarm: Number(harm),
  };
});

// The bands depend on the boss of the day. A rank outside all of them finds no award.
mailAward(
  '异界首领伤害排名',
  (day) => [day + SETTLED],
  (player) => {
    const { rank } = standings(player).own;
    const bands = rowsOf('crossBossRankConfig').filter(({ bossId }) => bossId === bossOfDay(player.now));
    return [bands.find(({ min, max }) => min <= rank && rank <= max)?.award, rank];
  },
);

// The player's own row has no `other`, so his power is computed instead.
answer(RANKING, ({ pageNum }, player) => {
  const { own, page } = standings(player);
  return {
    userHarm: own.score,
    userRank: own.rank,
    userRankMsg: page(pageNum).map(({ score: rankNum, sexId: sex, other, ...row }) => ({
      ...row,
      sex,
      rankNum,
      fightNum: other?.power ?? powerOfPlayer(player),
    })),
  };
});

// ---- other players at the boss

const HUNTERS = crowd.slice(10, 16);
const HIT_EVERY = 7000;
/**
 * Comes to about 85.7 with times in milliseconds. `Array.from` cuts it to 85, so the last strike
 * falls just inside the ten minutes.
 */
const HITS = (10 * MINUTE) / HIT_EVERY;
/** When the player came to the boss: for the next ten minutes he sees the others strike. */
const scene = part('bossScene', () => ({ entered: 0 }));

answer(ENTER, (_, player) => {
  // Entering again restarts the schedule of strikes, because their times are computed from this
  // moment.
  scene(player).entered = player.now;
  return { crossBoss: bossAt(player), userMsg: HUNTERS.map((it) => cardOf(player, it)) };
});
const hitTimes = (day: number, player: Player): number[] => {
  const { entered } = scene(player);
  // Strikes belong to the day of entry. A player who has not yet come has `entered` at 0 and gets
  // none.
  if (startOfDay(entered) !== day) return [];
  return Array.from({ length: HITS }, (_, i) => entered + (i + 1) * HIT_EVERY);
};
onTime(HIT, hitTimes, (player, time) => {
  // Recovers the number of the strike from its time, starting at 1, so that the hunters take turns
  // without a stored counter.
  const turn = Math.round((time - scene(player).entered) / HIT_EVERY);
  const hunter = HUNTERS[turn % HUNTERS.length]!;
  return { hurt: `${harmOf(hunter)}#${hunter.userId}` };
});
// Seven moments, from 3 to 21 hours into the day, announce levels 2 to 8.
onTime(
  NEW_LEVEL,
  (day) => Array.from({ length: TOP_LEVEL - 1 }, (_, i) => day + (i + 1) * LEVEL_EVERY),
  (_, time) => ({ bossLv: 1 + returnsAt(time) }),
);

// ---- the shop

const SLOTS = 8;
const deal = (player: Player): number[] =>
  player.random.some(
    rowsOf('crossBossStoreConfig').map(({ id }) => id),
    SLOTS,
  );
/**
 * `bought` is keyed by slot, not by goods, so it is valid only for the present stock and has to be
 * emptied with each restock.
 */
const shop = part('huntShop', (player) => ({
  stock: deal(player),
  bought: {} as Record<number, number>,
  free: { flushNum: 1, recoverTime: player.now + 8 * HOUR },
}));
const restocks = daily('huntRestocks', () => ({ count: 0 }));
// Two of item 211 pay for two restocks of type 2, which cost one each.
atFirst((player) => {
  if (player.isVeteran) grant(player, '10:1:260#211:5:2');
});

/**
 * Works out the free restocks from the saved count, the saved time and the clock. It saves
 * nothing; the restock handler stores the result.
 */
const freeNow = (player: Player) =>
  freeRefreshes(shop(player).free, player.now, {
    most: Number(setting('cross_store_refresh_max')),
    every: Number(setting('cross_store_refresh_time')) * MINUTE,
  });
const slotsOf = (player: Player) => shop(player).stock.map((num, i) => ({ id: i + 1, num }));
function shopState(player: Player) {
  const { count: flushNum, next: recoverTime } = freeNow(player);
  return { flushNum, recoverTime, alreadyFlushNum: restocks(player).count, storeCommodity: slotsOf(player) };
}
const boughtSlots = (player: Player): string => Object.keys(shop(player).bought).join('#');

answer(GET_MSG, (_, player) => ({ ...shopState(player), buyCommodityMsg: boughtSlots(player) }));

function buy(player: Player, slot: number) {
  // Slots count from 1. An unknown slot turns into id 0, which no goods have, and is refused.
  const row = rowOf('crossBossStoreConfig', shop(player).stock[slot - 1] ?? 0) ?? refuse('商品不存在');
  const deal = sell(player, shop(player).bought, { id: slot, award: row.award!, cost: row.cost!, limit: 1 });
  did(player, TaskDataMsg.SHOP_COUNT);
  return deal;
}
// The spread comes first so that the purchase is done before the list of bought slots is read.
answer(SHOP_BUY, ({ commodityId }, player) => ({
  ...buy(player, commodityId),
  buyCommodityMsg: boughtSlots(player),
}));
enterCounter({ type: 2, id: 1 }, { bought: () => [], buy });

const FREE = 1;
const PRICES: Record<number, string> = { 2: 'cross_store_cost_prop', 3: 'cross_store_cost' };
answer(REFRESH, ({ type }, player) => {
  const state = shop(player);
  // The daily limit depends on the VIP level, and without a matching row there is none. Free
  // restocks count towards it as well.
  const most = rowsOf('vipAuthorityConfig').find((it) => it.lv === role(player).vipLv && it.type === 7)?.num;
  if (most !== undefined && restocks(player).count >= most) refuse('今日刷新次数不足');
  const { count, next } = freeNow(player);
  if (type === FREE && !count) refuse('免费刷新时间未到');
  const cost = type === FREE ? '' : pay(player, setting(PRICES[type] ?? refuse('刷新方式有误')));
  // A wait for the next free restock that is still running keeps its end; otherwise a new one of
  // 480 minutes starts now. Using one of two saved restocks with no wait running leaves one, due
  // again in eight hours.
  const isRunning = next > player.now;
  const every = Number(setting('cross_store_refresh_time')) * MINUTE;
  state.free = { flushNum: count - Number(type === FREE), recoverTime: isRunning ? next : player.now + every };
  Object.assign(state, { stock: deal(player), bought: {} });
  restocks(player).count++;
  return { cost, ...shopState(player) };
});

book('bossHunt', (player) => hunt(player).attacks);
