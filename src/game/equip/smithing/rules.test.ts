/*
 * Checks the wording of durations and the rounding of grade odds against tables of cases.
 */
import { expect, test } from 'vitest';
import { durationText, gradeOdds } from './rules.ts';

const [MINUTE, HOUR, DAY] = [60_000, 3_600_000, 86_400_000];

// Negative times count as 0, and seconds are dropped after hours but not after days.
test.each([
  [-5000, '0秒'],
  [0, '0秒'],
  [MINUTE, '1分'],
  [MINUTE + 1000, '1分1秒'],
  [HOUR + 30_000, '1小时'],
  [HOUR + 5 * MINUTE, '1小时5分'],
  [DAY + 30_000, '1天30秒'],
  [DAY + 2 * MINUTE, '1天2分'],
  [DAY + HOUR + MINUTE, '1天1小时'],
])('%d ms read %s', (ms, text) => expect(durationText(ms)).toBe(text));

// Grade 9 is outside 1 to 5, so its weight of 50 stays out of the total: each of the first three
// grades gets 1 of 3, rounded down to 33.
test.each([
  [
    ['0:1:1#0:1:2', '0:1:3#0:50:9'],
    [33, 33, 33, 0, 0],
  ],
  [
    ['0:29:4', '0:71:5'],
    [0, 0, 0, 29, 71],
  ],
  [['0'], [0, 0, 0, 0, 0]],
])('weights %j give the odds %j', (weights, odds) => {
  expect(gradeOdds(weights.map((probability) => ({ probability })))).toEqual(odds);
});
