/*
 * Plays affinity through the screens of a simulated game: giving, the chain of pop-ups, selection,
 * red dots and claims. Most tests enter a game of their own, act by taps or by changing the bag,
 * and then check the requests sent, the words shown or the service's state. The bar's share and
 * the drawing of lines are checked directly as functions.
 */
import { expect, test } from 'vitest';
import { grant, pay } from '../../../../standin/area.ts';
import { coverWindow } from '../../../../test/support/activities.ts';
import { enterGame } from '../../../../test/support/enterGame.ts';
import { shownDots } from '../../../../test/support/finder.ts';
import { getInstance, getInstance2, makeView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { MaterilDataManager } from '../../../game/bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../../game/bag/gains/USEIngotMsg.ts';
import { drawDialogue } from './gifts.ts';
import { heroShare, levelsOf } from './levels.ts';

const affinity = () => getInstance2('FavorabilityService');
const hero = (id: number) => getInstance('HeroService').getHaveHeroById(id)!;
/**
 * Leaves out `isSelect`, so reading the order doesn't change the selected gift.
 */
const giftOrder = (heroId: number) =>
  affinity()
    .getGiftsSortHero(hero(heroId))
    .map(({ id }) => id);
const GIVE = 33595;

test('one click gives up to the cap; thanks, return gift and one level-up follow', async () => {
  const game = await enterGame();
  const before = getInstance('PowerUtil').getPlayerPower();
  await game.open('FavorabilityGiveControl', hero(205));
  // Gift 4 leads because it is liked and can be given; the others follow by group and quality.
  expect(giftOrder(205)).toEqual([4, 1, 2, 3, 5]);
  await game.tap('x_btn');
  expect(game.asked(GIVE)).toEqual([{ giftId: 4, heroId: 205, giftNum: 4 }]);
  // Each pop-up opens when the one before it closes, so the order matters: thanks, return gift,
  // new hero level.
  for (const words of ['好感度: +400', '英雄回礼', '好感3级']) {
    await game.sees(words);
    await game.closePopUp();
  }
  // A new hero level suppresses the pop-up for the total level.
  await game.seesNo('总好感提升');
  // Gift 4 can't be given any more and falls into the last group, where 5 already is.
  expect(giftOrder(205)).toEqual([1, 2, 3, 4, 5]);
  expect(getInstance('PowerUtil').getPlayerPower()).toBeGreaterThan(before);
});

test('without the switch one gift is given, and what the hero says fades', async () => {
  const game = await enterGame();
  await game.open('FavorabilityGiveControl', hero(102));
  await game.tap('x_check1');
  await game.tap('x_btn');
  await game.closePopUp();
  const bubble = (await game.view('FavorabilityGive')).x_hide1;
  expect([game.asked(GIVE), bubble.visible]).toEqual([[{ giftId: 2, heroId: 102, giftNum: 1 }], true]);
  await game.passTime(6000);
  expect(bubble.visible).toBe(false);

  // The second gift makes the hero speak again, and another panel covers the screen before the
  // words have faded. They must not be there on return.
  await game.tap('x_btn');
  await game.closePopUp();
  await game.open('MountControl');
  getInstance('PanelControl').selectControl?.cost();
  await game.sees('x_check1');
  expect(bubble.visible).toBe(false);
});

test('who comes back finds the gift that he has chosen, unless it has run out', async () => {
  const game = await enterGame();
  await game.open('FavorabilityGiveControl', hero(205));
  // Picks the second gift, since the first would also be found after a plain reset to the default.
  const [, chosen] = giftOrder(205);
  affinity().currGiftId = chosen!;
  await coverWindow(game);
  expect(affinity().currGiftId).toBe(chosen);
  await coverWindow(game, () => {
    // Takes all that is held of the chosen gift, so its givable count becomes 0 while the screen
    // is covered.
    const gift = `${Table.get('likeGiftConfig', chosen!)!.propsId}:5`;
    MaterilDataManager.sub(pay(game.player, `${gift}:${game.holds(gift)}`), USEIngotMsg.FAVORABILITY_SUB);
  });
  expect(affinity().currGiftId).toBe(giftOrder(205)[0]);
});

test('the bar fills from level to level, and begins anew at the last one', async () => {
  await enterGame();
  const [before, last] = levelsOf(102)
    .slice(-2)
    .map(({ exp }) => exp) as [number, number];
  // At the last level the threshold itself is the full length: 1.5 times it gives 0.5, and 3 times
  // it would give 2, which is clamped to 1.
  const shares = [before, (before + last) / 2, last, 1.5 * last, 3 * last].map((exp) => heroShare(exp, 102));
  expect(shares).toEqual([0, 0.5, 0, 0.5, 1]);
});

test.each([
  [1, 0],
  [0, 3],
])('%d level below the last total level, %d attributes are at their top', async (below, count) => {
  const game = await enterGame();
  // A threshold already counts as reached. One row before the last there is still a next row; at
  // the last there is none, so all three attributes show the top words.
  affinity().intimacyExp = Table.getAll('likeUpgradeConfig').at(-1 - below)!.exp;
  await game.show(makeView('FavorabilityAttribute'));
  expect(game.texts().filter((text) => text === '已满级')).toHaveLength(count);
});

test('the red dot follows awards and gifts', async () => {
  // With none of these gifts held, only unclaimed awards can light the dot.
  const game = await enterGame({ has: '2721:5:0#2722:5:0#2723:5:0#2724:5:0' });
  const isRed = () => getInstance2('FavorabilityService').favorabilityAllRed();
  for (const heroId of [102, 205]) {
    // In the second round it is hero 205's award alone that keeps the dot lit.
    expect(isRed()).toBe(true);
    await game.open('FavorabilityGiveControl', hero(heroId));
    await game.tap('x_details');
    await game.tap('领取');
    await game.closePopUp();
    await game.closePopUp();
  }
  expect(isRed()).toBe(false);
  MaterilDataManager.add('2721:5:1', USEIngotMsg.FAVORABILITY_ADD, -1);
  expect(isRed()).toBe(true);
  MaterilDataManager.sub('2721:5:1', USEIngotMsg.FAVORABILITY_SUB);
});

test("the heroes' red dots follow a gift that comes while they are listed", async () => {
  const game = await enterGame({ has: '2721:5:0#2722:5:0#2723:5:0#2724:5:0' });
  await game.open('FavorabilityControl');
  const { x_baseList: list } = await game.view('FavorabilityUi');
  const dots = () => shownDots(list).length;
  const before = dots();
  // No affinity message is sent here; the list must redraw because of the bag.
  MaterilDataManager.add(grant(game.player, '2721:5:1'), USEIngotMsg.FAVORABILITY_ADD, -1);
  expect(dots()).toBeGreaterThan(before);
});

// The weights 1, 0, 3 add up to 4. A chance of 0.25 leaves 1, which the first line brings to
// exactly 0, not below, so the draw goes on; b has no weight and c takes it.
test.each([
  [0, 'a'],
  [0.25, 'c'],
  [0.999, 'c'],
])('the chance %d draws the line %s', (chance, line) => {
  const lines = [1, 0, 3].map((pro, i) => ({ content: 'abc'[i]!, pro }));
  expect(drawDialogue(lines, chance)).toBe(line);
});

test('the open awards follow what the server tells anew', async () => {
  const game = await enterGame();
  await game.show(makeView('FavorabilityDetails', hero(102)));
  await game.sees('领取');
  // The push replaces the whole set of claimed ids, and the open pop-up redraws on the red dot's
  // message.
  game.player.push(1000327, {
    awardRecord: levelsOf(102)
      .map(({ id }) => id)
      .join('#'),
  });
  await game.seesNo('领取');
});
