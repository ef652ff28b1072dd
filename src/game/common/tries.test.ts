/*
 * Checks `buyTries` at the limit, at a rising price and at a fixed one.
 */
import { expect, test, vi } from 'vitest';
import { enterGame } from '../../../test/support/enterGame.ts';
import { buyTries } from './tries.ts';

test('tries are bought at their price of the moment, and not beyond the limit', async () => {
  const game = await enterGame();
  const offer = { left: 0, limit: 5, price: ['1:1:10', '1:1:30'], buy: vi.fn() };
  buyTries({ ...offer, bought: 5 });
  await game.sees('购买次数已达上限');
  // With 3 bought, `price[3]` lies beyond the list of two, so its last price, 30, holds.
  buyTries({ ...offer, bought: 3 });
  await game.sees(/30元宝/);
  await game.tap('确定');
  buyTries({ ...offer, bought: 3, price: '1:1:10' });
  await game.sees('还可购买 2 次');
  await game.tap('x_okBtn');
  expect(offer.buy.mock.calls).toEqual([[1], [1]]);
});
