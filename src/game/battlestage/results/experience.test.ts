/*
 * Checks `gainedExp` and `experienceOf` together, on a level that begins at 100.
 */
import { expect, test } from 'vitest';
import { experienceOf, gainedExp } from './experience.ts';

// Second row: of 900 and 50 only the 50 are experience, so the bar goes from 50/200 to 100/200.
test.each([
  { award: '', userExp: 150, next: 300, shown: { from: 0.25, to: 0.25, text: '50/200' } },
  { award: '1:1:900#1:2:50', userExp: 200, next: 300, shown: { from: 0.25, to: 0.5, text: '100/200' } },
  { award: '1:2:80', userExp: 120, next: 300, shown: { from: 0, to: 0.1, text: '20/200' } },
  { award: '1:2:80', userExp: 900, next: undefined, shown: { from: 1, to: 1, text: '100/100' } },
])('the bar for $award at $userExp', ({ award, userExp, next, shown }) => {
  expect(experienceOf({ userExp, start: 100, next }, gainedExp(award))).toEqual(shown);
});
