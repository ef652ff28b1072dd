import { expect, test } from 'vitest';
import { enterGame } from '../../../../test/support/enterGame.ts';
import { getInstance, makeView } from '../../../core/registry.ts';
import { ZiNvDebrisInfoModule } from '../../growth/children/ZiNvDebrisInfoModule.ts';
import { TalismanDebrisInfoModel } from '../../growth/talisman/TalismanDebrisInfoModel.ts';

test('fragments of a talisman or a child that the player has lead to its own pages', async () => {
  const game = await enterGame();
  await game.show(makeView('PackTalismanTipUi', new TalismanDebrisInfoModel(4, 1)));
  await game.tap('x_btn2');
  await game.view('TalismanUi');
  expect(getInstance('TalismanService')).toMatchObject({ sel_id: 4, isView: 1 });
  await game.show(makeView('PackTalismanTipUi', new ZiNvDebrisInfoModule(3, 1)));
  await game.tap('x_btn2');
  await game.view('ZiNvUi');
  expect(getInstance('ZiNvService').selection).toMatchObject({ sel_id: 3, isView: 1 });
});
