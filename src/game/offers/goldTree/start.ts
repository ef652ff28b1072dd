/*
 * Makes the gold tree known to the activity pages, gives its runs a state that starts with three
 * zeros, and passes the price of payments to `addPay`.
 */
import { getInstance } from '../../../core/registry.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { offerActivityPage } from '../../../ui/offers.ts';
import { keepActivityState } from '../../activity/states.ts';
import { onPaid } from '../../common/orders.ts';

offerActivityPage(ActivityCMD.ZHAOCAISHU, 'GoldTreeService');
keepActivityState(ActivityCMD.ZHAOCAISHU, 31944, { num: 0, goldRecruitNum: 0, userBoxNum: 0 });
onPaid('goldTree', ({ price }) => getInstance('GoldTreeService').addPay(price));
