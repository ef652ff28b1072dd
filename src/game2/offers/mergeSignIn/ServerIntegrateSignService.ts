/*
 * Works out which gifts of a run can be claimed, sends the claims and books the replies. A gift's
 * state is derived at each call from the day of the run and from the stored text mergeSignAward.
 * So claimCall only has to store the new text before it sends the message on which the cells
 * redraw. Midnight changes the day without a reply, and zero announces that.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { ActivityService } from '../../../game/activity/ActivityService.ts';
import { isClaimed, withClaim } from '../../../game/activity/tallies.ts';
import { MaterilDataManager } from '../../../game/bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../../game/bag/gains/USEIngotMsg.ts';
import { type ClaimState, claimState } from '../../../game/common/claimState.ts';
import type { Replies, Requests, Row } from '../../../schema/types.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';

const CLAIM = 31874;

export type MergeGift = Readonly<Row<'activityMergeSignConfig'>>;

/** A gift for each day after a merge of servers. Those of past days can still be claimed. */
export class ServerIntegrateSignService extends ActivityService<Replies[31873]> {
  constructor() {
    super(ActivityCMD.SERVER_INTEGRATE_SIGN, 'ServerIntegrateSignUi');
    TimeUtil.pushZeroPointFunction(this.zero, this);
  }

  /** A new day has a gift of its own. */
  zero(): void {
    // The ids are read once, for the red dots and for the message. Without an open run, nothing is
    // sent.
    const open = this.openIds();
    for (const id of open) this.refreshRed(id);
    if (open.length) Message.send(MsgCMD.SERVER_INTEGRATE_SIGN);
  }

  /** The gifts of the upper row (1) or the lower one (2). */
  getGiftArr(kind: number): MergeGift[] {
    return this.rowsOf('activityMergeSignConfig').filter(({ type }) => type === kind);
  }
  /**
   * The comparison is >=, so on day 3 the gifts of days 1 to 3 are reached and that of day 4 is
   * not.
   */
  stateOfGift({ id, day }: MergeGift, activityId = this.activityId): ClaimState {
    return claimState(this.getDay(activityId) >= day, isClaimed(this.stateOf(activityId)?.mergeSignAward, id));
  }
  override redHandler(activityId = this.activityId): boolean {
    // The id goes into both calls, so a run that isn't on the page is judged by its own rows, day
    // and claims.
    const gifts = this.rowsOf('activityMergeSignConfig', activityId);
    return gifts.some((gift) => this.stateOfGift(gift, activityId) === 'claimable');
  }

  claim(gift: MergeGift): void {
    if (this.stateOfGift(gift) !== 'claimable') return;
    const request = { activityNum: this.activityId ?? 0, awardId: gift.id };
    SocketControl.send(CLAIM, request, this.claimCall, this);
  }
  /**
   * The run comes from the request, not from activityId, which may have changed before the reply
   * came.
   */
  claimCall({ award, mergeSignAward }: Replies[typeof CLAIM], { activityNum, awardId }: Requests[typeof CLAIM]): void {
    MaterilDataManager.add(award, USEIngotMsg.SERVER_INTEGRATE_SIGN);
    // If the reply brings an empty record, the claimed id is added to the stored one instead, so
    // the gift still counts as claimed.
    this.setState(activityNum, {
      mergeSignAward: mergeSignAward || withClaim(this.stateOf(activityNum)?.mergeSignAward, awardId),
    });
    Message.send(MsgCMD.SERVER_INTEGRATE_SIGN);
  }
}
register('ServerIntegrateSignService', ServerIntegrateSignService);
