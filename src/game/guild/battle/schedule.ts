/** When the guilds fight, by the client's clock. */
import { timeToHour, weekday } from '../../../core/calendar.ts';

/** Weekdays; 1 is Monday. */
export const openDay: readonly number[] = [1, 3, 5];
/** Hours of such a day. */
export const battleHours = { from: 12, to: 20 } as const;
/** At this hour of a battle day, the chests of the battle before are gone. */
export const delBoxTime = 12;
export const ATTACKS_A_DAY = 2;

/** The weekday of the battle after this day's. */
export const nextDay = (time: number): number => openDay.find((day) => day > weekday(time)) ?? openDay[0]!;

/** None: there is no battle on this day. */
export type Phase = 'none' | 'before' | 'open' | 'over';

export function phaseAt(time: number): Phase {
  if (!openDay.includes(weekday(time))) return 'none';
  if (timeToHour(time, battleHours.from) > 0) return 'before';
  return timeToHour(time, battleHours.to) > 0 ? 'open' : 'over';
}
