/*
 * Ties the activity's page to its service and hands two server pushes to methods of that service.
 */
import { takePush } from '../../../login/loginPushes.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { offerActivityPage } from '../../../ui/offers.ts';

offerActivityPage(ActivityCMD.FOURFOOD, 'FourFoodService');
takePush(33740, 'FourFoodService', 'giveSockeCall');
takePush(33741, 'FourFoodService', 'getSockeCall');
