/** What time brings: refilled action points, and the taken cities' material. The stand-in counts with this, too. */

import { dateOf, dayNumber, HOUR, MINUTE } from '../../../core/calendar.ts';
import { clamp } from '../../../core/clamp.ts';

const NOON = 12;
const halfDays = (time: number): number => 2 * dayNumber(0, time) + (dateOf(time).hour >= NOON ? 1 : 0);

/** Action points are refilled at noon and at midnight, but no longer in the moment in which the siege ends. */
export const refillsBetween = (from: number, to: number, siegeEnd = Number.POSITIVE_INFINITY): number =>
  Math.max(0, halfDays(Math.min(to, siegeEnd - 1)) - halfDays(from));

export const startOfHour = (time: number): number => time - dateOf(time).minute * MINUTE - (time % MINUTE);

export interface HeldCity {
  /** When the city was taken, in ms. */
  since: number;
  /** The material that the city yields in an hour. */
  num: number;
}
export interface IncomeHour {
  /** The end of the hour, in ms. */
  time: number;
  num: number;
}

/** The income of the hour that ends at `time`. A city's first hour brings only a share. Each share is rounded down. */
const incomeAt = (time: number, cities: readonly HeldCity[]): number =>
  cities.reduce((sum, { since, num }) => sum + Math.floor(num * clamp((time - since) / HOUR, 0, 1)), 0);

/** The full hours that have ended after `from`, up to `to`, and have brought income. */
export function incomeBetween(cities: readonly HeldCity[], from: number, to: number): IncomeHour[] {
  const hours: IncomeHour[] = [];
  for (let time = startOfHour(from) + HOUR; time <= to; time += HOUR) {
    const num = incomeAt(time, cities);
    if (num) hours.push({ time, num });
  }
  return hours;
}

/** Since when the income adds up: since it was last collected, or the first city was taken; 0 without a city. */
export const incomeStart = (cities: readonly HeldCity[], collected: number): number =>
  cities.length ? Math.max(collected, Math.min(...cities.map(({ since }) => since))) : 0;
