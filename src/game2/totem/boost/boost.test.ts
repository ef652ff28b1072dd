/*
 * Checks the alchemy boost against the veteran, who stands at level 4 with 1100 points. The quick
 * selection tests call the service directly and read the plan back, while the last test taps
 * through the panels. Each run enters a game of its own with just the props it needs.
 */
import { expect, test } from 'vitest';
import { grant } from '../../../../standin/area.ts';
import { enterGame } from '../../../../test/support/enterGame.ts';
import { getInstance, getInstance2 } from '../../../core/registry.ts';
import { MaterilDataManager } from '../../../game/bag/gains/MaterilDataManager.ts';
import { feedProps } from './TotemAmplifyService.ts';

const BOOST = 200568;
const boost = () => getInstance2('TotemAmplifyService');
const planned = () => feedProps.map((id) => boost().getSelectNum(id));
const [SMALL, MIDDLE, LARGE] = feedProps;

/** The veteran has 1100 points. Levels 5, 6 and 7 take 1500, 2100 and 2800; the props bring 10, 50 and 200. */
const enterWith = (...[small, middle, large]: [number, number, number]) =>
  enterGame({ has: `${SMALL}:5:${small}#${MIDDLE}:5:${middle}#${LARGE}:5:${large}` });

// Level 5 is 400 points away: 5 small props bring 50, and the other 350 take 7 middle ones. A
// second press aims at level 6, 1000 points away: 50 and 500 leave 450, for which 3 large ones are
// planned.
test.each([
  ['exactly enough of the small ones', [40, 9, 3], 1, [40, 0, 0]],
  ['all the small ones, then so many of the next', [5, 10, 3], 1, [5, 7, 0]],
  ['another press aims one level higher', [5, 10, 3], 2, [5, 10, 3]],
  ['all that there is, when it is too little', [5, 2, 0], 1, [5, 2, 0]],
] as const)('quick selection takes %s', async (_, [small, middle, large], presses, expected) => {
  await enterWith(small, middle, large);
  for (let i = 0; i < presses; i++) boost().kuaiSuXuanZe();
  expect(planned()).toEqual(expected);
});

test('props that the player spares stay out, and nobody plans more than he has', async () => {
  await enterWith(60, 10, 3);
  boost().switchProp(SMALL);
  boost().kuaiSuXuanZe();
  // Without the small props, the missing 400 points take 8 of the middle ones.
  expect(planned()).toEqual([0, 8, 0]);
  // The plan stops at the 3 that are held, and 8 less 20 stops at 0.
  boost().plan(LARGE, 9);
  boost().plan(MIDDLE, -20);
  expect(planned()).toEqual([0, 0, 3]);
});

test('a boost raises the level and the heroes, once something is planned; its red dot can be muted', async () => {
  const game = await enterWith(40, 0, 0);
  await game.open('TotemService');
  await game.tap('x_boostBtn');
  await game.tap('升级');
  await game.sees('请先选择投入的材料');
  expect([game.asked(BOOST).length, boost().getRed()]).toEqual([0, true]);
  await game.tap('x_muteBox');
  expect(boost().getRed()).toBe(false);
  await game.tap('x_muteBox');
  // Props that arrive while the pop-up is open can be fed as well.
  await game.sees('拥有：40');
  MaterilDataManager.add(grant(game.player, `${SMALL}:5:2`), 0, -1);
  await game.sees('拥有：42');

  const power = getInstance('PowerUtil').getPlayerPower();
  await game.tap('快速选择');
  await game.sees('4级 → 5级');
  await game.tap('升级');
  await game.sees('5级');
  // 40 of the 42 props were fed. The 2 that remain bring 20 points, too few for the 600 that level
  // 6 still needs, so the red dot is off.
  expect([boost().totemAddLv, planned(), boost().getRed()]).toEqual([5, [0, 0, 0], false]);
  expect(getInstance('PowerUtil').getPlayerPower()).toBeGreaterThan(power);
});
