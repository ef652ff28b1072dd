/*
 * Plays the timed offers through a test server, one activity per test. A test enters the game with
 * a chosen level or stock, opens the activity, and then acts through the service or by tapping
 * words on the screen. It checks what the service reports, what the player sees and how many
 * requests of a given number were sent. Replies arrive later, so `settle` or `sees` has to come
 * before a check that depends on one.
 */
import { expect, test, vi } from 'vitest';
import { DAY } from '../../../standin/area.ts';
import {
  DREAM_BOND_SHOP,
  EXCHANGE_STORE,
  HERO_GAIN_ONE,
  LIFETIME_PACKS,
  REACH_AWARDS,
  SINGLE_RECHARGE,
  WISH_GIFTS,
} from '../../../standin/areas/activity/ids.ts';
import { endRun } from '../../../standin/areas/activity/runs.ts';
import { did } from '../../../standin/areas/task/deeds.ts';
import { gain, openActivity } from '../../../test/support/activities.ts';
import { enterGame, playServer } from '../../../test/support/enterGame.ts';
import { getInstance, getInstance2 } from '../../core/registry.ts';
import { Table } from '../../core/Table.ts';
import { TaskDataMsg } from '../../game/common/conditions.ts';
import { isSoldOut } from '../../game/common/packs.ts';
import { TEN } from '../../game/recruit/draw/prices.ts';
import { recruitKind } from '../../game/recruit/hero/kinds.ts';
import { ActivityCMD } from '../../ui/activity/ActivityCMD.ts';

/**
 * Sets the stock of this item to 0. The tests that use it count purchases for money as requests
 * 31506.
 */
const NO_VOUCHERS = { has: '1698:5:0' };

test('lifetime packs show up to the level of the player, and each sells as often as its row says', async () => {
  // Level 59 is one short of the second group's 60, so that group must not be red yet.
  const game = await enterGame({ ...NO_VOUCHERS, level: 59 });
  const packs = getInstance2('ActivityLifeLongService');
  await openActivity(game, LIFETIME_PACKS);
  const [low, high] = packs.getBtnArr();
  const ids = () => packs.getConfigArrBySelectLv(packs.getSelectMsg()!).map(({ id }) => id);
  // Pack 2 leads here. The two purchases below use it up, and it moves behind packs 3 and 1.
  expect([low!.lv, high!.lv, ids(), packs.btnRedPoint(high!)]).toEqual([20, 60, [2, 3, 1], false]);
  await gain(game, '6元');
  await gain(game, '6元');
  expect(ids()).toEqual([3, 1, 2]);
  // The last pack is now the sold-out pack 2. Trying to buy it must send nothing, so the count
  // stays at the 2 requests from before.
  packs.lifeLongBuy(packs.getConfigArrBySelectLv(low!).at(-1)!, low!);
  await game.settle();
  expect(game.asked(31506)).toHaveLength(2);
  const [unsold] = packs.getConfigArrBySelectLv(low!);
  // The client has to hear of the end first, hence the `settle`. The pack chosen is one still for
  // sale, so the refusal can come just from the run being over.
  endRun(game.player, low!.activityId);
  await game.settle();
  packs.lifeLongBuy(unsold!, low!);
  await game.sees('活动已结束');
  expect(game.asked(31506)).toHaveLength(2);
});

test('a lifetime pack with a limit of 0 is never sold out', async () => {
  // The test rewrites a table row further down, so it asks for tables of its own.
  const game = await enterGame({ hasOwnTables: true });
  const packs = getInstance2('ActivityLifeLongService');
  await openActivity(game, LIFETIME_PACKS);
  // A function, because the order must be worked out again after the row has changed.
  const first = () => packs.getConfigArrBySelectLv(packs.getSelectMsg()!)[0]!;
  // The veteran has bought the first pack, which is sold once.
  expect(first().id).toBe(2);
  // With a limit of 0 the purchase already made no longer counts against pack 1, which returns
  // from the end of the list to the front.
  Object.assign(Table.get('activityLifetimeConfig', 1)!, { num: 0 });
  expect([first().id, isSoldOut(first())]).toEqual([1, false]);
});

test('a free lifetime pack is red from its level on until it is taken', async () => {
  // Exactly the level of the second group, where the first test stayed one below it.
  const game = await enterGame({ level: 60 });
  const packs = getInstance2('ActivityLifeLongService');
  await openActivity(game, LIFETIME_PACKS);
  await game.tap('60级');
  expect(packs.redHandler()).toBe(true);
  await gain(game, '免费');
  expect(packs.redHandler()).toBe(false);
});

