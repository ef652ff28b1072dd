import { expect, test } from 'vitest';
import { enterGame } from '../../../../test/support/enterGame.ts';
import { getInstance2 } from '../../../core/registry.ts';
import { itemType } from '../../../game/bag/items/itemType.ts';

const CLAIM = 33421;
const pass = () => getInstance2('TTZLService');
/** A level takes 100 points; the first two are claimed. */
const withPoints = (num: number) => enterGame({ has: `1:${itemType.totemPass}:${num}` });

test.each([
  [499, [3, 4, 5]],
  [500, [3, 4, 5, 6]],
])('with %d points the levels %j can be claimed, each once', async (points, levels) => {
  const game = await withPoints(points);
  await game.open('TTZLService');
  const claimable = () =>
    pass()
      .pass.claimable()
      .map(({ lv }) => lv);
  expect(claimable()).toEqual(levels);
  await game.tap('一键领取');
  await game.settle();
  expect(claimable()).toEqual([]);
  expect([game.asked(CLAIM), pass().redHandler()]).toEqual([[{ ids: levels.join('#') }], false]);
});

test('the offer has what its own points reach; whoever buys it claims the advanced awards', async () => {
  const game = await withPoints(470);
  await game.open('TTZLService');
  // The purchase brings 200 points, which makes 670 and reaches the levels up to 600.
  const count = (award: string) => award.split('#').length - 2;
  expect(count(pass().getShowAward())).toBe(7 * 2);
  // A level that takes exactly these points isn't counted, except for the last one.
  const levelsWith = (points: number) => {
    pass().setExpByTTZL(points, 1);
    return count(pass().getShowAward()) / 2;
  };
  expect([400, 401, 1700, 470].map(levelsWith)).toEqual([6, 7, 20, 7]);
  await game.tap('解锁战令');
  await game.tap('98元');
  await game.seesNo('解锁战令');
  expect([pass().getExpByTTZL(), pass().pass.claimable().length]).toEqual([670, 7]);
});
