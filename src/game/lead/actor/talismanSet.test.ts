/*
 * Checks the talisman set strings: reading, the three slots, putting on, taking off and saving. No
 * game is started, because the rules about open slots and current skills are passed in as
 * functions.
 */
import { expect, test } from 'vitest';
import { putOn, slotsOf, takeOff, talismansIn, withSkills } from './talismanSet.ts';

const allOpen = () => true;

// Position 4 doesn't exist and talisman 0 is none, so both are dropped. The last case is written
// as 3 before 1, but is read by position: 5, then 7.
test.each([
  ['', []],
  ['0', []],
  ['1:0:5', []],
  ['4:7:300', []],
  ['2:7:300#2:8:400', [8]],
  ['3:7:300#x:1:2#1:5:100', [5, 7]],
])('"%s" holds the talismans %j', (set, ids) => expect(talismansIn(set)).toEqual(ids));

test('there are always three slots', () => {
  expect(slotsOf('2:8:400', (position) => position * 10)).toEqual([
    { id: 1, unlock: 10, pos: 0, talisId: 0, skillId: 0 },
    { id: 2, unlock: 20, pos: 2, talisId: 8, skillId: 400 },
    { id: 3, unlock: 30, pos: 0, talisId: 0, skillId: 0 },
  ]);
});

test('taking off leaves a gap, which the next talisman fills', () => {
  const gap = takeOff('1:5:100#2:6:200#3:7:300', 6);
  expect(gap).toBe('1:5:100#3:7:300');
  expect(putOn(gap, 9, 900, allOpen)).toBe('1:5:100#2:9:900#3:7:300');
  expect(takeOff('1:5:100#2:5:100', 5)).toBe('');
});

test('a locked slot is passed over', () => {
  expect(putOn('', 9, 900, (position) => position > 1)).toBe('2:9:900');
  expect(putOn('1:5:100#2:6:200', 9, 900, (position) => position < 3)).toBeUndefined();
});

test('a set is saved with the skills that its talismans have now', () => {
  const skillOf = (id: number) => (id === 6 ? 210 : undefined);
  // Saving keeps the order and even position 4. Talisman 5 has no known skill, so its 100 stays.
  expect(withSkills('4:6:200#1:5:100', skillOf)).toBe('4:6:210#1:5:100');
  expect(withSkills('0', skillOf)).toBe('');
});