test('wish gifts follow the recruits of one hero, and those for money run out', async () => {
  const game = await enterGame(NO_VOUCHERS);
  const gifts = getInstance2('WishGiftService');
  await openActivity(game, WISH_GIFTS);
  const [one, two, five] = gifts.getArrByVersion();
  // The gift for one recruit stands last although its number is the lowest.
  expect(gifts.getShownArr().map(({ num }) => num)).toEqual([2, 5, 10, 1]);
  await gain(game, '领取');
  // The gift for two has just been taken, so this second claim must be refused on the client.
  gifts.receive(two!);
  await game.sees('奖励已领取');
  await game.tap('未达成');
  await game.sees('招募次数不足');
  gifts.buyGift(five!);
  // Waiting after each try lets the purchase be counted before the next one is judged.
  for (let taps = 0; taps < 3; taps++) {
    gifts.buyGift(one!);
    await game.settle();
  }
  gifts.buyGift(two!);
  await game.settle();
  // One claim went out, although the gift for two was tried twice. Of the five calls to `buyGift`,
  // three reached the server; the others were stopped before.
  expect([game.asked(33745).length, game.asked(31506).length, gifts.redHandler()]).toEqual([1, 3, false]);
  const hero = gifts.getResByVersion()!;
  // Hero 101 is not the hero of the gifts. The count goes from 2 to 4 for the two matching
  // recruits, which is still short of the gift for five.
  for (const heroId of [hero.id, 101, hero.id]) getInstance('PublicGame2Fun').refreshHeroWG(heroId);
  expect([gifts.getCount(), gifts.redHandler()]).toEqual([4, false]);
  // The fifth matching recruit makes the gift for five claimable, and the red mark appears.
  getInstance('PublicGame2Fun').refreshHeroWG(hero.id);
  expect(gifts.redHandler()).toBe(true);
  endRun(game.player, WISH_GIFTS);
  await game.settle();
  gifts.buyGift(one!);
  await game.sees('活动已结束');
});

test('recruits count for the wish gifts before the player can open them', async () => {
  const game = await enterGame({ level: 19 });
  const gifts = getInstance2('WishGiftService');
  for (const heroId of [501, 101]) getInstance('PublicGame2Fun').refreshHeroWG(heroId);
  // At level 19 no run is open, so nothing is red, yet one matching recruit has raised the count
  // from 2 to 3.
  expect([gifts.openIds(), gifts.getCount(WISH_GIFTS), gifts.redHandler(WISH_GIFTS)]).toEqual([[], 3, false]);
  await game.logInAgain();
});

test('the exchange store sells for its own currency, several at once', async () => {
  const game = await enterGame();
  const store = getInstance2('ExchargeStoreService');
  await openActivity(game, EXCHANGE_STORE);
  const [dear, other] = store.getGoods();
  expect([store.getPropNumByExcharge(1), store.getStrArrByExcharge(), store.redHandler()]).toEqual([
    200,
    ['1:23:60'],
    true,
  ]);
  // One piece costs 60, so four cost 240 and the player has 200. The client must refuse this
  // itself, without a request.
  store.buyAward(dear!, 4);
  await game.sees('不足');
  expect(game.asked(22007)).toHaveLength(0);
  // Three pieces cost 180, which leaves 20 of the currency and 2 of the 5 pieces that may be
  // bought.
  store.buyAward(dear!, 3);
  await game.sees('恭喜获得');
  // Eleven are refused on the client: the balance stays at 20 and the request count at 1.
  store.buyAward(other!, 11);
  expect([store.getPropNumByExcharge(1), store.getLastBuyNumById(dear!), game.asked(22007).length]).toEqual([20, 2, 1]);
});

test('the exchange store and the awards for single payments also run without a version', async () => {
  playServer();
  await enterGame();
  // A run with version 0 must be treated as version 1, or no goods would be found for it.
  for (const run of getInstance('AllActivityService').activityArr)
    if ([EXCHANGE_STORE, SINGLE_RECHARGE].includes(run.activityId)) run.version = 0;
  const store = getInstance2('ExchargeStoreService');
  const goods = store.getGoods(EXCHANGE_STORE);
  expect([store.getVersion(EXCHANGE_STORE), goods.length > 0]).toEqual([1, true]);
  // For one call the list also holds goods with the cost '-1'. That is no currency, so it must not
  // turn up among the currencies shown.
  vi.spyOn(store, 'getGoods').mockReturnValueOnce([{ ...goods[0]!, cost: '-1' }, ...goods]);
  expect(store.getStrArrByExcharge()).toEqual(['1:23:60']);
  expect(getInstance2('DBCZService').redHandler(SINGLE_RECHARGE)).toBe(true);
});

test('the exchange store sells no more than its limit', async () => {
  const game = await enterGame({ has: '1:23:1000' });
  const store = getInstance2('ExchargeStoreService');
  await openActivity(game, EXCHANGE_STORE);
  const [dear] = store.getGoods();
  // Six pieces cost 360 of the 1000 held, so money is no obstacle. The limit of 5 is what refuses
  // them.
  store.buyAward(dear!, 6);
  await game.sees('已售罄');
  // Exactly the limit is allowed, and 0 remain. The store is then no longer red, although 700 of
  // the currency are left.
  store.buyAward(dear!, 5);
  await game.settle();
  expect([game.asked(22007).length, store.getLastBuyNumById(dear!), store.redHandler()]).toEqual([1, 0, false]);
  // Once the activity is over, the player holds none of its currency.
  await game.passTime(7 * DAY);
  expect(store.getPropNumByExcharge(1)).toBe(0);
});

