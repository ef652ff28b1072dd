/** The activities that the server announces. */
import type { ActivityInfo } from '../../../src/schema/types.ts';
import { atLogin, type Counts, type Player, part, refuse } from '../../area.ts';
import { dayNumber, midnightAfter, startOfDay } from '../../server/clock.ts';
import { everyNight } from '../social/mail.ts';

export interface Run {
  /** Selects the activity's rows in the tables. */
  version?: number | ((player: Player) => number);
  /** Days from its opening to the stand-in's start; below 0 it opens later. It never opens before the server does. */
  daysAgo?: number;
  /** How many days the activity lasts. */
  days?: number;
  /** Without this, only the veteran hears of the activity: a beginner's first days are balanced. */
  isFor?(player: Player): boolean;
}
export const everyone = (): boolean => true;

const runs = new Map<number, Run>();

/** Players hear of the activity at their login. `activityId` is the id of its row in `activityConfig`. */
export function announce(activityId: number, run: Run = {}): void {
  if (runs.has(activityId)) throw new Error(`Two areas announce the activity ${activityId}`);
  runs.set(activityId, run);
}

/** When the operator has ended activities before their time, by their ids. */
const endedEarly = part('ended activities', (): Record<number, number> => ({}));
export function endRun(player: Player, activityId: number): void {
  endedEarly(player)[activityId] = player.now - 1;
  player.push(1000399, { activityId, signId: activityId });
}

function recordOf(player: Player, activityId: number, { version = 1, daysAgo = 0, days = 7 }: Run): ActivityInfo {
  const startTime = Math.max(midnightAfter(player.clock.start, -daysAgo), startOfDay(player.serverOpenTime));
  const overTime = endedEarly(player)[activityId] ?? midnightAfter(startTime, days) - 1;
  return {
    activityId,
    signId: activityId,
    version: typeof version === 'function' ? version(player) : version,
    isPublic: 1,
    isServer: 0,
    startTime,
    realStartTime: startTime,
    overTime,
  };
}

const isFor = (player: Player, run: Run): boolean => run.isFor?.(player) ?? player.isVeteran;

const announcedTo = (player: Player): ActivityInfo[] =>
  [...runs].filter(([, run]) => isFor(player, run)).map(([id, run]) => recordOf(player, id, run));

function runningNow(player: Player, activityId: number): ActivityInfo | undefined {
  const run = runs.get(activityId);
  if (!run || !isFor(player, run)) return undefined;
  const record = recordOf(player, activityId, run);
  return record.realStartTime <= player.now && player.now <= record.overTime ? record : undefined;
}
export const isRunning = (player: Player, activityId: number): boolean => runningNow(player, activityId) !== undefined;

/** The record of an activity that is open now; otherwise the request is refused. */
export function openRun(player: Player, activityId: number): ActivityInfo {
  return runningNow(player, activityId) ?? refuse('活动未开启');
}

/** Which day of the activity it is, from 1 on. */
export const dayOfRun = (player: Player, activityId: number): number =>
  dayNumber(openRun(player, activityId).startTime, player.now);

/** For `mailAward`: the last moment of an activity. */
export const atEndOf =
  (activityId: number) =>
  (midnight: number, player: Player): number[] => {
    const run = runs.get(activityId);
    const endsThen = run && isFor(player, run) && startOfDay(recordOf(player, activityId, run).overTime) === midnight;
    return endsThen ? everyNight(midnight) : [];
  };

atLogin(1000248, (player) => ({ userActivityList: announcedTo(player) }), 'early');

/** When the present run of an activity has begun, in ms; 0 for what isn't announced. */
export function startOfRun(player: Player, activityId: number): number {
  const run = runs.get(activityId);
  return run ? recordOf(player, activityId, run).startTime : 0;
}

/** A player's state in an announced activity; it begins anew with each run. */
export function ofRun<State extends object>(
  activityId: number,
  fresh: (player: Player) => State,
): (player: Player) => State {
  return (player) => {
    const { startTime } = recordOf(player, activityId, runs.get(activityId) ?? {});
    return player.part(`activity ${activityId} from ${startTime}`, fresh);
  };
}

/** The counts as a list, the form in which replies about an activity have them. */
export const entriesOf = (counts: Counts): { key: string; value: number }[] =>
  Object.entries(counts).map(([key, value]) => ({ key, value }));
