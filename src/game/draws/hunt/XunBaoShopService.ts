import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { ParseData1 } from '../../../core/parse.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { textSetting } from '../../../core/settings.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { time } from '../../../core/timeFormats.ts';
import type { MapStringInfo, Replies } from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { TaskDataMsg } from '../../common/conditions.ts';
import { checkCost } from '../../common/cost.ts';
import { takePack } from '../../common/packs.ts';
import { type Commodity, limitKind, type Shopkeeper, type Stock, shopGroup } from '../../shop/hub/shops.ts';

declare module '../../../core/registry.ts' {
  interface Instances {
    XunBaoShopService: XunBaoShopService;
  }
}

const SHOP_MSG = 33036;
const SHOP_REFRESH = 33037;
const SHOP_BUY = 33038;

const TIP_TOO_FEW = 21;
const refreshCost = { free: 1, paid: 2 } as const;

export const TREASURE_SHOP = { type: shopGroup.items, id: 5 } as const;
export const HUNT_COIN = '20:1:1';

export const openHuntShop = (): void =>
  getInstance('ViewControl').addPanel('PropShopControl', { type: TREASURE_SHOP.type, selectId: TREASURE_SHOP.id });

interface StockEntry {
  /** Its place in the stock. */
  commodityId: number;
  /** Of `storeHuntTreasureConfig`. */
  id: number;
  /** Bought so far. */
  num: number;
}

/** The shop of the treasure hunts, whose goods the server deals. */
export class XunBaoShopService implements Shopkeeper, Stock {
  readonly #state = playerData(() => ({
    isLoaded: false,
    storeCommodity: [] as StockEntry[],
    /** When the next refresh is free, in ms; 0: now. */
    storeFreeTime: 0,
  }));

  get isLoaded(): boolean {
    return this.#state.isLoaded;
  }
  load(done: () => void): void {
    const loaded = ({ storeCommodity, storeFreeTime }: Replies[typeof SHOP_MSG]) => {
      this.#setStoreCommodity(storeCommodity);
      this.#state.storeFreeTime = storeFreeTime;
      this.#state.isLoaded = true;
      done();
    };
    const failed = (reason: string) => {
      TipsControl.show(reason, true);
      done();
    };
    SocketControl.send(SHOP_MSG, {}, loaded, this, failed);
  }
  #setStoreCommodity(stock: readonly MapStringInfo[]): void {
    this.#state.storeCommodity = stock.map(({ key, value }) => {
      const [id = 0, num = 0] = ParseData1(value);
      return { commodityId: Number(key), id, num };
    });
  }

  goods(): Commodity[] {
    return this.#state.storeCommodity.flatMap(({ commodityId, id }) => {
      const row = Table.get('storeHuntTreasureConfig', id);
      return row
        ? [{ id: commodityId, award: row.award, cost: row.cost, num: row.num, limitationType: limitKind.stock }]
        : [];
    });
  }
  #entryOf(commodityId: number): StockEntry | undefined {
    return this.#state.storeCommodity.findLast((it) => it.commodityId === commodityId);
  }
  boughtOf(commodityId: number): number {
    return this.#entryOf(commodityId)?.num ?? 0;
  }
  setBuyNum(commodityId: number, count: number): void {
    const entry = this.#entryOf(commodityId);
    if (entry) entry.num += count;
  }

  /** The server sells one at a time. */
  buy(commodityId: number): void {
    const commodity = this.goods().findLast(({ id }) => id === commodityId);
    if (!commodity) console.warn('The treasure shop has no such commodity', commodityId);
    else if (checkCost(commodity.cost, { tip: TIP_TOO_FEW })) {
      SocketControl.send(SHOP_BUY, { commodityId, num: 1 }, this.buyCall, this);
    }
  }
  buyCall(reply: Replies[typeof SHOP_BUY]): void {
    this.#setStoreCommodity(reply.storeCommodity);
    takePack(reply, USEIngotMsg.ARENA_SHOP_ADD, USEIngotMsg.ARENA_SHOP_SUB);
    Message.send(MsgCMD.SHOP_BUY_SUCCESS);
    getInstance('TaskDataManger').isSucceed(TaskDataMsg.SHOP_COUNT, 1);
  }

  isFree(): boolean {
    return this.#state.storeFreeTime <= TimeUtil.now();
  }
  getTimeLab(): string {
    return time(Math.max(0, this.#state.storeFreeTime - TimeUtil.now()));
  }
  getCostStr(): string {
    return textSetting('store_hunt_treasure_refresh');
  }
  refresh(): void {
    const costType = this.isFree() ? refreshCost.free : refreshCost.paid;
    if (costType === refreshCost.paid && !checkCost(this.getCostStr(), { tip: TIP_TOO_FEW })) return;
    SocketControl.send(SHOP_REFRESH, { costType }, this.refreshCall, this);
  }
  refreshCall({ cost, storeCommodity, storeFreeTime }: Replies[typeof SHOP_REFRESH]): void {
    this.#setStoreCommodity(storeCommodity);
    MaterilDataManager.sub(cost, USEIngotMsg.SERVERBOSSSTORE_REFRESH);
    this.#state.storeFreeTime = storeFreeTime || this.#state.storeFreeTime;
    Message.send(MsgCMD.SERVERBOSSSTORE_REFRESH);
  }
}
register('XunBaoShopService', XunBaoShopService);
