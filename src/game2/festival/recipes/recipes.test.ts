import { expect, test } from 'vitest';
import { RECIPES } from '../../../../standin/areas/activity/ids.ts';
import { openActivity } from '../../../../test/support/activities.ts';
import { enterGame } from '../../../../test/support/enterGame.ts';
import { getInstance2 } from '../../../core/registry.ts';

const food = () => getInstance2('FourFoodService');

test('opens', async () => {
  const game = await enterGame();
  await openActivity(game, RECIPES);
  expect(food().getStudyArr()).toEqual([1, 5]);
});
