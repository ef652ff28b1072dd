/*
 * Wires WISH_GIFT up as the module loads: its activity page, its kept state and the handling of
 * finished orders.
 */
import { getInstance2 } from '../../../core/registry.ts';
import { keepActivityState } from '../../../game/activity/states.ts';
import { OrderType, onOrderDone } from '../../../game/common/orders.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { offerActivityPage } from '../../../ui/offers.ts';

offerActivityPage(ActivityCMD.WISH_GIFT, 'WishGiftService');
keepActivityState(ActivityCMD.WISH_GIFT, 1000361, { count: 0, freeAwardRecord: [], recordMap: [] });
// The service is looked up inside the callback, when an order is done, not while the module loads.
onOrderDone(OrderType.wishGift, ({ id, activityId }) =>
  getInstance2('WishGiftService').buyOkHandlerByWG(id, activityId),
);
