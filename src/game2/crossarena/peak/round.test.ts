/*
 * Checks the borders between the phases of a week, and how spent fights come back, including a
 * full stock and a clock that runs behind.
 */
import { expect, test } from 'vitest';
import { HOUR } from '../../../core/calendar.ts';
import { stageAt, stockAt } from './round.ts';

const MONDAY = new Date(2025, 5, 9).getTime();

// The first millisecond of a phase belongs to it. One millisecond before Monday still counts as
// the fights of the week before, which end at hour 0.
test.each([
  [-1, 'fights', 0],
  [0, 'signUp', 36],
  [36 * HOUR - 1, 'signUp', 36],
  [36 * HOUR, 'fights', 168],
])('%d ms after a Monday has begun, it is the time of %s', (after, phase, end) => {
  expect(stageAt(MONDAY + after, 36)).toEqual({ phase, end: MONDAY + end * HOUR });
});

// After 5 hours at 2 hours each, two fights are back, and `since` moves by 4 hours, so the hour
// already waited isn't lost.
test.each([
  [{ count: 2, since: 0 }, 2 * HOUR - 1, { count: 2, since: 0 }],
  [{ count: 2, since: 0 }, 5 * HOUR, { count: 4, since: 4 * HOUR }],
  [{ count: 5, since: 0 }, 50 * HOUR, { count: 6, since: 2 * HOUR }],
  [{ count: 6, since: 0 }, 50 * HOUR, { count: 6, since: 0 }],
  // The server's clock is ahead of the client's, so `since` is still to come.
  [{ count: 2, since: HOUR }, 0, { count: 2, since: HOUR }],
])('of %o there is after %d ms %o', (stock, now, then) => {
  expect(stockAt(stock, now, { most: 6, every: 2 * HOUR })).toEqual(then);
});
