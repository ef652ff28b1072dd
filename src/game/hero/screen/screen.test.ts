/*
 * Drives the hero screen through a simulated game: taps, holds and pushed messages go in, and the
 * checks read hero records, view nodes and spied calls. Each test gets its own game from
 * `onScreenOf`. Time moves by `passTime` or a hold, so waits are part of what is tested.
 */
import { expect, test, vi } from 'vitest';
import { coverWindow } from '../../../../test/support/activities.ts';
import { enterGame, playServer } from '../../../../test/support/enterGame.ts';
import { getInstance, makeView } from '../../../core/registry.ts';

/**
 * The hero is selected before the screen opens, because `getHeroDataById()` without an id returns
 * the selected one. `heroId` must be among the heroes that `setUp` gives the player, or `hero` is
 * null despite the `!`.
 */
async function onScreenOf(heroId: number, setUp?: Parameters<typeof enterGame>[0]) {
  const game = await enterGame(setUp);
  const heroes = getInstance('HeroService');
  heroes.setSelectHeroId(heroId);
  await game.open('HeroUpLvControl');
  return { game, hero: heroes.getHeroDataById()!, view: await game.view('HeroUpLvUi') };
}

// At the cap a tap on `x_upBtn` sends no level request but opens the pop-up that holds
// `x_breakBtn`.
test('a beginner levels up to the cap and breaks through, and each tap brings what the screen promised', async () => {
  const { game, hero, view } = await onScreenOf(202, { as: 'beginner' });
  const promised = Math.floor(hero.hp) + Number(view.x_hpAdd.text);
  await game.tap('升5级');
  expect(view.x_hpLab.text).toBe(`生命 ${promised}`);

  for (let taps = 0; taps < 4; taps++) await game.tap('x_upBtn');
  await game.tap('x_breakBtn');
  expect([hero.heroLv, hero.heroBreak]).toEqual([20, 1]);
  expect((await game.view('HeroBreakSuccessUi')).x_newAtt.text).toMatch(/^\d+\n30\n.*Lv\.2$/s);
});

// With replies 200 ms late, `isUpSucce` holds back repeats until each answer is in, and
// `isBreakSucce` keeps further repeats from stacking pop-ups. The 500 ms outlast the lag, so a
// stray tap on release would have shown its pop-up by then.
test('a held button repeats until the cap, offers the breakthrough once, and its release is no further tap', async () => {
  const { game, hero, view } = await onScreenOf(403);
  game.network.lag = 200;
  await game.hold(view.x_upBtn, 4000);
  expect(hero.heroLv).toBe(20);
  await game.closePopUp();
  await game.passTime(500);
  await game.seesNo('x_breakBtn');
});

test('the one-key button dresses a hero and then offers to undress him', async () => {
  const { game, hero } = await onScreenOf(101, { as: 'beginner', level: 30 });
  await game.tap('一键穿戴');
  expect(hero.getEquipNum()).toBeGreaterThan(0);
  await game.tap('一键卸下');
  expect(hero.getEquipNum()).toBe(0);
});

test('the ways to the ranking and to the skins belong to the page of levels', async () => {
  const { game, view } = await onScreenOf(202);
  const shown = () => [view.x_rank.visible, view.x_skin.visible];
  expect(shown()).toEqual([true, true]);
  await game.tap('技能');
  expect(shown()).toEqual([false, false]);
  await coverWindow(game);
  expect(shown()).toEqual([false, false]);
  getInstance('HeroUpLvControl').cost();
  await game.open('HeroUpLvControl');
  expect(shown()).toEqual([true, true]);
});

// `getSwitchData` refuses a switch within 250 ms of the last. Without the 300 ms the second switch
// could be refused, and a count of one would prove nothing about the skills page.
test('the next hero speaks on the page of levels, not on that of skills', async () => {
  const { game } = await onScreenOf(202);
  const spoken = vi.spyOn(getInstance('HeroService'), 'playHeroVoice');
  await game.tap('x_rightBtn');
  await game.tap('技能');
  await game.passTime(300);
  await game.tap('x_rightBtn');
  expect(spoken).toHaveBeenCalledTimes(1);
});

// The spy starts after the tips are open, so only speech caused by the push counts. The space in
// the pattern keeps a rank such as 30 from matching.
test('a hero’s new place in the ranking of all servers shows at once, and makes nobody speak', async () => {
  playServer();
  const { game } = await onScreenOf(202);
  await game.show(makeView('HeroTips', { heroId: 202, isConfig: false }));
  const spoken = vi.spyOn(getInstance('HeroService'), 'playHeroVoice');
  game.player.push(1000315, { heroRank: [{ heroId: 202, heroRank: 3 }] });
  await game.sees(/^全服第3 /);
  expect(spoken).not.toHaveBeenCalled();
});

test('a shared hero no longer shows in the tips of the player’s own once his card is closed', async () => {
  const { game, hero } = await onScreenOf(206);
  await game.show(makeView('HeroTips', { heroId: 206, isConfig: false }, hero));
  await game.tap('x_backBtn');
  expect(getInstance('ChatService').chatHeroInfo).toBeUndefined();
});
