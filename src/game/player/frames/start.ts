import { takePush } from '../../../login/loginPushes.ts';
import './AttributeService.ts';
import './ChatBubbleService.ts';
import './SelfAvaterBorder.ts';
import './SelfAvaterBorderService.ts';

takePush(1000309, 'ChatBubbleService');
takePush(1000310, 'SelfAvaterBorderService');
