/*
 * Offers the activity page of the merge gifts, keeps their state with an empty claim record to
 * begin with, and lets way 4105 open the first such activity.
 */
import { keepActivityState } from '../../../game/activity/states.ts';
import { addWay } from '../../../game/bag/pack/ways.ts';
import { openFirstOf } from '../../../game/city/places.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { offerActivityPage } from '../../../ui/offers.ts';

offerActivityPage(ActivityCMD.SERVER_INTEGRATE_SIGN, 'ServerIntegrateSignService');
keepActivityState(ActivityCMD.SERVER_INTEGRATE_SIGN, 31873, { mergeSignAward: '' });
addWay(4105, () => openFirstOf(ActivityCMD.SERVER_INTEGRATE_SIGN));
