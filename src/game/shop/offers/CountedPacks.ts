/*
 * Keeps a list of purchase counts for each run of an activity and sends purchases to the server
 * one pack at a time. The reply brings the run's whole list, which replaces the stored one.
 * Subclasses supply the rows and, in `countsChanged`, the event that makes an open page redraw.
 */
import { SocketControl } from '../../../core/SocketControl.ts';
import type { MapIntInfo, Replies, Requests } from '../../../schema/types.ts';
import { PackShopService } from '../../activity/PackShopService.ts';
import { countOf, withCount } from '../../activity/tallies.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { takePack } from '../../common/packs.ts';

const YB_BUY = 31931;
/** The `limitationType` of packs whose limit holds for the whole run. */
export const FOR_THE_RUN = 2;

/** Base of activities whose state has nothing but the number of purchases of each pack. */
export abstract class CountedPacks extends PackShopService<{ msg: MapIntInfo[] }> {
  getBuyNum(id: number, activityId: number): number {
    return countOf(this.stateOf(activityId)?.msg, id);
  }
  protected setBuyNum(id: number, activityId: number, count: number): void {
    // A run without state starts from an empty list.
    this.setState(activityId, { msg: withCount(this.stateOf(activityId)?.msg ?? [], id, count) });
  }

  protected requestPack(configId: number, activityNum: number): void {
    SocketControl.send(YB_BUY, { configId, activityNum, num: 1 }, this.receiveAwardCall, this);
  }
  receiveAwardCall(reply: Replies[typeof YB_BUY], { configId, activityNum }: Requests[typeof YB_BUY]): void {
    takePack(reply, USEIngotMsg.PRIVILEG_STORE_BUY, USEIngotMsg.PRIVILEG_STORE_BUY);
    // Must come before `countsChanged`: the pages rebuild their rows from this state.
    this.setState(activityNum, { msg: reply.data });
    this.countsChanged(configId);
  }
}
