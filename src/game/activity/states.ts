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

/** By activity type, the fields that a run's later pushes may leave out. A 0 in them isn't taken. */
const omitted = new Map<number, readonly string[]>();

/** The fields of a push without those that it has left out. */
export const newsIn = (push: object, activityType = 0): object =>
  Object.fromEntries(
    Object.entries(push).filter(([field, value]) => value || !omitted.get(activityType)?.includes(field)),
  );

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
  mayBeOmitted: readonly (keyof Replies[Command] & string)[] = [],
): void {
  defaultData[activityType] = defaults;
  omitted.set(activityType, mayBeOmitted);
  takeActivityPush(command);
}
