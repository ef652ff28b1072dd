/*
 * Sets up the LUCKYCAPSULE activity as a side effect of being imported: its page, the blank state
 * of a run, the handler of a server push, and the way from CAPSULE_LINK to the activity.
 */
import { takePush } from '../../../login/loginPushes.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { offerActivityPage } from '../../../ui/offers.ts';
import { keepActivityState } from '../../activity/states.ts';
import { addWay } from '../../bag/pack/ways.ts';
import { openFirstOf } from '../../city/places.ts';
import { CAPSULE_LINK } from './LuckyGashaponService.ts';

offerActivityPage(ActivityCMD.LUCKYCAPSULE, 'LuckyGashaponService');
keepActivityState(ActivityCMD.LUCKYCAPSULE, 33110, { awardPondTime: 0, awardPondNumber: 0, awardRecord: [] });
takePush(888997, 'LuckyGashaponService', 'luckNotice');
addWay(CAPSULE_LINK, () => openFirstOf(ActivityCMD.LUCKYCAPSULE));
