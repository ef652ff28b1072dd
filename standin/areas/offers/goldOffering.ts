/** Offerings that bring copper: the farther the player is, the more. */
import {
  answer,
  atLogin,
  daily,
  elementsOf,
  grant,
  itemType,
  joined,
  onTime,
  type Player,
  pay,
  type Rows,
  refuse,
  textEntries,
} from '../../area.ts';
import { midnightAfter } from '../../server/clock.ts';
import { incomeFor } from '../adventure/progress.ts';
import { hasPrivilege } from '../shop/privileges.ts';
import { did, TaskDataMsg } from '../task/deeds.ts';

const GOLDOFFERING_RECEIVE = 33001;

const COPPER = 2;
/**
 * An offering brings the copper of that many minutes of income. The prices are for the first,
 * second and later offerings of a day, and 0 is free, so the first three of type 1 cost nothing.
 */
const kinds = [
  { type: 1, minutes: 60, prices: [0, 0, 0, 20, 30] },
  { type: 2, minutes: 180, prices: [30, 50, 80, 100, 150] },
  { type: 3, minutes: 480, prices: [80, 120, 180, 240, 320] },
];
const offerings = kinds.map(({ type }) => ({
  id: type,
  type,
  time: 24,
  num: 3,
  privilegeNum: 2,
  privilegeBestNum: 3,
  activityNum: 2,
}));
/**
 * Ids are the type times 100 plus the step, so type 2 has 201 to 205. A free step is written as
 * '0' and not as an amount of 1:1.
 */
const prices = kinds.flatMap(({ type, prices: steps }) =>
  steps.map((price, i) => ({ id: type * 100 + i + 1, type, num: i + 1, price: price ? `1:1:${price}` : '0' })),
);

export const rows: Rows = { gainGoldConfig: offerings, gainGoldPriceConfig: prices };

const today = daily('goldOfferings', (): Record<number, number> => ({ 1: 0, 2: 0, 3: 0 }));

type Extra = (player: Player, row: (typeof offerings)[number]) => number;
/**
 * The results are added to the base number and do not replace each other: with both privileges a
 * player has 3 + 2 + 3 = 8 offerings of each type a day.
 */
const extras: Extra[] = [
  (player, { privilegeNum }) => (hasPrivilege(player, 4) ? privilegeNum : 0),
  (player, { privilegeBestNum }) => (hasPrivilege(player, 5) ? privilegeBestNum : 0),
];
/** For events that allow more offerings. */
export function allowOfferings(extra: Extra): void {
  extras.push(extra);
}

/** The copper that the smallest offering brings. */
export const smallOffering = (player: Player): string => awardOf(player, kinds[0]!.minutes);
/**
 * Income can hold other things, so all but copper is dropped. Id and type are both compared,
 * because an id by itself does not name a thing.
 */
const awardOf = (player: Player, minutes: number): string =>
  joined(elementsOf(incomeFor(player, minutes)).filter(({ id, type }) => id === COPPER && type === itemType.currency));

atLogin(1000262, (player) => ({
  gainGoldMsg: kinds.map(({ type, minutes }) => ({
    type,
    count: today(player)[type] ?? 0,
    award: awardOf(player, minutes),
  })),
  time: midnightAfter(player.now, 1),
}));
onTime(
  1000350,
  (day) => [day],
  (_, time) => ({ resetTime: midnightAfter(time, 1) }),
);

answer(GOLDOFFERING_RECEIVE, ({ type }, player) => {
  const kind = kinds.find((it) => it.type === type) ?? refuse('没有这种供奉');
  // The row surely exists, since offerings are built from the same kinds.
  const row = offerings.find((it) => it.type === type)!;
  const counts = today(player);
  const made = counts[type] ?? 0;
  // The limit is worked out anew for each request, so a privilege gained during the day counts at
  // once.
  if (made >= extras.reduce((sum, extra) => sum + extra(player, row), row.num)) refuse('供奉次数不足');
  // Past the end of the list the last price stays: the sixth and later offerings of type 2 cost
  // 150, like the fifth.
  const price = kind.prices[Math.min(made, kind.prices.length - 1)];
  // Free offerings skip pay and answer with an empty cost.
  const cost = price ? pay(player, `1:1:${price}`) : '';
  counts[type] = made + 1;
  did(player, TaskDataMsg.ZHAOCAIJINBAO_COUNT);
  return { cost, award: grant(player, awardOf(player, kind.minutes)), typeCount: textEntries({ [type]: made + 1 }) };
});
