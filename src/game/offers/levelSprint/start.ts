/*
 * Hooks the level sprint into the game when the module is loaded: its page, its initial state, a
 * push for lucky notices and a way that leads to it. GradeSprintService does the work.
 */
import { getInstance } from '../../../core/registry.ts';
import { takePush } from '../../../login/loginPushes.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { offerActivityPage } from '../../../ui/offers.ts';
import { keepActivityState } from '../../activity/states.ts';
import { addWay } from '../../bag/pack/ways.ts';
import { openFirstOf } from '../../city/places.ts';
import { TaskDataMsg } from '../../common/conditions.ts';
import { followTaskFeed } from '../../task/feed.ts';
import { TO_SPRINT } from './GradeSprintService.ts';

offerActivityPage(ActivityCMD.DENGJICHONGCI, 'GradeSprintService');
keepActivityState(ActivityCMD.DENGJICHONGCI, 31805, { award: [], awardIdMsg: '' });
takePush(31807, 'GradeSprintService', 'luckNotice');
addWay(TO_SPRINT, () => openFirstOf(ActivityCMD.DENGJICHONGCI));
followTaskFeed((condition) => {
  // The feed reports other conditions too, and only the player's level concerns this service.
  if (condition === TaskDataMsg.USER_LV) getInstance('GradeSprintService').levelRisen();
});
