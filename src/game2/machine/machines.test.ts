import { expect, test } from 'vitest';
import { enterGame } from '../../../test/support/enterGame.ts';
import { getInstance, getInstance2 } from '../../core/registry.ts';
import { goTo } from '../../game/city/places.ts';

const machines = () => getInstance2('ApplianceService');

test('opens', async () => {
  const game = await enterGame();
  goTo('machines');
  await game.view('ApplianceView');
  await game.sees('木牛流马');
  machines().setOpenAppId(2);
  await game.settle();
  await game.tap('x_firingBtn');
  await game.tap('启动');
  await game.settle();
  expect(machines().getAppInfo(2)?.getActivateStage()).toBe(true);
  expect(getInstance('PowerUtil').getPlayerPower()).toBeGreaterThan(0);
});
