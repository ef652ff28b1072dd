/*
 * Pins the season's calendar to sample moments on either side of its borders: the 5 o'clock start,
 * the early close on the last Sunday, and the days just outside the three weeks.
 */
import { expect, test } from 'vitest';
import { DAY, HOUR, MINUTE } from '../../core/calendar.ts';
import { endOfMatchDay, period, periodAt } from './season.ts';

const MONDAY = new Date(2025, 5, 2).getTime();
/**
 * Weeks and days count from 1, so `at(0, 7)` is MONDAY minus 7 plus 6 days: noon of the day before
 * the season.
 */
const at = (week: number, day: number, hour = 12, minute = 0): number =>
  MONDAY + (7 * (week - 1) + day - 1) * DAY + hour * HOUR + minute * MINUTE;

test.each([
  ['off', at(1, 1, 4, 59)],
  ['forming', at(1, 1, 5)],
  ['forming', at(1, 3, 4, 59)],
  ['match', at(1, 3, 5)],
  ['rest', at(1, 4)],
  ['match', at(2, 1)],
  ['match', at(2, 7, 23)],
  ['match', at(3, 7, 22, 59)],
  ['off', at(3, 7, 23)],
  ['none', at(4, 1)],
  ['none', at(0, 7)],
] as const)('%s', (name, time) => {
  expect(periodAt(MONDAY, time)).toBe(period[name]);
});

test('a match day ends at midnight, and the last one an hour before', () => {
  expect(endOfMatchDay(MONDAY, at(1, 3, 5)) - at(1, 3, 5)).toBe(19 * HOUR);
  expect(endOfMatchDay(MONDAY, at(3, 7, 22)) - at(3, 7, 22)).toBe(HOUR);
});
