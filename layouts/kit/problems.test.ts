/*
 * Gives small windows to `problemsIn` and compares the complaints that come back. The lookup
 * answers every cell name with one fixed cell, so whether a list fits depends on the sizes given
 * here and on what the window leaves for it.
 */
import { expect, test } from 'vitest';
import {
  awardStrip,
  button,
  cell,
  fullPanel,
  inset,
  label,
  list,
  type Part,
  piece,
  popup,
  rowGround,
} from './index.ts';
import { problemsIn } from './problems.ts';

const row = cell(690, 150, []);
const problemsOf = (...parts: Part[]) => problemsIn(popup({ w: 704, h: 800 }, parts), () => row);
const awards = () => piece('claim')('awards', awardStrip);

test.each<[Part[], RegExp]>([
  [[list('x_list', { cell: 'Row' })], /need 690 px side by side, it has 632/],
  [[list('x_list', { cell: 'Row', rows: 1, h: 94 })], /need 150 px in height, it has 94/],
  [[label('x_odds', '12.5%', { size: 16 })], /is 16 px high/],
  [[label('x_odds', '12.5%', { size: 20, scale: 0.7 })], /is 14 px high/],
  [[button('x_btn', 'blue', '前往', { size: 16 })], /is 16 px high/],
  [[awards(), awards()], /Two nodes are named claim.awards/],
])('refuses case %#', (parts, complaint) => {
  // Exactly one complaint must come back, so a case also fails when it sets off a second check.
  expect(problemsOf(...parts)).toEqual([expect.stringMatching(complaint)]);
});

// The list has 608 px: 604 leaves 4, within the 6 that are allowed, while 590 leaves 18.
test.each([
  [604, []],
  [590, [expect.stringMatching(/leave 18 px free/)]],
])('rows that are %d px wide in a list of 608', (width, complaints) => {
  const panel = popup({ w: 704, h: 800 }, [inset(list('x_list', { cell: 'Row' }), { pad: 12 })]);
  expect(problemsIn(panel, () => cell(width, 116, [rowGround()]))).toEqual(complaints);
});

test('a list that takes the room that there is passes when its cells fit', () => {
  const panel = fullPanel({}, [inset(list('x_list', { cell: 'Row' }), { pad: 14 })]);
  expect(problemsIn(panel, () => cell(636, 116, []))).toEqual([]);
});
