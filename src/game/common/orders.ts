/**
 * Where the features that sell for money, or count what is paid, meet the payment service. Each says so in its
 * `start.ts`:
 *
 *     onOrderDone(OrderType.rankGift, ({ activityId, id }) => getInstance('…').buyOkHandler(activityId, id));
 *     onPaid('monthCards', ({ price }) => getInstance('MonthCardService').setPayOk(price));
 *     afterOrder('firstCharge', () => getInstance('FirstChargeService').getMsg());
 */
import { guard } from '../../engine/report.ts';
import type { Row, UserOrdersInfo } from '../../schema/types.ts';

/** The kinds of purchases, as the server books them. */
export const OrderType = {
  sevenFund: 2,
  stageFund: 3,
  highStageFund: 4,
  fund128: 6,
  fund328: 7,
  dailyPass: 9,
  weekCard: 10,
  highWeekCard: 11,
  weekCardPack: 12,
  raceGift: 15,
  ingots: 16,
  privilege: 17,
  weekDoubleLuxury: 24,
  weekDoubleSupreme: 25,
  towerPass: 29,
  highTowerPass: 30,
  rankGift: 32,
  skinSale: 33,
  materialPack: 39,
  penglaiPass: 40,
  lifetimePack: 41,
  realmPass: 43,
  highRealmPass: 44,
  supremeRealmPass: 45,
  wishGift: 47,
  powerGift: 52,
  millionIngots: 53,
  vouchers: 54,

  // Ours: the numbers from 100 on.
  treasureShop: 100,
  summonGift: 161,
  sevenDayGift: 181,
  firstInvite: 182,
  limitGift: 201,
  limitStore: 202,
  superDiscount: 203,
  newServerGift: 204,
  cityStore: 291,
  dailyGift: 211,
  allDailyGifts: 212,
  weekGift: 213,
  monthGift: 214,
  dayLimitGift: 215,
  guildBeast: 281,
  thronePass: 401,
  heroPass: 402,
  materialKit: 403,
  directGift: 404,
  newSevenFund: 405,
  fashion: 406,
  machinePass: 407,
  totemPass: 408,
} as const;
export type OrderType = (typeof OrderType)[keyof typeof OrderType];

/** The `type` of an ingot tier: when a purchase brings its bonus. */
export const ingotBonus = { once: 1, always: 2, never: 3 } as const;

/** The payment service itself counts the purchases of these types: `getGiftBuyNum`. */
export const giftTypes: ReadonlySet<number> = new Set([
  OrderType.stageFund,
  OrderType.highStageFund,
  OrderType.fund128,
  OrderType.fund328,
  OrderType.weekCardPack,
  OrderType.weekDoubleLuxury,
  OrderType.weekDoubleSupreme,
  OrderType.towerPass,
  OrderType.highTowerPass,
  OrderType.realmPass,
  OrderType.highRealmPass,
  OrderType.supremeRealmPass,
  OrderType.powerGift,
  OrderType.millionIngots,
]);

/** The features that count the price of every order, in the sequence in which they are told. */
const counters = [
  'rechargeTask',
  'goldTree',
  'sevenDayTreasure',
  'sevenDayTargets',
  'luckyWheel',
  'monthCards',
  'totalRechargeTask',
  'dailyRecord',
  'singleRecharge',
] as const;
/** The features that ask the server for their state after every order, in the sequence in which they ask. */
const followers = [
  'avatarFrames',
  'investmentGift',
  'cumulativePay',
  'rechargeOffer',
  'firstCharge',
  'dailyFirstCharge',
  'dailyCumulative',
  'continuousRecharge',
  'jigsaw',
  'serverAwards',
] as const;

/** A row of the price list. */
export type PriceTier = Readonly<Row<'topUpConfig'>>;

/** A completed order, as its seller gets it. Its award has been granted. */
export interface Purchase {
  /** The row that was bought; 0 where the order type says it all. */
  id: number;
  /** 0 outside activities. */
  activityId: number;
  order: UserOrdersInfo;
}

const sellers: [type: number, done: (purchase: Purchase) => void][] = [];
const counting = new Map<(typeof counters)[number], (tier: PriceTier) => void>();
const following = new Map<(typeof followers)[number], () => void>();

/** Several features may wait for the same order type. */
export function onOrderDone(type: OrderType, done: (purchase: Purchase) => void): void {
  sellers.push([type, done]);
}
export function onPaid(counter: (typeof counters)[number], count: (tier: PriceTier) => void): void {
  counting.set(counter, count);
}
export function afterOrder(follower: (typeof followers)[number], refresh: () => void): void {
  following.set(follower, refresh);
}

// The payment service calls these for each paid order. A feature that fails must not keep it from the others.

export function tellSellers(order: UserOrdersInfo): void {
  const purchase = { id: Number(order.orsersExtra) || 0, activityId: order.activityNum, order };
  for (const [type, done] of sellers) {
    if (type === order.ordersType) guard(`order of type ${type}`, () => done(purchase));
  }
}
export function tellCounters(tier: PriceTier): void {
  for (const name of counters) guard(`counting a payment: ${name}`, () => counting.get(name)?.(tier));
}
export function tellFollowers(): void {
  for (const name of followers) guard(`after a payment: ${name}`, () => following.get(name)?.());
}
