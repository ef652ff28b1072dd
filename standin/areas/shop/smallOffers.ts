/** The million ingots, the packs of a new server, and the power gift. */
import {
  answer,
  atLogin,
  type Counts,
  DAY,
  idNums,
  type Player,
  part,
  type Rows,
  refuse,
  startOfDay,
} from '../../area.ts';
import { claim, sell as sellWare } from '../common/deals.ts';
import { OrderType, sell, timesBought } from '../recharge/orders.ts';

const [CLAIM_POWER_GIFT, CLAIM_MILESTONE, TAKE_FREE] = [22005, 31321, 31323] as const;

/**
 * Day 30 brings 30 * 50 = 1500 and 30 * 10,000 = 300,000.
 */
const milestones = [2, 7, 15, 30, 60, 100, 200, 365].map((day, i) => ({
  id: i + 1,
  day,
  award: `1:1:${day * 50}#2:1:${day * 10_000}`,
}));

const NEW_SERVER_DAYS = 45;
/**
 * A `topUpId` of 0 marks the free pack.
 */
const newServerPacks = [
  { id: 1, name: '新服见面礼', award: '1:1:20#1:5:20', doubled: '', topUpId: 0, num: 1 },
  { id: 2, name: '新服启程礼包', award: '1:1:120#31:5:6#2:1:100000', doubled: '1', topUpId: 6, num: 2 },
  { id: 3, name: '新服进阶礼包', award: '1:1:600#32:5:6#3:5:5#2:5:50', doubled: '1#2', topUpId: 30, num: 2 },
  { id: 4, name: '新服豪华礼包', award: '1:1:2560#32:5:20#14:5:2#13:5:1', doubled: '1#2', topUpId: 128, num: 1 },
];

const POWER_GIFT_PRICE = 68;
/**
 * The third step, at a power of 200,000, brings 900, 6 and 3 of its items.
 */
const powerSteps = [10_000, 50_000, 200_000, 1_000_000, 5_000_000, 20_000_000].map((power, i) => ({
  id: i + 1,
  power,
  award: `1:1:${300 * (i + 1)}#32:5:${2 * (i + 1)}#3:5:${i + 1}`,
}));

export const rows: Rows = {
  millionIngotsConfig: milestones,
  newServerGiftConfig: newServerPacks,
  powerGiftConfig: powerSteps,
  gameConfig: [
    { name: 'power_gift_top_up', value: String(POWER_GIFT_PRICE) },
    { name: 'power_gift_show_money', value: '648' },
  ],
};

// Every day of the server counts as one with a login.
const claimedDays = part('million ingots', (player) => ({ days: player.isVeteran ? [2, 7] : [] }));
atLogin(31320, (player) => ({ day: player.serverDay, claimed: claimedDays(player).days.join('#') }));
answer(CLAIM_MILESTONE, ({ day }, player) => {
  const row = milestones.find((it) => it.day === day);
  // The row's id is replaced by its day, because the list holds days, as the login message sends
  // them. For an unknown day `claim` gets undefined in place of a row.
  return { award: claim(player, claimedDays(player).days, row && { ...row, id: day }, player.serverDay >= day) };
});

const boughtPacks = part('new server packs', (): Counts => ({}));
/**
 * The packs sell up to and including day 45. Matching the price with the way of buying keeps paid
 * packs out of the free request, and the free pack out of the orders.
 */
function packOnSale(player: Player, id: number, isForMoney: boolean) {
  if (player.serverDay > NEW_SERVER_DAYS) refuse('活动已结束');
  const pack = newServerPacks.find((it) => it.id === id && it.topUpId > 0 === isForMoney) ?? refuse('商品不存在');
  return (boughtPacks(player)[id] ?? 0) < pack.num ? pack : refuse('购买次数不足');
}
// The end is the midnight after day 45: on day 45 it lies one day after today's start, on day 1 it
// lies 45.
atLogin(31322, (player) => ({
  bought: idNums(boughtPacks(player)),
  endTime: startOfDay(player.now) + (NEW_SERVER_DAYS + 1 - player.serverDay) * DAY,
}));
// `sellWare` is the shared sale for items, renamed on import because `sell` here registers an
// order for money.
answer(TAKE_FREE, ({ id }, player) => ({
  award: sellWare(player, boughtPacks(player), { ...packOnSale(player, id, false), cost: '' }).award,
}));
sell(OrderType.newServerGift, ({ id }, player) => {
  const bought = boughtPacks(player);
  // The count is read again inside `sold`, so two orders opened side by side add one each.
  return { ...packOnSale(player, id, true), sold: () => Object.assign(bought, { [id]: (bought[id] ?? 0) + 1 }) };
});

// Only the client works the combat power out, so its claims are believed.
const powerGift = part('power gift', () => ({ claimed: [] as number[] }));
/**
 * Taken from the order history, so there is no flag of its own to keep in step.
 */
const hasPowerGift = (player: Player): boolean => timesBought(player, OrderType.powerGift) > 0;
atLogin(1000385, (player) => ({
  condition: hasPowerGift(player),
  fightGiftRecord: powerGift(player).claimed.join('#'),
}));
// All steps hang on the one purchase; an id without a step reaches `claim` as undefined. The
// record is joined after the claim.
answer(CLAIM_POWER_GIFT, ({ id }, player) => {
  const { claimed } = powerGift(player);
  const award = claim(
    player,
    claimed,
    powerSteps.find((it) => it.id === id),
    hasPowerGift(player),
  );
  return { award, fightGiftRecord: claimed.join('#') };
});
// Sells once: after the first purchase a further order is refused.
sell(OrderType.powerGift, (_, player) =>
  hasPowerGift(player) ? refuse('已购买该礼包') : { topUpId: POWER_GIFT_PRICE, award: '1:1:680' },
);
