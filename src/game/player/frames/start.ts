/*
 * Hands two server pushes, and the bubble worn at login, to their services.
 */
import { getInstance } from '../../../core/registry.ts';
import { takeLogin, takePush } from '../../../login/loginPushes.ts';

takePush(1000309, 'ChatBubbleService');
takePush(1000310, 'SelfAvaterBorderService');
takeLogin((user) => getInstance('ChatBubbleService').setUseId(user.dressBubble));
