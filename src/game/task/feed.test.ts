/*
 * Pins down how one reported event changes a task's progress, through `progressAfter` and the
 * condition helpers it is tested with.
 */
import { expect, test } from 'vitest';
import { TaskDataMsg as C, isReached, pairOf } from '../common/conditions.ts';
import { progressAfter } from './feed.ts';

test('no two conditions share a number', () => {
  expect(new Set(Object.values(C)).size).toBe(Object.keys(C).length);
});

// A `num` of 6 names the next checkpoint, so 5 are cleared, while -1 means that none is left and
// fills the target of 10. A lower level, 3 after 7, changes nothing.
test.each([
  ['an amount is added', C.FRIEND_SEND, '0:5', 2, 3, 5],
  ['a thing of the quality counts once', C.WEIPAI_QCOUNT, '4:3', 1, 4, 2],
  ['a thing of another quality does not', C.WEIPAI_QCOUNT, '4:3', 1, 5, 1],
  ['the checkpoint before the next one is cleared', C.MAOXIAN_LEVEL, '0:10', 2, 6, 5],
  ['at the end of the adventure all are', C.MAOXIAN_LEVEL, '0:10', 2, -1, 10],
  ['a level never falls', C.YUJIEPASS, '0:10', 7, 3, 7],
  ['a signal is never added', C.ARENA_SCPRE, '0:1000', 0, 1, 0],
])('%s', (_, taskCondition, conditionNum, before, num, after) => {
  expect(progressAfter(before, { taskCondition, conditionNum }, taskCondition, num)).toBe(after);
});

// '5' has no colon and therefore no target, so even 99 doesn't reach it.
test("without a target, one of the player's tasks is reached at once, and one of an activity never", () => {
  expect(pairOf('5')).toEqual([0, 0]);
  expect(isReached({ conditionNum: '5' }, 99)).toBe(false);
});
