/*
 * Supplies what PackShopService needs to sell the packs of a ranking race: the table rows, the
 * counts bought and the request. The reply to a purchase arrives in buyShopCall, which takes the
 * goods and then hands over to the base class's buyOkHandler. The counts live in countMsg of the
 * activity's state, where the server's push also puts them.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import type { Replies, Requests } from '../../../schema/types.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { OrderType } from '../../common/orders.ts';
import { type PackRow, takePack } from '../../common/packs.ts';
import { type ActivityPack, PackShopService } from '../PackShopService.ts';
import { countOf, withTextCount } from '../tallies.ts';

declare module '../../../core/Message.ts' {
  interface EventData {
    /** The id of the pack that was bought. */
    ACTIVITY_GIFT_BUY_SUCC: number;
  }
}

const BUY_GIFT = 33173;

/** The packs that are sold beside the ranking race. */
export class ActivityRankGiftService extends PackShopService<Replies[33172]> {
  protected readonly orderType = OrderType.rankGift;

  constructor() {
    super(ActivityCMD.ACTIVITYRANKGIFT, 'ActivityRankGift', 253);
  }

  /** Asks the server for nothing, because the activity's push brings the counts. */
  getMsg(): void {
    Message.send(MsgCMD.ACTIVITY_GIFT_GETMSG);
  }
  getGiftData(activityId: number): ActivityPack[] {
    return this.packsOf(activityId);
  }
  protected packRows(activityId: number): readonly PackRow[] {
    return this.rowsOf('activityRankGiftConfig', activityId);
  }

  getBuyNum(id: number, activityId: number): number {
    return countOf(this.stateOf(activityId)?.countMsg, id);
  }
  protected setBuyNum(id: number, activityId: number, count: number): void {
    // Before the first purchase there may be no countMsg, so the count is then entered into an
    // empty list.
    this.setState(activityId, { countMsg: withTextCount(this.stateOf(activityId)?.countMsg ?? [], id, count) });
  }
  /**
   * With an id a single pack was bought; without one the list as a whole may differ. Comparing
   * with undefined keeps an id of 0 from passing for a missing one.
   */
  protected countsChanged(id?: number): void {
    if (id === undefined) Message.send(MsgCMD.ACTIVITY_GIFT_LIST_RUSH);
    else Message.send(MsgCMD.ACTIVITY_GIFT_BUY_SUCC, id);
  }

  protected requestPack(awardId: number, activityNum: number): void {
    SocketControl.send(BUY_GIFT, { awardId, activityNum }, this.buyShopCall, this);
  }
  buyShopCall(reply: Replies[typeof BUY_GIFT], { activityNum, awardId }: Requests[typeof BUY_GIFT]): void {
    takePack(reply, USEIngotMsg.ACTIVITY_RANK_ADD, USEIngotMsg.ACTIVITY_RANK_SUB);
    // Both ids come from the request, so the purchase is booked for the race it was made in, even
    // if another page is open by now.
    this.buyOkHandler(activityNum, awardId);
  }
}
register('ActivityRankGiftService', ActivityRankGiftService);
