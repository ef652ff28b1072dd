/*
 * Plays ascension from the player's side: a test enters a game, opens the star-up screen for one
 * hero, taps nodes or labels, and checks the words on screen, the hero's state or the player's
 * holdings. The hero id sets the starting point, since 205 begins as a hero who is not yet
 * half-immortal and 105 as one who is. Some steps call a service or open a view directly where a
 * tap would not reach the case under test.
 */
import { expect, test } from 'vitest';
import { grant } from '../../../../standin/area.ts';
import { coverWindow } from '../../../../test/support/activities.ts';
import { enterGame } from '../../../../test/support/enterGame.ts';
import { getInstance, makeView } from '../../../core/registry.ts';
import { MaterilDataManager, SILENT } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { starPage } from './pages.ts';

/**
 * The hero is selected before the screen opens, because the screen's pages read the selected hero
 * and are not handed one.
 */
async function onPlatformOf(heroId: number, setUp?: Parameters<typeof enterGame>[0]) {
  const game = await enterGame(setUp);
  const heroes = getInstance('HeroService');
  heroes.setSelectHeroId(heroId);
  await game.open('HeroStarControl');
  await game.tap('登仙台');
  return { game, heroes, hero: heroes.getHeroDataById()! };
}

test('a hero who has done the four tasks becomes immortal, and the skill that he chooses raises his power', async () => {
  const { game, hero } = await onPlatformOf(302);
  await game.tap('x_immortalBtn');
  await game.passTime(6000);
  await game.sees(/位列真仙$/);
  await game.closePopUp();
  await game.tap('真仙法门');
  await game.tap('知道了');
  // Power is read after the ascension and after the slot has opened, so the rise checked below
  // comes from the choice of the skill alone.
  const before = hero.power;
  await game.tap('真仙法门');
  await game.tap('x_btn', { nth: 1 });
  expect([hero.godActivation, hero.getDXSkillId()]).toEqual([2, 9005]);
  expect(hero.power).toBeGreaterThan(before);
});

test('what half-immortality brings can be read before it is paid for', async () => {
  const { game } = await onPlatformOf(205);
  await game.sees(/生命\+8000 .*速度\+10/);
  // The question is opened directly with an empty `yes`, so its text can be read without anything
  // being paid.
  getInstance('ViewControl').addSmallPanel(makeView('DengXianTipView', () => {}));
  await game.sees(/仙锋：攻击提升10%/);
});

test('a half-immortal opens his slot for a blessing and chooses one', async () => {
  const { game, hero } = await onPlatformOf(105);
  await game.tap('半仙祝福');
  await game.tap('知道了');
  await game.tap('半仙祝福');
  await game.tap('x_btn', { nth: 1 });
  expect([hero.godBXActivation, hero.getBXDXSkillId()]).toEqual([2, 9002]);
});

test('a complete task is claimed once, and the step to immortal waits for all four', async () => {
  const { game, hero } = await onPlatformOf(105);
  const before = game.holds('90001:5');
  await game.tap('x_immoTaskBtn1');
  await game.tap('x_immoTaskBtn');
  await game.closePopUp();
  // The second claim goes straight to the service, so its own refusal is tested and not just the
  // state of the button. With 100 held before, 120 must be held at the end.
  getInstance('DengXianService').drawTaskAward(hero);
  await game.sees('奖励已领取');
  expect(game.holds('90001:5')).toBe(before + 20);
  await game.tap('x_immortalBtn');
  await game.sees('尚未满足登仙的条件');
});

test('the task of the player’s own level leads to the adventure, which raises it', async () => {
  const { game } = await onPlatformOf(105, { level: 60 });
  await game.tap('x_immoTaskBtn3');
  await game.tap('前往');
  await game.view('AdPanelUi');
});

test('the routes are closed to a hero who is not half-immortal', async () => {
  const { game } = await onPlatformOf(205);
  await game.tap('星图');
  await game.sees('英雄须先成为半仙');
  await game.seesNo('x_soarUpBtn');
});

test('a rebirth first asks to reset the world route, which returns what it took', async () => {
  const { game, heroes, hero } = await onPlatformOf(102);
  const before = game.holds('90003:5');
  // This only brings up the question; the route is reset once yes is tapped.
  heroes.beReborn(102);
  await game.tap('x_yesBtn');
  expect([hero.getWorldLv(), game.holds('90003:5') - before]).toEqual([0, 112]);
});

test("the open soar route takes the hero's own shards that the player gains meanwhile", async () => {
  const { game, hero } = await onPlatformOf(105, { has: '105:8:0' });
  const [own] = hero.getSoarUpCost(1);
  // Any other kind of cost counts as 0 and fails the next check, so the test cannot pass on an
  // empty 0/0.
  const needed = own?.type === 1 ? own.cost : 0;
  expect(needed).toBeGreaterThan(0);
  getInstance('DengXianService').turnTo(starPage.soar);
  await game.sees(`0/${needed}`);
  // The player has looked at where the shards are to be had, and comes back.
  await coverWindow(game);
  await game.sees(`0/${needed}`);
  // The shards arrive while the page is open, and the count must follow without the page being
  // opened again.
  MaterilDataManager.add(grant(game.player, `105:8:${needed}`), USEIngotMsg.HERO_COMPOUND_ADD, SILENT);
  await game.sees(`${needed}/${needed}`);
});
