/** The packs of each day, week and month, and the two activities that sell packs. */
import { mostOf } from '../../../src/game/common/limit.ts';
import {
  answer,
  atLogin,
  type Counts,
  daily,
  grant,
  joined,
  monthly,
  type Player,
  part,
  type Rows,
  refuse,
  textEntries,
  times,
  weekly,
} from '../../area.ts';
import { DAY_GIFTS, FOSTER_GIFTS } from '../activity/ids.ts';
import { pack, packShop } from '../activity/packs.ts';
import { dayOfRun, ofRun, openRun } from '../activity/runs.ts';
import { sell as sellWare } from '../common/deals.ts';
import { OrderType, sell } from './orders.ts';

/**
 * Sells packs by day, week and month, and runs two activities with packs of their own. Paid packs
 * go through `sell`, where the count rises only once the order is sold, while free ones are
 * counted and granted at once. Buying all paid packs of a day also counts towards an extra award.
 * The counters live in records per day, week, month or run, and each purchase is checked against
 * them.
 */
const ACTIVITY_FOSTER_BAG_BUY = 31848;
const DAILY_GIFT_MSG = 31862;
const DAILY_GIFT_FREE = 31863;
const DAILY_GIFT_ALLBUY_AWARDS = 31864;
const GET_WEEK = 31865;
const GET_MONTH = 31866;
const BUY_FREE_OF_WEEK = 31867;
const BUY_FREE_OF_MONTH = 31868;
const CLAIM_FREE = 34410;

const ALL_AT_ONCE = 30;
const DAYS_NEEDED = 3;
const ALL_BOUGHT_AWARD = '32:5:3';

/** For each price a pack; 0 is the free one. */
const gifts = (period: string, buyNum: number, prices: readonly number[]) =>
  prices.map((price, i) => ({
    id: i + 1,
    name: price ? `${period}${price}元礼包` : `${period}免费礼包`,
    topUpId: price,
    buyNum: price ? buyNum : 1,
    award: price
      ? `1:1:${price * 10}#${price < 18 ? `31:5:${price / 3}` : `32:5:${Math.ceil(price / 15)}`}#2:1:${price * 5000}#1:5:${price * 3}`
      : `1:1:${10 * buyNum}#2:1:${10_000 * buyNum}`,
  }));
type Gift = ReturnType<typeof gifts>[number];
/**
 * The pack for 6 holds `1:1:60#31:5:2#2:1:30000#1:5:18`. From 18 upwards the second item changes:
 * 30 gives `32:5:2`. Prices below 18 must be divisible by 3 to keep that amount whole.
 */
const ofDay = gifts('每日', 1, [0, 6, 12, 30]);
/**
 * The limit of 2 applies to paid packs. The free one can be taken once, but its contents are
 * doubled: `1:1:20#2:1:20000`.
 */
const ofWeek = gifts('每周', 2, [0, 30, 68, 128]);
const ofMonth = gifts('每月', 3, [0, 68, 198, 328, 648]);

/**
 * Three packs for each of seven days, with ids that tell the day: the third day has 21, 22 and 23.
 * Some contents alternate between odd and even days.
 */
const dayPacks = Array.from({ length: 7 }, (_, i) =>
  [
    pack(10 * i + 1, '今日赠礼', '2:1:20000#1:5:10', 'free', { daily: 1 }),
    pack(10 * i + 2, '直购小礼', `1:1:60#${i % 2 ? '2:5:30' : '31:5:2'}#2:1:50000`, 6, { daily: 3 }),
    pack(10 * i + 3, '直购豪礼', `1:1:680#${i % 2 ? '3:5:10' : '32:5:5'}#1:5:200#2:1:300000`, 68, { daily: 2 }),
  ].map((it) => ({ ...it, day: i + 1 })),
).flat();

/**
 * `discount` is in tenths of the list price: 100 at 5 costs 50, and 1200 at 7 costs 840. Ids
 * follow the order of the list, and the purchase below finds a pack by that position.
 */
