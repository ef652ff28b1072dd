/** A player who taps twice means what he has tapped first: nothing that came there meanwhile takes the second tap. */
import { expect, test } from 'vitest';
import { getInstance } from '../src/core/registry.ts';
import { FOSTER_GIFTS, HERO_TRIAL } from '../standin/areas/activity/ids.ts';
import { enterGame } from './support/enterGame.ts';

const INGOTS = '1:1';
const open = (activityId: number) => getInstance('ActivityControl').openByAcitvityId(activityId);

/** Ms between the taps, and for each frame: on a slow machine nothing is drawn in between. */
const paces = [
  [100, 16],
  [250, 33],
  [250, 120],
  [250, 400],
] as const;

test.each(paces)('taps %d ms apart buy one pack, with frames of %d ms', async (gap, frame) => {
  const game = await enterGame({ has: `${INGOTS}:5000` });
  open(FOSTER_GIFTS);
  await game.tapTwice('120', gap, { frame });
  await game.passTime(1000);
  expect(game.holds(INGOTS)).toBe(5000 - 120);
});

test.each(paces)('taps %d ms apart turn one page, with frames of %d ms', async (gap, frame) => {
  const game = await enterGame();
  open(HERO_TRIAL);
  await game.tapTwice('x_challengeBtn', gap, { frame });
  await game.passTime(1000);
  await game.sees('试炼剩余');
  expect(game.texts()).not.toContain('当前阵型');
});

test.each(
  paces.flatMap((pace) => [
    ['养成', 'x_cultivateArow', ...pace, undefined] as const,
    ['管理', 'x_btn3', ...pace, 'GuildHallControl'] as const,
  ]),
)('two taps on %s fold %s out once: %d ms apart, frames of %d ms', async (button, folded, gap, frame, window) => {
  const game = await enterGame();
  if (window) await game.open(window);
  await game.tapTwice(button, gap, { frame });
  await game.passTime(1000);
  await game.sees(folded);
  await game.tap(button);
  await game.passTime(1000);
  await game.seesNo(folded);
});
