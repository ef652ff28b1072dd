import { getInstance } from '../../core/registry.ts';
import { takePush } from '../../login/loginPushes.ts';
import { afterOrder, onPaid } from './orders.ts';

takePush(888888, 'Pay', 'succeededCall');
takePush(88888888, 'Pay', 'dijinquanCall');
takePush(1000388, 'Pay', 'call1000388');
takePush(1000389, 'Pay', 'call1000389');
takePush(1000390, 'Pay', 'getPaySum');
takePush(1100133, 'Pay', 'takeFirstCharge');

onPaid('dailyRecord', ({ price }) => getInstance('Pay').addPaidToday(price));
afterOrder('avatarFrames', () => getInstance('SelfAvaterBorderService').getMsg());
