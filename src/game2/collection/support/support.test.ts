/*
 * Tests hero support from the outside, through its panels and the queries that the rest of the
 * game asks. The first test buys a level by tapping, the table then sets levels directly, and the
 * last drives the reminder before a fight.
 */
import { expect, test, vi } from 'vitest';
import { support } from '../../../../standin/areas/collection/support.ts';
import { enterGame } from '../../../../test/support/enterGame.ts';
import { getInstance } from '../../../core/registry.ts';
import { openView, ViewCMD } from '../../../ui/viewIds.ts';

const secondPackage = () => getInstance('PublicGame2Fun');
const fightSkills = () =>
  secondPackage()
    .supportGetFightSkill()
    .map(({ id }) => id);

test('the first level opens the slot, brings a skill and raises the power', async () => {
  const game = await enterGame();
  const before = getInstance('PowerUtil').getPlayerPower();
  expect([secondPackage().supportIsCanOpen(), fightSkills()]).toEqual([false, []]);
  openView(ViewCMD.HEROSUPPORTPANEL);
  await game.tap('x_upBtn');
  // The name of the new level on the panel shows that the upgrade has arrived, so the queries
  // below read the new state.
  await game.sees('一阶');
  expect([secondPackage().supportIsCanOpen(), fightSkills()]).toEqual([true, [90111]]);
  expect(getInstance('PowerUtil').getPlayerPower()).toBeGreaterThan(before);
});

// Both rows hold the same items, so the different red points come from the level alone.
test.each([
  [4, [90112, 90122, 90131], true],
  [10, [90115, 90125, 90135], false],
])('at level %d each skill is at its highest unlocked tier', async (lv, skills, isRed) => {
  await enterGame({ has: '2730:5:999', prepare: (player) => void Object.assign(support(player), { lv }) });
  expect([fightSkills(), secondPackage().supportRedPoint()]).toEqual([skills, isRed]);
});

test('the reminder enters the fight only when the player agrees', async () => {
  const game = await enterGame();
  const FunCall = vi.fn();
  // Refusal comes first: had it called the function too, two calls would be recorded instead of
  // one.
  for (const answer of ['取消', '确定']) {
    openView(ViewCMD.HEROSUPPORTTIPPANEL, { FunCall, thisObj: {}, type: 2, starData: 7 });
    await game.tap(answer);
  }
  expect(FunCall.mock.calls).toEqual([[7]]);
});
