/*
 * Fits the seven-day fund to its own table, request and state field, while `SevenDayFund` does the
 * common work. A claim goes out in `request` and comes back in `awardCall`, which hands the award
 * and the new record of claims to `claimed`.
 */
import { register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { withClaim } from '../../../game/activity/tallies.ts';
import { OrderType } from '../../../game/common/orders.ts';
import type { FundDay } from '../../../game/offers/funds/DayFund.ts';
import { SevenDayFund } from '../../../game/offers/funds/SevenDayFund.ts';
import type { Replies, Requests } from '../../../schema/types.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';

const CLAIM = 33546;

export class NewSevenFundService extends SevenDayFund<Replies[33545]> {
  constructor() {
    super({
      activityType: ActivityCMD.NEW_SEVEN_FUND,
      view: 'NewSevenFund',
      orderType: OrderType.newSevenFund,
      // Ours: the setting.
      priceSetting: 'activity_fund_new_seven_topup',
    });
  }

  rows(activityId: number | undefined): readonly Readonly<FundDay>[] {
    return this.rowsOf('activityFundNewSevenConfig', activityId);
  }
  /**
   * Undefined as long as the run has no state.
   */
  protected claimedIn(state: Replies[33545] | null): string | undefined {
    return state?.weekInvestAward;
  }
  protected request(activityNum: number, awardId: number): void {
    SocketControl.send(CLAIM, { awardId, activityNum }, this.awardCall, this);
  }
  /**
   * The run and the day are taken from the request, not from the page, so the claim is written to
   * the run it was made for even if another one is shown by then.
   */
  awardCall({ award }: Replies[typeof CLAIM], { awardId, activityNum }: Requests[typeof CLAIM]): void {
    this.claimed(activityNum, award, {
      weekInvestAward: withClaim(this.stateOf(activityNum)?.weekInvestAward, awardId),
    });
  }
}
register('NewSevenFundService', NewSevenFundService);
