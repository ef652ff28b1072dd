/*
 * Opens the pop-up for using a prop, confirms the proposed number and compares what the player
 * then holds with the prop's award and cost.
 */
import { expect, test } from 'vitest';
import { getInstance, makeView } from '../../../src/core/registry.ts';
import { enterGame } from '../../../test/support/enterGame.ts';

// One use of prop 19 takes 30 pieces: 1,234,567,891 make 41,152,263 uses, and one piece is left.
test.each([
  { what: 'caskets', id: 11, has: 14_500, left: 0, ingots: 1_450_000 },
  { what: 'pieces', id: 19, has: 1_234_567_891, left: 1, ingots: 41_152_263 * 300 },
])('as many $what as the bag proposes are used, and each pays', async ({ id, has, left, ingots }) => {
  const game = await enterGame({ has: `${id}:5:${has}#1:1:0` });
  await game.show(makeView('PackComposePropUi', getInstance('PropsConfig').getPropsConfigByProp_id(id)!));
  await game.tap('确定');
  await game.sees('恭喜获得');
  expect([game.holds(`${id}:5`), game.holds('1:1')]).toEqual([left, ingots]);
  await game.closePopUp();
  await game.seesNo('恭喜获得');
});

// The 2345 boxes share 1000 draws: 345 count for three and 655 for two. Dividing each holding by
// its amount per box gives the boxes back.
test('each of many lucky boxes gives one of its things', async () => {
  const inOne = { '1:1': 50, '2:1': 50_000, '1:5': 20, '2:5': 10, '3:5': 1 };
  const game = await enterGame({ has: ['12:5:2345', ...Object.keys(inOne).map((thing) => `${thing}:0`)].join('#') });
  await game.show(makeView('PackComposePropUi', getInstance('PropsConfig').getPropsConfigByProp_id(12)!));
  await game.tap('确定');
  const boxes = Object.entries(inOne).reduce((sum, [thing, num]) => sum + game.holds(thing) / num, 0);
  expect(boxes).toBe(2345);
});
