/**
 * The shops of the hub. An area enters its own in its `start.ts`, and the hub's panel and the assistant serve it:
 *
 *     offerShop({ type: 1, id: 6, name: T.WZSHOP, currency: '32:1:1', keeper: () => getInstance('WangZuoWarShopService') });
 *
 * The keeper is mostly a `CountedShop` that only names its rows.
 */
import type { Freshness } from '../../../core/Freshness.ts';
import type { EventId } from '../../../core/Message.ts';
import { getInstance } from '../../../core/registry.ts';
import { type Limit, limitWords, mostOf, type Period, purchasesLeft } from '../../common/limit.ts';
import type { Redeal } from '../../common/Redeal.ts';

export const shopGroup = { contests: 1, items: 2, guild: 3, limited: 4 } as const;

/** Ids repeat across the groups: only both numbers name a shop. */
export interface ShopPair {
  type: number;
  id: number;
}

/** The numbers of the purchase limits in the tables of shops. */
export const limitKind = { none: 0, ever: 1, day: 2, week: 3, month: 4 } as const;
const periods: Readonly<Record<number, Period>> = {
  [limitKind.day]: 'day',
  [limitKind.week]: 'week',
  [limitKind.month]: 'month',
};
export const periodOf = ({ limitationType }: { limitationType: number }): Period => periods[limitationType] ?? 'ever';

/** Something on sale, whatever its table calls the columns. */
export interface Commodity {
  /** What it is bought by: its row, or its place in a stock. */
  id: number;
  award: string;
  /** "" or "0": free. */
  cost: string;
  /** One of `limitKind`. */
  limitationType: number;
  /** The limit. */
  num: number;
  /** 8 is a fifth off. */
  discount?: number;
  /** For the race filter. */
  race?: number;
  /** While it can't be bought yet: what unlocks it, and how far the player is, such as "(3/10层)". */
  lock?: { words: string; progress?: string } | undefined;
}

/** Goods that the server deals, each bought one at a time, and that the player may have dealt anew. */
export interface Stock {
  /** Raises `SERVERBOSSSTORE_REFRESH` when new goods have come. */
  refresh(): void;
  /** Purchases name only a place, so none is made while other goods may lie there. */
  readonly redeal: Redeal;
  isFree(): boolean;
  /** The price of a refresh that isn't free. */
  getCostStr(): string;
  /** Until the next free refresh, "hh:mm:ss"; asked once a second. */
  getTimeLab(): string;
  /** "3/5", where refreshes are counted. */
  getFlushLab?(): string;
}

/** The service that owns a shop's bought counts and its requests. */
export interface Shopkeeper {
  /** Whether its goods and counts are known. */
  readonly told: Freshness;
  /** Asks the server, and calls `done` on every outcome. Only the hub calls it, for one shop after the other. */
  load(done: () => void): void;
  goods(): readonly Commodity[];
  boughtOf(commodityId: number): number;
  /** Raises `SHOP_BUY_SUCCESS` when it has succeeded. */
  buy(commodityId: number, count: number): void;
  /** Notes so many more purchases, which were made elsewhere. */
  setBuyNum(commodityId: number, count: number): void;
  getOneRed?(commodity: Commodity): boolean;
}

export interface Shop extends ShopPair {
  /** On its tab. */
  name: string;
  /** Shown above the panel; "": what its first goods cost. */
  currency: string;
  keeper(): Shopkeeper;
  stock?(): Stock;
  /** Order among the tabs; its id when left out. */
  place?: number;
  /** The feature without which it has no tab. */
  openId?: number;
  /** Whether this player is a customer at all; everybody is when left out. Others have no tab. */
  isFor?(): boolean;
  /** It has no tab, and shows alone when it is asked for. */
  isApart?: boolean;
  /** Its number in the requests of the daily assistant, which lists only the shops that have one. */
  assistant?: number;
  hasRaceFilter?: boolean;
  /** It isn't loaded again at midnight. */
  keepsCounts?: boolean;
  /** Its goods and their locks depend on these events. */
  redrawOn?: readonly EventId[];
}

const shops: Shop[] = [];

export const shopOf = ({ type, id }: ShopPair): Shop | undefined =>
  shops.find((it) => it.type === type && it.id === id);

export function offerShop(shop: Shop): void {
  if (shopOf(shop)) throw new Error(`Two areas offer the shop ${shop.type}/${shop.id}`);
  shops.push(shop);
  shops.sort((a, b) => a.type - b.type || (a.place ?? a.id) - (b.place ?? b.id));
}

/** In the order of their tabs. */
export const allShops = (): readonly Shop[] => shops;

export const isShopOpen = ({ openId, isFor }: Shop): boolean =>
  (!openId || getInstance('OpenService').isCanOpen(openId, false)) && (isFor?.() ?? true);

export const limitOf = (keeper: Shopkeeper, commodity: Commodity): Limit => ({
  bought: keeper.boughtOf(commodity.id),
  most: mostOf(commodity.limitationType, commodity.num),
  words: limitWords(periodOf(commodity)),
});
/** How many more may be bought in this period; endless without a limit. */
export const buysLeft = (keeper: Shopkeeper, commodity: Commodity): number => purchasesLeft(limitOf(keeper, commodity));

export const isOnSale = (keeper: Shopkeeper, commodity: Commodity): boolean =>
  !commodity.lock && buysLeft(keeper, commodity) > 0;

export const isFreeToTake = (keeper: Shopkeeper, commodity: Commodity): boolean =>
  !commodity.cost.includes(':') && isOnSale(keeper, commodity);

export const hasRedGoods = (keeper: Shopkeeper): boolean =>
  keeper.told.isKnown && keeper.goods().some((it) => keeper.getOneRed?.(it));
