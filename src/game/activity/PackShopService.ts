import type { Begun } from '../../core/calendar.ts';
import type { Views } from '../../core/registry.ts';
import { TimeUtil } from '../../core/TimeUtil.ts';
import { renewals } from '../common/limit.ts';
import type { OrderType } from '../common/orders.ts';
import { buyPack, isFree, isSoldOut, type Pack, type PackRow, packOf, soldOutLast } from '../common/packs.ts';
import { ActivityService } from './ActivityService.ts';

/** A pack on the page of an activity. */
export interface ActivityPack extends Pack {
  activityId: number;
}

/**
 * Base of the activities that sell limited packs and count the purchases in their state. Its `start.ts` hands it the
 * orders for money: `onOrderDone(type, ({ activityId, id }) => service.buyOkHandler(activityId, id))`.
 */
export abstract class PackShopService<State extends object> extends ActivityService<State> {
  protected abstract readonly orderType: OrderType;

  constructor(activityType: number, uiView: keyof Views, openId?: number) {
    super(activityType, uiView, openId);
    TimeUtil.pushZeroPointFunction(this.pushZeroPointFunction, this);
  }

  protected abstract packRows(activityId: number): readonly PackRow[];
  abstract getBuyNum(id: number, activityId: number): number;
  protected abstract setBuyNum(id: number, activityId: number, count: number): void;
  /** Asks the server for a pack that is free or costs things. Its reply handler calls `buyOkHandler`. */
  protected abstract requestPack(id: number, activityId: number): void;
  /** Tells the page that a pack was bought or, without an id, that a new day's packs are on sale. */
  protected abstract countsChanged(id?: number): void;

  /** The packs of an activity, those on sale first. */
  packsOf(activityId: number): ActivityPack[] {
    const packs = this.packRows(activityId).map((row) => this.#packOf(row, activityId));
    return soldOutLast(packs).map((pack) => ({ ...pack, activityId }));
  }
  #packOf(row: PackRow, activityId: number): Pack {
    return packOf(row, this.getBuyNum(row.id, activityId));
  }

  buyShop({ id }: { id: number }, activityId: number): void {
    const pack = this.packsOf(activityId).find((it) => it.id === id);
    if (pack) buyPack(pack, this.orderType, () => this.requestPack(id, activityId), activityId);
  }
  buyOkHandler(activityId: number, id: number): void {
    this.setBuyNum(id, activityId, this.getBuyNum(id, activityId) + 1);
    this.countsChanged(id);
  }

  override redHandler(activityId = 0): boolean {
    return this.packRows(activityId).some((row) => isFree(row) && !isSoldOut(this.#packOf(row, activityId)));
  }

  pushZeroPointFunction(begun: Begun): void {
    const open = this.openIds();
    const renewed = open
      .flatMap((id) => this.packsOf(id))
      .filter(({ period, bought }) => bought && renewals(period, begun));
    for (const { id, activityId } of renewed) this.setBuyNum(id, activityId, 0);
    if (open.length) this.countsChanged();
  }
}
