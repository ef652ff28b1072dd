import { hooks } from '../../core/hooks.ts';
import { getInstance } from '../../core/registry.ts';
import { TxtContents as T } from '../../core/texts.ts';
import { isAnnounced } from '../../ui/activity/ActivityCMD.ts';

/** The activity that a request names. A fight that was begun in time is reported all the same: the server decides. */
const activityOf = (request: object): number =>
  'activityNum' in request && !('winUserId' in request || 'winner' in request) ? Number(request.activityNum) : 0;

/** Pages and their pop-ups stay open when a run ends, so whatever the player asks for there is looked at here. */
hooks.refusal = (request) => {
  const activityId = activityOf(request);
  if (!activityId || !isAnnounced(activityId)) return undefined;
  return getInstance('AllActivityService').getRunningMsg(activityId) ? undefined : T.huodongyijieshu;
};
