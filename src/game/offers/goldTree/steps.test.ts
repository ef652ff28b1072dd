/*
 * Checks the draw arithmetic on three rows, the last two of which are 68 yuan apart.
 */
import { expect, test } from 'vitest';
import { drawsFor, nextDraws, stageAt, type TreeRow } from './steps.ts';

const rows: TreeRow[] = [
  { charge: 6, times: 1 },
  { charge: 30, times: 1 },
  { charge: 98, times: 2 },
];

// At 166 the rows give 1 + 1 + 2 = 4 draws and one whole step beyond 98 gives 2 more; the next is
// a full 68 away.
test.each([
  [5, 0, { num: 1, count: 1 }],
  [6, 1, { num: 24, count: 1 }],
  [20, 1, { num: 10, count: 1 }],
  [98, 4, { num: 68, count: 2 }],
  [100, 4, { num: 66, count: 2 }],
  [166, 6, { num: 68, count: 2 }],
  [234, 8, { num: 68, count: 2 }],
])('who has paid %d has earned %d draws', (paid, draws, next) => {
  expect([drawsFor(paid, rows), nextDraws(paid, rows)]).toEqual([draws, next]);
});

// One row has no distance to another, and two equal rows have a distance of 0.
test.each([[rows.slice(0, 1)], [[rows[0]!, rows[0]!]]])(
  'without a step nothing is earned beyond the last row',
  (few) => {
    expect([drawsFor(500, few), nextDraws(500, few)]).toEqual([few.length, undefined]);
  },
);

test.each([
  [0, 6],
  [1, 30],
  [3, 98],
  [9, 98],
])('after %d draws the stage is that of %d yuan', (used, charge) => {
  expect(stageAt(used, rows)?.charge).toBe(charge);
});
