/*
 * Keeps the exchange store's purchase counts and its own currency, and sells goods for it. A
 * purchase runs from offerAward through the count panel to buyAward, which checks limit and cost
 * before sending, and buyAwardCall books the result. Both tallies live in the activity state,
 * recordMap for purchases and propMap for currencies, and each change is followed by a message for
 * the views. The currency methods look for the run themselves, since they may be called while the
 * store is still closed.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { ParseData } from '../../../core/parse.ts';
import { getInstance, makeView, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { ActivityService } from '../../../game/activity/ActivityService.ts';
import { countOf, withTextCount } from '../../../game/activity/tallies.ts';
import { MaterilDataManager } from '../../../game/bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../../game/bag/gains/USEIngotMsg.ts';
import { SelfOpenId } from '../../../game/city/SelfOpenId.ts';
import { checkCost, totalOf } from '../../../game/common/cost.ts';
import { limitText } from '../../../game/common/goods.ts';
import { type Limit, purchasesLeft } from '../../../game/common/limit.ts';
import type { Replies, Requests, Row } from '../../../schema/types.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { addViewMsg, ViewCMD } from '../../../ui/viewIds.ts';

const BUY = 22007;

export type ExchangeRow = Readonly<Row<'activityExchangeConfig'>>;
/** The currencies of all versions: the first thing that each of the goods costs. */
export function exchangeCoins(): string {
  // A cost joins its things with "#", so the part before the first one is the first thing. The Set
  // drops texts that are exactly alike.
  const coins = Table.getAll('activityExchangeConfig').map(({ cost }) => cost.split('#')[0]);
  return [...new Set(coins)].join('#');
}

/** Sells goods for a currency that exists only in this activity. */
export class ExchargeStoreService extends ActivityService<Replies[1000387]> {
  protected override readonly usualVersion = 1;

  constructor() {
    super(ActivityCMD.EXCHANGE_STORE, 'ExchargeStore', SelfOpenId.EXCHARGE_STORE);
    addViewMsg(ViewCMD.EXCHARGESTORE, this);
  }

  // ---- goods

  getGoods(activityId = this.activityId): readonly ExchangeRow[] {
    return this.rowsOf('activityExchangeConfig', activityId);
  }
  limitOf({ id, num }: ExchangeRow, activityId = this.activityId): Limit {
    const { recordMap } = this.stateOf(activityId) ?? {};
    // Without a recordMap the goods count as fully bought: with num 5 the result is 5 of 5. So
    // nothing can be bought or light the red dot before the state has come.
    return { bought: recordMap ? countOf(recordMap, id) : num, most: num };
  }
  getLastBuyNumById(row: ExchangeRow, activityId = this.activityId): number {
    return purchasesLeft(this.limitOf(row, activityId));
  }
  /** Lets the player choose how many of the goods he buys. */
  offerAward(row: ExchangeRow): void {
    const purchase = {
      prop: row.award,
      costProp: row.cost,
      limitNum: this.getLastBuyNumById(row),
      limitLab: limitText(this.limitOf(row)),
      // The panel calls this with the chosen count, and buyAward then checks limit and cost again
      // for that count.
      fun: (count: number) => this.buyAward(row, count),
    };
    getInstance('ViewControl').addSmallPanel(makeView('ShopBuyPanel', purchase));
  }
  buyAward(row: ExchangeRow, count = 1): void {
    const request = { activityNum: this.activityId ?? 0, awardId: row.id, count };
    // The limit comes before the cost. With 2 purchases left, a count of 3 is refused as a whole
    // and not cut down to 2.
    if (this.getLastBuyNumById(row) < count) TipsControl.show(T.GOODS_SOLD_OUT);
    else if (checkCost(row.cost, { times: count })) SocketControl.send(BUY, request, this.buyAwardCall, this);
  }
  buyAwardCall({ award, cost }: Replies[typeof BUY], { activityNum, awardId, count }: Requests[typeof BUY]): void {
    // Row and run are found from the request, so the reply is booked correctly even if another
    // activity is current by then.
    const row = this.getGoods(activityNum).find(({ id }) => id === awardId);
    // If the reply names no award or cost, the amounts are worked out from the row times the
    // count.
    MaterilDataManager.add(award || totalOf(row?.award, count), USEIngotMsg.EXCHARGE_STORE_ADD);
    MaterilDataManager.sub(cost || totalOf(row?.cost, count), USEIngotMsg.EXCHARGE_STORE_SUB);
    const { recordMap = [] } = this.stateOf(activityNum) ?? {};
    // The new count is the old one plus the requested one: 2 bought before and 3 now give 5. This
    // comes before the message, so that listeners read the new limit.
    this.setState(activityNum, { recordMap: withTextCount(recordMap, awardId, countOf(recordMap, awardId) + count) });
    Message.send(MsgCMD.EXCHARGE_STORE_BUY);
  }

  // ---- the currency

  /** One cost for each currency that the goods are sold for. */
  getStrArrByExcharge(activityId = this.activityId): string[] {
    // Keyed by the currency's id, so the first cost found for a currency stays and the order of
    // the goods is kept.
    const costs = new Map<number | undefined, string>();
    for (const { cost } of this.getGoods(activityId)) {
      // The default covers a cost that parses to nothing. Its num is then undefined and the row is
      // passed over.
      const [[id, , num] = []] = ParseData(cost);
      if (num !== undefined && !costs.has(id)) costs.set(id, cost);
    }
    return [...costs.values()];
  }
  /** The run that counts a currency. The player may earn it before he can open the store. */
  #runWith(propId: number): number | undefined {
    const running = this.runningIds();
    const hasIt = (id: number) => this.stateOf(id)?.propMap?.some(({ key }) => Number(key) === propId);
    // A run that already lists the currency wins. Otherwise the first running one is taken, and
    // with no run at all the result is undefined.
    return running.find(hasIt) ?? running[0];
  }
  getPropNumByExcharge(propId: number): number {
    const activityId = this.#runWith(propId);
    // Without a run the player has 0 of the currency.
    return activityId ? countOf(this.stateOf(activityId)?.propMap, propId) : 0;
  }
  /**
   * Does nothing, and sends no message, when there is no run or its propMap hasn't come yet. A
   * negative amount lowers the count.
   */
  addProp(propId: number, by: number): void {
    const activityId = this.#runWith(propId);
    const { propMap } = this.stateOf(activityId) ?? {};
    if (!activityId || !propMap) return;
    this.setState(activityId, { propMap: withTextCount(propMap, propId, countOf(propMap, propId) + by) });
    Message.send(MsgCMD.EXCHARGE_STORE_PROP);
  }

  /** Marked goods light the red dot until they are sold out, even if the player can't pay for them. */
  override redHandler(activityId = this.activityId): boolean {
    // The store has to be open for the player first, although its currency may be counted earlier.
    return (
      this.isCanOpen() &&
      this.getGoods(activityId).some((row) => row.isShow === 1 && this.getLastBuyNumById(row, activityId) > 0)
    );
  }
}
register('ExchargeStoreService', ExchargeStoreService);
