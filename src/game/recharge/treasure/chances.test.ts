/*
 * Runs both chance functions over payments around the thresholds: paying 1 after 97 reaches 98,
 * which is 68 + 30, and earns one chance.
 */
import { expect, test } from 'vitest';
import { chancesEarned, toNextChance } from './chances.ts';

const amounts = { sign: 68, step: 30 };

test.each([
  [0, 68, 0, 30],
  [10, 118, 2, 30],
  [80, 50, 2, 28],
  [97, 1, 1, 30],
])('after %i, a payment of %i earns %i chances and leaves %i to the next', (before, price, earned, left) => {
  expect([chancesEarned(before, price, amounts), toNextChance(before + price, amounts)]).toEqual([earned, left]);
});
