/*
 * Tests enlightenment by playing it: a case sets the player's level before the game is entered,
 * taps what the player would tap, and checks the service's state, the words on the screen or the
 * requests sent.
 */
import { expect, test } from 'vitest';
import { enlightenment as served } from '../../../../standin/areas/growth/enlightenment.ts';
import { enterGame } from '../../../../test/support/enterGame.ts';
import { getInstance, getInstance2 } from '../../../core/registry.ts';

const enlightenment = () => getInstance2('WuDaoService');
const STEP = 200519;

/**
 * The level has to be set in `prepare`, since the service takes it from the login data.
 */
async function openAt(lv: number) {
  const game = await enterGame({ prepare: (player) => Object.assign(served(player), { lv }) });
  await game.open('WuDaoService');
  return game;
}

test('a newcomer is welcomed; his first step costs what the table says and raises the lead', async () => {
  const game = await openAt(0);
  const { power } = getInstance('LeadActorService');
  await game.tap('开始悟道');
  // As long as `LONGEST_WELCOME`, so the ladder with its step button shows by now.
  await game.passTime(5000);
  await game.tap('参悟');
  expect([enlightenment().wdLv, game.holds('2643:5')]).toEqual([1, 158]);
  expect(getInstance('LeadActorService').power).toBeGreaterThan(power);
});

// From level 8 only the layer changes, from 24 the grade too, which brings the other panel.
test.each([
  [8, '突破成功'],
  [24, '道境晋升'],
])('the breakthrough from level %d shows %s', async (lv, title) => {
  const game = await openAt(lv);
  await game.tap('突破');
  await game.sees(title);
});

// The first three levels each stop at a different kind of need; 72 is the end of the ladder.
test.each([
  [32, /需要通关/],
  [40, '需要主角达到90级'],
  [48, /需要境界达到/],
  [72, '大道已成'],
])('from level %d no step leads on', async (lv, words) => {
  const game = await openAt(lv);
  await game.sees(words);
  await game.seesNo('x_upBtn');
  // Goes past the hidden button, to prove that the service itself sends nothing.
  enlightenment().upLv();
  await game.settle();
  expect(game.asked(STEP)).toEqual([]);
});

test('an award is claimed at its very level, and goes to the end of the list', async () => {
  const game = await enterGame({ has: '2643:5:0', prepare: (player) => Object.assign(served(player), { lv: 16 }) });
  // With none of the step's material in hand, the dot can only come from the award.
  expect(getInstance('PublicGame2Fun').wuDaoRedPoint()).toBe(true);
  await game.open('WuDaoService');
  await game.tap('x_awardBtn');
  await game.tap('领取');
  expect(
    enlightenment()
      .getAwardConfig()
      .map(({ id }) => id),
  ).toEqual([3, 4, 5, 6, 7, 1, 2]);
});
