/** What the player does right after his arrival doesn't wait behind the many questions of his login. */
import { expect, test } from 'vitest';
import { getInstance } from '../src/core/registry.ts';
import { SocketControl } from '../src/core/SocketControl.ts';
import { timer } from '../src/engine/timer.ts';
import { allComes, comeIn, enterGame } from './support/enterGame.ts';
import { findAll, isTooSoonAt, spotOf } from './support/finder.ts';

/** In ms. */
const LAG = 100;
const FRAME = 20;
/** Any command will do: a refusal is an answer too. */
const COMMAND = 20102;

test.each([0, 1000, 3000, 5000])('%i ms after his arrival, his request is answered soon', async (after) => {
  const game = await enterGame();
  await comeIn(game, LAG);
  for (let ms = 0; ms < after; ms += FRAME) await game.passFrame(FRAME);
  const asked = timer.now;
  let answered = 0;
  const end = () => {
    answered = timer.now;
  };
  SocketControl.send(COMMAND, {}, end, game, end);
  while (!answered) await game.passFrame(FRAME);
  await allComes(game);
  expect(answered - asked).toBeLessThanOrEqual(4 * LAG);
});

test('a window that he has closed opens again', async () => {
  const game = await enterGame();
  await comeIn(game, LAG);
  await game.tap('x_packBtn');
  await game.passTime(500);
  getInstance('PanelControl').removeAll();
  const closed = timer.now;
  const [spot] = findAll('x_packBtn').flatMap((it) => spotOf(it) ?? []);
  while (isTooSoonAt(spot!)) await game.passFrame(FRAME);
  const waited = timer.now - closed;
  await allComes(game);
  expect(waited).toBeLessThanOrEqual(1000);
});
