import { clamp } from '../../../core/clamp.ts';
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { ParseData } from '../../../core/parse.ts';
import { getInstance, makeView } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { timer } from '../../../engine/timer.ts';
import { MaterilDataManager, SILENT } from '../../../game/bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../../game/bag/gains/USEIngotMsg.ts';
import { TaskDataMsg } from '../../../game/common/conditions.ts';
import { totalOf } from '../../../game/common/cost.ts';
import { allShops, buysLeft, type Commodity, isShopOpen, type Shop } from '../../../game/shop/hub/shops.ts';
import type { Replies, Requests } from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { checkTotal, joinAwards } from './totals.ts';

declare module '../../../core/Message.ts' {
  interface EventData {
    MAID_BUYSHOP1: string;
  }
}

const BUY = 33039;
/** Milliseconds between a reply and the next request. */
export const PAUSE = 200;

/** A commodity, and how many of it the player has chosen. */
export interface Selection {
  readonly shop: Shop;
  commodity: Commodity;
  /** How many the assistant will buy. */
  num: number;
  /** How many can be bought. */
  maxBuyNum: number;
  isSelect: boolean;
}

const isSameDeal = (one: Commodity, other: Commodity): boolean => one.award === other.award && one.cost === other.cost;
const isWanted = ({ isSelect, num }: Selection): boolean => isSelect && num > 0;
const areAllTicked = (goods: readonly Selection[]): boolean =>
  goods.some(isWanted) && goods.every(({ isSelect, num }) => isSelect || num === 0);

/** The layer of `LittleMaidService` that buys in many shops at once. */
export class MaidShops {
  /** The `assistant` number of the shop that the panel shows. */
  selectMaidShopType = 0;
  readonly #selections: Selection[] = [];
  /** The goods that the running batch still has to buy, shop by shop, at the prices that the player has agreed to. */
  #queue: (readonly Selection[])[] = [];
  /** All that the running batch has bought so far. */
  #bought = '';

  getShopsBtnArr(): Shop[] {
    const shops = allShops().filter((shop) => shop.assistant && isShopOpen(shop));
    return shops.sort((a, b) => (a.assistant ?? 0) - (b.assistant ?? 0));
  }
  get shownShop(): Shop | undefined {
    const shops = this.getShopsBtnArr();
    return shops.find((shop) => shop.assistant === this.selectMaidShopType) ?? shops[0];
  }
  areShopsLoaded(): boolean {
    return this.getShopsBtnArr().every((shop) => shop.keeper().told.isFresh);
  }
  /** Loads all shops. For each one that has come, `SHOP_GET_MSG` is sent. */
  getMsg(): void {
    for (const shop of this.getShopsBtnArr()) getInstance('ShopService').getMsg(shop);
  }

