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

/** Names a shop: its group and its id, which is unique only within the group. */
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
  /** The id that a purchase names: that of the row, or the place in a stock. */
  id: number;
  award: string;
  /** "" or "0": free. */
  cost: string;
  /** One of `limitKind`. */
  limitationType: number;
  /** The limit. */
  num: number;
  /** The price in tenths of the full one: 8 is a fifth off. */
  discount?: number;
  /** The heroes' race for which the goods are, for the filter. */
  race?: number;
  /** Set while the goods are locked: what unlocks them, and the player's progress, such as "(3/10层)". */
  lock?: { words: string; progress?: string } | undefined;
}

/** The refreshes of a shop whose goods the server deals. */
export interface Stock {
  /** Asks for new goods. `SERVERBOSSSTORE_REFRESH` is sent when they have come. */
  refresh(): void;
  /** Stops purchases while new goods may be on their way: a purchase names only the place, and would buy those. */
  readonly redeal: Redeal;
  isFree(): boolean;
  /** The price of a refresh that isn't free. */
  getCostStr(): string;
  /** The time until the next free refresh, "hh:mm:ss". Called once a second. */
  getTimeLab(): string;
  /** The refreshes that are left, as in "3/5", if the shop counts them; undefined without a limit. */
  getFlushLab?(): string | undefined;
}

/** The service that owns a shop's bought counts and its requests. */
export interface Shopkeeper {
  /** Whether its goods and counts are known. */
  readonly told: Freshness;
  /** Asks the server for the goods and counts. Calls `done` in any case, also after an error. For the hub alone. */
  load(done: () => void): void;
  goods(): readonly Commodity[];
  boughtOf(commodityId: number): number;
  /** Buys goods. `SHOP_BUY_SUCCESS` is sent if that has succeeded. */
  buy(commodityId: number, count: number): void;
  /** Adds purchases to the counts that weren't made in the hub, such as those of the daily assistant. */
  setBuyNum(commodityId: number, count: number): void;
  getOneRed?(commodity: Commodity): boolean;
}

export interface Shop extends ShopPair {
  /** The words on the shop's tab. */
  name: string;
  /** The currency that shows above the panel; "": that of the first goods. */
  currency: string;
  keeper(): Shopkeeper;
  stock?(): Stock;
  /** Sorts the tabs. Without it, the id does. */
  place?: number;
  /** The feature that opens the shop. Before that, it has no tab. */
  openId?: number;
  /** Whether the shop has a tab for this player. Without this function, it has one for everybody. */
  isFor?(): boolean;
  /** The shop has no tab in its group, and is opened by itself. */
  isApart?: boolean;
  /** The shop's number in the daily assistant's requests. Without one, the assistant doesn't buy there. */
  assistant?: number;
  hasRaceFilter?: boolean;
  /** Midnight doesn't change the shop, so it isn't loaded again. */
  keepsCounts?: boolean;
  /** Events after which the panel redraws, because they change the goods or their locks. */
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

/** All shops, in the order of their tabs. */
export const allShops = (): readonly Shop[] => shops;

export const isShopOpen = ({ openId, isFor }: Shop): boolean =>
  (!openId || getInstance('OpenService').isCanOpen(openId, false)) && (isFor?.() ?? true);

export const limitOf = (keeper: Shopkeeper, commodity: Commodity): Limit => ({
  bought: keeper.boughtOf(commodity.id),
  most: mostOf(commodity.limitationType, commodity.num),
  words: limitWords(periodOf(commodity)),
});
/** How many more may be bought in this period; infinite without a limit. */
export const buysLeft = (keeper: Shopkeeper, commodity: Commodity): number => purchasesLeft(limitOf(keeper, commodity));

export const isOnSale = (keeper: Shopkeeper, commodity: Commodity): boolean =>
  !commodity.lock && buysLeft(keeper, commodity) > 0;

export const isFreeToTake = (keeper: Shopkeeper, commodity: Commodity): boolean =>
  !commodity.cost.includes(':') && isOnSale(keeper, commodity);

export const hasRedGoods = (keeper: Shopkeeper): boolean =>
  keeper.told.isKnown && keeper.goods().some((it) => keeper.getOneRed?.(it));
