/** Orders for money: placed by the game, paid with vouchers or on the channel's sheet, and booked once. */

import { giftTypes, OrderType } from '../../../src/game/common/orders.ts';
import { PayMode } from '../../../src/login/channel/payMode.ts';
import {
  answer,
  atLogin,
  DAY,
  grant,
  held,
  itemType,
  type Player,
  part,
  pay,
  refuse,
  rowOf,
  service,
} from '../../area.ts';
import { enter, Refusal } from '../../server/areas.ts';
import type { World } from '../../server/world.ts';
import { startOfRun } from '../activity/runs.ts';
import { did, TaskDataMsg } from '../task/deeds.ts';
import { addVipExp } from './prices.ts';

const BUY_IDGOT = 31506;

export { OrderType };

const VOUCHER = 1698;

/** What the player wants to buy from the seller of an order's type. */
export interface Wish {
  id: number;
  activityId: number;
  incidentId: number;
}
export interface Order extends Wish {
  number: number;
  type: number;
  /** When it was booked, in ms; 0: it is still open. */
  paidAt: number;
  price: number;
  byChannel: boolean;
}

interface Offer {
  topUpId: number;
  award: string;
  /** Notes the purchase in the seller's own state. */
  sold?(): void;
}
type Seller = (wish: Wish, player: Player) => Offer;
const sellers = new Map<number, Seller>();

/** Sells the orders of a type. The seller is asked when an order is placed and when it is paid, and may refuse. */
export function sell(type: OrderType, seller: Seller): void {
  enter(sellers, type, seller);
}

const counters: ((player: Player, price: number) => void)[] = [];

/** Hears of every booked order but those for vouchers, which count when they are spent. */
export function onPayment(count: (player: Player, price: number) => void): void {
  counters.push(count);
}

/** The veteran has bought ingots on the day before. */
const firstOrders = ({ isVeteran, now }: Player): Order[] =>
  (isVeteran ? [6, 30] : []).map((price, i) => {
    const wish = { id: price === 6 ? 1 : 3, activityId: 0, incidentId: 0 };
    return { ...wish, number: i + 1, type: OrderType.ingots, price, byChannel: true, paidAt: now - DAY };
  });
const ledger = part('orders', (player) => ({ orders: firstOrders(player) }));

/** The player's paid orders, the oldest first. */
export const paidOrders = (player: Player): Order[] => ledger(player).orders.filter(({ paidAt }) => paidAt > 0);
/** Paid orders, but not those of an activity's earlier runs: what was bought in one can be bought again in the next. */
const ordersOfRuns = (player: Player): Order[] =>
  paidOrders(player).filter(({ activityId, paidAt }) => paidAt >= startOfRun(player, activityId));
export const timesBought = (player: Player, type: OrderType, activityId = 0): number =>
  ordersOfRuns(player).filter((order) => order.type === type && order.activityId === activityId).length;

function offerFor(player: Player, type: number, wish: Wish): Offer & { price: number; name: string } {
  const seller = sellers.get(type);
  if (!seller) throw new Error(`No area sells orders of type ${type}`);
  const offer = seller(wish, player);
  const { price, name } = rowOf('topUpConfig', offer.topUpId) ?? refuse('商品不存在');
  return { ...offer, price, name };
}

answer(BUY_IDGOT, ({ type, awardId, activityNum, incidentId, data }, player) => {
  const wish = { id: awardId, activityId: activityNum, incidentId };
  const { price, name, topUpId } = offerFor(player, type, wish);
  const { productId, payReplace } = JSON.parse(data) as { productId: number; payReplace: PayMode };
  if (productId !== topUpId) refuse('价格有误');
  const isCovered = type !== OrderType.vouchers && held(player, VOUCHER, itemType.prop) >= price;
  if (payReplace === PayMode.vouchers && !isCovered) refuse('代金券不足');
  const { orders } = ledger(player);
  const byChannel = payReplace === PayMode.channel || !isCovered;
  const order = { ...wish, number: orders.length + 1, type, price, byChannel, paidAt: 0 };
  orders.push(order);
  if (!byChannel) bookOrder(player, order);
  return { payMsg: byChannel ? JSON.stringify({ server: player.server, number: order.number, name, price }) : '' };
});

function bookOrder(player: Player, order: Order): void {
  const { topUpId, award: offered, sold } = offerFor(player, order.type, order);
  const cost = order.byChannel ? '' : pay(player, `${VOUCHER}:${itemType.prop}:${order.price}`);
  const award = grant(player, offered);
  sold?.();
  order.paidAt = player.now;
  // The channel pays between two requests: the push must not come after a reply that has counted the payment already.
  const tell = order.byChannel ? 'push' : 'pushAfter';
  if (order.type === OrderType.vouchers) player[tell](88888888, { award, djqId: order.id });
  else {
    addVipExp(player, order.price);
    did(player, TaskDataMsg.CHONGZHI_NUM, order.price);
    did(player, TaskDataMsg.LEIJICHONGZHI, order.price);
    player[tell](888888, { award, cost, order: recordOf(order, topUpId) });
    for (const count of counters) count(player, order.price);
  }
  if (order.byChannel) player.pushAfter(1000390, { paySum: realMoney(player) });
}

const recordOf = ({ type, activityId, id, paidAt }: Order, propsId: number) => ({
  propsId,
  ordersType: type,
  activityNum: activityId,
  orsersExtra: String(id),
  addTime: paidAt,
});

/** Books an order for which the channel was paid. If the player is offline, he finds the goods at his next login. */
export function payOrder(world: World, payMsg: string): void {
  const { server, number } = JSON.parse(payMsg) as { server: number; number: number };
  const player = world.players.on(server);
  const order = ledger(player).orders[number - 1] ?? refuse('订单不存在');
  if (order.paidAt) return;
  bookOrder(player, order);
  world.players.changed();
}

/** The pack may be bought up or no longer sold by now: then the channel returns the money. */
export function payLate(world: World, payMsg: string): void {
  try {
    payOrder(world, payMsg);
  } catch (error) {
    if (!(error instanceof Refusal)) throw error;
    world.note('payment returned', error.message);
  }
}

/** `delay`: ms until the channel tells the server. */
service('/channel/pay', ({ order = '{}', delay }, world) => {
  if (!Number(delay)) payOrder(world, order);
  else setTimeout(() => world.attempt('A late payment', () => payLate(world, order)), Number(delay)).unref();
  return {};
});

// ---- what a login tells of orders

const sum = (orders: readonly Order[]): number => orders.reduce((total, { price }) => total + price, 0);
const realMoney = (player: Player): number => sum(paidOrders(player).filter(({ byChannel }) => byChannel));

function dayOf({ paidAt }: Order): string {
  const date = new Date(paidAt);
  return [date.getFullYear(), date.getMonth() + 1, date.getDate()].map((it) => String(it).padStart(2, '0')).join('-');
}

atLogin(1000388, (player) => {
  const counted = paidOrders(player).filter(({ type }) => type !== OrderType.vouchers);
  const amountOn = (day: string) => sum(counted.filter((order) => dayOf(order) === day));
  return { msg: [...new Set(counted.map(dayOf))].map((key) => ({ key, value: amountOn(key) })), sign: 1 };
});
atLogin(1000389, (player) => ({
  typeOrder: ordersOfRuns(player)
    .filter(({ type }) => giftTypes.has(type))
    .map(({ type, activityId, number }) => ({ giftType: type, activityId, orderMsg: String(number) })),
  sign: 1,
}));
atLogin(1000390, (player) => ({ paySum: realMoney(player) }));
