/*
 * Importing this module is enough to offer GongLueService as a small activity.
 */
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { offerSmallActivity } from '../../../ui/offers.ts';

offerSmallActivity(ActivityCMD.GONGLUE, 'GongLueService');