const fosterPacks = (
  [
    ['每日修行礼包', '3:5:2#1:5:50#2:1:30000', 100, 5, 1, 2],
    ['每日突破礼包', '2:5:60#2:1:80000', 200, 6, 1, 1],
    ['英雄培养礼包', '1:5:300#2:5:200#3:5:10#2:1:300000', 1200, 7, 5, 3],
    ['铜币礼包', '2:1:700000', 200, 9, 0, 0],
  ] as const
).map(([text, award, list, discount, limitationType, num], i) => ({
  id: i + 1,
  text,
  award,
  discount,
  limitationType,
  num,
  version: 1,
  price: `1:1:${(list * discount) / 10}`,
  showPrice: `1:1:${list}`,
}));

export const rows: Rows = {
  activityDayGiftConfig: ofDay.map((it) => ({ ...it, dayMin: 1, dayMax: -1 })),
  activityWeekGiftConfig: ofWeek.map((it) => ({ ...it, weekMin: 1, weekMax: -1 })),
  activityMonthGiftConfig: ofMonth.map((it) => ({ ...it, monthMin: 1, monthMax: -1 })),
  activityDayGiftThreeConfig: [{ id: 1, dayMin: 1, dayMax: -1, award: ALL_BOUGHT_AWARD }],
  activityDaysGiftConfig: dayPacks.map(({ id, day, award, name, topUpId, limitationType, num, version }) => ({
    id,
    day,
    award,
    limitationType,
    num,
    version,
    text: name,
    topUp: Math.max(0, topUpId),
  })),
  activityFosterConfig: fosterPacks,
  gameConfig: [
    { name: 'activity_day_gift_day', value: String(DAYS_NEEDED) },
    { name: 'activity_day_gift_top_up', value: String(ALL_AT_ONCE) },
  ],
};

// ---- days, weeks and months

const boughtToday = daily('dailyGifts', (): Counts => ({}));
/**
 * A player midway through the week has already used up pack 2, whose limit is 2.
 */
const boughtThisWeek = weekly('weekGifts', ({ isMidway }): Counts => (isMidway ? { 2: 2 } : {}));
const boughtThisMonth = monthly('monthGifts', (): Counts => ({}));
/**
 * A veteran is one day short of the extra award.
 */
const allBought = part('allBoughtDays', ({ isVeteran }) => ({ days: isVeteran ? DAYS_NEEDED - 1 : 0 }));

/** Sells the paid packs, and returns the answer to a request for the free one. */
function giftShop(
  orderType: OrderType,
  packs: readonly Gift[],
  countsOf: (player: Player) => Counts,
  sold?: (player: Player) => void,
) {
  function offer(player: Player, id: number, isForMoney: boolean) {
    // The kind of pack has to match as well as the id; otherwise a paid pack could be fetched with
    // the request for the free one.
    const gift = packs.find((it) => it.id === id && it.topUpId > 0 === isForMoney) ?? refuse('商品不存在');
    const counts = countsOf(player);
    if ((counts[id] ?? 0) >= gift.buyNum) refuse('购买次数不足');
    // Checking and counting are separate steps, because a paid pack may be counted only when its
    // order goes through.
    return { ...gift, count: () => Object.assign(counts, { [id]: (counts[id] ?? 0) + 1 }) };
  }
  sell(orderType, ({ id }, player) => {
    const { topUpId, award, count } = offer(player, id, true);
    // `count` returns the counter object, which is truthy, so the `&&` goes on to the optional
    // callback.
    return { topUpId, award, sold: () => count() && sold?.(player) };
  });
  return ({ awardId }: { awardId: number }, player: Player) => {
    const { award, count } = offer(player, awardId, false);
    // Counted before granting, so the free pack is used up by the time the award is handed out.
    count();
    return { award: grant(player, award) };
  };
}

const paidOfDay = ofDay.filter(({ topUpId }) => topUpId > 0);
/**
 * Runs after a paid pack has been counted. It adds a day just once, as the packs are then at their
 * limits and no further sale gets through. The free pack isn't needed for it.
 */
