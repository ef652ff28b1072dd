/*
 * Connects the lucky wheel to the game on loading: its page, a state whose counts are all 0, and
 * payments, whose price goes to the service.
 */
import { getInstance } from '../../../core/registry.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { offerActivityPage } from '../../../ui/offers.ts';
import { keepActivityState } from '../../activity/states.ts';
import { onPaid } from '../../common/orders.ts';

offerActivityPage(ActivityCMD.LUCKYWHEEL, 'LuckyGuyService');
keepActivityState(ActivityCMD.LUCKYWHEEL, 33118, { num: 0, turntbleNum: 0, costNum: 0 });
onPaid('luckyWheel', ({ price }) => getInstance('LuckyGuyService').buyOkHandler(price));
