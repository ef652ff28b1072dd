import { expect, test, vi } from 'vitest';
import { DAY } from '../../../../standin/area.ts';
import { TREASURE_STORE } from '../../../../standin/areas/activity/ids.ts';
import { enterGame, type Game, playServer } from '../../../../test/support/enterGame.ts';
import { getInstance } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { costItems } from '../../common/cost.ts';
import { storeCoins } from './TreasureStoreService.ts';

const COIN = '1:265';

async function enterStore(has = '') {
  const game = await enterGame({ has });
  const store = getInstance('TreasureStoreService');
  // Read before the page opens, because opening it requests the vault and would hide whether the
  // login alone had lit the dot.
  const isRedAtOnce = store.redHandler(TREASURE_STORE);
  getInstance('ActivityControl').openByAcitvityId(TREASURE_STORE);
  await game.settle();
  return { game, store, isRedAtOnce };
}
async function closeGain(game: Game): Promise<void> {
  await game.sees('恭喜获得');
  await game.closePopUp();
}

test('what is spent raises the level of the store, which unlocks goods', async () => {
  playServer();
  const { game, store } = await enterStore();
  // 80 of the 360 + 80 coins are spent; the first level takes 100.
  const [cheap, , cheapest, second] = store.getStoreArr();
  expect(store.getNowStoreLvArr()).toEqual({ storeLv: 1, readNeedNum: 100, readHaveNum: 80 });
  // These goods need level 2, so this call only shows the lock text and sends no request.
  store.buy(second!);
  await game.sees('2级解锁');
  store.buy(cheapest!);
  await closeGain(game);
  // The purchase for 20 brings the total to exactly 100. A level is left as soon as its amount is
  // reached, so level 2 starts at 0.
  expect(store.getNowStoreLvArr()).toEqual({ storeLv: 2, readNeedNum: 200, readHaveNum: 0 });
  store.buy(second!);
  await closeGain(game);
  // 360 coins less 20 and 80 leave 260, and the total spent rises from 80 to 180.
  expect([game.holds(COIN), store.getCostRmbNumber(), store.getBuyNum(second!)]).toEqual([260, 180, 1]);
  // Six purchases bring the count from 2 to 8 and leave 20 coins. With the two purchases before,
  // that makes 8 requests.
  for (let taps = 0; taps < 7; taps++) {
    store.buy(cheap!);
    await game.settle();
    await game.closePopUp();
  }
  // Each takes 40 of the 260 coins, so the seventh tap buys nothing.
  expect([game.asked(33093).length, game.holds(COIN), store.getBuyNum(cheap!)]).toEqual([8, 20, 8]);
  // Spending more than the last level takes leaves the store on that level.
  vi.spyOn(store, 'getCostRmbNumber').mockReturnValue(1_000_000);
  // The mocked total is beyond every row of the level table, so the service has to fall back to
  // the last row rather than find none.
  expect(store.getStoreArr().every((goods) => store.isUnlock(goods))).toBe(true);
});

test('goods are sold as often as their limit says', async () => {
  // Two of ten are bought already, and each takes 40.
  const { game, store } = await enterStore(`${COIN}:400`);
  const [goods] = store.getStoreArr();
  for (let taps = 0; taps < 9; taps++) {
    store.buy(goods!);
    await game.settle();
  }
  // Eight purchases take 320 of the 400 coins. The 80 left would pay for two more, so it is the
  // limit that stops the ninth tap.
  expect([game.asked(33093).length, game.holds(COIN)]).toEqual([8, 80]);
});

test('goods with a limit of 0 are sold out', async () => {
  const { game, store } = await enterStore();
  const [goods] = store.getStoreArr();
  // A changed copy, so that the shared table row keeps its limit.
  store.buy({ ...goods!, num: 0 });
  await game.settle();
  expect(game.asked(33093)).toEqual([]);
});

test('without a setting, the currency is that of the running version', async () => {
  playServer();
  const game = await enterGame({ hasOwnTables: true });
  // Moving the first row to version 2 takes it out of the running version, whose first goods then
  // cost 30.
  Object.assign(Table.getAll('activityBaozangStoreConfig')[0]!, { cost: '1:266:40', version: 2 });
  getInstance('ActivityControl').openByAcitvityId(TREASURE_STORE);
  await game.settle();
  vi.spyOn(getInstance('GameConfigControl'), 'getVal').mockReturnValueOnce('');
  expect(getInstance('TreasureStoreService').getPropInfo()).toBe(`${COIN}:30`);
  // Later goods may cost what lies in the bag, which the activity doesn't count.
  Object.assign(Table.getAll('activityBaozangStoreConfig')[2]!, { cost: '31:5:2' });
  vi.spyOn(getInstance('GameConfigControl'), 'getVal').mockReturnValueOnce('');
  // Sorted, because the order of the versions doesn't matter. The changed third row adds nothing,
  // as only the first goods of each version name its currency.
  expect(storeCoins().split('#').sort()).toEqual([`${COIN}:30`, '1:266:40']);
});

test('what was claimed from the vault is known after the next login, before the store is opened', async () => {
  const { game, store } = await enterStore();
  store.claimAward(store.getStoreBuildArr()[0]!);
  await closeGain(game);
  // A page that was just loaded knows no runs at the login.
  const activities = getInstance('AllActivityService');
  // With the runs forgotten, the login has to announce them again, which is what makes the service
  // fetch the claims.
  activities.activityArr = [];
  activities.activityMsg.clear();
  await game.logInAgain();
  await game.settle();
  // 80 spent reaches the award at 50, so with the spending known and the claim forgotten, the dot
  // would be lit.
  expect(store.redHandler(TREASURE_STORE)).toBe(false);
});

test('the vault pays once for each amount spent', async () => {
  const { game, store, isRedAtOnce } = await enterStore();
  // The award at 50 is reached and unclaimed, hence the dot; the next one to reach is at 200.
  expect([isRedAtOnce, store.getNextTargetBackInfo()?.num]).toEqual([true, 200]);
  await game.tap('x_target');
  await game.tap('领取');
  await closeGain(game);
  // Once claimed, the award at 50 moves to the end of the list.
  expect([store.getStoreBuildArr().at(-1)?.num, store.redHandler()]).toEqual([50, false]);
  // Tries every row again: one is claimed and the others aren't reached, so the single request
  // below is the one from the tap.
  for (const row of store.getStoreBuildArr()) store.claimAward(row);
  expect(game.asked(33095)).toEqual([{ activityNum: TREASURE_STORE, reqId: 1 }]);
});

test('the coins of a store count while it is locked, and are worthless when it is over', async () => {
  const game = await enterGame({ level: 1 });
  const held = () => costItems(`${COIN}:1`)[0]?.myNum;
  expect(held()).toBe(360);
  // Set by hand, because this test opens no page that would choose the activity.
  getInstance('TreasureStoreService').activityId = TREASURE_STORE;
  await game.passTime(7 * DAY);
  expect(held()).toBe(0);
});

test('a page that stays open says so when its store is over', async () => {
  const { game } = await enterStore();
  await game.passTime(7 * DAY);
  await game.sees('暂无活动信息');
});
