/*
 * Checks the cup's plain calculations without a game: how results fill the bracket's slots, and
 * how a match's score is counted.
 */
import { expect, test } from 'vitest';
import { emptySlots, pairsIn, withResults } from './bracket.ts';
import { scoreOf } from './scores.ts';

const results = (...value: [key: string, value: string][]) => ({
  key: '1',
  value: value.map(([key, team]) => ({ key, value: team })),
});

// Parts after the name are dropped. Slot 1 keeps its team because "c" has no name, ":无名" has no
// id, and 16 lies beyond the last slot, 15.
test('results fill the slots that they name, and skip what names no team', () => {
  const before = withResults(emptySlots(), results(['0', 'a:凌云:三侠'], ['1', 'b:踏雪']));
  const after = withResults(before, results(['8', 'a:凌云'], ['1', 'c'], ['2', ':无名'], ['16', 'd:问剑']));
  expect(after).toHaveLength(16);
  expect(pairsIn(after)[0]).toEqual([
    { id: 'a', name: '凌云' },
    { id: 'b', name: '踏雪' },
    { id: 'a', name: '凌云' },
  ]);
  expect(after.filter(Boolean)).toHaveLength(3);
});

// User 11 wins fight 1 and user 22 fight 2. Fight 3 names 11, who wasn't in it, and fight 4 isn't
// listed, so the score is 1:1.
test('the score counts only winners who have taken part in the fight', () => {
  const list = [
    { id: 2, userId1: 12, userId2: 22 },
    { id: 1, userId1: 11, userId2: 21 },
    { id: 3, userId1: 13, userId2: 23 },
  ];
  const winnerMap = [
    ['1', '11'],
    ['2', '22'],
    ['3', '11'],
    ['4', '13'],
  ].map(([key, value]) => ({ key: key!, value: value! }));
  expect(scoreOf({ list, winnerMap })).toEqual([1, 1]);
});
