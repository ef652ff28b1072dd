/*
 * Describes the daily pass to `PointsPassService`, which does the work: the constructor names the
 * table, commands, settings and messages that the pass runs on. The one step of its own follows a
 * purchase.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { register } from '../../../core/registry.ts';
import type { UserOrdersInfo } from '../../../schema/types.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { itemType } from '../../bag/items/itemType.ts';
import { OrderType } from '../../common/orders.ts';
import { PointsPassService } from '../pointsPass/PointsPassService.ts';

/** The daily battle pass: its points come with the daily and weekly tasks. */
export class UnifyWarMakesService extends PointsPassService {
  constructor() {
    super({
      view: 'UnifyWarMakesUi',
      feature: 241,
      activity: ActivityCMD.DAILY_WAR,
      table: 'activityWarmakesDayConfig',
      item: itemType.dailyPass,
      commands: { state: 31844, claim: 31845, points: 31846 },
      orderType: OrderType.dailyPass,
      awardSetting: 'warmakes_day_award',
      priceSetting: 'activity_warmakes_day_topup',
      // Ours: what a purchase of points brings, and what it costs.
      pointsSettings: ['warmakes_day_points', 'warmakes_day_points_price'],
      reasons: { claim: USEIngotMsg.DAILYWAR_ADD, points: USEIngotMsg.DAILYWAR_BUYJIFEN },
      events: { loaded: MsgCMD.TYWARMAK_MSG, changed: MsgCMD.TYWARMAK_RSH },
    });
  }

  override buyOkHandler(order: UserOrdersInfo): void {
    super.buyOkHandler(order);
    // Sent after the base class has handled the order, because the purchase pop-up listens for
    // this message and asks `isBought`, which should know of the purchase by then.
    Message.send(MsgCMD.WARMAKBUY_RSH);
  }
}
register('UnifyWarMakesService', UnifyWarMakesService);
