/*
 * Runs the fragment tip inside an entered game and follows its button by the text on it. One test
 * checks that the button leads to the right page with the right thing selected, the other that an
 * open tip changes once its talisman is made.
 */
import { expect, test } from 'vitest';
import { enterGame } from '../../../../test/support/enterGame.ts';
import { getInstance, makeView } from '../../../core/registry.ts';
import { ZiNvDebrisInfoModule } from '../../growth/children/ZiNvDebrisInfoModule.ts';
import { TalismanDebrisInfoModel } from '../../growth/talisman/TalismanDebrisInfoModel.ts';

test('fragments of a talisman or a child that the player has lead to its own pages', async () => {
  const game = await enterGame();
  await game.show(makeView('PackTalismanTipUi', new TalismanDebrisInfoModel(4, 1)));
  await game.tap('查看');
  await game.view('TalismanUi');
  expect(getInstance('TalismanService')).toMatchObject({ sel_id: 4, isView: 1 });
  await game.show(makeView('PackTalismanTipUi', new ZiNvDebrisInfoModule(3, 1)));
  await game.tap('查看');
  await game.view('ZiNvUi');
  expect(getInstance('ZiNvService').selection).toMatchObject({ sel_id: 3, isView: 1 });
});

test('a talisman that is made while the tip of its fragments is open can be looked at', async () => {
  const game = await enterGame();
  const service = getInstance('TalismanService');
  // Takes a stack whose talisman is not owned yet but has enough fragments, as the tip offers 合成
  // only then.
  const [ready] = service.talismanDeArr.filter((it) => !service.getById(it.talisman_id) && it.isCanCompound());
  await game.show(makeView('PackTalismanTipUi', ready!));
  await game.sees('合成');
  // Made through the service and not by a tap, so the new label must come from the tip itself.
  service.compound(String(ready!.talisman_id));
  await game.sees('查看');
});
