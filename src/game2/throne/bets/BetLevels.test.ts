/*
 * Runs `BetLevels` on a small table and checks that the listed states, the red dot and the claim
 * requests agree with each other for the same experience and claims.
 */
import { expect, test } from 'vitest';
import { BetLevels } from './BetLevels.ts';

/** Two awards wait at the second level. */
const rows = [
  { id: 11, lv: 1, exp: 20, award: '' },
  { id: 12, lv: 2, exp: 60, award: '' },
  { id: 13, lv: 2, exp: 60, award: '' },
  { id: 14, lv: 3, exp: 120, award: '' },
];

// With 60 experience the last row reached is 13, at level 2. Rows 11 to 13 are therefore reached,
// and as only 12 is claimed, 11 and 13 stay claimable.
test.each([
  [19, [], 'unreached unreached unreached unreached'],
  [20, [], 'claimable unreached unreached unreached'],
  [60, [12], 'claimable claimed claimable unreached'],
  [119, [11, 12, 13], 'claimed claimed claimed unreached'],
  [500, [11, 12, 13], 'claimed claimed claimed claimable'],
])('with %d experience and %j claimed, the awards are %s', (exp, claimed, states) => {
  const asked: number[] = [];
  const levels = new BetLevels({ rows: () => rows, claim: ({ id }) => asked.push(id) });
  levels.exp = exp;
  // Until the server has told which awards were claimed, none can be.
  expect(levels.getLvRed()).toBe(false);
  levels.claimed = claimed;
  expect(
    levels.page
      .claims()
      .map(({ state }) => state)
      .join(' '),
  ).toBe(states);
  expect(levels.getLvRed()).toBe(states.includes('claimable'));
  for (const row of rows) levels.claim(row);
  // Splitting at a word gives one piece more than its occurrences, so this counts the claimable
  // rows; the others must send nothing.
  expect(asked).toHaveLength(states.split('claimable').length - 1);
});
