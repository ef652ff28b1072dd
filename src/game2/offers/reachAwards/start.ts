/*
 * Offers the page of the reach awards, keeps their state with no counts and no claims to begin
 * with, and passes the reports of the task feed on to the service.
 */
import { getInstance2 } from '../../../core/registry.ts';
import { keepActivityState } from '../../../game/activity/states.ts';
import { followTaskFeed } from '../../../game/task/feed.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { offerActivityPage } from '../../../ui/offers.ts';

offerActivityPage(ActivityCMD.DABIAOJIANGLI, 'ActivityReachService');
keepActivityState(ActivityCMD.DABIAOJIANGLI, 33585, { typeMap: [], awardRecord: '' });
followTaskFeed((condition, num) => getInstance2('ActivityReachService').setDBJLTsakSpeed(condition, num));
