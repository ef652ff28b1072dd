import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { ParseData1 } from '../../../core/parse.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { time } from '../../../core/timeFormats.ts';
import type { MapStringInfo, Replies, Requests } from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { TaskDataMsg } from '../../common/conditions.ts';
import { checkCost } from '../../common/cost.ts';
import { takePack } from '../../common/packs.ts';
import { type Commodity, limitKind, type Shopkeeper, type Stock, shopGroup, shopOf } from '../../shop/hub/shops.ts';

declare module '../../../core/registry.ts' {
  interface Instances {
    MarriageEctypeShopService: MarriageEctypeShopService;
  }
}

const MESHOP_MSG = 31040;
const MESHOP_RES = 31041;
const ME_SHOP_BUY = 31042;

const TIP_TOO_FEW = 21;
const refreshCost = { free: 1, paid: 2 } as const;

export const COUPLE_SHOP = { type: shopGroup.items, id: 6 } as const;

export const openCoupleShop = (): void =>
  getInstance('ViewControl').addPanel('PropShopControl', { type: COUPLE_SHOP.type, selectId: COUPLE_SHOP.id });

interface StockEntry {
  /** Its place in the stock. */
  commodityId: number;
  /** Of `storeYinyuanConfig`. */
  id: number;
  /** Bought so far. */
  num: number;
}

/** The shop of the couple dungeon, whose goods the server deals. */
export class MarriageEctypeShopService implements Shopkeeper, Stock {
  isLoaded = false;
  /** When the next refresh is free, in ms; 0: now. */
  storeFreeTime = 0;
  #storeCommodity: StockEntry[] = [];

  load(done: () => void): void {
    const loaded = ({ storeCommodity, storeFreeTime }: Replies[typeof MESHOP_MSG]) => {
      this.setStoreCommodity(storeCommodity);
      this.storeFreeTime = storeFreeTime;
      this.isLoaded = true;
      done();
    };
    const failed = (reason: string) => {
      TipsControl.show(reason, true);
      done();
    };
    SocketControl.send(MESHOP_MSG, {}, loaded, this, failed);
  }
  setStoreCommodity(stock: readonly MapStringInfo[]): void {
    this.#storeCommodity = stock.map(({ key, value }) => {
      const [id = 0, num = 0] = ParseData1(value);
      return { commodityId: Number(key), id, num };
    });
  }

  goods(): Commodity[] {
    return this.#storeCommodity.flatMap(({ commodityId, id }) => {
      const row = Table.get('storeYinyuanConfig', id);
      return row
        ? [{ id: commodityId, award: row.award, cost: row.cost, num: row.num, limitationType: limitKind.stock }]
        : [];
    });
  }
  #entryOf(commodityId: number): StockEntry | undefined {
    return this.#storeCommodity.findLast((it) => it.commodityId === commodityId);
  }
  boughtOf(commodityId: number): number {
    return this.#entryOf(commodityId)?.num ?? 0;
  }
  setBuyNum(commodityId: number, count: number): void {
    const entry = this.#entryOf(commodityId);
    if (entry) entry.num += count;
  }

  buy(commodityId: number, num: number): void {
    const commodity = this.goods().findLast(({ id }) => id === commodityId);
    if (!commodity) console.warn('The couple shop has no such commodity', commodityId);
    else if (checkCost(commodity.cost, { times: num, tip: TIP_TOO_FEW })) {
      SocketControl.send(ME_SHOP_BUY, { commodityId, num }, this.buyCall, this);
    }
  }
  buyCall(reply: Replies[typeof ME_SHOP_BUY], { commodityId, num }: Requests[typeof ME_SHOP_BUY]): void {
    this.setStoreCommodity(reply.storeCommodity);
    takePack(reply, USEIngotMsg.ARENA_SHOP_ADD, USEIngotMsg.ARENA_SHOP_SUB);
    Message.send(MsgCMD.SHOP_BUY_SUCCESS, commodityId);
    getInstance('TaskDataManger').isSucceed(TaskDataMsg.SHOP_COUNT, num);
  }

  isFree(): boolean {
    return this.storeFreeTime <= TimeUtil.now();
  }
  getTimeLab(): string {
    return time(Math.max(0, this.storeFreeTime - TimeUtil.now()));
  }
  getCostStr(): string {
    return getInstance('GameConfigControl').getVal('store_yinyuan_refresh');
  }
  refresh(): void {
    const costType = this.isFree() ? refreshCost.free : refreshCost.paid;
    if (costType === refreshCost.paid && !checkCost(this.getCostStr(), { tip: TIP_TOO_FEW })) return;
    SocketControl.send(MESHOP_RES, { costType }, this.refreshCall, this);
  }
  /** The reply tells neither the price nor when the next refresh is free. */
  refreshCall({ storeCommodity }: Replies[typeof MESHOP_RES], { costType }: Requests[typeof MESHOP_RES]): void {
    if (costType === refreshCost.paid) MaterilDataManager.sub(this.getCostStr(), USEIngotMsg.ARENA_SHOP_SUB);
    this.setStoreCommodity(storeCommodity);
    Message.send(MsgCMD.SERVERBOSSSTORE_REFRESH);
    const shop = shopOf(COUPLE_SHOP);
    if (shop) getInstance('ShopService').reload(shop);
  }
}
register('MarriageEctypeShopService', MarriageEctypeShopService);
