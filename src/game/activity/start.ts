/*
 * Wires the activities into the rest of the game when the module is loaded. For each activity type
 * it offers a page, names the command that carries its state along with the starting values, and
 * where needed adds a jump target, an order handler or a task feed. The callbacks look their
 * service up when they are called, not while the module loads.
 */
import { getInstance } from '../../core/registry.ts';
import { takePush } from '../../login/loginPushes.ts';
import { ActivityCMD } from '../../ui/activity/ActivityCMD.ts';
import { offerActivityPage } from '../../ui/offers.ts';
import { addWay } from '../bag/pack/ways.ts';
import { openFirstOf } from '../city/places.ts';
import { OrderType, onOrderDone } from '../common/orders.ts';
import { followTaskFeed } from '../task/feed.ts';
import { keepActivityState } from './states.ts';
import { TREASURE_LINK } from './treasure/notice.ts';

takePush(1000248, 'AllActivityService');
takePush(1000324, 'AllActivityService', 'addNewActivity');
takePush(1000399, 'AllActivityService', 'initActivityRed');
takePush(600601, 'DrawNews');

offerActivityPage(ActivityCMD.TREASURE, 'ActivTreasureService');
addWay(TREASURE_LINK, () => openFirstOf(ActivityCMD.TREASURE));
// The defaults name each field of the state except the activity's id, so a new run starts without
// leftovers. No call here lists fields that may be omitted, so zeros and empty texts in a push are
// kept as news.
keepActivityState(ActivityCMD.TREASURE, 31922, {
  treasureLuck: 0,
  integral: 0,
  integralAward: '',
  taskMap: [],
  taskAward: '',
});

offerActivityPage(ActivityCMD.TREASURE_SHOP, 'ActivTreaShopService');
addWay(1501, () => openFirstOf(ActivityCMD.TREASURE_SHOP));
keepActivityState(ActivityCMD.TREASURE_SHOP, 31924, { msg: [] });
// The order itself names its activity, so the purchase is booked there whatever page is open by
// then.
onOrderDone(OrderType.treasureShop, ({ activityId, id }) =>
  getInstance('ActivTreaShopService').buyOkHandler(activityId, id),
);

offerActivityPage(ActivityCMD.ACTIVITYRANK, 'ActivityRankService');
keepActivityState(ActivityCMD.ACTIVITYRANK, 33171, { firstMsg: '' });

offerActivityPage(ActivityCMD.ACTIVITYRANKGIFT, 'ActivityRankGiftService');
keepActivityState(ActivityCMD.ACTIVITYRANKGIFT, 33172, { countMsg: [] });
// Ours: a pack for money counts at once. The pushed state, which may come later, has the same count.
onOrderDone(OrderType.rankGift, ({ activityId, id }) =>
  getInstance('ActivityRankGiftService').buyOkHandler(activityId, id),
);

offerActivityPage(ActivityCMD.SHUANGZHOULIBAO, 'ActivityWeekDoubleService');
keepActivityState(ActivityCMD.SHUANGZHOULIBAO, 31870, { weekDoubleGetMsgH: '', weekDoubleGetMsgZ: '' });
// Both tiers end in the same handler, which learns only the activity and not which tier was
// bought.
for (const tier of [OrderType.weekDoubleLuxury, OrderType.weekDoubleSupreme]) {
  onOrderDone(tier, ({ activityId }) => getInstance('ActivityWeekDoubleService').buyOkHandler(activityId));
}

offerActivityPage(ActivityCMD.HUOYUERENWU, 'ActivityTaskService');
// The task map starts empty, and feed reports only change entries that exist. Progress therefore
// starts moving once the server has sent the entries.
keepActivityState(ActivityCMD.HUOYUERENWU, 31935, { ActivitytaskMap: [], ActivityTaskAward: '' });
followTaskFeed((condition, num) => getInstance('ActivityTaskService').setTsakSpeed(condition, num));

offerActivityPage(ActivityCMD.DENGLUJIANGLI, 'ActivityLogAwardService');
addWay(1502, () => openFirstOf(ActivityCMD.DENGLUJIANGLI));
keepActivityState(ActivityCMD.DENGLUJIANGLI, 31990, { loginDay: 0, awardMsg: '' });

offerActivityPage(ActivityCMD.YINGXIONGDINGZHI, 'CustomizeService');
keepActivityState(ActivityCMD.YINGXIONGDINGZHI, 33140, { customizeCount: 0, freeTime: 0, num: 0, count: 0 });
