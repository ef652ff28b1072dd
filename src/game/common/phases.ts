/** What goes through phases by the clock, such as a contest's day of betting, fights and rest. */
import { startOfDay, timeToHour, weekday } from '../../core/calendar.ts';
import { playerData } from '../../core/playerData.ts';

/**
 * Phases in their order, each with the hour at which it ends and the next begins, counted from a midnight: 21.5 is half
 * past nine in the evening, 36 the noon of the next day.
 */
export type Schedule<Phase> = readonly (readonly [phase: Phase, until: number])[];

export interface PhaseNow<Phase> {
  phase: Phase;
  /** In ms. */
  end: number;
}

/**
 * The phase that a time lies in. Hours count from the midnight of its own day unless `midnight` is given.
 *
 *     phaseAt([['rest', 12], ['bets', 21], ['fights', 21.1], ['rest', 36]], now);
 */
export function phaseAt<Phase>(
  schedule: Schedule<Phase>,
  time: number,
  midnight = startOfDay(time),
): PhaseNow<Phase> | undefined {
  const ends = schedule.map(([phase, until]) => ({ phase, end: hoursAfter(midnight, until) }));
  return ends.find(({ end }) => time < end);
}

/** When the clocks show so many hours after a midnight, also where a day has 23 or 25 hours. */
export const hoursAfter = (midnight: number, hours: number): number => midnight + timeToHour(midnight, hours);

/** The midnight with which a time's week began, for schedules of a week. */
export const startOfWeek = (time: number): number => hoursAfter(time, 24 * (1 - weekday(time)));

/**
 * For the `upDate` of a contest's service: the function tells whether another stage has begun since its last call. At
 * first, and after a change of server, the screens show the stage `first`.
 */
export function stageWatch<Stage>(first: Stage, stageNow: () => Stage): () => boolean {
  const known = playerData(() => ({ stage: first }));
  return () => {
    const stage = stageNow();
    const isNew = stage !== known.stage;
    known.stage = stage;
    return isNew;
  };
}
