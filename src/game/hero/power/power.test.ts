/*
 * Checks the arithmetic behind combat power by calling the functions directly with small literal
 * rows: rounding, adding, talent conditions, the split of skins and the printed columns.
 */
import { expect, test } from 'vitest';
import type { SkinRow } from '../HeroConfig.ts';
import { getLeftAttLab } from './attributeColumns.ts';
import { addProperty, addProperty1, noAttributes } from './attributes.ts';
import { powerOf, scoreOf } from './formulas.ts';
import { shareOfSkins, talentIsToHero } from './heroAttributes.ts';

// The last two columns are power and score. In the second case power is 10 + 3 = 13, while the
// score rounds 14.3 down to 14.
test.each([
  ['speed counts squared', { sp: 100 }, { sp: 0.5 }, 5000, 5000],
  ['power rounds each term, a score only the sum', { hp: 10.7, atk: 3.6 }, { hp: 1, atk: 1 }, 13, 14],
  ['what has no coefficient or no value adds nothing', { hp: 10, damage: 50 }, { hp: 2, atk: 9 }, 20, 20],
  ['talisman attributes count squared', { talismanCrit: 4 }, { talismanCrit: 3 }, 48, 48],
])('%s', (_, record, coefficients, power, score) => {
  expect([powerOf(record, coefficients), scoreOf(record, coefficients)]).toEqual([power, score]);
});

test('adding touches only the attributes that the target has', () => {
  const row = { id: 7, hp: 5, atk: 3, hpPercent: 10 };
  // The factor 2 applies to the row, not the target: 1 + 5 * 2 = 11. The `id` stays 1, as it is no
  // attribute.
  expect(addProperty({ id: 1, hp: 1, def: 2 }, row, 2)).toEqual({ id: 1, hp: 11, def: 2 });
  // Without a target, a fresh record with all attributes is filled.
  expect(addProperty(null, row)).toMatchObject({ hp: 5, atk: 3, def: 0, hpPercent: 10 });
  expect(addProperty({ hp: 1 }, null)).toEqual({ hp: 1 });
});

test('tenths add up without a rest, unless plain sums are asked for', () => {
  // `toBe` compares exactly, and a plain 0.1 + 0.2 gives 0.30000000000000004.
  expect(addProperty({ crit: 0.1 }, { crit: 0.2 }).crit).toBe(0.3);
  expect(addProperty1({ crit: 0.1 }, { crit: 0.2 }).crit).toBe(0.1 + 0.2);
});

test.each([
  ['a talent of a mount', { type: 2 }, 1, false],
  ['his race', { race: 2 }, 1, true],
  ['another race', { race: 3 }, 1, false],
  ['one of several classes', { classes: '1#4' }, 1, true],
  ['other classes', { classes: '1#2' }, 1, false],
  ['the front row, where he stands', { array: '1' }, 3, true],
  ['the front row, while he stands in the middle', { array: '1' }, 4, false],
  ['the back row', { array: '3' }, 7, true],
  ['the front row, while he supports', { array: '1' }, 10, true],
  ['the front row, while he is not deployed', { array: '1' }, 0, true],
])('a healer of race 2 and %s', (_, talent, position, applies) => {
  // Fits every hero, so each case overrides just the condition that it tests.
  const forAll = { type: 1, race: 0, array: '0', classes: '0' };
  expect(talentIsToHero({ ...forAll, ...talent }, { heroConfig: { race: 2, classes: 4 }, position })).toBe(applies);
});

test('the main attributes of a skin are percentages or plain numbers, its chances always plain', () => {
  const skin = (valueType: number) => ({ ...noAttributes(), valueType, hp: 100, crit: 5 }) as SkinRow;
  // One skin counts as flat, the other as percentages. Both give their crit, 5 + 5 = 10, but 100
  // hp enters the flat row only once.
  const { flat, percent } = shareOfSkins([skin(1), skin(2)]);
  expect(flat).toEqual([{ ...noAttributes(), hp: 100, crit: 10 }]);
  expect(percent).toEqual([{ hpPercent: 100, atkPercent: 0, defPercent: 0, spPercent: 0 }]);
});

test('attribute columns round down, and only chances have a percent sign', () => {
  // Attributes missing from the input print as 0.
  expect(getLeftAttLab({ hp: 99.9, crit: 12.7, damage: 3.9 }).att).toBe('99\n0\n\n\n12%\n0%\n0%\n0%\n3');
});
