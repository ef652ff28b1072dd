/*
 * Keeps the state of activities that pay an award at each milestone of one count. getMsg fetches
 * the state, stores it by activity number and sends the event of the kind; progress, claim states
 * and the red dot are read from that stored state. A subclass supplies the rows and titles, and
 * its Kind the view, commands and events. A claim is sent only for a claimable row and is written
 * into the same state once it is answered.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import type { Views } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import type { Replies } from '../../../schema/types.ts';
import { ActivityService } from '../../activity/ActivityService.ts';
import { isClaimed, withClaim } from '../../activity/tallies.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { type ClaimState, claimableFirst, claimState } from '../../common/claimState.ts';

/** An award for reaching `num`. */
export interface Milestone {
  id: number;
  num: number;
  award: string;
}

type StateCommand = 34401 | 34403 | 34405 | 34407;
type Prefix = 'ACTIVITY_CONTINU' | 'ACTIVITY_DAY_CUMULATIVE' | 'ACTIVITY_PAY_GIFT';

interface Kind {
  activityType: number;
  view: keyof Views;
  state: StateCommand;
  claim: 34402 | 34404 | 34406 | 34408;
  stateEvent: `${Prefix}_GET_MSG` | 'CUMULATIVERECHARGE_MSG';
  claimEvent: `${Prefix}_GET_AWARD` | 'CUMULATIVERECHARGE_RECEIVE';
}

/** Base of the activities in which the server counts one number, and each milestone on its way pays once. */
export abstract class MilestoneService extends ActivityService<Replies[StateCommand]> {
  readonly kind: Kind;

  constructor(kind: Kind) {
    super(kind.activityType, kind.view);
    this.kind = kind;
    // A new day can change the count, so the state is fetched again then.
    TimeUtil.pushZeroPointFunction(this.getMsg, this);
  }

  protected abstract milestones(activityId: number | undefined): readonly Milestone[];
  abstract titleOf(milestone: Milestone): string;

  getMsg(): void {
    this.fetchEach(this.kind.state, (state, { activityNum }) => {
      this.setState(activityNum, state);
      Message.send(MsgCMD[this.kind.stateEvent]);
    });
  }

  progress(activityId = this.activityId): number {
    return this.stateOf(activityId)?.num ?? 0;
  }
  claimStateOf({ id, num }: Milestone, activityId = this.activityId): ClaimState {
    // Reaching num exactly is enough: 500 of 500 counts.
    return claimState(this.progress(activityId) >= num, isClaimed(this.stateOf(activityId)?.awardMsg, id));
  }
  /** The milestones, those that can be claimed first. */
  getConfig(): Milestone[] {
    return claimableFirst(this.milestones(this.activityId), (row) => this.claimStateOf(row));
  }
  override redHandler(activityId = this.activityId): boolean {
    // Rows and claim states must both be of the run asked about, so activityId is passed on
    // instead of falling back to the current one.
    return this.milestones(activityId).some((row) => this.claimStateOf(row, activityId) === 'claimable');
  }

  getAward(milestone: Milestone): void {
    if (this.claimStateOf(milestone) !== 'claimable') return;
    // Held from here on, so the answer is booked on the run that was claimed for, even if the
    // current one changes.
    const activityNum = this.activityId ?? 0;
    const take = ({ award }: { award: string }) => {
      MaterilDataManager.add(award, USEIngotMsg.MILESTONE_AWARD);
      // Adds the id to the claims as they stand when the answer comes, so one answered in the
      // meantime is kept.
      this.setState(activityNum, { awardMsg: withClaim(this.stateOf(activityNum)?.awardMsg, milestone.id) });
      Message.send(MsgCMD[this.kind.claimEvent]);
    };
    SocketControl.send(this.kind.claim, { activityNum, awardId: milestone.id }, take, this);
  }
}
