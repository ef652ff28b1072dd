/*
 * Ties the activity type to its page service and to message 1000425, which brings the hero's id.
 */
import { keepActivityState } from '../../../game/activity/states.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { offerActivityPage } from '../../../ui/offers.ts';

offerActivityPage(ActivityCMD.NEWCARDTAST, 'NewCardTastService');
keepActivityState(ActivityCMD.NEWCARDTAST, 1000425, { heroId: 0 });
