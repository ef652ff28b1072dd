/*
 * Registers the lantern page, the empty state that its runs start from, and the push of new wins,
 * which goes to recordRefresh.
 */
import { takePush } from '../../../login/loginPushes.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { offerActivityPage } from '../../../ui/offers.ts';
import { keepActivityState } from '../../activity/states.ts';

offerActivityPage(ActivityCMD.XUYUANDENG, 'XuYuanDengService');
keepActivityState(ActivityCMD.XUYUANDENG, 33129, { xuyuanValue: [], xuYuanTakeOutRecord: [], xuYuanAward: [] });
takePush(600603, 'XuYuanDengService', 'recordRefresh');