function countAllBought(player: Player): void {
  if (paidOfDay.every(({ id, buyNum }) => boughtToday(player)[id] === buyNum)) allBought(player).days++;
}

answer(DAILY_GIFT_MSG, (_, player) => ({
  buyDay: String(allBought(player).days),
  count: textEntries(boughtToday(player)),
}));
answer(GET_WEEK, (_, player) => ({ count: textEntries(boughtThisWeek(player)) }));
answer(GET_MONTH, (_, player) => ({ count: textEntries(boughtThisMonth(player)) }));
// Each call also registers the sale of the paid packs, besides returning the answer for the free
// one. Only the daily shop passes a callback, so weekly and monthly packs don't add to the days.
answer(DAILY_GIFT_FREE, giftShop(OrderType.dailyGift, ofDay, boughtToday, countAllBought));
answer(BUY_FREE_OF_WEEK, giftShop(OrderType.weekGift, ofWeek, boughtThisWeek));
answer(BUY_FREE_OF_MONTH, giftShop(OrderType.monthGift, ofMonth, boughtThisMonth));

// The bundle costs 30 instead of 6 + 12 + 30 = 48. It is refused after any single paid pack of the
// day, since it would otherwise exceed that pack's limit.
sell(OrderType.allDailyGifts, (_, player) => {
  if (paidOfDay.some(({ id }) => boughtToday(player)[id])) refuse('今日已购买过礼包');
  function sold(): void {
    // All counters are filled before the day is counted, because `countAllBought` looks for packs
    // at their limit. This also closes the single packs for today.
    for (const { id, buyNum } of paidOfDay) boughtToday(player)[id] = buyNum;
    countAllBought(player);
  }
  return { topUpId: ALL_AT_ONCE, award: joined(paidOfDay.map(({ award, buyNum }) => times(award, buyNum))), sold };
});
answer(DAILY_GIFT_ALLBUY_AWARDS, (_, player) => {
  if (allBought(player).days < DAYS_NEEDED) refuse('条件未达成');
  // Subtracts rather than resets, so surplus days remain: 4 leaves 1 towards the next award.
  allBought(player).days -= DAYS_NEEDED;
  return { award: grant(player, ALL_BOUGHT_AWARD) };
});

// ---- the activities

const dayShop = packShop(DAY_GIFTS, OrderType.dayLimitGift, dayPacks);
atLogin(34409, (player) => ({ activityId: DAY_GIFTS, msg: textEntries(dayShop.counts(player)) }));
answer(CLAIM_FREE, ({ activityNum, awardId }, player) => {
  const today = dayOfRun(player, activityNum);
  // Only packs of the run's current day can be claimed. An unknown id has no day and fails the
  // same comparison.
  if (dayPacks.find(({ id }) => id === awardId)?.day !== today) refuse('商品不存在');
  return { award: dayShop.buy(player, activityNum, awardId).award };
});

/**
 * Packs with `limitationType` 1 are counted per day, all others over the whole run. The login
 * message therefore sends two maps.
 */
const fosterToday = daily('fosterGiftsToday', (): Counts => ({}));
const fosterInRun = ofRun(FOSTER_GIFTS, (): Counts => ({}));
atLogin(31847, (player) => ({
  activityId: FOSTER_GIFTS,
  fosterBagBuyNumMap1: textEntries(fosterToday(player)),
  fosterBagBuyNumMap2: textEntries(fosterInRun(player)),
}));
answer(ACTIVITY_FOSTER_BAG_BUY, ({ activityNum, awardId }, player) => {
  openRun(player, activityNum);
  // Award ids start at 1, so 0 or a number past the end finds nothing and is refused.
  const { id, award, price, num, limitationType } = fosterPacks[awardId - 1] ?? refuse('商品不存在');
  const counts = (limitationType === 1 ? fosterToday : fosterInRun)(player);
  // The order matters: `sellWare` runs first, and `buyNum` then reads the counter it was given.
  return {
    ...sellWare(player, counts, { id, award, cost: price, limit: mostOf(limitationType, num) }),
    buyNum: counts[id]!,
  };
});
