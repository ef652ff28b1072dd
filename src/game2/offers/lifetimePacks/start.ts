/*
 * Hooks the lifetime packs up to the rest of the game as soon as it is loaded.
 */
import { getInstance2 } from '../../../core/registry.ts';
import { keepActivityState } from '../../../game/activity/states.ts';
import { TaskDataMsg } from '../../../game/common/conditions.ts';
import { OrderType, onOrderDone } from '../../../game/common/orders.ts';
import { followTaskFeed } from '../../../game/task/feed.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { offerSmallActivity } from '../../../ui/offers.ts';

offerSmallActivity(ActivityCMD.LIFELONG, 'ActivityLifeLongService');
keepActivityState(ActivityCMD.LIFELONG, 33704, { buyRecord: [] });
// Paid packs are counted here, free ones in buyFreeCall; both end in the same handler.
onOrderDone(OrderType.lifetimePack, ({ id, activityId }) =>
  getInstance2('ActivityLifeLongService').lifeLongbuyOkHandler(id, activityId),
);
// A higher level can unlock a free pack, so the dots are checked again.
followTaskFeed((condition) => {
  if (condition === TaskDataMsg.USER_LV) getInstance2('ActivityLifeLongService').lifeLongRedPoint();
});
