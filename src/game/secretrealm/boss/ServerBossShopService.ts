/*
 * Keeps the stock of the hunt shop, sells from it and has it restocked. A load or a restock
 * replaces the stock with what the server replies, and messages then tell the screens. Goods are
 * named by their place in the stock, not by their table row, both in requests and in the list of
 * what is bought. Between replies, the number of free restocks is worked out from the last report
 * and the clock, and a timer announces when it changes.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Freshness } from '../../../core/Freshness.ts';
import { Message } from '../../../core/Message.ts';
import { idsIn } from '../../../core/parse.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { numberSetting, textSetting } from '../../../core/settings.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { time } from '../../../core/timeFormats.ts';
import type { IdNumIntInfo, Replies, Requests, Row } from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { TaskDataMsg } from '../../common/conditions.ts';
import { checkCost, costItems } from '../../common/cost.ts';
import { takePack } from '../../common/packs.ts';
import { Redeal } from '../../common/Redeal.ts';
import { type Commodity, limitKind, type Shopkeeper, type Stock, shopGroup } from '../../shop/hub/shops.ts';
import { freeRefreshes } from './restock.ts';

const GET_MSG = 31306;
const SHOP_BUY = 31307;
const REFRESH = 31308;

const TIP_TOO_FEW = 21;
/** The `type` of the VIP privilege for more restocks. */
const MORE_RESTOCKS = 7;
/**
 * How a restock is paid, as sent in the request's `type`. `refresh` tries the ways in this order.
 */
const paidWith = { nothing: 1, prop: 2, currency: 3 } as const;

export const HUNT_SHOP = { type: shopGroup.items, id: 1 } as const;

export const openHuntShop = (): void =>
  getInstance('ViewControl').addPanel('PropShopControl', { type: HUNT_SHOP.type, selectId: HUNT_SHOP.id });

interface StockEntry {
  /** The row in `crossBossStoreConfig`. */
  id: number;
  /** The place in the stock, by which requests name the goods. */
  shopId: number;
}

/** The shop of the cross-server boss: the server deals its goods, and each is sold once. */
export class ServerBossShopService implements Shopkeeper, Stock {
  readonly told = new Freshness();
  /**
   * Buying and restocking both hand its `failed` to the request as the handler of failures.
   */
  readonly redeal = new Redeal(REFRESH, () => this.load(() => Message.send(MsgCMD.SERVERBOSSSTORE_REFRESH)));
  storeCommodity: readonly StockEntry[] = [];
  /** The places of the goods that are bought from this stock. */
  buyCommodityMsg: number[] = [];
  /** Restocks so far today. */
  already_flush_num = 0;
  /** Free restocks as last reported, and when the next one comes, in ms. */
  #free = { flushNum: 0, recoverTime: 0 };
  /**
   * The number of free restocks that the screens were last told, with which `upDate` compares.
   */
  #shownFree = 0;

  // ---- its goods

  load(done: () => void): void {
    const loaded = (reply: Replies[typeof GET_MSG]) => {
      // The reply is stored before `done` runs, so `done` can read the new goods.
      this.msgCall(reply);
      done();
    };
    SocketControl.fetch(GET_MSG, loaded, this, null, done);
  }
  msgCall({ flushNum, recoverTime, alreadyFlushNum, storeCommodity, buyCommodityMsg }: Replies[typeof GET_MSG]): void {
    this.already_flush_num = alreadyFlushNum;
    this.#setFree(flushNum, recoverTime);
    this.setStoreCommodity(storeCommodity);
    this.setbuyCommodityMsg(buyCommodityMsg);
    this.told.renew();
    // Every load comes through here, but the timer must be added only once.
    if (!TimeUtil.timerArray.has(this)) TimeUtil.addTimer(this);
  }
  setStoreCommodity(stock: readonly IdNumIntInfo[]): void {
    this.redeal.told();
    // In the reply, `id` is the place and `num` the table row, so { id: 3, num: 120 } becomes {
    // id: 120, shopId: 3 }.
    this.storeCommodity = stock.map(({ id: shopId, num: id }) => ({ id, shopId }));
  }
  setbuyCommodityMsg(places: string): void {
    this.buyCommodityMsg = idsIn(places);
  }

  getArr(): { config: Readonly<Row<'crossBossStoreConfig'>>; shopId: number }[] {
    // Goods without a table row are left out. The others keep their `shopId`, so their places
    // don't shift.
    return this.storeCommodity.flatMap(({ id, shopId }) => {
      const config = Table.get('crossBossStoreConfig', id);
      return config ? [{ config, shopId }] : [];
    });
  }
  /**
   * The `id` handed out is the place, so a row that is dealt twice makes two commodities, each of
   * which can be bought once.
   */
  goods(): Commodity[] {
    return this.getArr().map(({ config: { award, cost }, shopId: id }) => ({
      id,
      award,
      cost,
      num: 1,
      limitationType: limitKind.ever,
    }));
  }
  isBuyById(shopId: number): boolean {
    return this.buyCommodityMsg.includes(shopId);
  }
  /**
   * 1 if it is bought, otherwise 0, since no commodity sells more than once.
   */
  boughtOf(shopId: number): number {
    return Number(this.isBuyById(shopId));
  }
  setBuyNum(shopId: number): void {
    if (!this.isBuyById(shopId)) this.buyCommodityMsg.push(shopId);
  }

