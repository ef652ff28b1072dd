import { expect, test } from 'vitest';
import { fragmentsNeeded, stepReached, taskTarget } from './columns';

test('a column without the number that counts has an answer of its own', () => {
  expect([fragmentsNeeded('21:13:1:40'), fragmentsNeeded('21:13:1'), fragmentsNeeded('0')]).toEqual([40, 0, 0]);
  expect([taskTarget('3:10'), taskTarget('5'), taskTarget('')]).toEqual([10, 999, 999]);
});

test.each([
  [0, 101],
  [4, 101],
  [5, 102],
  [99, 103],
])('at star %d the skill is %d', (star, skill) => {
  expect(stepReached('0:101#5:102#10:103', star)).toBe(skill);
});

test('below the first step, or without steps, there is nothing', () => {
  expect([stepReached('3:101', 2), stepReached('0', 9), stepReached('', 9)]).toEqual([undefined, undefined, undefined]);
});
