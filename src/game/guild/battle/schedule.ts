/** When the guilds fight. */
import { timeToHour, weekday } from '../../../core/calendar.ts';

/** The weekdays with a battle; 1 is Monday. */
export const openDay: readonly number[] = [1, 3, 5];
/** The hours of the battle on these days. */
export const battleHours = { from: 12, to: 20 } as const;
/** The hour of a battle day at which the chests of the last battle are removed. */
export const delBoxTime = 12;
export const ATTACKS_A_DAY = 2;

/** The weekday of the battle after this day's. */
export const nextDay = (time: number): number => openDay.find((day) => day > weekday(time)) ?? openDay[0]!;

/** Where the day's battle is; "none" on a day without one. */
export type Phase = 'none' | 'before' | 'open' | 'over';

export function phaseAt(time: number): Phase {
  if (!openDay.includes(weekday(time))) return 'none';
  if (timeToHour(time, battleHours.from) > 0) return 'before';
  return timeToHour(time, battleHours.to) > 0 ? 'open' : 'over';
}