  /** A shop's limited goods that aren't locked, the sold-out ones last; empty until the shop is loaded. */
  getShopConfig(shop: Shop): Selection[] {
    return getInstance('ShopService')
      .getShopConfig(shop)
      .filter((it) => Number.isFinite(buysLeft(shop.keeper(), it)) && !it.lock)
      .map((commodity) => this.#selectionOf(shop, commodity))
      .sort((a, b) => Number(a.maxBuyNum === 0) - Number(b.maxBuyNum === 0));
  }
  /**
   * The player's choice of a commodity. At first the count is all that is left. Once the goods are ticked, it only
   * falls. They lose their tick when they are sold out, or when the shop offers others in their place or another price.
   */
  #selectionOf(shop: Shop, commodity: Commodity): Selection {
    // Shops whose goods the server draws at random sell only one at a time.
    const left = Math.min(buysLeft(shop.keeper(), commodity), shop.stock ? 1 : Number.POSITIVE_INFINITY);
    const known = this.#selections.find((it) => it.shop === shop && it.commodity.id === commodity.id);
    const selection = known ?? { shop, commodity, num: left, maxBuyNum: left, isSelect: false };
    if (!known) this.#selections.push(selection);
    selection.isSelect &&= left > 0 && isSameDeal(selection.commodity, commodity);
    if (selection.maxBuyNum !== left) selection.num = selection.isSelect ? Math.min(selection.num, left) : left;
    return Object.assign(selection, { commodity, maxBuyNum: left });
  }
  /** The goods of all shops, in the order in which they were first listed. */
  get #allGoods(): Selection[] {
    const listed = new Set(this.getShopsBtnArr().flatMap((shop) => this.getShopConfig(shop)));
    return this.#selections.filter((it) => listed.has(it));
  }

  // ---- choosing

  tickGoods(selection: Selection): void {
    selection.isSelect = !selection.isSelect;
    Message.send(MsgCMD.MAID_SETSHOP);
  }
  setGoodsCount(selection: Selection, num: number): void {
    selection.num = clamp(num, 1, selection.maxBuyNum);
    Message.send(MsgCMD.MAID_SETSHOP);
  }
  isOneKeySelShop(shop: Shop): boolean {
    return areAllTicked(this.getShopConfig(shop));
  }
  oneKeySelShop(shop: Shop): void {
    this.#tickAll(this.getShopConfig(shop), !this.isOneKeySelShop(shop));
  }
  isOneKeySelStore(): boolean {
    return areAllTicked(this.#allGoods);
  }
  oneKeySelStore(): void {
    this.#tickAll(this.#allGoods, !this.isOneKeySelStore());
  }
  #tickAll(goods: readonly Selection[], isSelect: boolean): void {
    for (const selection of goods) selection.isSelect = isSelect;
    Message.send(MsgCMD.MAID_SJOPS_ONEKEYSEL);
  }

  isSelBuyShop(): boolean {
    return this.#allGoods.some(isWanted);
  }
  /** The cost of all ticked goods. */
  getPropShopShow(): string {
    return joinAwards(this.#allGoods.filter(isWanted).map(({ commodity, num }) => totalOf(commodity.cost, num)));
  }

  // ---- the batch

  buy(): void {
    if (this.#queue.length) return;
    if (!this.isSelBuyShop()) TipsControl.show(T.LITTLEMAID2);
    else if (checkTotal(this.getPropShopShow(), T.LITTLEMAID1)) {
      const agreed = this.#allGoods.filter(isWanted).map((it) => ({ ...it }));
      const shops = new Set(agreed.map(({ shop }) => shop));
      this.#queue = [...shops].map((shop) => agreed.filter((it) => it.shop === shop));
      this.#bought = '';
      this.buy1();
    }
  }
  buy1(): void {
    const [agreed = []] = this.#queue;
    const param = agreed
      .map((it) => ({ ...it, num: this.#leftOf(it) }))
      .filter(({ num }) => num > 0)
      .map(({ shop, commodity, num }) => `${shop.assistant}:${commodity.id}:${num}`)
      .join('#');
    if (param) SocketControl.send(BUY, { param }, this.buyCall, this, this.#buyFailed);
    else this.#nextShop();
  }
  /** How many of the agreed goods can still be bought: the player may have bought some by hand meanwhile. */
  #leftOf({ shop, commodity, num }: Selection): number {
    const now = this.getShopConfig(shop).find((it) => it.commodity.id === commodity.id);
    const isThere = now && isSameDeal(now.commodity, commodity) && (shop.stock?.().redeal.mayBuy() ?? true);
    return isThere ? Math.min(num, now.maxBuyNum) : 0;
  }
  buyCall({ award, cost }: Replies[typeof BUY], { param }: Requests[typeof BUY]): void {
    MaterilDataManager.add(award, USEIngotMsg.MAID_SHOPBUY_ADD, SILENT);
    MaterilDataManager.sub(cost, USEIngotMsg.MAID_SHOPBUY_SUB);
    this.setBuyCall(param);
    const isFirst = !this.#bought;
    this.#bought = joinAwards([this.#bought, award]);
    if (!isFirst) Message.send(MsgCMD.MAID_BUYSHOP1, this.#bought);
    else if (award) getInstance('ViewControl').addSmallPanel(makeView('LittleMaidGx', award));
    this.#nextShop();
  }
  /** Tells the shops which goods were bought, and unticks them. */
  setBuyCall(param: string): void {
    for (const [type, id, num] of ParseData(param)) {
      const selection = this.#selections.find((it) => it.shop.assistant === type && it.commodity.id === id);
      if (!selection || !num) continue;
      selection.isSelect = false;
      selection.shop.keeper().setBuyNum(selection.commodity.id, num);
      if (selection.shop.stock) getInstance('TaskDataManger').isSucceed(TaskDataMsg.SHOP_COUNT, num);
    }
    Message.send(MsgCMD.RUSH_PROP_RED);
    getInstance('PanelControl').refreshRed();
  }
  #nextShop(): void {
    this.#queue.shift();
    if (this.#queue.length) timer.once(PAUSE, this, this.buy1);
    else Message.send(MsgCMD.MAID_BUYSHOP);
  }
  /** Ends the batch. The other goods stay ticked. The shop is read anew, because it may have sold them all the same. */
  #buyFailed(reason: string): void {
    const [[asked] = []] = this.#queue;
    this.#queue = [];
    TipsControl.show(reason, true);
    if (asked && !SocketControl.isClose) getInstance('ShopService').reload(asked.shop);
    Message.send(MsgCMD.MAID_BUYSHOP);
  }
}
