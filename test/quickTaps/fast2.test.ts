/** See `test/support/quickTaps.ts`. One area: `npx vitest run test/quickTaps -t hero`. */
import { expect, test } from 'vitest';
import { enterGame } from '../support/enterGame.ts';
import { otherAreas, paidBySecondTap, rich } from '../support/quickTaps.ts';

/** In ms. */
const FRAME = 50;

test.each(otherAreas)('the second of two quick taps never pays: %s', async (area) => {
  expect(await paidBySecondTap(await enterGame(rich), area, FRAME)).toEqual([]);
});
