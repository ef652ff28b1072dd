/*
 * Checks that the count is the fourth part between colons, and 0 without one.
 */
import { expect, test } from 'vitest';
import { fragmentsNeeded } from './columns';

test('a column without the number that counts has an answer of its own', () => {
  expect([fragmentsNeeded('21:13:1:40'), fragmentsNeeded('21:13:1'), fragmentsNeeded('0')]).toEqual([40, 0, 0]);
});
