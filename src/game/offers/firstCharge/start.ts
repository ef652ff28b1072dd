/*
 * Connects the gifts for the first payments to the game: their entrance among the activities,
 * their push and the refresh after an order.
 */
import { getInstance } from '../../../core/registry.ts';
import { takePush } from '../../../login/loginPushes.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { offerSmallActivity } from '../../../ui/offers.ts';
import { afterOrder } from '../../common/orders.ts';

offerSmallActivity(ActivityCMD.SHOU_CHONG, 'FirstChargeService');
takePush(1000255, 'FirstChargeService', 'getMsgCall1');
// Without `isShow` an order refreshes the red points, but queues no pop-up.
afterOrder('firstCharge', () => getInstance('FirstChargeService').getMsg());
