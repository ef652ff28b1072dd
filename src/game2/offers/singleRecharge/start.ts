/*
 * Offers the page of the single payments, keeps their state with empty counts to begin with, and
 * has each paid order counted by its price.
 */
import { getInstance2 } from '../../../core/registry.ts';
import { keepActivityState } from '../../../game/activity/states.ts';
import { onPaid } from '../../../game/common/orders.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { offerActivityPage } from '../../../ui/offers.ts';

offerActivityPage(ActivityCMD.DBCZ, 'DBCZService');
keepActivityState(ActivityCMD.DBCZ, 1000386, { recordMap: [], payMsgMap: [] });
onPaid('singleRecharge', ({ price }) => getInstance2('DBCZService').addNum(price));
