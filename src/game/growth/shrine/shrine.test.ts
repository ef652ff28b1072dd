/*
 * Runs the shrine inside a game that each test enters anew, partly by taps on the view and partly
 * by direct calls to ShrineService. The tests then compare the service's choice, the player's
 * holdings, the requests sent or the text on screen. Tests that need the decompose page of the
 * souls set it before opening the shrine without a tab, since opening with a tab would go back to
 * that tab's first action.
 */
import { expect, test } from 'vitest';
import { DAY, grant, type Player } from '../../../../standin/area.ts';
import { freeRebirths } from '../../../../standin/areas/hero/rebirth.ts';
import { heroOf } from '../../../../standin/areas/hero/roster.ts';
import { coverWindow } from '../../../../test/support/activities.ts';
import { enterGame } from '../../../../test/support/enterGame.ts';
import { getInstance } from '../../../core/registry.ts';
import { shrineAction, shrineTab } from './pages.ts';

const shrine = () => getInstance('ShrineService');
const [HERO_REBIRTH, SOUL_REBIRTH] = [30108, 201947] as const;

// The two levels lie on either side of the limit for free rebirths, which includes 40.
test.each([
  { heroLv: 40, isFree: true },
  { heroLv: 41, isFree: false },
])('the rebirth of a hero of level $heroLv is free: $isFree', async ({ heroLv, isFree }) => {
  const prepare = (player: Player) => Object.assign(heroOf(player, 103), { heroLv });
  const game = await enterGame({ has: '1:1:50', prepare });
  await game.open('ShrineControl');
  shrine().toggle(
    shrine()
      .getArr()
      .find(({ id }) => id === 103)!,
  );
  await (isFree ? game.sees('免费重生') : game.sees('50/50'));
  await game.tap('x_btn1');
  await game.tap('确定');
  // A free rebirth leaves the 50 and uses up one of three; a paid one takes the 50 and leaves all
  // three. The choice is empty after both.
  expect([game.holds('1:1'), shrine().rebirthNum, shrine().beRebornId]).toEqual(isFree ? [50, 2, 0] : [0, 3, 0]);
});

test('the choice of one tab names nothing on another, and without a choice nothing is sent', async () => {
  const game = await enterGame();
  await game.open('ShrineControl', shrineTab.souls);
  await game.tap('x_icon');
  // Changing the tab has to drop the soul's id, or the next tap would ask for the rebirth of a
  // hero with that number.
  await game.tap('x_heroBtn');
  await game.tap('x_btn1');
  await game.sees('请先选择英雄');
  await game.tap('x_zhanHunBtn');
  await game.tap('x_btn1');
  expect([game.asked(HERO_REBIRTH), game.asked(SOUL_REBIRTH)]).toEqual([[], []]);

  await game.tap('x_icon');
  await game.tap('x_btn1');
  expect(shrine().getArr()).toHaveLength(1);
});

test('who comes back from another window finds the tab and the hero that he has chosen', async () => {
  const game = await enterGame();
  await game.open('ShrineControl', shrineTab.souls);
  await game.tap('x_heroBtn');
  await game.tap('x_icon');
  const chosen = shrine().beRebornId;
  await coverWindow(game);
  // The last value makes sure that a hero was chosen at all; otherwise 0 would equal 0 and prove
  // nothing.
  expect([shrine().type, shrine().beRebornId, chosen > 0]).toEqual([shrineTab.heroes, chosen, true]);
});

// Agreeing takes all 12 souls, which is below the limit; refusing leaves the 4 whose quality is
// under 3.
test.each([
  { answer: '确定', count: 12 },
  { answer: '取消', count: 4 },
])('quick select asks about valuable things; $answer chooses $count', async ({ answer, count }) => {
  const game = await enterGame();
  shrine().setType(shrineTab.souls);
  // Has to follow setType, which opens rebirth, the first action of the souls.
  shrine().setSelectId(shrineAction.decompose);
  await game.open('ShrineControl');
  await game.tap('快速选中');
  await game.tap(answer);
  expect(shrine().decomposeId).toHaveLength(count);
});

test('the choice stays when something comes, and only what is gone leaves it', async () => {
  const game = await enterGame();
  shrine().setType(shrineTab.souls);
  shrine().setSelectId(shrineAction.decompose);
  await game.open('ShrineControl');
  await game.tap('x_icon');
  await game.tap('x_icon', { nth: 1 });
  const [kept = 0, gone = 0] = shrine().decomposeId;
  const { length } = shrine().getArr();
  // The new soul makes the page redraw, and dropUnlisted must keep both ids, as both are still
  // listed.
  grant(game.player, '2:30:1');
  await game.until(() => shrine().getArr().length > length);
  await game.settle();
  expect(shrine().chosen).toEqual([kept, gone]);
  // Called on the service directly, so the shrine learns of the loss only through the redraw.
  getInstance('SoulService').recovery([gone]);
  await game.settle();
  expect(shrine().chosen).toEqual([kept]);
});

test('no more than the limit is chosen', async () => {
  const game = await enterGame({ has: '12:30:20' });
  shrine().setType(shrineTab.souls);
  shrine().setSelectId(shrineAction.decompose);
  shrine().speedSeclect();
  // Quick select has filled the places 0 to 14, so index 15 is the first soul not chosen, and
  // adding it meets the limit.
  shrine().toggle(shrine().getArr()[15]!);
  await game.sees('一次不能选择更多了');
  expect(shrine().decomposeId).toHaveLength(15);
});

test('the rebirth button of the war souls leads to rebirth, whichever page was left', async () => {
  const game = await enterGame();
  shrine().setType(shrineTab.souls);
  // Leaves the shrine on decomposing, so the button has to switch the action itself.
  shrine().setSelectId(shrineAction.decompose);
  await game.open('SoulService');
  await game.tap('x_rebornBtn');
  await game.sees('选择要重生的战魂');
});

test('free rebirths come back at midnight', async () => {
  const game = await enterGame({ prepare: (player) => void Object.assign(freeRebirths(player), { used: 3 }) });
  await game.open('ShrineControl');
  // All three free rebirths are used, so the choice of this hero isn't free yet. At midnight the
  // service asks for the count again, and its reply repaints the button.
  shrine().setBeRebornId(103);
  expect(shrine().heroIsFree()).toBe(false);
  await game.passTime(DAY);
  await game.sees('免费重生');
});
