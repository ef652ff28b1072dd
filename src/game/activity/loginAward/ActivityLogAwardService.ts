/*
 * Keeps the days of login and the claimed awards of an activity, and derives from them what the
 * page and the red dot show. Both the fetch at midnight and the reply to a claim store the new
 * state first and send DENGLU_JIANGLI afterwards, so that listeners read the new values. Only a
 * claimable row leads to a request.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Replies, Requests, Row } from '../../../schema/types.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { type ClaimState, claimableFirst, claimState } from '../../common/claimState.ts';
import { ActivityService } from '../ActivityService.ts';
import { isClaimed, withClaim } from '../tallies.ts';

const GET_MSG = 31990;
const CLAIM = 31991;

export type LoginAwardRow = Readonly<Row<'activityLogAwardConfig'>>;

/** Awards for the number of days on which the player came while the activity ran. */
export class ActivityLogAwardService extends ActivityService<Replies[typeof GET_MSG]> {
  constructor() {
    super(ActivityCMD.DENGLUJIANGLI, 'ActivityLogAward');
    // Registered by the service and not by the page, so the days are fetched anew at midnight even
    // if the page is closed.
    TimeUtil.pushZeroPointFunction(this.pushZeroPointFunction, this);
  }

  /** Asks the server for nothing, because the activity's push brings the state. */
  getMsg(): void {
    Message.send(MsgCMD.DENGLU_JIANGLI);
  }
  /** A player who stays past midnight has logged in on one more day. */
  pushZeroPointFunction(): void {
    // The request comes back beside the reply and tells which activity's state to write.
    this.fetchEach(GET_MSG, ({ loginDay, awardMsg }, { activityNum }) => {
      this.setState(activityNum, { loginDay, awardMsg });
      Message.send(MsgCMD.DENGLU_JIANGLI);
    });
  }

  /** The days of login, which may be fewer than the days of the run. */
  override getDay(activityId = this.activityId): number {
    // Before any state has come this is 0, which leaves a row for day 1 or later unreached.
    return this.stateOf(activityId)?.loginDay ?? 0;
  }
  getShowArr(): LoginAwardRow[] {
    return claimableFirst(this.rowsOf('activityLogAwardConfig'), (row) => this.getIdType(row));
  }
  getIdType({ id, day }: LoginAwardRow, activityId = this.activityId): ClaimState {
    // With loginDay 3 the row for day 3 is reached and the row for day 4 is not. The claim is
    // looked up by the row's id, not by its day.
    return claimState(this.getDay(activityId) >= day, isClaimed(this.stateOf(activityId)?.awardMsg, id));
  }
  override redHandler(activityId = this.activityId): boolean {
    // The id is handed on to both calls, because the dot can be asked for an activity other than
    // the current one.
    const rows = this.rowsOf('activityLogAwardConfig', activityId);
    return rows.some((row) => this.getIdType(row, activityId) === 'claimable');
  }

  /**
   * With 3 days of login, tapping the row for day 5 shows the hint with 2 in place of {0}. A row
   * that is neither claimable nor unreached does nothing.
   */
  intoAward(row: LoginAwardRow): void {
    const state = this.getIdType(row);
    const claim = { awardId: row.id, activityNum: this.activityId ?? 0 };
    if (state === 'claimable') SocketControl.send(CLAIM, claim, this.awardCall, this);
    else if (state === 'unreached')
      TipsControl.show(T.LOGIN_DAYS_SHORT.replace('{0}', String(row.day - this.getDay())));
  }
  awardCall({ award }: Replies[typeof CLAIM], { awardId, activityNum }: Requests[typeof CLAIM]): void {
    MaterilDataManager.add(award, USEIngotMsg.DENGLUJIANGLI);
    // The claims are read again here, so the award is added to the state as it is when the reply
    // comes. The activity is taken from the request, as the current one may have changed.
    this.setState(activityNum, { awardMsg: withClaim(this.stateOf(activityNum)?.awardMsg, awardId) });
    Message.send(MsgCMD.DENGLU_JIANGLI);
  }
}
register('ActivityLogAwardService', ActivityLogAwardService);