test('a skin is sold once, for money or for things', async () => {
  // The price of the skin in things is 8800, so the player is one short.
  const game = await enterGame({ has: '1698:5:0#1:1:8799' });
  const shop = getInstance2('FashionShopService');
  await openActivity(game, ActivityCMD.FASHIONSHOP);
  const skins = () => shop.getGoods().map(({ skinId }) => skinId);
  expect(skins()).toEqual([2003, 2005, 2006, 2001, 2002, 2004]);
  // These are skins 2003 and 2006; the second in the list, 2005, is skipped.
  const [forMoney, , forThings] = shop.getGoods();
  await game.tap('198元');
  await gain(game, 'x_payBtn');
  // The skin just bought, 2003, has moved from the front to behind 2005 and 2006.
  expect(skins().slice(2)).toEqual([2003, 2001, 2002, 2004]);
  shop.payMoney(forMoney!);
  await game.sees('已拥有该时装');
  shop.payThings(forThings!);
  await game.sees('不足');
  // The last skin in the list must not be exchanged either, so no request 33557 is sent in this
  // test.
  shop.payThings(shop.getGoods().at(-1)!);
  await game.settle();
  expect([game.asked(31506).length, game.asked(33557).length]).toEqual([1, 0]);
});

test('a skin is exchanged for exactly its price, once', async () => {
  // Holding exactly the price must be enough, and it leaves 0. The second try is told that the
  // skin is owned, not that things are short.
  const game = await enterGame({ has: '1:1:8800' });
  const shop = getInstance2('FashionShopService');
  await openActivity(game, ActivityCMD.FASHIONSHOP);
  const skin = shop.getGoods().find(({ propExchange }) => propExchange === '1:1:8800')!;
  shop.payThings(skin);
  await game.sees('恭喜获得');
  shop.payThings(skin);
  await game.sees('已拥有该时装');
  expect([game.holds('1:1'), game.asked(33557)]).toEqual([0, [{ awardId: skin.id }]]);
});

test('the dream-bond shop sells several at once', async () => {
  const game = await enterGame({ has: '1:1:400' });
  await openActivity(game, DREAM_BOND_SHOP);
  await game.tap('购买');
  await gain(game, 'x_okBtn');
  expect(game.asked(33558)).toEqual([{ awardId: 1, count: 1 }]);
});

test('what the player does moves the tasks of the reach awards', async () => {
  const game = await enterGame();
  const reach = getInstance2('ActivityReachService');
  await openActivity(game, REACH_AWARDS);
  await gain(game, '领取');
  // These two calls must send nothing. The one request counted below is that of the tap.
  for (const row of reach.getRedArr().slice(0, 2)) reach.taskDraw(row);
  await game.settle();
  expect(game.asked(33586)).toHaveLength(1);
  const progress = () => reach.getRedArr().map(({ taskId }) => reach.getTaskSpeed(taskId));
  expect([progress().slice(0, 5), reach.redHandler()]).toEqual([[3, 3, 4, 4, 0], false]);
  // The deed is told to the server and then to the client, so that both sides count it. It moves
  // two tasks from 4 to 5, and that makes the page red.
  did(game.player, TaskDataMsg.MAKEEQUIP_COUNT);
  getInstance('TaskDataManger').isSucceed(TaskDataMsg.MAKEEQUIP_COUNT, 1);
  expect([progress().slice(0, 5), reach.redHandler()]).toEqual([[3, 3, 5, 5, 0], true]);
  expect(reach.getArr().map(({ id }) => id)).toEqual([3, 2, 4, 5, 6, 1]);
});

test('recruited heroes count alike for the client and the server', async () => {
  const game = await enterGame({ has: '32:5:300' });
  const [gifts, gained] = [getInstance2('WishGiftService'), getInstance('HeroGainOneService')];
  const recruits = getInstance('RecruitService');
  // The wish-gift count comes first, then the five counts of gained heroes, so index i of the
  // sliced list matches index i + 1 of the whole.
  const counts = () => [
    gifts.getCount(WISH_GIFTS),
    ...[1, 2, 3, 4, 5].map((it) => gained.getHeroNum(it, HERO_GAIN_ONE)),
  ];
  const before = counts();
  for (let draws = 0; draws < 30; draws++) {
    recruits.recruit(recruitKind.senior, TEN, false);
    await game.settle();
  }
  getInstance('ViewControl').removeSmallPanel();
  const after = counts();
  // The heroes drawn are not fixed, so one of the five counts having grown is enough.
  expect([after[0]! > before[0]!, after.slice(1).some((it, i) => it > before[i + 1]!)]).toEqual([true, true]);
  await game.logInAgain();
  // After a new login the counts come from the server. Equality shows that the client counted the
  // draws the same way.
  expect(counts()).toEqual(after);
});
