/*
 * Describes one points pass to the shared base class, which does the work: the page, table, item,
 * server commands, settings and messages are all given as data. There is no logic of its own here,
 * so a change in behaviour belongs in the base class and a change of numbers or names here.
 */
import { MsgCMD } from '../../../core/events.ts';
import { register } from '../../../core/registry.ts';
import { USEIngotMsg } from '../../../game/bag/gains/USEIngotMsg.ts';
import { itemType } from '../../../game/bag/items/itemType.ts';
import { OrderType } from '../../../game/common/orders.ts';
import { PointsPassService } from '../../../game/offers/pointsPass/PointsPassService.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';

/** The pass of the staged trial, whose levels bring its points. */
export class PenglaiWarMakesService extends PointsPassService {
  constructor() {
    // The pass views read priceSetting back through kind and listen for the two messages under
    // events, so those have to be changed together with them.
    super({
      view: 'PenglaiWarMakesUi',
      feature: 275,
      activity: ActivityCMD.PENGLAIWARMAKES,
      table: 'activityWarmakesQimenConfig',
      item: itemType.trialPass,
      commands: { state: 33701, claim: 33703, points: 33702 },
      orderType: OrderType.penglaiPass,
      awardSetting: 'warmakes_qimen_award',
      priceSetting: 'activity_warmakes_qimen_topup',
      // Ours: what a purchase of points brings, and what it costs.
      pointsSettings: ['warmakes_qimen_points', 'warmakes_qimen_points_price'],
      reasons: { claim: USEIngotMsg.PENGLAIWARMAKES_ADD, points: USEIngotMsg.PENGLAIWARMAKES_BUY },
      events: { loaded: MsgCMD.PLWARMAK_MSG, changed: MsgCMD.PLWARMAK_RSH },
    });
  }
}
register('PenglaiWarMakesService', PenglaiWarMakesService);
