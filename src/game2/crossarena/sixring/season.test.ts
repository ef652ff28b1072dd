/*
 * Checks the pure season functions at their borders, with a fixed start and fixed rules instead of
 * a running game.
 */
import { expect, test } from 'vitest';
import { DAY, HOUR } from '../../../core/calendar.ts';
import { barWidth, endOfSeason, mayFight, nextStart } from './season.ts';

const rules = { days: 13, hours: [10, 22] } as const;
/**
 * Months count from 0, so this is local midnight on 8 June, and the offsets below match hours of
 * the day.
 */
const START = new Date(2025, 5, 8).getTime();

// The opening hour is included and the closing hour is not. Day 12 is the thirteenth and last day.
test.each([
  [-DAY + 12 * HOUR, false],
  [10 * HOUR - 1, false],
  [10 * HOUR, true],
  [22 * HOUR - 1, true],
  [22 * HOUR, false],
  [12 * DAY + 12 * HOUR, true],
  [13 * DAY + 12 * HOUR, false],
])('%d ms after the start of a season, challenges are allowed: %s', (after, isAllowed) => {
  expect(mayFight(START, START + after, rules)).toBe(isAllowed);
});

test('before its start a season is itself the next one, and from then on the one after it', () => {
  expect([START - 1, START].map((now) => (nextStart(START, now) - START) / DAY)).toEqual([0, 14]);
  expect(endOfSeason(START, rules)).toBe(START + 13 * DAY);
});

test('the bar of the boxes is filled from box to box', () => {
  // Between boxes the bar grows evenly: a count of 4 lies halfway from 3 to 5, so 223 + 137 / 2
  // gives 291.5.
  expect([0, 1, 2, 3, 4, 5, 9].map((count) => barWidth(count, [1, 3, 5]))).toEqual([0, 95, 159, 223, 291.5, 360, 360]);
  expect([1, 2, 3].map((count) => barWidth(count, [2, 4, 6]))).toEqual([0, 95, 159]);
});
