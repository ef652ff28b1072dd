/*
 * Checks how a stage and a group become bracket keys and a request number, and how a seat's text
 * is read.
 */
import { expect, test } from 'vitest';
import { askedGroup, keysOf, readSeat } from './knockout.ts';

// Stage 1 has 16 groups, so group 20 is held at 15: keys 2 * 15 + 1 and 2 * 15 + 2.
test.each([
  [1, 0, '1 2', 1],
  [1, 15, '31 32', 16],
  [1, 20, '31 32', 16],
  [2, 20, '7 8', 4],
  [3, 0, '1 2 3 4', 1],
  [3, 1, '5 6 7 8', 1],
  [4, 3, '1', 1],
  [2, -1, '1 2', 1],
])('stage %d shows in group %d the brackets %s, and asks for group %d', (stage, group, keys, asked) => {
  expect(keysOf(stage, group).join(' ')).toBe(keys);
  expect(askedGroup(stage, group)).toBe(asked);
});

test('a seat is vacant, or has somebody of whom not all may be told', () => {
  expect([undefined, '', '0'].map(readSeat)).toEqual([undefined, undefined, undefined]);
  expect(readSeat('7::青萝')).toEqual({ id: 7, serverId: 1, name: '青萝', frameId: 0, sexId: 0, fashion: 1 });
});
