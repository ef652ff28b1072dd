/** Limited packs, as activities, gift pages and shops sell them: free, for things or for money. */
import { getInstance } from '../../core/registry.ts';
import { Table } from '../../core/Table.ts';
import { TxtContents as T } from '../../core/texts.ts';
import { TipsControl } from '../../ui/TipsControl.ts';
import { MaterilDataManager } from '../bag/gains/MaterilDataManager.ts';
import { checkCost } from './cost.ts';
import { type GoodsNodes, showGoods } from './goods.ts';
import { limitWords, mostOf, type Period, purchasesLeft } from './limit.ts';
import type { OrderType } from './orders.ts';

const TIP_TOO_FEW = 21;
const TIP_SOLD_OUT = 57;

export type PackPrice = { kind: 'free' } | { kind: 'things'; cost: string } | { kind: 'money'; topUpId: number };

export interface Pack {
  id: number;
  name: string;
  award: string;
  price: PackPrice;
  /** How often it may be bought in its period; `Infinity` without a limit. */
  limit: number;
  period: Period;
  bought: number;
  /** 8 is a fifth off; 0: none. */
  discount: number;
}

/** The columns that most tables of packs have. A table with others fills a `Pack` by itself. */
export interface PackRow {
  id: number;
  name: string;
  award: string;
  cost: string;
  topUpId: number;
  /** 0: no limit; 1: `num` purchases a day; otherwise `num` in all. */
  limitationType: number;
  num: number;
  discount?: number;
}

/** Tables and replies write "-1", "0" or nothing where there is no cost. */
const isCost = (cost: string): boolean => cost.includes(':');

export function packPrice(cost: string, topUpId: number): PackPrice {
  if (isCost(cost)) return { kind: 'things', cost };
  return topUpId > 0 ? { kind: 'money', topUpId } : { kind: 'free' };
}

/** Whether a row is free. For red dots, which don't need a whole `Pack` for that. */
export const isFree = ({ cost, topUpId }: Pick<PackRow, 'cost' | 'topUpId'>): boolean => topUpId <= 0 && !isCost(cost);

export function packOf(row: PackRow, bought: number): Pack {
  const { id, name, award, cost, topUpId, limitationType, num, discount = 0 } = row;
  const limit = mostOf(limitationType, num);
  const period = limitationType === 1 ? 'day' : 'ever';
  return { id, name, award, price: packPrice(cost, topUpId), limit, period, bought, discount };
}

export const isSoldOut = ({ bought, limit }: Pack): boolean => purchasesLeft({ bought, most: limit }) === 0;

export const soldOutLast = <P extends Pack>(packs: readonly P[]): P[] => [
  ...packs.filter((pack) => !isSoldOut(pack)),
  ...packs.filter(isSoldOut),
];

/** For red dots. */
export const hasFreePack = (packs: readonly Pack[]): boolean =>
  packs.some((pack) => pack.price.kind === 'free' && !isSoldOut(pack));

/** Tests the limit before anything is paid. Packs for money go to the payment service; for others, `request` runs. */
export function buyPack(pack: Pack, orderType: OrderType, request: () => void, activityId = 0): void {
  const { id, price } = pack;
  if (isSoldOut(pack)) TipsControl.showById(TIP_SOLD_OUT);
  else if (price.kind === 'money') getInstance('Pay').recharge(id, orderType, price.topUpId, activityId);
  else if (price.kind === 'free' || checkCost(price.cost, { tip: TIP_TOO_FEW })) request();
}

/** Credits the award and takes the cost, for the reply to `request` of `buyPack`. */
export function takePack({ award, cost }: { award: string; cost: string }, addReason: number, subReason: number): void {
  MaterilDataManager.add(award, addReason);
  if (isCost(cost)) MaterilDataManager.sub(cost, subReason);
}

/** What a price tier costs in money; nothing when the tables lack it. */
export const moneyOf = (topUpId: number): number | undefined => Table.get('topUpConfig', topUpId)?.price;

/** For a button: "30元". */
export function moneyWords(topUpId: number): string {
  const money = moneyOf(topUpId);
  return money === undefined ? T.PAY_NOT_ON_SALE : money + T.PAY_YUAN;
}

/** Draws a pack into a `giftRow` or a `goodsTile`. `lock` says why it can't be bought yet. */
export function showPack(nodes: GoodsNodes, pack: Pack, buy: () => void, lock?: string): void {
  const { name: title, award, price, limit, period, bought, discount } = pack;
  const money = price.kind === 'money' ? moneyOf(price.topUpId) : 0;
  showGoods(nodes, {
    title,
    award,
    discount,
    buy,
    price: price.kind === 'things' ? price.cost : { money },
    limit: { bought, most: limit, words: limitWords(period) },
    lock: money === undefined ? T.PAY_NOT_ON_SALE : lock,
  });
}
