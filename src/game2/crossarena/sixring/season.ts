/** The times of a season, and the boxes for a day's challenges: plain functions on plain numbers. */
import { DAY, timeToHour } from '../../../core/calendar.ts';

/** From the start of one season to the start of the next. */
export const SEASON_STEP = 14 * DAY;

/** How many days of a season are fought where the server doesn't say it. */
export const DAYS = 13;

/** Ours: the server's numbers stand in the settings `six_ring_season_days` and `six_ring_fight_hours`. */
export interface SeasonRules {
  /** How many days of a season are fought. The rest is for settling it. */
  days: number;
  /** Each day's first hour for challenges, and the hour at which they end. */
  hours: readonly [from: number, to: number];
}

export const endOfSeason = (start: number, { days }: SeasonRules): number => start + days * DAY;

/** The season that comes next: the one told of, while it hasn't begun. */
export const nextStart = (start: number, now: number): number => (now >= start ? start + SEASON_STEP : start);

const isInSeason = (start: number, now: number, rules: SeasonRules): boolean =>
  start > 0 && now >= start && now < endOfSeason(start, rules);

/** Whether challenges are allowed. */
export const mayFight = (start: number, now: number, rules: SeasonRules): boolean =>
  isInSeason(start, now, rules) && timeToHour(now, rules.hours[0]) <= 0 && timeToHour(now, rules.hours[1]) > 0;

/** Where the boxes stand on the bar. */
const STOPS = [95, 223, 360] as const;

/** How wide the bar of the boxes is filled. It stays empty up to the first one. */
export function barWidth(count: number, goals: readonly number[]): number {
  const last = goals.at(-1) ?? 0;
  if (count >= last) return last ? STOPS[2] : 0;
  const next = goals.findIndex((goal) => count <= goal);
  if (next < 1) return count > 0 && count === goals[0] ? STOPS[0] : 0;
  const [from, to] = [goals[next - 1]!, goals[next]!];
  const [left, right] = [STOPS[next - 1] ?? 0, STOPS[next] ?? STOPS[2]];
  return left + ((right - left) * (count - from)) / (to - from);
}
