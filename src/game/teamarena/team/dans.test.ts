/*
 * Checks how points give a rank and the progress within it, against three ranks that begin at 0,
 * 1150 and 1300 points.
 */
import { expect, test } from 'vitest';
import { type Dan, danAfter, danOf, danProgress } from './dans.ts';

const dan = (id: number, exp: number): Dan => ({ id, exp, name: '', lostIntegral: 0, winIntegral: 0, icon: '' });
const DANS = [dan(1, 0), dan(2, 1150), dan(3, 1300)];
/** The points of a new team. */
const FIRST_POINTS = 1000;

// For 1075 points, 75 of the 150 between 1000 and 1150 make a share of 0.5. Negative points count
// as full.
test.each([
  [-5, 1, { have: 0, need: 150, share: 1 }],
  [990, 1, { have: 0, need: 150, share: 0 }],
  [1075, 1, { have: 75, need: 150, share: 0.5 }],
  [1150, 2, { have: 0, need: 150, share: 0 }],
  [1299, 2, { have: 149, need: 150, share: 149 / 150 }],
  [1300, 3, { have: 0, need: 0, share: 1 }],
])('with %d points a team is in rank %d', (points, id, progress) => {
  const now = danOf(points, DANS)!;
  expect(now.id).toBe(id);
  expect(danProgress(points, now, danAfter(now, DANS), FIRST_POINTS)).toEqual(progress);
});
