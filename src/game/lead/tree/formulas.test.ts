/*
 * Pins the pure calculations of methods and talents to worked values: numbers as spoken words,
 * bonuses, combat power and node places, with no game started.
 */
import { expect, test } from 'vitest';
import { texts } from '../texts.ts';
import { freshPower, gainOf, talentBonus } from './formulas.ts';
import { inWords } from './numberWords.ts';
import { getBuildPosition } from './tierPicture.ts';

test.each([
  [0, '零'],
  [7, '七'],
  [10, '十'],
  [19, '十九'],
  [25, '二十五'],
  [100, '一百'],
  [110, '一百一十'],
  [305, '三百零五'],
  [2004, '二千零四'],
  [2024, '二千零二十四'],
  [10_000, ''],
  [-1, ''],
])('%d is spoken "%s"', (number, words) => expect(inWords(number, texts.LEADINGROLE_2)).toBe(words));

test("a talent's ratio raises the talents before it too", () => {
  // The sum runs through the talents in order: (0 + 100) * 1 = 100, then (100 + 100) * 1.1 = 220.
  // A ratio for its own talent alone would give 210.
  expect(talentBonus([{ atk: 100 }, { atk: 100, atk_persent: 0.1 }]).atk).toBe(220);
});

test('a level adds the difference to the one before', () => {
  expect(gainOf({ hp: 120, crit: 0.3 }, { hp: 80, crit: 0.1 })).toMatchObject({ hp: 40, crit: 0.2, atk: 0 });
});

test('speed counts twice, not squared, and a missing coefficient is 1', () => {
  const settings: Record<string, number> = { sp_coefficient: 3, hp_coefficient: 0.5 };
  // sp gives 10 * 2 * 3 = 60 and hp 101 * 0.5 = 50.5, unrounded. For atk and dodge the lookup
  // answers 0, which counts as 1.
  expect(freshPower({ sp: 10, hp: 101, atk: 7, dodge: 2 }, (name) => settings[name] ?? 0)).toBe(60 + 50.5 + 7 + 2);
});

// Pictures 2 and 4 have ten nodes, so place 11 is missing there. Place 0 and an unknown digit find
// nothing either.
test.each([
  ['tier1.png', 11, { x: 617, y: 567 }],
  ['tier2.png', 11, undefined],
  ['tier4.png', 2, { x: 213, y: 173 }],
  ['tier1.png', 0, undefined],
  ['tier9.png', 1, undefined],
])('in %s node %d stands at %j', (tierImage, place, point) =>
  expect(getBuildPosition({ tierImage, place })).toEqual(point),
);
