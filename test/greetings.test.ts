/*
 * Enters the game on seven successive days, so that each weekday is met, and closes one pop-up
 * after another until none follows.
 */
import { expect, test } from 'vitest';
import { DAY } from '../standin/server/clock.ts';
import { enterGame, START } from './support/enterGame.ts';
import { topPopUp } from './support/finder.ts';

/** Ms in which the next pop-up comes, if there is one. */
const MOMENT = 2000;

test.each([0, 1, 2, 3, 4, 5, 6])('%i days after a Wednesday, at most two pop-ups greet the veteran', async (days) => {
  const game = await enterGame({ greeted: true, time: START + days * DAY });
  const greeters: string[] = [];
  for (let popUp = topPopUp(); popUp; popUp = topPopUp()) {
    greeters.push(popUp.constructor.name);
    await game.closePopUp();
    await game.passTime(MOMENT);
  }
  // Leaves out the two that are allowed, so a failure names the surplus pop-ups.
  expect(greeters.slice(2)).toEqual([]);
});
