/*
 * Keeps how many of each pack the player has bought in each activity, and sends the purchases that
 * raise those counts. PackShopService supplies the common course of a shop, and the protected
 * methods here fill in the config table, the counts and the request. A purchase leaves through
 * requestPack and comes back in buyShopCall, and new counts are made known with
 * ACTIV_TREA_SHOP_GETMSG.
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
import { countOf, withCount } from '../tallies.ts';

const BUY = 31925;

/** The packs that are sold beside the treasure lottery, and unlocked with it. */
export class ActivTreaShopService extends PackShopService<Replies[31924]> {
  protected readonly orderType = OrderType.treasureShop;

  constructor() {
    super(ActivityCMD.TREASURE_SHOP, 'ActivTreaShop', 221);
  }

  getShopArr(activityId: number): ActivityPack[] {
    return this.packsOf(activityId);
  }
  protected packRows(activityId: number): readonly PackRow[] {
    return this.rowsOf('activityTreasureStoreConfig', activityId);
  }

  getBuyNum(id: number, activityId: number): number {
    return countOf(this.stateOf(activityId)?.msg, id);
  }
  /**
   * Starts from an empty list while no state has arrived, so a count can be stored even then.
   */
  protected setBuyNum(id: number, activityId: number, count: number): void {
    this.setState(activityId, { msg: withCount(this.stateOf(activityId)?.msg ?? [], id, count) });
  }
  protected countsChanged(): void {
    Message.send(MsgCMD.ACTIV_TREA_SHOP_GETMSG);
  }

  protected requestPack(awardId: number, activityNum: number): void {
    SocketControl.send(BUY, { awardId, activityNum }, this.buyShopCall, this);
  }
  /**
   * Takes the activity and the pack from the request, so the purchase is booked where it was made.
   * Mind that buyOkHandler wants the activity first.
   */
  buyShopCall(reply: Replies[typeof BUY], { activityNum, awardId }: Requests[typeof BUY]): void {
    takePack(reply, USEIngotMsg.ACTIV_TREA_SHOP_ADD, USEIngotMsg.ACTIV_TREA_SHOP_SUB);
    this.buyOkHandler(activityNum, awardId);
  }
}
register('ActivTreaShopService', ActivTreaShopService);
