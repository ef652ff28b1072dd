/*
 * Sells the packs of activities that offer different ones on each of their days. `PackShopService`
 * drives the purchase; this class supplies the rows of the current day, keeps the counts in the
 * activity's state, and sends the request for free packs. Several such activities can be open at
 * once, so counts are kept by activity.
 */
import { MsgCMD } from '../../../core/events.ts';
import { fromTables } from '../../../core/fromTables.ts';
import { Message } from '../../../core/Message.ts';
import { register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import type { Replies, Requests } from '../../../schema/types.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { PackShopService } from '../../activity/PackShopService.ts';
import { countOf, withTextCount } from '../../activity/tallies.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { OrderType } from '../../common/orders.ts';
import type { PackRow } from '../../common/packs.ts';

const CLAIM_FREE = 34410;
const EACH_DAY = 1;

/**
 * Gives the table's rows the field names that the shared pack code reads. The limit of each row is
 * set to the daily kind.
 */
const dayGifts = fromTables((version: number) =>
  Table.findArrByObj('activityDaysGiftConfig', { version }).map((row) => ({
    ...row,
    name: row.text,
    cost: '',
    topUpId: row.topUp,
    limitationType: EACH_DAY,
  })),
);

/** Activities in which each day has packs of its own. */
export class DayLimitService extends PackShopService<Replies[34409]> {
  protected readonly orderType = OrderType.dayLimitGift;

  constructor() {
    super(ActivityCMD.DAY_GIFT, 'DayLimitUi');
  }

  protected packRows(activityId: number): PackRow[] {
    const day = this.getDay(activityId);
    // The version picks the activity's set of rows, the day those on sale. When the day changes,
    // the next call returns other packs.
    return dayGifts(this.getVersion(activityId)).filter((row) => row.day === day);
  }
  getBuyNum(id: number, activityId: number): number {
    return countOf(this.stateOf(activityId)?.msg, id);
  }
  protected setBuyNum(id: number, activityId: number, count: number): void {
    // Starts from an empty list if the activity has none yet, and stores the resulting list as the
    // new state.
    this.setState(activityId, { msg: withTextCount(this.stateOf(activityId)?.msg ?? [], id, count) });
  }
  protected countsChanged(): void {
    // The call doesn't say which activity changed, so the dots of all open ones are refreshed
    // before the page is told.
    for (const activityId of this.openIds()) this.refreshRed(activityId);
    Message.send(MsgCMD.DAY_GIFT);
  }

  protected requestPack(awardId: number, activityNum: number): void {
    SocketControl.send(CLAIM_FREE, { awardId, activityNum }, this.freeCall, this);
  }
  /**
   * The ids come from the request. Here the activity goes first and the pack second, unlike
   * `buyOkHandler` of the calendar packs, which takes only the pack.
   */
  freeCall({ award }: Replies[typeof CLAIM_FREE], { awardId, activityNum }: Requests[typeof CLAIM_FREE]): void {
    MaterilDataManager.add(award, USEIngotMsg.DAY_GIFT);
    this.buyOkHandler(activityNum, awardId);
  }
}
register('DayLimitService', DayLimitService);
