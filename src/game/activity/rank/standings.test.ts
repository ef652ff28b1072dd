/*
 * Checks how ranked players become list lines, how record texts are read and how an entry
 * condition is worded. Generated racers and four brackets go through the real functions, and each
 * line is flattened to "rank:score", so one string covers order, gaps and hidden scores.
 */
import { expect, test } from 'vitest';
import { type Bracket, entryCondition, type RaceType, readRacer, standingsOf } from './standings.ts';

const bracket = (start: number, end: number, num = '0'): Bracket => ({
  id: end,
  rankId: 1,
  start,
  end,
  num,
  award: '',
  version: 1,
});
/**
 * The last bracket ends at 250, yet its empty line reads 100, because a vacancy is capped at the
 * last rank shown.
 */
const brackets = [bracket(1, 1), bracket(2, 3), bracket(4, 10), bracket(11, 250)];
/** The player at a rank has that number as his id. */
const racers = (count: number) =>
  Array.from({ length: count }, (_, i) => readRacer(`${i + 1}:甲:${i + 1}:1:${900 - i}`)!);

/**
 * A "-" marks a line that has no racer, whatever score text it carries.
 */
function shown(count: number, userId: number): string {
  const { firstData, rank_msg } = standingsOf(racers(count), brackets, userId);
  return [firstData, ...rank_msg].map(({ rank, racer, rankData }) => `${rank}:${racer ? rankData : '-'}`).join(' ');
}

// User 99 is on no list. With two racers he counts as rank 3, so rank 2 shows 899 and rank 1 stays
// "???".
test.each([
  ['nobody is ranked', 0, 99, '1:- 3:- 10:- 100:-'],
  ['the player sees his neighbours', 6, 4, '1:??? 2:??? 3:898 4:897 5:896 6:??? 10:- 100:-'],
  ['the second sees the first', 4, 2, '1:900 2:899 3:898 4:??? 10:- 100:-'],
  ['who is not ranked sees the last', 2, 99, '1:??? 2:899 3:- 10:- 100:-'],
])('%s', (_, count, userId, lines) => expect(shown(count, userId)).toBe(lines));

test('fields that a record lacks have their defaults', () => {
  // The "x" isn't a number and falls back to 0. The server's "0" falls back to 1, as does the
  // absent fashion.
  expect(readRacer('7:甲:3:x:50:0')).toMatchObject({ userId: 7, sexId: 0, serverId: 1, fashion: 1, mountSkinId: 0 });
  expect(readRacer('')).toBeNull();
});

test.each([
  ['0', ''],
  ['1:0', ''],
  ['1:120000', '满12万#'],
])('the entry condition %s reads "%s"', (num, words) => {
  // Only the first "#" gives way to the number, so the second one survives in "满12万#".
  expect(entryCondition(bracket(1, 1, num), { text2: '满##' } as RaceType)).toBe(words);
});
