/** The times of the throne peak: plain functions on plain numbers. */
import { dayNumber, HOUR } from '../../../core/calendar.ts';
import { type PhaseNow, phaseAt, type Schedule } from '../../../game/common/phases.ts';

/** When a season begins and ends, in ms. */
export interface Season {
  start: number;
  end: number;
}

export const SEASON_DAYS = 7;
/** How long after a season its settlement ends, in ms. The push at the login names that end, not the season's. */
export const SETTLING = 2.5 * HOUR;

export const isRunning = ({ start, end }: Season, now: number): boolean => start <= now && now < end;

/** The day of the season, from 1; also 1 when no season runs. */
export function seasonDay({ start }: Season, now: number): number {
  const day = dayNumber(start, now);
  return day >= 1 && day <= SEASON_DAYS ? day : 1;
}

export type PeakPhase = 'rest' | 'bets' | 'fights' | 'settlement';

/** When each phase of a day ends, in hours. Fights take six minutes. */
const everyDay: Schedule<PeakPhase> = [
  ['rest', 12],
  ['bets', 21],
  ['fights', 21.1],
  ['rest', 36],
];
const lastDay: Schedule<PeakPhase> = [...everyDay.slice(0, 3), ['settlement', 21.5], ['rest', 36]];

/** The phase of now; undefined while no season runs. */
export const phaseOf = (season: Season, now: number): PhaseNow<PeakPhase> | undefined =>
  isRunning(season, now) ? phaseAt(seasonDay(season, now) === SEASON_DAYS ? lastDay : everyDay, now) : undefined;

/** Teams can't be changed during bets and duels. */
export function mayChangeTeams(season: Season, now: number): boolean {
  const phase = phaseOf(season, now)?.phase;
  return phase !== 'bets' && phase !== 'fights';
}

/** The stage of the knockout on each day of a season. */
const STAGES = [1, 1, 2, 2, 3, 4, 4] as const;
export const stageOn = (season: Season, now: number): number => STAGES[seasonDay(season, now) - 1] ?? 1;
