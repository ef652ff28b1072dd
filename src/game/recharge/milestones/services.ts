/*
 * Defines the milestone activities, which differ in their table, commands, events and wording.
 * Each constructor passes its kind to MilestoneService, which does the fetching, the claim states
 * and the claims. The base calls milestones when it needs rows and expects id, num and award in
 * them, whatever the table calls its columns; titleOf then puts num into words for the page.
 */
import { register } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { type Milestone, MilestoneService } from './MilestoneService.ts';

/** Counts the money paid during the run. */
export class CumulativePay extends MilestoneService {
  constructor() {
    super({
      activityType: ActivityCMD.CUMULATIVE_RECHARGE,
      view: 'CumulativeRechargeUi',
      state: 34401,
      claim: 34402,
      stateEvent: 'CUMULATIVERECHARGE_MSG',
      claimEvent: 'CUMULATIVERECHARGE_RECEIVE',
    });
  }
  protected milestones(activityId: number | undefined): readonly Milestone[] {
    // These rows already carry id, num and award, so they go out without mapping.
    return this.rowsOf('activityAccumulatedConfig', activityId);
  }
  titleOf({ num }: Milestone): string {
    return T.LEIJICHONGZHI + num + T.RMB_DANWEI;
  }
}
register('CumulativePay', CumulativePay);

/** Counts the days on which enough was paid. As a built-in activity it has no run, so its state names the version. */
export class ActivityContinuousService extends MilestoneService {
  constructor() {
    super({
      activityType: ActivityCMD.CONTINUOUS,
      view: 'ActivityContinuousUi',
      state: 34403,
      claim: 34404,
      stateEvent: 'ACTIVITY_CONTINU_GET_MSG',
      claimEvent: 'ACTIVITY_CONTINU_GET_AWARD',
    });
  }
  override openIds(): number[] {
    // The type itself serves as the only open id, and it is also the key under which milestones
    // looks up the state.
    return [ActivityCMD.CONTINUOUS];
  }
  /**
   * Needs no activityId, since the rows hang on the version in the state.
   */
  protected milestones(): Milestone[] {
    // Until a state has come, the rows of version 0 are used; the list can change once the real
    // version is known.
    const version = this.stateOf(ActivityCMD.CONTINUOUS)?.version ?? 0;
    // A row with day 3 becomes a milestone with num 3, which the base compares with the counted
    // days. The id must stay as it is, because claims are sent and remembered by it.
    return Table.findArrByObj('activityContinuousConfig', { version }).map(({ id, day, award }) => ({
      id,
      award,
      num: day,
    }));
  }
  titleOf({ num }: Milestone): string {
    return fillIn(T.MILESTONE_DAYS, [num]);
  }
}
register('ActivityContinuousService', ActivityContinuousService);

/** Counts the money paid today. */
export class ActivityDayCumulativeService extends MilestoneService {
  constructor() {
    super({
      activityType: ActivityCMD.DAY_CUMULATIVE,
      view: 'ActivityDayCumulativeUi',
      state: 34405,
      claim: 34406,
      stateEvent: 'ACTIVITY_DAY_CUMULATIVE_GET_MSG',
      claimEvent: 'ACTIVITY_DAY_CUMULATIVE_GET_AWARD',
    });
  }
  protected milestones(activityId: number | undefined): Milestone[] {
    // payNum takes the place of num, so with a payNum of 6 the milestone is reached once 6 are
    // paid.
    return this.rowsOf('activityDayCumulativeConfig', activityId).map(({ id, payNum, award }) => ({
      id,
      award,
      num: payNum,
    }));
  }
  titleOf({ num }: Milestone): string {
    return T.JINRI + T.LEIJICHONGZHI + num + T.RMB_DANWEI;
  }
}
register('ActivityDayCumulativeService', ActivityDayCumulativeService);

/** Counts the ingots spent during the run. */
export class ActivityPayGiftService extends MilestoneService {
  constructor() {
    super({
      activityType: ActivityCMD.PAY_GIFT,
      view: 'ActivityPayGiftUi',
      state: 34407,
      claim: 34408,
      stateEvent: 'ACTIVITY_PAY_GIFT_GET_MSG',
      claimEvent: 'ACTIVITY_PAY_GIFT_GET_AWARD',
    });
  }
  protected milestones(activityId: number | undefined): readonly Milestone[] {
    return this.rowsOf('activityPayGiftConfig', activityId);
  }
  titleOf({ num }: Milestone): string {
    return T.PAY_GIFT + num + T.YUANBAO;
  }
}
register('ActivityPayGiftService', ActivityPayGiftService);
