/*
 * Ties five server pushes to the marriage service and registers the place 'marriage' with its
 * opener and its red check, both of which look up their control only when called.
 */
import { getInstance } from '../../../core/registry.ts';
import { takePush } from '../../../login/loginPushes.ts';
import { leadTo } from '../../city/places.ts';

takePush(1000226, 'MarriageService', 'packetCountCall');
takePush(1000227, 'MarriageService');
takePush(3800001, 'MarriageService', 'marriageNotice');
takePush(3800002, 'MarriageService', 'marriageListenerCall');
takePush(3800003, 'MarriageService', 'levelListenerCall');

leadTo(
  'marriage',
  () => getInstance('ViewControl').addPanel('MarriageControl'),
  () => getInstance('MarriageControl').redHandler(),
);
