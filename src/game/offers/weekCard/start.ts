/*
 * Runs on import: it puts the activity among the small offers, keeps its starting state, and
 * passes finished orders for the three products to `WeeksCardService`.
 */
import { getInstance } from '../../../core/registry.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { offerSmallActivity } from '../../../ui/offers.ts';
import { keepActivityState } from '../../activity/states.ts';
import { onOrderDone } from '../../common/orders.ts';
import { cards, products } from './products.ts';

offerSmallActivity(ActivityCMD.WEEKSCARD, 'WeeksCardService');
keepActivityState(ActivityCMD.WEEKSCARD, 31834, {
  blackWeekCardLoginDay1: 0,
  blackWeekCardLoginDay2: 0,
  blackWeekCardGetSet1: [],
  blackWeekCardGetSet2: [],
  getAwardMsg: '',
});
for (const card of cards) {
  onOrderDone(products[card].orderType, ({ activityId, order }) =>
    getInstance('WeeksCardService').buyOkHandler(order, activityId, card),
  );
}
// Product 3 pays once as a pack, so its handler passes on neither the order nor a card number.
onOrderDone(products[3].orderType, ({ activityId }) => getInstance('WeeksCardService').packBought(activityId));
