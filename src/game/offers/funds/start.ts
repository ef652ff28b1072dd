/*
 * Links the seven fund to the tabs, the kept activity states and the orders. The service is looked
 * up only when such an order is done, which then passes on its activity id.
 */
import { getInstance } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { offerSubTab } from '../../../ui/offers.ts';
import { keepActivityState } from '../../activity/states.ts';
import { OrderType, onOrderDone } from '../../common/orders.ts';

offerSubTab(ActivityCMD.SEVEN_FUND, 'SevenFundService', T.SEVEN_FUND);
keepActivityState(ActivityCMD.SEVEN_FUND, 31810, { weekFundAward: '', condition: false });
onOrderDone(OrderType.sevenFund, ({ activityId }) => getInstance('SevenFundService').buyOkHandler(activityId));
