/*
 * Fills a player's bag from a list of `id:type:count` entries, opens the pop-up of a prop or of a
 * stack of hero shards and taps its buttons as a player would. The tests then compare what is left
 * and gained, or count the requests sent.
 */
import { expect, test } from 'vitest';
import { enterGame } from '../../../../test/support/enterGame.ts';
import { getInstance, makeView } from '../../../core/registry.ts';

const propOf = (id: number) => getInstance('PropsConfig').getPropsConfigByProp_id(id)!;

test.each([
  { what: 'a gift', id: 11, has: '11:5:1', button: '使用', ingots: 100 },
  { what: 'a locked box with its three keys', id: 17, has: '17:5:1#44:5:3', button: '使用', ingots: 300 },
  { what: 'a scroll in ten pieces', id: 18, has: '18:5:10', button: '合成', ingots: 120 },
])('$what is used up, and pays', async ({ id, has, button, ingots }) => {
  // The player starts with none of 1:1, so its final count is exactly what the use paid.
  const game = await enterGame({ has: `1:1:0#${has}` });
  await game.show(makeView('PackPropTipUi', propOf(id)));
  await game.tap(button);
  await game.sees('恭喜获得');
  expect([game.holds('1:1'), game.holds(has)]).toEqual([ingots, 0]);
});

test('two boxes give the two things that the player picks, and the third stays', async () => {
  const game = await enterGame({ has: '14:5:3#1:1:0#1:5:0' });
  await game.show(makeView('PackPropTipUi', propOf(14)));
  await game.tap('使用');
  // One tap on the first choice and one on the third spend two of the three boxes.
  for (const nth of [0, 2]) await game.tap('x_addBtn', { nth });
  await game.tap('确定');
  await game.sees('恭喜获得');
  expect(['14:5', '1:1', '1:5'].map((thing) => game.holds(thing))).toEqual([1, 200, 100]);
});

test.each([
  ['of a hero whom the player has show who he is', 106, '查看', false],
  ['of another hero call him', 201, '合成', true],
])('enough shards %s', async (_, heroId, button, isCalled) => {
  const game = await enterGame({ has: `${heroId}:8:60` });
  const stack = getInstance('HeroDebrisService').getByDebrisId(heroId)!;
  expect(stack.getIsCompose()).toBe(true);
  await game.show(makeView('PackHeroTipUi', stack));
  await game.tap(button);
  if (!isCalled) await game.view('HeroTips');
  // `Number(isCalled)` makes the expected count 1 for a call and 0 for a mere look.
  expect(game.asked(30104)).toHaveLength(Number(isCalled));
});
