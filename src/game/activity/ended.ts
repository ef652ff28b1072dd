import { hooks } from '../../core/hooks.ts';
import { getInstance } from '../../core/registry.ts';
import { TxtContents as T } from '../../core/texts.ts';
import { isAnnounced } from '../../ui/activity/ActivityCMD.ts';

/** The activity that a request names; 0 for reports of fights, which are always sent: the server judges them. */
const activityOf = (request: object): number =>
  'activityNum' in request && !('winUserId' in request || 'winner' in request) ? Number(request.activityNum) : 0;

/** Refuses requests about an activity that has ended, because its pages and pop-ups stay open. */
hooks.refusal = (request) => {
  const activityId = activityOf(request);
  if (!activityId || !isAnnounced(activityId)) return undefined;
  return getInstance('AllActivityService').getRunningMsg(activityId) ? undefined : T.huodongyijieshu;
};
