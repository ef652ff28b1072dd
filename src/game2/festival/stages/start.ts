/*
 * Enters the festival service as the page of its activity and hands it the reports of the task
 * feed.
 */
import { getInstance2 } from '../../../core/registry.ts';
import { followTaskFeed } from '../../../game/task/feed.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { offerActivityPage } from '../../../ui/offers.ts';

offerActivityPage(ActivityCMD.DW, 'ActivityDWService');
// The service is looked up when a report comes, not when this line runs.
followTaskFeed((condition, num) => getInstance2('ActivityDWService').count(condition, num));
