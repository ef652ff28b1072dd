/** What the player does right after his arrival doesn't wait behind the many requests of his login. */
import { expect, test } from 'vitest';
import { getInstance } from '../src/core/registry.ts';
import { SocketControl } from '../src/core/SocketControl.ts';
import { timer } from '../src/engine/timer.ts';
import { LoadUtil } from '../src/ui/LoadUtil.ts';
import { allComes, comeIn, enterGame } from './support/enterGame.ts';
import { findAll, isTooSoonAt, spotOf } from './support/finder.ts';

/** In ms. */
const LAG = 100;
/**
 * In ms. Time moves on in these steps, so every wait measured here is a multiple of it.
 */
const FRAME = 20;
/** Any command will do: a refusal is an answer too. */
const COMMAND = 20102;

// The delays put the request at different points of the login's own requests, from their very
// start to well after it.
test.each([0, 1000, 3000, 5000])('%i ms after his arrival, his request is answered soon', async (after) => {
  const game = await enterGame();
  await comeIn(game, LAG);
  for (let ms = 0; ms < after; ms += FRAME) await game.passFrame(FRAME);
  const asked = timer.now;
  let answered = 0;
  // Passed twice to send, so that an answer and a refusal both stop the clock.
  const end = () => {
    answered = timer.now;
  };
  SocketControl.send(COMMAND, {}, end, game, end);
  while (!answered) await game.passFrame(FRAME);
  await allComes(game);
  // With a lag of 100 this allows 400 ms.
  expect(answered - asked).toBeLessThanOrEqual(4 * LAG);
});

test('a window that he has closed opens again', async () => {
  const game = await enterGame();
  await comeIn(game, LAG);
  await game.tap('x_packBtn');
  await game.passTime(500);
  getInstance('PanelControl').removeAll();
  const closed = timer.now;
  // Nodes that have no spot are dropped, and the first that has one is used.
  const [spot] = findAll('x_packBtn').flatMap((it) => spotOf(it) ?? []);
  // Counts the time for which a tap at this spot would still come too soon, without tapping.
  while (isTooSoonAt(spot!)) await game.passFrame(FRAME);
  const waited = timer.now - closed;
  await allComes(game);
  expect(waited).toBeLessThanOrEqual(1000);
});

test('whoever has tapped nothing waits for nothing', async () => {
  const game = await enterGame();
  // The player has lit no sky lanterns, so the game sends requests to light them once it has computed his power.
  Object.assign((game.player.parts.skyLanterns as { state: object }).state, { record: {} });
  await comeIn(game, LAG);
  let waited = 0;
  for (let ms = 0; ms < 10_000; ms += FRAME) {
    await game.passFrame(FRAME);
    // Adds up frames, so even a single short wait would make the sum differ from 0.
    if (LoadUtil.isWaiting) waited += FRAME;
  }
  // The four requests prove that the game did ask for something in these 10 seconds. Without them,
  // a wait of 0 would say nothing.
  expect([waited, game.asked(33548).length]).toEqual([0, 4]);
});

test('whoever has left all windows waits for nothing that they have asked', async () => {
  const game = await enterGame();
  await comeIn(game, LAG);
  getInstance('ViewControl').addPanel('ChallengeControl');
  await game.passFrame(FRAME);
  // Read before the window is left: the wait has to be there first for its end to mean anything.
  const waited = LoadUtil.isWaiting;
  getInstance('ChallengeControl').cost();
  await game.passFrame(FRAME);
  expect([waited, LoadUtil.isWaiting]).toEqual([true, false]);
  await allComes(game);
});

test('what a window asks for waits for nothing that the one before has asked', async () => {
  const game = await enterGame();
  await comeIn(game, LAG);
  const open = (name: 'ChallengeControl' | 'ArenaControl') => getInstance('ViewControl').addPanel(name);
  open('ChallengeControl');
  // Three frames are 60 ms, less than the lag, so the first window's requests are still unanswered
  // when the second opens.
  for (let frames = 0; frames < 3; frames++) await game.passFrame(FRAME);
  open('ArenaControl');
  const opened = timer.now;
  while (LoadUtil.isWaiting) await game.passFrame(FRAME);
  const waited = timer.now - opened;
  await allComes(game);
  // The limit of 500 ms counts from the opening of the second window, not from the first.
  expect(waited).toBeLessThan(5 * LAG);
});
