import { expect, test } from 'vitest';
import { DAY, grant } from '../../../standin/area.ts';
import * as running from '../../../standin/areas/activity/ids.ts';
import { openActivity } from '../../../test/support/activities.ts';
import { enterGame } from '../../../test/support/enterGame.ts';
import { shownNodes } from '../../../test/support/finder.ts';
import { getInstance } from '../../core/registry.ts';
import { TimeUtil } from '../../core/TimeUtil.ts';
import { NavStuffBarItem } from '../city/bars/NavStuffBarItem.ts';

// Runs end at midnight, when pages also turn to the new day.
test.each([
  ['card flop', running.CARD_FLOP, '好礼'],
  ['gifts after a merge', running.MERGE_SIGN_IN, '领 取'],
  ['seven-day fund', running.NEW_SEVEN_FUND, '第1天'],
  ['hero pass', running.HERO_PASS, '40/100'],
  ['gifts for money', running.DIRECT_GIFTS, '30元礼包'],
  ['seven-day treasure', running.SEVEN_TREASURES, '获得签到机会还需要充值'],
  ['capsules', running.CAPSULE, '幸运扭蛋'],
])('the open page of the %s stays as it is when the run ends', async (_, activityId, words) => {
  const game = await enterGame();
  await openActivity(game, activityId);
  await game.sees(words);
  await game.passTime(
    getInstance('AllActivityService').getMsgByAcitvityId(activityId)!.overTime - TimeUtil.now() + 3000,
  );
  await game.sees('活动已结束');
  await game.sees(words);
  expect(game.texts()).not.toContain('第1天开售');
  expect(game.texts()).not.toContain('活动未开启');
});

test.each([
  ['treasure store', running.TREASURE_STORE, { storeBuyMsg: [{ key: '1', value: '5' }] }, '限购: 5/10'],
  ['discount cart', running.DISCOUNT_CART, { detailedList: [] }, '购物车里还没有商品'],
])('the open page of the %s follows the state that the server pushes', async (_, activityId, fields, words) => {
  const game = await enterGame();
  await openActivity(game, activityId);
  await game.seesNo(words);
  getInstance('AllActivityService').stateCall({ activityId, ...fields });
  await game.sees(words);
});

test('the strip of the treasure store counts what the server says', async () => {
  const game = await enterGame();
  await openActivity(game, running.TREASURE_STORE);
  const coins = () => shownNodes().flatMap((node) => (node instanceof NavStuffBarItem ? [node.x_myNum.text] : []));
  expect(coins()).toContain('360');
  grant(game.player, '1:265:4');
  getInstance('TreasureStoreService').getMsg();
  await game.settle();
  expect(coins()).toContain('364');
});

test('the question about a wish goes when a new day has put the lantern out', async () => {
  const game = await enterGame();
  await openActivity(game, running.SKY_LANTERNS);
  await game.tap('x_xuyuan2');
  await game.sees('再想想');
  await game.passTime(DAY);
  await game.seesNo('再想想');
});
