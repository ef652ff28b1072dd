/** Who taps twice means the first thing: nothing that came meanwhile takes the second tap. */
import { expect, test } from 'vitest';
import { getInstance } from '../src/core/registry.ts';
import { FOSTER_GIFTS } from '../standin/areas/activity/ids.ts';
import { enterGame } from './support/enterGame.ts';

const INGOTS = '1:1';

test.each([
  [100, 16],
  [150, 33],
  [250, 33],
  [250, 120],
  [250, 250],
  [150, 400],
  [250, 400],
])('taps %d ms apart buy one pack, with frames of %d ms', async (gap, frame) => {
  const game = await enterGame({ has: `${INGOTS}:5000` });
  getInstance('ActivityControl').openByAcitvityId(FOSTER_GIFTS);
  await game.sees('每日突破礼包');
  await game.tapTwice('120', gap, { frame });
  await game.passTime(1000);
  expect(game.holds(INGOTS)).toBe(5000 - 120);
});
