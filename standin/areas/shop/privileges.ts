/** The privilege store. */
import {
  answer,
  atLogin,
  type Counts,
  DAY,
  grant,
  HOUR,
  idNums,
  type Player,
  part,
  pay,
  type Rows,
  refuse,
  startOfDay,
} from '../../area.ts';
import { entriesOf } from '../activity/runs.ts';
import { allowQuickIdles } from '../adventure/idle.ts';
import { OrderType, sell } from '../recharge/orders.ts';

const YB_BUY = 33021;

/**
 * Stands for no end, both as the `day` of a row and as a stored start, so it must be tested for
 * before any sum with days.
 */
const FOR_GOOD = -1;
/** When a limit is renewed: daily or never. A timed privilege is daily, but on sale again only after its end. */
const [DAILY, ONCE] = [0, 3];
const QUICK_IDLE = 1;
const SENIOR_DISPATCH = 2;

type Line = readonly [name: string, type1: number, day: number, price: number | string, award: string, text: string];

/**
 * A price given as a number is paid with money; one given as text is a cost in items.
 */
const lines: readonly Line[] = [
  ['快速挂机特权', QUICK_IDLE, 30, 30, '1:1:300#1:5:100', '每日免费快速挂机+3次，可购买+8次，持续30天'],
  ['高级派遣特权', SENIOR_DISPATCH, 30, '1:1:680', '2:1:200000', '每日免费刷新委派任务+2次，持续30天'],
  ['豪华派遣特权', 3, 30, 68, '1:1:680#2:1:300000', '每日免费刷新委派任务+3次，持续30天'],
  ['招财特权', 4, 30, '1:1:980', '2:1:500000', '每日供奉次数增加，持续30天'],
  ['至尊招财特权', 5, FOR_GOOD, 98, '1:1:980#2:1:1000000#32:5:5', '每日供奉次数再次增加，永久有效'],
  ['神殿挑战特权', 6, 30, 68, '1:1:680#3:5:10', '紫微神殿每日挑战次数增加，持续30天'],
  ['每日补给', 0, 0, '1:1:50', '1:5:50#2:5:10#2:1:30000', '每日可购买的修行补给'],
];
/**
 * Ids follow the position in `lines` and purchases are counted by id, so a row put in the middle
 * would take over another's count. The row with `type1` 0 sells twice, the others once.
 */
const wares = lines.map(([name, type1, day, price, award, text], i) => ({
  id: i + 1,
  name,
  type1,
  day,
  award,
  text,
  num: type1 ? 1 : 2,
  ...(typeof price === 'number' ? { cost: '0', topUp: price } : { cost: price, topUp: 0 }),
  type: day === FOR_GOOD ? ONCE : DAILY,
}));
type Ware = (typeof wares)[number];

export const rows: Rows = { storePrivilegeConfig: wares };

/** When each type of privilege began. The veteran's is about to end. */
export const privileges = part(
  'privileges',
  (player): Counts => (player.isVeteran ? { [SENIOR_DISPATCH]: player.now - 30 * DAY + 2 * HOUR } : {}),
);
/** Purchases by row, as they stood on the day of `since`. */
const purchases = part('privilege purchases', (player) => ({ counts: {} as Counts, since: startOfDay(player.now) }));

/**
 * A privilege of 30 days is over at exactly start + 30 days. Type 0 never gets a start, so it
 * counts as not running and its row is renewed daily.
 */
export function hasPrivilege(player: Player, type: number, time = player.now): boolean {
  const start = privileges(player)[type];
  const days = wares.find(({ type1 }) => type1 === type)?.day ?? 0;
  return start === FOR_GOOD || (start !== undefined && time < start + days * DAY);
}

/**
 * One callback per type: a second one for the same type replaces the first.
 */
const listeners = new Map<number, (player: Player) => void>();
/** `bring` is called when a player buys the privilege, for what he gets at once. */
export function whenPrivileged(type: number, bring: (player: Player) => void): void {
  listeners.set(type, bring);
}

/** Each new day gives back one purchase of a row whose privilege isn't running. */
function countsOf(player: Player): Counts {
  const state = purchases(player);
  while (state.since < startOfDay(player.now)) {
    // The spare hour carries the sum past midnight even after a day of 25 hours; `startOfDay` then
    // trims it.
    state.since = startOfDay(state.since + DAY + HOUR);
    // A supply bought twice stands at 1 after one new day and at 0 after two. The endless
    // privilege has type `ONCE` and is never given back.
    for (const { id } of wares.filter(({ type, type1 }) => type === DAILY && !hasPrivilege(player, type1))) {
      state.counts[id] = Math.max(0, (state.counts[id] ?? 0) - 1);
    }
  }
  return state.counts;
}

/**
 * The way of paying must match the row. Otherwise a ware sold for money, whose `cost` is '0',
 * could be had through the item purchase.
 */
function onSale(player: Player, id: number, isForMoney: boolean): Ware {
  const ware = wares.find((it) => it.id === id && it.topUp > 0 === isForMoney) ?? refuse('商品不存在');
  return (countsOf(player)[id] ?? 0) < ware.num ? ware : refuse('购买次数不足');
}
function sold(player: Player, { id, type1, day }: Ware): void {
  const counts = countsOf(player);
  counts[id] = (counts[id] ?? 0) + 1;
  if (!type1) return;
  // Runs before the new start is stored, so the callback still sees the privilege as it was before
  // this purchase.
  listeners.get(type1)?.(player);
  privileges(player)[type1] = day === FOR_GOOD ? FOR_GOOD : player.now;
}

atLogin(1000222, (player) => ({ storeData: idNums(countsOf(player)), userPrivilege: idNums(privileges(player)) }));
allowQuickIdles((player) => (hasPrivilege(player, QUICK_IDLE) ? { free: 3, paid: 8 } : { free: 0, paid: 0 }));

sell(OrderType.privilege, ({ id }, player) => {
  const ware = onSale(player, id, true);
  return { topUpId: ware.topUp, award: ware.award, sold: () => sold(player, ware) };
});
// The checks come before the payment, so a refused purchase costs nothing.
answer(YB_BUY, ({ commodityId }, player) => {
  const ware = onSale(player, commodityId, false);
  const cost = pay(player, ware.cost);
  sold(player, ware);
  // Undefined for the supply, which starts no privilege; the reply then leaves `userPrivilege`
  // out.
  const startTime = privileges(player)[ware.type1];
  return {
    cost,
    award: grant(player, ware.award),
    storeData: entriesOf(countsOf(player)),
    ...(startTime !== undefined && { userPrivilege: { privilegeType: ware.type1, startTime } }),
  };
});
