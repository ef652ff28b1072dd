/*
 * Supplies SevenDayFund with what is particular to one fund: its rows, its claimed ids and its
 * claim request.
 */
import { register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import type { Replies, Requests } from '../../../schema/types.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { withClaim } from '../../activity/tallies.ts';
import { OrderType } from '../../common/orders.ts';
import type { FundDay } from './DayFund.ts';
import { SevenDayFund } from './SevenDayFund.ts';

const CLAIM = 31811;

export class SevenFundService extends SevenDayFund<Replies[31810]> {
  constructor() {
    super({
      activityType: ActivityCMD.SEVEN_FUND,
      view: 'SevenFund',
      orderType: OrderType.sevenFund,
      // Ours: the setting.
      priceSetting: 'activity_fund_seven_topup',
    });
  }

  /**
   * Leaves out the run's id, as all runs pay by the same table.
   */
  rows(): readonly Readonly<FundDay>[] {
    return Table.getAll('activityFundSevenConfig');
  }
  protected claimedIn(state: Replies[31810] | null): string | undefined {
    return state?.weekFundAward;
  }
  protected request(activityNum: number, awardId: number): void {
    SocketControl.send(CLAIM, { awardId, activityNum }, this.awardCall, this);
  }
  awardCall({ award, weekFundAward }: Replies[typeof CLAIM], { awardId, activityNum }: Requests[typeof CLAIM]): void {
    // If the reply brings no list of claims, the id from the request is added to those already
    // known for that run. Without it the day would still look claimable.
    const claims = weekFundAward || withClaim(this.stateOf(activityNum)?.weekFundAward, awardId);
    this.claimed(activityNum, award, { weekFundAward: claims });
  }
}
register('SevenFundService', SevenFundService);
