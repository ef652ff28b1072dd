/*
 * Checks the small pure rules of recruiting with plain numbers: stepping through tabs, reading
 * swipes, summing odds and filling the bar of count awards.
 */
import { expect, test } from 'vitest';
import { getSameArr, groupOdds } from './draw/odds.ts';
import { getLwNum, type RecruitTab } from './hero/kinds.ts';
import { swipeStep } from './hero/swipe.ts';
import { barShare } from './summon/countAwards.ts';

// The tabs wrap round at both ends. A tab that isn't in the cycle, like 2 in the last row, leads
// to the first one.
test.each<[cycle: RecruitTab[], tab: RecruitTab, step: number, next: RecruitTab]>([
  [[1, 2, 3, 4], 4, 1, 1],
  [[1, 2, 3, 4], 1, -1, 4],
  [[1, 3, 4], 1, 1, 3],
  [[1, 3, 4], 2, 0, 1],
])('in the tabs %j, from %d a step of %d leads to %d', (cycle, tab, step, next) => {
  expect(getLwNum(cycle, tab, step)).toBe(next);
});

// The rows with 0 stay right of the middle, stay left of it, move only 15, and lie exactly on the
// upper edge, which is excluded.
test.each([
  [400, 300, 300, 1],
  [300, 400, 300, -1],
  [600, 560, 300, 0],
  [100, 150, 300, 0],
  [400, 385, 300, 0],
  [400, 300, 226, 0],
])('a swipe from x %d to %d at y %d moves the tabs by %d', (from, to, y, step) => {
  expect(swipeStep({ x: from, y }, { x: to, y })).toBe(step);
});

// Group 2 sums to 20 + 30 = 50 and precedes group 10, which an order by text would reverse.
test('groups of prizes are summed in the order of their numbers, and equal single prizes are merged', () => {
  const rows = [
    { award: '1:9:1', num: 5, group: -1 },
    { award: '2:10:3', num: 10, group: 10 },
    { award: '3:10:3', num: 20, group: 2 },
    { award: '1:9:2', num: 6, group: -1 },
    { award: '4:10:3', num: 30, group: 2 },
  ];
  const { groups, singles } = groupOdds(rows, String);
  expect(groups).toEqual([
    { icon: '2', num: 50 },
    { icon: '10', num: 10 },
  ]);
  expect(getSameArr(singles)).toEqual([{ award: '1:9:1', num: 11 }]);
});

// Each of four steps fills a quarter: 20 is halfway from 10 to 30, so 0.25 + 0.125.
test.each([
  [0, 0],
  [10, 0.25],
  [20, 0.375],
  [500, 1],
])('%d draws fill %d of the bar of count awards', (count, share) => {
  expect(barShare([10, 30, 60, 100], count)).toBe(share);
});
