/** The times of a season, and the boxes for a day's challenges: plain functions on plain numbers. */
import { DAY, timeToHour } from '../../../core/calendar.ts';

/** The ms from the start of one season to the start of the next. */
export const SEASON_STEP = 14 * DAY;

/** On how many days of a season players can fight, if the settings don't say so. */
export const DAYS = 13;

/** Ours: the server's numbers stand in the settings `six_ring_season_days` and `six_ring_fight_hours`. */
export interface SeasonRules {
  /** On how many days of a season players can fight. On the others, the season is settled. */
  days: number;
  /** From which hour of each day until which one challenges are allowed. */
  hours: readonly [from: number, to: number];
}

export const endOfSeason = (start: number, { days }: SeasonRules): number => start + days * DAY;

/** The start of the next season, which is `start` itself while that is still to come. */
export const nextStart = (start: number, now: number): number => (now >= start ? start + SEASON_STEP : start);

const isInSeason = (start: number, now: number, rules: SeasonRules): boolean =>
  start > 0 && now >= start && now < endOfSeason(start, rules);

/** Whether challenges are allowed. */
export const mayFight = (start: number, now: number, rules: SeasonRules): boolean =>
  isInSeason(start, now, rules) && timeToHour(now, rules.hours[0]) <= 0 && timeToHour(now, rules.hours[1]) > 0;

/** The places of the boxes on the bar, in pixels. */
const STOPS = [95, 223, 360] as const;

/** The filled width of the bar with the boxes. It stays empty until the first box is reached. */
export function barWidth(count: number, goals: readonly number[]): number {
  const last = goals.at(-1) ?? 0;
  if (count >= last) return last ? STOPS[2] : 0;
  const next = goals.findIndex((goal) => count <= goal);
  if (next < 1) return count > 0 && count === goals[0] ? STOPS[0] : 0;
  const [from, to] = [goals[next - 1]!, goals[next]!];
  const [left, right] = [STOPS[next - 1] ?? 0, STOPS[next] ?? STOPS[2]];
  return left + ((right - left) * (count - from)) / (to - from);
}
