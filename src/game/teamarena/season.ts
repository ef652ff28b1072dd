/** The calendar of the team arena: three weeks of days for forming teams, for matches and for rest. */
import { DAY, dateOf, HOUR, startOfDay, weekday } from '../../core/calendar.ts';

export const period = { none: 0, forming: 1, match: 2, rest: 3, off: 4 } as const;
export type Period = (typeof period)[keyof typeof period];

const { none, forming, match, rest, off } = period;

const WEEKS: readonly (readonly Period[])[] = [
  [forming, forming, match, rest, match, rest, match],
  [match, rest, match, rest, match, rest, match],
  [match, rest, match, rest, match, rest, match],
];
const [MONDAY, WEDNESDAY, SUNDAY] = [1, 3, 7];
const DAY_BEGINS = 5;
const LAST_HOUR = 23;
const WEEK = 7 * DAY;

/** The week of the season, from 1 to 3. Any other number lies outside the season. */
export const weekOf = (start: number, now: number): number => Math.floor((now - start) / WEEK) + 1;

export function periodAt(start: number, now: number): Period {
  const [week, day, hour] = [weekOf(start, now), weekday(now), dateOf(now).hour];
  if (week === 1 && day === MONDAY && hour < DAY_BEGINS) return off;
  if (week === 1 && day === WEDNESDAY && hour < DAY_BEGINS) return forming;
  if (week === WEEKS.length && day === SUNDAY && hour >= LAST_HOUR) return off;
  return WEEKS[week - 1]?.[day - 1] ?? none;
}

/** When the first matches begin. */
export const firstMatch = (start: number): number => start + 2 * DAY + DAY_BEGINS * HOUR;

/** When the matches of a day end: at midnight, and on the last day an hour before. */
export function endOfMatchDay(start: number, now: number): number {
  const isLast = weekOf(start, now) === WEEKS.length && weekday(now) === SUNDAY;
  return startOfDay(now) + (isLast ? LAST_HOUR * HOUR : DAY);
}

/** Whether these are the season's last three days, when teams can't change any more because the awards are near. */
export const isLast3Days = (end: number, now: number): boolean => now >= end - 3 * DAY && now < end;
