import { takePush } from '../../login/loginPushes.ts';
import type { Replies } from '../../schema/types.ts';
import { defaultData } from '../../ui/activity/ActivityCMD.ts';

/** The commands whose record names an activity. */
export type ActivityPush = {
  [C in keyof Replies]: Replies[C] extends { activityId: number } ? C : never;
}[keyof Replies];

/** For `start.ts`: the fields of this push go into the state of the activity that it names. */
export function takeActivityPush(command: ActivityPush): void {
  takePush(command, 'AllActivityService', 'stateCall');
}

/**
 * For `start.ts`: the push that carries the state of a type of activities, and the state with which each run begins.
 * The defaults name every field, so that nothing of an earlier run stays.
 *
 *     keepActivityState(ActivityCMD.HUOYUERENWU, 31935, { ActivitytaskMap: [], ActivityTaskAward: '' });
 */
export function keepActivityState<Command extends ActivityPush>(
  activityType: number,
  command: Command,
  defaults: Omit<Replies[Command], 'activityId'>,
): void {
  defaultData[activityType] = defaults;
  takeActivityPush(command);
}
