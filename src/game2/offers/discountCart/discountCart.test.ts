/*
 * Checks the discount cart from the price rule up to the whole market. The first cases call
 * priceOf alone, and the others enter a game through enterMarket, act through taps or directly on
 * the service, and compare the state, the tips seen and the number of requests sent.
 */
import { expect, test } from 'vitest';
import { DISCOUNT_CART } from '../../../../standin/areas/activity/ids.ts';
import { coverWindow } from '../../../../test/support/activities.ts';
import { enterGame } from '../../../../test/support/enterGame.ts';
import { getInstance, getInstance2 } from '../../../core/registry.ts';
import { ActivitySubtractionDiscountsService, change } from './ActivitySubtractionDiscountsService.ts';
import { priceOf } from './price.ts';

const thresholds = [
  { needNum: 300, cutNum: 40 },
  { needNum: 600, cutNum: 100 },
];
// The totals sit on both sides of each threshold: 299 gets nothing and 300 gets 40, while 600 gets
// 100 and not 140, because discounts don't add up.
test.each([
  [[100, 199], 0, 299],
  [[100, 200], 40, 260],
  [[599], 40, 559],
  [[600], 100, 500],
  [[], 0, 0],
])('goods for %j get %d off', (prices, cut, price) => {
  expect(priceOf(prices, thresholds)).toEqual({ cut, price });
});

async function enterMarket(ingots: number) {
  const game = await enterGame({ has: `1:1:${ingots}` });
  getInstance('ActivityControl').openByAcitvityId(DISCOUNT_CART);
  await game.settle();
  return { game, cart: getInstance2('ActivitySubtractionDiscountsService') };
}

test('a page is put into the cart, taken out in part, and bought once', async () => {
  const { game, cart } = await enterMarket(1000);
  const ids = () => cart.getCart().map(({ id }) => id);
  // The tests start with goods 1 in the cart and goods 3 already bought, which the next two
  // refusals rely on.
  expect(ids()).toEqual([1]);
  cart.upList(change.add, '3');
  await game.sees('该商品已购买');
  cart.upList(change.add, '1');
  await game.sees('已加入购物车');
  await game.tap('全部加入');
  expect(ids()).toEqual([7, 6, 5, 4, 2, 1]);
  await game.tap('全部加入');
  await game.sees('没有可加入的商品');
  // The last added goods come first in the cart.
  await game.tap('x_icon', { nth: 1, within: (await game.view('ActivitySubtractionDiscounts')).x_list });
  // The tap has already taken out goods 6, the second in the list, so this call sends nothing.
  // That is why two change requests are counted: one for adding all and one for the tap.
  cart.upList(change.remove, '6');
  // The goods cost 120 + 80 + 100 + 90 + 150, and the discount is 40.
  expect([cart.getTips().costDiscount, game.asked(33554).length]).toEqual([500, 2]);
  await game.tap('结算');
  await game.sees('恭喜获得');
  await game.closePopUp();
  // 1000 ingots less the price of 500 leave 500. Goods 6 were out of the cart and stay unbought,
  // so the page isn't bought out and the next tap reports an empty cart.
  expect([game.holds('1:1'), ids(), cart.getIsBuy(6), cart.getIsBuy(7)]).toEqual([500, [], false, true]);
  await game.tap('结算');
  await game.sees('购物车中没有商品');
  expect(game.asked(33555)).toHaveLength(1);
  await game.tap('x_recordBtn');
  await game.sees('购买了');
});

// Goods 1 cost 120, which is below every threshold. 119 ingots are refused before a request is
// sent, and exactly 120 are enough.
test.each([
  [119, 0],
  [120, 1],
])('with %d ingots a cart for 120 is settled %d times', async (ingots, times) => {
  const { game, cart } = await enterMarket(ingots);
  cart.buy();
  await game.settle();
  expect(game.asked(33555)).toHaveLength(times);
});

test('the dot stays until every page was shown, and an eighth card can be reached', async () => {
  const { game, cart } = await enterMarket(0);
  expect(cart.redHandler()).toBe(true);
  await game.tap('x_right');
  await game.passTime(500);
  const view = await game.view('ActivitySubtractionDiscounts');
  expect([view.x_cards.content.children.length, view.x_cards.vScrollBar.max > 0]).toEqual([8, true]);
  expect(cart.redHandler()).toBe(true);
  cart.setSelectTypeIndex(1);
  cart.setSelectTypeIndex(1);
  // The first call turns to the third page, and the second finds no page beyond it, so the index
  // stays at 2.
  expect([cart.getSelectTypeIndex(), cart.redHandler()]).toEqual([2, false]);
});

test('a window that covers the market while its page turns leaves the new page in its place', async () => {
  const { game } = await enterMarket(0);
  const { x_cards } = await game.view('ActivitySubtractionDiscounts');
  await game.tap('x_right');
  await coverWindow(game);
  // These are the resting values of a page, so an interrupted turn may leave neither an offset nor
  // a faded page.
  expect([x_cards.x, x_cards.alpha]).toEqual([0, 1]);
});

test('after a start of the client it opens at the first page with goods left to buy', async () => {
  const { game, cart } = await enterMarket(5000);
  cart.putAll();
  await game.settle();
  cart.buy();
  await game.sees('恭喜获得');
  await game.closePopUp();
  cart.putAll();
  cart.buy();
  // The second putAll and buy find the page bought out and send nothing. The selection stays at 0
  // because it was remembered before the purchase.
  expect([cart.getSelectTypeIndex(), game.asked(33554).length, game.asked(33555).length]).toEqual([0, 1, 1]);
  // A new service has no remembered pages, so it works out the opening page again and skips the
  // one that is bought out.
  const started = Object.assign(new ActivitySubtractionDiscountsService(), { activityId: DISCOUNT_CART });
  expect([started.getSelectTypeIndex(), started.redHandler()]).toEqual([1, true]);
});
