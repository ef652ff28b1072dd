/*
 * Checks the times of a season at their bounds, with a season from Monday, the first of the month,
 * at midnight to Sunday at 21:30.
 */
import { expect, test } from 'vitest';
import { mayChangeTeams, phaseOf, seasonDay, stageOn } from './season.ts';

/**
 * Without a zone the text is read as local time. The day must have one digit.
 */
const at = (day: number, time: string): number => new Date(`2027-03-0${day}T${time}`).getTime();
const season = { start: at(1, '00:00'), end: at(7, '21:30') };

// Each phase takes in its first moment and leaves out its end.
test.each([
  [1, '11:59:59', 'rest', true],
  [1, '12:00:00', 'bets', false],
  [1, '20:59:59', 'bets', false],
  [1, '21:05:59', 'fights', false],
  [1, '21:06:00', 'rest', true],
  [7, '21:06:00', 'settlement', true],
  [7, '21:30:00', undefined, true],
])('on day %d at %s it is time for %s', (day, time, phase, mayChange) => {
  expect(phaseOf(season, at(day, time))?.phase).toBe(phase);
  expect(mayChangeTeams(season, at(day, time))).toBe(mayChange);
});

test('a season has seven days and four stages, and before the login there is none', () => {
  // The eighth noon lies after the season, so its day falls back to 1.
  const noons = [1, 2, 3, 4, 5, 6, 7, 8].map((day) => at(day, '12:00'));
  expect(noons.map((time) => seasonDay(season, time))).toEqual([1, 2, 3, 4, 5, 6, 7, 1]);
  expect(noons.slice(0, 7).map((time) => stageOn(season, time))).toEqual([1, 1, 2, 2, 3, 4, 4]);
  expect(phaseOf({ start: 0, end: 0 }, noons[0]!)).toBeUndefined();
});
