/*
 * Plays the cultivation methods through a whole game: each test enters as a player, acts by taps
 * or directly on the services, and checks levels, bonuses, requests or the texts on screen.
 * Practice, breakthrough, timed comprehension, conditions and completion bonuses come first, then
 * what the screens remember. Requests and pushes run asynchronously, so a test has to await a
 * text, a view or `settle` before it checks their outcome.
 */
import { expect, test } from 'vitest';
import { grant } from '../../../../standin/area.ts';
import { tree as methodsOf } from '../../../../standin/areas/lead/tree.ts';
import { coverWindow } from '../../../../test/support/activities.ts';
import { enterGame } from '../../../../test/support/enterGame.ts';
import { getInstance, makeView } from '../../../core/registry.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { methodState } from './LeadingRoleInfo.ts';

const tree = () => getInstance('LeadingRoleService');
const method = (id: number) => tree().getRoleArrById(id)!;
const power = () => getInstance('PowerUtil').getPlayerPower();
/**
 * An item without its amount, which the tests append: `${TEA}:0` is none, `${TEA}:7` is seven.
 */
const TEA = '4:5';

test('a free method is comprehended and practised without any tea, and adds nothing before', async () => {
  const game = await enterGame({ as: 'beginner', level: 20, has: `${TEA}:0` });
  expect(tree().getAllAttribute()).toEqual([]);
  await game.open('LeadingRoleService');
  await game.tap('吐纳诀');
  await game.tap('领悟');
  await game.tap('修炼');
  expect(method(1).nowLv).toBe(1);
  expect(tree().getAllAttribute()).toMatchObject([{ iconName: '生命', iconValue: 60 }]);
});

test('a breakthrough asks first, finishes the tier and brings its talent', async () => {
  const game = await enterGame();
  await game.open('LeadingRoleBuildControl', 2);
  await game.tap('修炼');
  // Read after the practice and before the breakthrough, so that the differences below belong to
  // the breakthrough alone.
  const [hp, before] = [method(2).allAttribute.hp, power()];
  await game.tap('突破');
  // The first tap only brings up the question. The level must stay at 10 until it is confirmed.
  expect(method(2).nowLv).toBe(10);
  await game.tap('确定');
  await game.sees('第二层');
  expect(method(2).allAttribute.hp).toBe(hp + 40 + 200);
  expect(power()).toBeGreaterThan(before);
});

test('only the next level is practised, and only for its price', async () => {
  const game = await enterGame({ has: '4:1:0' });
  // Pairs of level and method id. One practice takes method 2 to 10 in the test above, so here 9
  // is already reached, 11 skips a level, and 10 is the next but can't be paid.
  for (const [lv, id] of [
    [9, 2],
    [11, 2],
    [10, 2],
    [12, 1],
    [1, 3],
  ] as const)
    tree().getIconXiuLian(lv, id);
  // Gives a wrongly sent request time to go out; without the wait, the count of 0 would prove
  // little.
  await game.settle();
  expect(game.asked(33162)).toHaveLength(0);
});

test('comprehension runs by the clock, also across a new login', async () => {
  const game = await enterGame();
  tree().getIconActivation(4);
  await game.settle();
  await game.passTime(300_000);
  await game.logInAgain();
  expect([method(4).isActivation, tree().getAllAttributeArr().leadingSp]).toEqual([methodState.comprehending, 0]);
  // Now 601 seconds have passed since the start. A clock that began anew at the login would have
  // counted only 301. The bonus stays 0 until the method is active.
  await game.passTime(301_000);
  expect([method(4).isActivation, tree().getAllAttributeArr().leadingSp]).toEqual([methodState.active, 1]);
});

test('the open tree shows what the server tells meanwhile', async () => {
  const game = await enterGame();
  await game.open('LeadingRoleService');
  await game.sees('1/2层');
  // The server's list is changed and then pushed unasked, so the open screen has to redraw without
  // a tap or a new opening.
  const { methods } = methodsOf(game.player);
  methods[1]!.xinfaLv = 11;
  game.player.push(1000292, { xinFaList: methods, record: '' });
  await game.sees('2/2层');
});

test('a locked method names its conditions and leads to them', async () => {
  const game = await enterGame();
  await game.show(makeView('LeadingRoleSmall', 5));
  await game.sees('境界达到金丹后期阶');
  await game.tap('领悟');
  // With a condition unmet, the tap must not reach the server.
  expect(game.asked(33161)).toHaveLength(0);
  await game.tap('前往', { nth: 1 });
  await game.sees('离火剑意');
});

test('a condition that is met meanwhile shows at once', async () => {
  const game = await enterGame();
  await game.show(makeView('LeadingRoleSmall', 5));
  await game.sees(/^\(10\/11\)$/);
  getInstance('LeadRealmService').setRealmLv(11);
  // Has the conditions counted again: 10 of 11 becomes 11 of 11 while the window stays open.
  tree().refreshInfo();
  await game.sees(/^\(11\/11\)$/);
  getInstance('LeadRealmService').setRealmLv(10);
});

test('the last level counts towards a completion bonus, which raises the lead', async () => {
  // The method is put at level 10 before the player enters, so that one practice, to 11, completes
  // it.
  const game = await enterGame({ prepare: (player) => Object.assign(methodsOf(player).methods[0]!, { xinfaLv: 10 }) });
  expect(tree().getOverRed()).toBe(false);
  tree().getIconXiuLian(11, 1);
  await game.settle();
  expect([tree().hasOver, tree().getOverRed()]).toEqual([1, true]);
  // Read before the bonus is claimed. Claiming it adds 100 and puts the red mark out.
  const { atk } = getInstance('LeadActorService');
  await game.show(makeView('LeadingRoleOverAdd'));
  await game.tap('圆满');
  expect([getInstance('LeadActorService').atk, tree().getOverRed()]).toEqual([atk + 100, false]);
});

test('a completion bonus follows what the player holds of its price', async () => {
  const game = await enterGame({ has: `${TEA}:0` });
  await game.show(makeView('LeadingRoleOverAdd'));
  const { x_list } = await game.view('LeadingRoleOverAdd');
  const prices = () => game.texts(x_list).filter((it) => /^\d+\/\d/.test(it));
  const before = prices();
  MaterilDataManager.add(grant(game.player, `${TEA}:7`), 0);
  await game.settle();
  // Each price must show 7 held instead of 0. The length is checked too, since two empty lists
  // would also be equal.
  expect([before.length > 0, prices()]).toEqual([true, before.map((it) => it.replace(/^0/, '7'))]);
});

test('who comes back from a method finds the tree where he left it', async () => {
  const game = await enterGame();
  await game.open('LeadingRoleService');
  const { x_panel } = await game.view('LeadingRoleUi');
  x_panel.vScrollBar.value = 250;
  tree().openMethod(2);
  await game.view('LeadingRoleBuild');
  // Leaves the method for the tree, whose panel must still stand at 250.
  getInstance('LeadingRoleBuildControl').cost();
  await game.view('LeadingRoleUi');
  expect(x_panel.vScrollBar.value).toBe(250);
});

test('who comes back to a method finds the tier that he looked at', async () => {
  const game = await enterGame();
  await game.open('LeadingRoleBuildControl', 2);
  const { x_tier, x_right } = await game.view('LeadingRoleBuild');
  const before = x_tier.text;
  await game.tap(x_right);
  const chosen = x_tier.text;
  // Makes sure that the tap has changed the tier. Otherwise the last check would also pass for a
  // screen that falls back to the tier it opened with.
  expect(chosen).not.toBe(before);
  await coverWindow(game);
  expect(x_tier.text).toBe(chosen);
});
