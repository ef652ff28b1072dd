import { MsgCMD } from '../../../core/events.ts';
import { Freshness } from '../../../core/Freshness.ts';
import { Message } from '../../../core/Message.ts';
import { ParseData1 } from '../../../core/parse.ts';
import { getInstance } from '../../../core/registry.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { time } from '../../../core/timeFormats.ts';
import type { MapStringInfo } from '../../../schema/types.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { TaskDataMsg } from '../../common/conditions.ts';
import { checkCost } from '../../common/cost.ts';
import { takePack } from '../../common/packs.ts';
import { Redeal } from '../../common/Redeal.ts';
import { type Commodity, limitKind, type Shopkeeper, type Stock } from './shops.ts';

const TIP_TOO_FEW = 21;
export const refreshCost = { free: 1, paid: 2 } as const;

interface StockEntry {
  /** The place of the goods in the stock. */
  commodityId: number;
  /** The row of the goods in the shop's table. */
  id: number;
  /** How many were bought so far. */
  num: number;
}
interface Dealt {
  storeCommodity: readonly MapStringInfo[];
  /** When the next refresh is free, in ms; 0: now. */
  storeFreeTime: number;
}

/** Base of the shops whose goods the server deals. New ones are free after a while, or come at once for a price. */
export abstract class DealtShop implements Shopkeeper, Stock {
  readonly told = new Freshness();
  readonly redeal: Redeal;
  #stock: readonly StockEntry[] = [];
  /** When the next refresh is free, as the server has told it. Once that time has come, the server is asked again. */
  #freeTime = 0;

  /** `refresh` is the command that `requestRefresh` sends. */
  constructor(refresh: number) {
    this.redeal = new Redeal(refresh, () => this.load(() => Message.send(MsgCMD.SERVERBOSSSTORE_REFRESH)));
  }

  protected abstract rowOf(id: number): { award: string; cost: string; num: number } | null | undefined;
  protected abstract requestStock(loaded: (reply: Dealt) => void, failed: () => void): void;
  /** Sends the purchase. The reply's handler has to call `bought`. */
  protected abstract requestPurchase(commodityId: number, count: number, failed: (reason: string) => void): void;
  /** Asks for new goods. `costType` is one of `refreshCost`. The reply's handler has to call `dealt`. */
  protected abstract requestRefresh(costType: number, failed: (reason: string) => void): void;
  abstract getCostStr(): string;

  load(done: () => void): void {
    this.#ask(done, done);
  }
  #ask(loaded: () => void, failed?: () => void): void {
    this.requestStock(
      ({ storeCommodity, storeFreeTime }) => {
        this.#setStock(storeCommodity);
        this.#freeTime = storeFreeTime > TimeUtil.now() ? storeFreeTime : 0;
        this.told.renew();
        loaded();
      },
      () => failed?.(),
    );
  }
  #setStock(stock: readonly MapStringInfo[]): void {
    this.redeal.told();
    this.#stock = stock.map(({ key, value }) => {
      const [id = 0, num = 0] = ParseData1(value);
      return { commodityId: Number(key), id, num };
    });
  }

  goods(): Commodity[] {
    return this.#stock.flatMap(({ commodityId, id }) => {
      const row = this.rowOf(id);
      return row
        ? [{ id: commodityId, award: row.award, cost: row.cost, num: row.num, limitationType: limitKind.ever }]
        : [];
    });
  }
  #entryOf(commodityId: number): StockEntry | undefined {
    return this.#stock.findLast((it) => it.commodityId === commodityId);
  }
  boughtOf(commodityId: number): number {
    return this.#entryOf(commodityId)?.num ?? 0;
  }
  setBuyNum(commodityId: number, count: number): void {
    const entry = this.#entryOf(commodityId);
    if (entry) entry.num += count;
  }

  buy(commodityId: number, count: number): void {
    const commodity = this.goods().findLast(({ id }) => id === commodityId);
    if (!commodity) console.warn('The stock has no such commodity', commodityId);
    else if (checkCost(commodity.cost, { times: count, tip: TIP_TOO_FEW }))
      this.requestPurchase(commodityId, count, this.redeal.failed);
  }
  protected bought(
    reply: { storeCommodity: readonly MapStringInfo[]; award: string; cost: string },
    commodityId: number,
    count: number,
  ): void {
    this.#setStock(reply.storeCommodity);
    takePack(reply, USEIngotMsg.ARENA_SHOP_ADD, USEIngotMsg.ARENA_SHOP_SUB);
    Message.send(MsgCMD.SHOP_BUY_SUCCESS, commodityId);
    getInstance('TaskDataManger').isSucceed(TaskDataMsg.SHOP_COUNT, count);
  }

  isFree(): boolean {
    return this.#freeTime <= TimeUtil.now();
  }
  getTimeLab(): string {
    return time(Math.max(0, this.#freeTime - TimeUtil.now()));
  }
  refresh(): void {
    if (!this.redeal.mayRefresh()) return;
    if (!this.isFree()) {
      if (checkCost(this.getCostStr(), { tip: TIP_TOO_FEW })) this.#deal(refreshCost.paid);
    } else if (this.#freeTime === 0) this.#deal(refreshCost.free);
    else this.#ask(() => this.isFree() && this.#deal(refreshCost.free));
  }
  #deal(costType: number): void {
    this.requestRefresh(costType, this.redeal.failed);
  }
  /** Takes new goods. Without `freeTime`, the time of the next free refresh stays as it was. */
  protected dealt(stock: readonly MapStringInfo[], freeTime = 0): void {
    this.#setStock(stock);
    this.#freeTime = freeTime || this.#freeTime;
    Message.send(MsgCMD.SERVERBOSSSTORE_REFRESH);
  }
}
