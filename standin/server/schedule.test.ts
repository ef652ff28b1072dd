/*
 * Registers a push of its own at two times a day, lets the game's clock run and compares what the
 * client heard.
 */
import { expect, onTestFinished, test } from 'vitest';
import { SocketControl } from '../../src/core/SocketControl.ts';
import { enterGame } from '../../test/support/enterGame.ts';
import { HOUR, MINUTE, onTime } from '../area.ts';
import { timedPushes } from './areas.ts';

/** Everywhere else this command is only a reply, so no other push of it comes. */
const PUSH = 31802;

test('pushes come on time, each once and in order, also to a page that has slept for days', async () => {
  const heard: string[] = [];
  // The later time stands first, so the expected order has to come from sorting.
  const timesOf = (day: number) => [day + 21 * HOUR + MINUTE, day + 21 * HOUR];
  onTime(PUSH, timesOf, ({ now }) => ({ award: new Date(now).toTimeString().slice(0, 5) }));
  onTestFinished(() => void timedPushes.pop());
  const game = await enterGame();
  SocketControl.addListener(PUSH, ({ award }) => void heard.push(award), heard);

  await game.passTime(11 * HOUR - 8 * MINUTE);
  expect(heard).toEqual([]);
  await game.passTime(8 * MINUTE);
  expect(heard).toEqual(['21:00']);
  // One frame jumps from 21:00 to 21:00 two days on. Due are 21:01 of the first day, both times of
  // the second and 21:00 of the third: the end of the span counts, its start doesn't.
  await game.passFrame(48 * HOUR);
  await game.settle();
  expect(heard).toEqual(['21:00', '21:01', '21:00', '21:01', '21:00']);
});
