/*
 * Connects the passes and packs to the rest of the game when it is loaded. Each offer names its
 * page and service, and paid orders, pushes, task progress and item counts are then led to that
 * service. The services are fetched inside the callbacks, so they are looked up when something
 * happens and not while this code runs.
 */
import { getInstance2 } from '../../core/registry.ts';
import { keepActivityState } from '../../game/activity/states.ts';
import { countItems } from '../../game/bag/items/holdings.ts';
import { itemType } from '../../game/bag/items/itemType.ts';
import { addWay } from '../../game/bag/pack/ways.ts';
import { openFirstOf } from '../../game/city/places.ts';
import { loadOnceOpen } from '../../game/common/loadOnceOpen.ts';
import { OrderType, onOrderDone } from '../../game/common/orders.ts';
import { openTrial } from '../../game/secretrealm/hub/trials.ts';
import { followTaskFeed } from '../../game/task/feed.ts';
import { takePush } from '../../login/loginPushes.ts';
import { ActivityCMD as A } from '../../ui/activity/ActivityCMD.ts';
import { offerActivityPage } from '../../ui/offers.ts';

// ---- passes

offerActivityPage(A.PENGLAIWARMAKES, 'PenglaiWarMakesService', 'PenglaiWarMakes/page', 'PenglaiWarMakes/pageTitle.png');
// The first function tells whether the pass can be opened, the second loads its state.
loadOnceOpen(
  () => getInstance2('PenglaiWarMakesService').isCanOpen(),
  () => getInstance2('PenglaiWarMakesService').getMsg(),
);
onOrderDone(OrderType.penglaiPass, ({ order }) => getInstance2('PenglaiWarMakesService').buyOkHandler(order));
// The points of this pass pose as an item: its count is read from the service, and a change is
// passed on as a difference, not as a new total.
countItems(itemType.trialPass, {
  count: () => getInstance2('PenglaiWarMakesService').exp,
  change: (_, by) => getInstance2('PenglaiWarMakesService').addPoints(by),
});

// Each number stands for a way to obtain something and is tied to the place that it opens.
addWay(4102, () => openTrial('stagedTrial'));
addWay(4103, () => openFirstOf(A.YINGJIEWARMAKES));
addWay(4108, () => openFirstOf(A.DABIAOJIANGLI));
offerActivityPage(A.YINGJIEWARMAKES, 'YingJieWarMakesService');
// The state before the server has sent one: no records, no points, not bought. Claimed awards are
// kept as text here, hence the empty strings.
keepActivityState(A.YINGJIEWARMAKES, 22001, {
  taskRecord: [],
  taskNum: [],
  exp: 0,
  awardRecord: '',
  supAwardRecord: '',
  isBuy: 0,
  buyExpCount: 0,
});
// This pass belongs to a run of an activity, so its handler needs the activity's id, where the
// trial pass takes the order itself.
onOrderDone(OrderType.heroPass, ({ activityId }) =>
  getInstance2('YingJieWarMakesService').buyOkHandlerByYJ(activityId),
);
followTaskFeed((condition, num) => getInstance2('YingJieWarMakesService').tasks.count(condition, num));
// Same arrangement as for the trial pass, with heldExp as the count.
countItems(itemType.heroPass, {
  count: () => getInstance2('YingJieWarMakesService').heldExp,
  change: (_, by) => getInstance2('YingJieWarMakesService').setYJExp(by),
});

// ---- packs

offerActivityPage(A.MATERIALGIFT, 'MaterialGiftService', 'MaterialGift/page', 'MaterialGift/pageTitle.png');
// Binds the push with this number to the service by name.
takePush(1000325, 'MaterialGiftService');
onOrderDone(OrderType.materialPack, ({ id }) => getInstance2('MaterialGiftService').materialBuyOkHandler(id));

offerActivityPage(A.MATERIALGIFTKIT, 'MaterialGiftKitService', 'MaterialGiftKit/page', 'MaterialGiftKit/pageTitle.png');
takePush(33837, 'MaterialGiftKitService');
onOrderDone(OrderType.materialKit, ({ id }) => getInstance2('MaterialGiftKitService').buyOkHandler(id));

offerActivityPage(A.DIRECT_GIFT, 'PurchaseGiftService');
keepActivityState(A.DIRECT_GIFT, 33550, { buyRecordMap: [], extraAwardRecordSet: [] });
// The handler takes the pack first and the activity second, the reverse of the order in which they
// are unpacked here.
onOrderDone(OrderType.directGift, ({ activityId, id }) =>
  getInstance2('PurchaseGiftService').buyOkHandler(id, activityId),
);
