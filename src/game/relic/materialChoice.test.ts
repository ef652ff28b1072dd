/*
 * Checks how a need for experience is split over stocks that are used in order.
 */
import { expect, test } from 'vitest';
import { chooseMaterials } from './materialChoice.ts';

// In the first case two units of 100 leave 50, and ceil(50 / 30) makes that two of the second
// item.
test.each([
  ['the first item is used up before the second', [2, 9, 5], [2, 2, 0]],
  ['the first alone may do', [9, 9, 5], [3, 0, 0]],
  ['too little takes all that there is', [1, 1, 0], [1, 1, 0]],
  ['an item without experience is never taken', [0, 0, 5], [0, 0, 0]],
])('for 250 experience %s', (_, held, taken) => {
  // The place in `held` serves as id and selects the amount; the third item gives no experience.
  const stocks = [100, 30, 0].map((exp, id) => ({ id, exp, held: held[id]! }));
  expect(chooseMaterials(stocks, 250).map(({ num }) => num)).toEqual(taken);
});
