import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { offerSmallActivity } from '../../../ui/offers.ts';
import { restoreFit } from './screenFit.ts';
import './SetUser.ts';
import './SetUserBack.ts';
import './SetUserChange.ts';
import './SetUserName.ts';
import './SetUserService.ts';

offerSmallActivity(ActivityCMD.YIJIANFANKUI, 'SetUserService');
restoreFit();
