import { takePush } from '../../../login/loginPushes.ts';

takePush(1000309, 'ChatBubbleService');
takePush(1000310, 'SelfAvaterBorderService');
