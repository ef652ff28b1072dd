/*
 * Checks row states, claims and purchase awards of a pass whose five rows have thresholds from 10
 * to 50.
 */
import { expect, test, vi } from 'vitest';
import { Pass } from './pass.ts';

const rows = [1, 2, 3, 4, 5].map((id) => ({ id, exp: id * 10, award: `${id}:1:1`, superAward: `${id}:5:1` }));

function passAt(points: number, isBought: boolean) {
  const request = vi.fn();
  const rules = { rows: () => rows, progress: () => points, isBought: () => isBought, request };
  return { request, pass: new Pass<(typeof rows)[number]>({ ...rules, threshold: ({ exp }) => exp }) };
}

// The row tested opens at 10 points; with both marks set it is finished even without a purchase.
test.each([
  [9, true, [], [], 'unreached'],
  [10, false, [], [], 'claimable'],
  [10, false, [1], [], 'needsPass'],
  [10, true, [1], [], 'claimable'],
  [10, true, [], [1], 'claimable'],
  [10, false, [1], [1], 'finished'],
])('at %i points, bought %s, with marks %j and %j a row is %s', (points, isBought, common, advanced, state) => {
  const { pass } = passAt(points, isBought);
  pass.replaceMarks(common, advanced);
  expect(pass.stateOf(rows[0]!)).toBe(state);
});

test('claiming all asks for the open rows, and the list opens two rows above the first', () => {
  const { pass, request } = passAt(50, true);
  // The pass is bought, so both marks are set on each row. The first claimable index is then 3,
  // less the 2 rows kept above it: 1.
  pass.markClaimed([1, 2, 3]);
  pass.claimAll();
  expect([request.mock.calls, pass.firstShown()]).toEqual([[[rows.slice(3)]], 1]);
});

test('a purchase brings the advanced awards so far, and both of the rows that its bonus reaches', () => {
  // 10 + 15 = 25 points reach rows 1 and 2; row 1 was reached already, so its common award is left
  // out.
  expect(passAt(10, false).pass.awardOnBuying(15)).toBe('1:5:1#2:1:1#2:5:1');
});