  buy(shopId: number): void {
    const commodity = this.goods().find(({ id }) => id === shopId);
    if (!commodity) console.warn('The hunt shop has no such commodity', shopId);
    else if (this.isBuyById(shopId)) TipsControl.show(T.SHOP_NO_BUY_NUM);
    else if (checkCost(commodity.cost, { tip: TIP_TOO_FEW })) {
      SocketControl.send(SHOP_BUY, { commodityId: shopId }, this.buyCall, this, this.redeal.failed);
    }
  }
  buyCall(reply: Replies[typeof SHOP_BUY], { commodityId }: Requests[typeof SHOP_BUY]): void {
    takePack(reply, USEIngotMsg.ARENA_SHOP_ADD, USEIngotMsg.ARENA_SHOP_SUB);
    // A reply without the list leaves the old one as it is.
    if (reply.buyCommodityMsg) this.setbuyCommodityMsg(reply.buyCommodityMsg);
    Message.send(MsgCMD.SHOP_BUY_SUCCESS, commodityId);
    getInstance('TaskDataManger').isSucceed(TaskDataMsg.SHOP_COUNT, 1);
  }

  // ---- restocking

  /** The most restocks a day; undefined if the player's VIP level sets no limit. */
  get cross_store_max(): number | undefined {
    const { vip: lv } = getInstance('UserDataModel');
    return Table.findArrByObj('vipAuthorityConfig', { lv, type: MORE_RESTOCKS })[0]?.num;
  }
  #setFree(flushNum: number, recoverTime: number): void {
    // A reported time of 0 keeps the former one. The shown count is set right after, from the new
    // report, so that `upDate` doesn't announce it a second time.
    this.#free = { flushNum, recoverTime: recoverTime || this.#free.recoverTime };
    this.#shownFree = this.#freeNow.count;
  }
  get #freeNow(): { count: number; next: number } {
    return freeRefreshes(this.#free, TimeUtil.now(), {
      most: numberSetting('cross_store_refresh_max'),
      every: numberSetting('cross_store_refresh_time') * 60_000,
    });
  }
  upDate(): void {
    const { count } = this.#freeNow;
    if (count === this.#shownFree) return;
    this.#shownFree = count;
    Message.send(MsgCMD.SERVERBOSSSTORE_RECOVERY);
  }

  isFree(): boolean {
    return this.#freeNow.count > 0;
  }
  getTimeLab(): string {
    return time(Math.max(0, this.#freeNow.next - TimeUtil.now()));
  }
  getFlushLab(): string | undefined {
    const { cross_store_max: most } = this;
    // With a limit of 10, 3 restocks give `7/10` and 12 give `0/10`.
    return most === undefined ? undefined : `${Math.max(0, most - this.already_flush_num)}/${most}`;
  }
  get #hasProp(): boolean {
    // Only the first item of the setting counts, and the player must own at least one.
    const [prop] = costItems(textSetting('cross_store_cost_prop'));
    return prop !== undefined && prop.myNum > 0 && prop.isCanAdd();
  }
  /**
   * Uses the same test as `refresh`, so the price shown is the one taken once no restock is free.
   */
  getCostStr(): string {
    return textSetting(this.#hasProp ? 'cross_store_cost_prop' : 'cross_store_cost');
  }
  refresh(): void {
    if (!this.redeal.mayRefresh()) return;
    // A missing limit becomes Infinity, while a limit of 0 still blocks. The daily limit comes
    // first and so holds for free restocks too.
    if (this.already_flush_num >= (this.cross_store_max ?? Infinity)) TipsControl.show(T.SHUAXINCISHUBUZU);
    else if (this.isFree()) this.#requestStock(paidWith.nothing);
    else if (this.#hasProp) this.#requestStock(paidWith.prop);
    else if (checkCost(textSetting('cross_store_cost'), { tip: TIP_TOO_FEW })) this.#requestStock(paidWith.currency);
  }
  #requestStock(type: number): void {
    SocketControl.send(REFRESH, { type }, this.refreshCall, this, this.redeal.failed);
  }
  refreshCall({ flushNum, alreadyFlushNum, storeCommodity, cost, recoverTime }: Replies[typeof REFRESH]): void {
    this.already_flush_num = alreadyFlushNum;
    this.#setFree(flushNum, recoverTime);
    this.setStoreCommodity(storeCommodity);
    // Places are numbered within one stock, so the old list would mark new goods as bought.
    this.buyCommodityMsg = [];
    // What is taken off is the cost in the reply, not the price worked out here.
    MaterilDataManager.sub(cost, USEIngotMsg.SERVERBOSSSTORE_REFRESH);
    Message.send(MsgCMD.SERVERBOSSSTORE_REFRESH);
  }
}
register('ServerBossShopService', ServerBossShopService);
