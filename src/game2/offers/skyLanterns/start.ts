/*
 * Hooks the sky lanterns into the game: their page, their stored state with its empty starting
 * values, the login and the feed of task progress, which goes on to the service.
 */
import { getInstance2 } from '../../../core/registry.ts';
import { keepActivityState } from '../../../game/activity/states.ts';
import { followTaskFeed } from '../../../game/task/feed.ts';
import { takeLogin } from '../../../login/loginPushes.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { offerActivityPage } from '../../../ui/offers.ts';

offerActivityPage(ActivityCMD.XUYUANTIANDENG, 'VotiveSkyLanternService');
keepActivityState(ActivityCMD.XUYUANTIANDENG, 33547, { taskMap: [], skyLanternRecord: [], resetNum: 0 });
// Fetching the service is the whole purpose here; the result is dropped.
takeLogin(() => void getInstance2('VotiveSkyLanternService'));
followTaskFeed((condition, num) => getInstance2('VotiveSkyLanternService').setTaskSpeed(condition, num));
