/*
 * Plays the shops as a player does: a test enters a simulated game, opens a shop, taps what can be
 * read there and checks what is held and which requests went out, by their command numbers. Calls
 * such as `misbehave`, `cutNext` and `refuseNext` spoil an answer and so must come before the step
 * that sends the request. Many tests guard one rule: nothing is bought or dealt anew on the
 * strength of goods that the player hasn't seen. Where no request is expected, time mostly passes
 * first, so that a late one would be noticed.
 */
import { describe, expect, test, vi } from 'vitest';
import { grant, HOUR, MINUTE } from '../../../standin/area.ts';
import { merchant } from '../../../standin/areas/shop/merchant.ts';
import { coverWindow } from '../../../test/support/activities.ts';
import { allComes, comeIn, enterGame, type Game } from '../../../test/support/enterGame.ts';
import { spotOf } from '../../../test/support/finder.ts';
import { doubtAnswers } from '../../core/Freshness.ts';
import { getInstance } from '../../core/registry.ts';
import { SocketControl } from '../../core/SocketControl.ts';
import { store } from '../../engine/storage.ts';
import { stage } from '../../ui/stage.ts';
import { MaterilDataManager, SILENT } from '../bag/gains/MaterilDataManager.ts';
import { TaskDataMsg } from '../common/conditions.ts';
import type { ShopEntry } from './hub/ShopItem.ts';
import { buysLeft, type Commodity, limitKind, shopOf } from './hub/shops.ts';
import { AutoMarks } from './merchant/AutoMarks.ts';
import { planPurchase } from './merchant/autoBuying.ts';

/**
 * The first two parts of an item entry; the amount follows as a third, so `${INGOTS}:1000` is 1000
 * of them.
 */
const INGOTS = '1:1';
/**
 * Carries a clock that stands at 10:00 to 0:01 of the next day; the extra minute makes sure that
 * midnight is behind.
 */
const TO_MIDNIGHT = 14 * HOUR + MINUTE;

/**
 * Closes the window with the gains too, so that the next tap reaches the shop beneath it.
 */
async function confirm(game: Game): Promise<void> {
  await game.tap('确定');
  await game.sees('恭喜获得');
  await game.closePopUp();
}

describe('the hub', () => {
  test('the count is bounded by the limit, sold-out goods send nothing, and midnight renews them', async () => {
    const game = await enterGame({ has: `${INGOTS}:1000#31:5:0` });
    await game.open('PropShopControl');
    await game.tap('40');
    await game.tap('最大');
    await confirm(game);
    // The limit binds here, not the purse: 1000 ingots would pay for 25 pieces at 40. Five pieces
    // cost 200, which leaves 800.
    expect([game.holds(INGOTS), game.holds('31:5')]).toEqual([800, 5]);
    await game.tap('40');
    await game.sees('购买次数已用完');
    // Still the one request of the first purchase, so the tap on the sold-out goods sent none.
    expect(game.asked(31313)).toHaveLength(1);
    await game.passTime(TO_MIDNIGHT);
    await game.sees('每日限购: 5/5');
  });

  // A limit of 0 means two things: without a kind of limit the goods are unlimited, with a daily
  // limit they can't be bought at all.
  test.each([
    [limitKind.none, Number.POSITIVE_INFINITY],
    [limitKind.day, 0],
  ])('goods with the limit 0 of the kind %i are sold %d times', async (limitationType, times) => {
    await enterGame();
    const keeper = getInstance('PropStoreService');
    expect(buysLeft(keeper, { ...keeper.goods()[0]!, limitationType, num: 0 })).toBe(times);
  });

  test('who looks for one race finds it again after another window', async () => {
    const game = await enterGame();
    await game.open('PropShopControl', { type: 2, selectId: 2 });
    const { x_shopList } = await game.view('ShopPanelUi');
    // A function, because the list's data has to be read again after the filter and after the
    // other window.
    const races = () => new Set((x_shopList.data as ShopEntry[]).map(({ commodity }) => commodity.race));
    // With a single race on sale, the filter below would prove nothing.
    expect(races().size).toBeGreaterThan(1);
    await game.tap('x_class3');
    await coverWindow(game);
    expect(races()).toEqual(new Set([3]));
  });

  test('a gain leaves the rows as they are: only their prices are painted anew', async () => {
    const game = await enterGame();
    await game.open('PropShopControl');
    const { x_shopList } = await game.view('ShopPanelUi');
    const rows = x_shopList.btnArr;
    MaterilDataManager.add(grant(game.player, `${INGOTS}:1`), 0, SILENT);
    await game.settle();
    // Two empty lists would pass for unchanged rows.
    expect(rows.length).toBeGreaterThan(0);
    // `toBe` compares the array itself, not its content: a list filled anew with equal rows would
    // fail.
    expect(x_shopList.btnArr).toBe(rows);
  });

  test('midnight lights the red dot of the building for the free goods', async () => {
    const game = await enterGame();
    // Takes the free goods, which puts the dot out. If it were still lit, its appearance after
    // midnight would tell nothing.
    getInstance('PropStoreService').buy(1, 1);
    await game.settle();
    await game.closePopUp();
    await game.seesNo('x_shopRed');
    await game.passTime(TO_MIDNIGHT);
    await game.sees('x_shopRed');
  });

  test('shops that share a request are all loaded at midnight, but for the arena shop', async () => {
    const game = await enterGame();
    await game.open('ArenaShopControl');
    await game.passTime(TO_MIDNIGHT);
    const asked = game.asked(31312).map(({ shopType, shopId }) => `${shopType}/${shopId}`);
    // The one request for 1/1 comes from opening the arena shop. A second would mean that midnight
    // had loaded it too.
    expect(asked.filter((it) => it === '1/1')).toHaveLength(1);
    expect(asked).toEqual(expect.arrayContaining(['2/7', '4/1', '4/2']));
  });

  test('a contest leads to the shop for its coins, also before that has a tab of its own', async () => {
    const game = await enterGame({ as: 'beginner', level: 60, has: '12:1:91' });
    await game.open('ArenaShopControl');
    await game.seesNo('跨服商店');
    // The shop has no tab yet at this level, but naming it by `selectId` opens it all the same. Of
    // the 91 coins, 90 are spent and 1 is left.
    await game.open('ArenaShopControl', { type: 1, selectId: 2 });
    await game.tap('90');
    await confirm(game);
    expect(game.holds('12:1')).toBe(1);
  });

  test('a purchase goes to the shop that it names, whichever is shown', async () => {
    const game = await enterGame({ has: '7:1:1200' });
    await game.open('ArenaShopControl');
    await game.open('LimitShopControl');
    getInstance('ShopService').buy({ type: 1, id: 1 }, 1, 1);
    await game.settle();
    // The same goods id is looked up in two shops of different types. The purchase must count in
    // the one of type 1 and leave the other at 0, although another shop was opened last.
    const bought = [1, 4].map((type) => shopOf({ type, id: 1 })?.keeper().boughtOf(1));
    expect([game.holds('7:1'), bought]).toEqual([0, [1, 0]]);
  });

  test.each([
    ['ArenaShopControl', { type: 1, selectId: 3 }, '100', '17:1', 31101],
    ['PropShopControl', { type: 2, selectId: 2 }, '300', '11:1', 31004],
  ] as const)('%s %o buys by its own request', async (control, choice, price, currency, command) => {
    // One more than the price, so that exactly 1 is left: 101 for a price of 100. A purchase paid
    // twice or not at all would show.
    const game = await enterGame({ has: `${currency}:${Number(price) + 1}` });
    await game.open(control, choice);
    await game.tap(price);
    await confirm(game);
    expect([game.holds(currency), game.asked(command).length]).toEqual([1, 1]);
  });

  test('limited goods unlock with the progress, and a free one has a red dot until it is taken', async () => {
    const game = await enterGame();
    const arena = getInstance('LimitShopArenaService');
    expect(arena.getRedPoint()).toBe(true);
    await game.open('LimitShopControl');
    await game.tap('九转还魂丹');
    await game.sees(/竞技场挑战50次\s*\(36\/50次\)/);
    // Locked goods show their condition, here 36 of 50 fights, and offer no choice of a count.
    await game.seesNo('最大');
    await game.tap('免费');
    await confirm(game);
    expect(arena.getRedPoint()).toBe(false);
  });

  test('goods on view unlock while the player gets on in the background', async () => {
    const game = await enterGame();
    await game.open('LimitShopControl');
    await game.sees(/竞技场挑战50次/);
    const arena = getInstance('LimitShopArenaService');
    // `setSpeedNum` takes the increase, not the total: from 36 it is given 14 to reach the 50 that
    // the goods need.
    arena.setSpeedNum(50 - arena.getSpeedNum());
    await game.seesNo(/竞技场挑战50次/);
  });

  test.each([
    [1, 31308],
    [5, 33037],
    [6, 31041],
  ])('item shop %d shows what it sells, also when the reply to a refresh was lost', async (id, refresh) => {
    const game = await enterGame();
    const shop = shopOf({ type: 2, id })!;
    const awards = () =>
      shop
        .keeper()
        .goods()
        .map(({ award }) => award);
    await game.open('PropShopControl', { type: 2, selectId: id });
    const old = awards();
    // The server carries out the refresh, but the player loses the reply and has to log in again.
    game.cutNext(refresh);
    await game.tap('刷新');
    await game.logInAgain();
    await game.open('PropShopControl', { type: 2, selectId: id });
    // Read before the reload, which then fetches what the server really sells. The two must agree,
    // and they must differ from the old goods, or the refresh hadn't happened.
    const shown = awards();
    getInstance('ShopService').reload(shop);
    await game.settle();
    expect(shown).toEqual(awards());
    expect(shown).not.toEqual(old);
  });

  test.each([
    [1, 31308, 31307],
    [5, 33037, 33038],
    [6, 31041, 31042],
  ] as const)('item shop %d sells nothing in place of what the player has seen', async (id, refresh, purchase) => {
    const game = await enterGame({ has: '20:1:9999#208:5:9999#10:1:9999' });
    await game.open('PropShopControl', { type: 2, selectId: id });
    const goods = () => getInstance('ShopService').getShopConfig({ type: 2, id });
    const buy = (seen: Commodity) => getInstance('ShopService').buyShown({ type: 2, id }, seen, 1);
    const before = goods();
    // Holds the answer back for 2 seconds, so that the first purchase below falls into the time
    // when the refresh is still under way. The second one comes after the answer, with goods seen
    // before it.
    game.player.world.misbehave({ frame: 'delay', command: refresh, ms: 2000 });
    await game.tap('刷新');
    buy(before[0]!);
    await game.passTime(3000);
    // Takes goods whose place has others now: by chance, some places have the same ones again.
    buy(before.find(({ award }, place) => award !== goods()[place]?.award)!);
    await game.sees('商品已刷新，请重新选择');
    expect(game.asked(purchase)).toEqual([]);
  });

  // The id of an item shop, then its commands: for a refresh, for loading the stock and for a
  // purchase.
  const refreshes = [
    [1, 31308, 31306, 31307],
    [5, 33037, 33036, 33038],
    [6, 31041, 31040, 31042],
  ] as const;
  // Crosses the three shops with the two mishaps, which makes six cases. The answer comes first in
  // each, as the title needs it.
  test.each(
    refreshes.flatMap((shop) => (['comes late', 'is lost'] as const).map((answer) => [answer, ...shop] as const)),
  )(
    'when the answer %s, who taps 刷新 again after its time-out reads why not, and pays once: item shop %d',
    async (answer, id, refresh, stock) => {
      const game = await enterGame({ has: '1:1:9999#4253:5:9' });
      await game.open('PropShopControl', { type: 2, selectId: id });
      // The place is noted now, because the last tap goes to the stage directly, at a moment that
      // must not slip.
      const button = spotOf(await game.sees('刷新'))!;
      const { world } = game.player;
      if (answer === 'comes late') world.misbehave({ command: refresh, mishap: 'lateReply' });
      else {
        // The refresh gets no answer at all, and the load of the stock that has to settle the
        // matter takes a second longer.
        world.misbehave({ command: refresh, frame: 'lose' });
        world.misbehave({ command: stock, frame: 'delay', ms: 1000 });
      }
      await game.tap('刷新');
      await game.passTime(10_400);
      await game.tap('刷新');
      await game.sees(/^上次的请求还在处理中/);
      await game.until(() => shopOf({ type: 2, id })!.keeper().told.isFresh);
      // A tap in the very moment when the goods become known. The player can't have read them yet,
      // so it must not pay for another refresh.
      stage.fingerDown(button.x, button.y);
      stage.fingerUp(button.x, button.y);
      await game.passTime(5000);
      expect(game.asked(refresh)).toHaveLength(1);
    },
  );

  test.each(refreshes)(
    'item shop %d sells nothing that the player has not seen, when the answer to a refresh never came',
    async (id, refresh, stock, purchase) => {
      const game = await enterGame({ has: '1:1:9999#4253:5:9' });
      const pair = { type: 2, id };
      await game.open('PropShopControl', { type: 2, selectId: id });
      const [seen] = getInstance('ShopService').getShopConfig(pair);
      game.player.world.misbehave({ command: refresh, frame: 'lose' });
      game.player.world.misbehave({ command: stock, frame: 'delay', ms: 1000 });
      await game.tap('刷新');
      // Waits until the refresh is given up, for at most 20 seconds. From then on its own answer
      // no longer bars a purchase; the stock, still on its way, has to.
      await game.until(() => !SocketControl.mayStillAnswer(refresh), 'It is never given up', 20_000);
      getInstance('ShopService').buyShown(pair, seen!, 1);
      await game.sees(/^上次的请求还在处理中/);
      // Outlasts the delay of the stock: a purchase that was merely put off would be sent by now.
      await game.passTime(2000);
      expect(game.asked(purchase)).toEqual([]);
    },
  );

  test.each(refreshes)(
    'item shop %d sells nothing and deals nothing anew after a midnight, until the player has seen its goods',
    async (id, refresh, stock, purchase) => {
      const game = await enterGame({ has: '1:1:9999#4253:5:9' });
      const pair = { type: 2, id };
      // Stops half a second before midnight. At 10:00, for instance, 14 hours less 500 ms go by.
      await game.passTime(new Date().setHours(24, 0, 0, 0) - Date.now() - 500);
      await game.open('PropShopControl', { type: 2, selectId: id });
      const [seen] = getInstance('ShopService').getShopConfig(pair);
      // Set before midnight passes, so that it catches the load which midnight sets off.
      game.player.world.misbehave({ command: stock, frame: 'delay', ms: 1000 });
      await game.passTime(400);
      getInstance('ShopService').buyShown(pair, seen!, 1);
      await game.sees(/^上次的请求还在处理中/);
      // Calls the refresh directly, without the button, so the refusal has to come from the stock
      // itself.
      shopOf(pair)!.stock!().refresh();
      await game.passTime(5000);
      // Neither request may have been queued: even 5 seconds later, with the stock loaded, none
      // has gone out.
      expect([game.asked(purchase), game.asked(refresh)]).toEqual([[], []]);
      // The same goods, now confirmed by the new stock, can be bought. This shows that the first
      // attempt failed for its timing and not for the goods.
      getInstance('ShopService').buyShown(pair, seen!, 1);
      await game.settle();
      expect(game.asked(purchase)).toHaveLength(1);
    },
  );

  test.each(refreshes)(
    'item shop %d sells nothing either when only a refresh from before midnight was answered',
    async (id, refresh, stock, purchase) => {
      const game = await enterGame({ has: '1:1:9999#4253:5:9' });
      const pair = { type: 2, id };
      const shop = getInstance('ShopService');
      await game.passTime(new Date().setHours(24, 0, 0, 0) - Date.now() - 500);
      await game.open('PropShopControl', { type: 2, selectId: id });
      // The refresh leaves before midnight and is answered within the second that follows, while
      // the stock takes twice as long.
      game.player.world.misbehave({ command: refresh, frame: 'delay', ms: 500 });
      game.player.world.misbehave({ command: stock, frame: 'delay', ms: 1000 });
      shopOf(pair)!.stock!().refresh();
      await game.passTime(1000);
      // Makes sure that the refresh has been answered, so that the refusal below can't be due to
      // its being under way.
      expect(SocketControl.mayStillAnswer(refresh)).toBe(false);
      // Offers what the shop holds at this moment, not goods noted earlier. Even these are refused
      // until the stock asked for after midnight is here.
      shop.buyShown(pair, shop.getShopConfig(pair)[0]!, 1);
      await game.sees(/^上次的请求还在处理中/);
      await game.passTime(2000);
      expect(game.asked(purchase)).toEqual([]);
    },
  );

  test.each(refreshes)(
    'item shop %d is refreshed once for who taps again before he has seen the answer',
    async (id, refresh) => {
      const game = await enterGame({ has: '1:1:9999#4253:5:9' });
      await game.open('PropShopControl', { type: 2, selectId: id });
      const button = spotOf(await game.sees('刷新'))!;
      game.player.world.misbehave({ frame: 'delay', command: refresh, ms: 2000 });
      await game.tap('刷新');
      await game.tapAt(2, 700);
      // The second tap falls into the 2 seconds in which the answer is held back.
      await game.tap('刷新');
      await game.until(() => SocketControl.isIdle);
      // The third tap comes 230 ms after the traffic has ended, too soon to have taken in the new
      // goods. It must not start a second refresh.
      await game.passTime(230);
      stage.fingerDown(button.x, button.y);
      stage.fingerUp(button.x, button.y);
      await game.passTime(3000);
      expect(game.asked(refresh)).toHaveLength(1);
    },
  );

  test.each(refreshes)('item shop %d takes the first tap after another request has timed out', async (id, refresh) => {
    const game = await enterGame({ has: '1:1:9999#4253:5:9' });
    await game.open('PropShopControl', { type: 2, selectId: id });
    // Casts doubt on the answers as a time-out elsewhere would. The shop's own goods have been
    // seen, so the first tap has to count.
    doubtAnswers();
    await game.tap('刷新');
    expect(game.asked(refresh)).toHaveLength(1);
  });

  test('a shop offers no refresh before it shows its goods and the price', async () => {
    const game = await enterGame();
    await comeIn(game, 1000);
    await game.open('PropShopControl', { type: 2, selectId: 5 });
    await game.seesNo('刷新');
    // The button is absent because the stock isn't known yet; it appears below as soon as it is.
    expect(getInstance('XunBaoShopService').told.isKnown).toBe(false);
    await game.sees('刷新');
    await allComes(game);
  });

  test.each([
    [{ type: 1, id: 1 }, 0],
    [{ type: 2, id: 1 }, 1],
    [{ type: 2, id: 5 }, 1],
  ])('a purchase in the shop %o counts for tasks %d times', async (pair, times) => {
    const game = await enterGame({ has: '1:1:9999#7:1:9999#10:1:9999#20:1:9999' });
    const counted = vi.spyOn(getInstance('TaskDataManger'), 'isSucceed');
    const shop = getInstance('ShopService');
    // No view is opened in this test, so the goods have to be loaded by hand before one can be
    // chosen.
    shop.reload(shopOf(pair)!);
    await game.settle();
    shop.buy(pair, shop.getShopConfig(pair)[0]!.id, 1);
    await game.sees('恭喜获得');
    // The spy also records calls for other conditions; just those for purchases in shops matter
    // here.
    expect(counted.mock.calls.filter(([condition]) => condition === TaskDataMsg.SHOP_COUNT)).toHaveLength(times);
  });

  test('a purchase whose reply was lost counts', async () => {
    const game = await enterGame();
    const arena = { type: 1, id: 1 };
    await game.open('ArenaShopControl');
    // The purchase reaches the server, but its reply is lost with the connection. After the login
    // the count can come from the server alone.
    game.cutNext(31313);
    getInstance('ShopService').buy(arena, 1, 1);
    await game.settle();
    await game.logInAgain();
    await game.open('ArenaShopControl');
    expect(shopOf(arena)!.keeper().boughtOf(1)).toBe(1);
  });

  test.each([
    ['ArenaShopControl', { type: 1, id: 1 }, 31313],
    ['PropShopControl', { type: 2, id: 1 }, 31307],
    ['PropShopControl', { type: 2, id: 5 }, 33038],
  ] as const)('the open %s %o counts a purchase whose reply never came', async (view, pair, purchase) => {
    const game = await enterGame({ has: '20:1:9999#208:5:9999' });
    await game.open(view, { ...pair, selectId: pair.id });
    const shop = getInstance('ShopService');
    const [goods] = shop.getShopConfig(pair);
    const left = shop.getBuyNum(pair, goods!);
    // Here the connection lasts and the view stays open, so no new login helps. The shop has to
    // find out by itself within the 12 seconds below.
    game.player.world.misbehave({ command: purchase, frame: 'lose' });
    shop.buy(pair, goods!.id, 1);
    await game.passTime(12_000);
    expect(shop.getBuyNum(pair, goods!)).toBe(left - 1);
    // What the lost reply has brought is told only at the next login.
    await game.logInAgain();
  });

  test("a refused load is told, and doesn't hold up the next shop", async () => {
    const game = await enterGame();
    // Three refusals in a row, so that trying again doesn't hide the first one from the player.
    for (let tries = 3; tries; tries--) game.refuseNext(31312, '商店正在盘点');
    await game.open('ArenaShopControl');
    await game.sees('商店正在盘点');
    await game.tap('段位商店');
    await game.sees('每周限购: 10/10');
  });
});

describe('the merchant', () => {
  test('the automatic purchase keeps each currency within what is held, and pays no other', () => {
    const wanted = ['1:1:60', '1:1:60', '2:1:500', '3:1:1', '1:5:1', '1:1:40'].map((cost, i) => ({
      buyId: i + 1,
      cost,
    }));
    // With 100 ingots and 500 coppers: slot 1 takes 60 ingots, slot 2 would make it 120 and is
    // skipped, slot 3 takes all 500 coppers. Slots 4 and 5 cost something else, `1:5` being no
    // ingots despite its first number. Slot 6 brings the ingots to exactly 100, which is allowed.
    expect(planPurchase(wanted, 100, 500)).toEqual({ slots: [1, 3, 6], ybNum: 100, tbNum: 500 });
  });

  // '0' is a string that isn't empty and so counts as true in a condition; the switch must not be
  // read that way.
  test.each([
    ['0', false],
    ['1', true],
  ])('a stored switch of "%s" reads as %s', (stored, isOn) => {
    store('7MysteryStoreAuto', stored);
    expect(new AutoMarks(7).isAuto).toBe(isOn);
  });

  test('ticked goods are bought after a refresh, and the free refresh comes back while the player is away', async () => {
    const game = await enterGame();
    await game.open('MysteryStoreControl');
    await game.tap('设置');
    await game.tap('铜币道具全选');
    await game.closePopUp();
    await game.tap('x_flushBtn');
    await game.sees('本次快速购买消耗：');
    // The expected goods are taken from the offer after the refresh, by the currency that was
    // ticked.
    const forCopper = getInstance('MysteryStoreService')
      .getArr()
      .filter(({ cost }) => cost.startsWith('2:1:'));
    expect(merchant(game.player).bought).toEqual(forCopper.map(({ buyId }) => buyId));
    await game.closePopUp();
    await game.sees('4/5');
    // Leaves the view, so the free refresh has to come back without it: the dot is out with 4 of 5
    // left, and lit a little over an hour later.
    await game.tap('panelReturn1');
    expect(getInstance('MysteryStoreService').getRed()).toBe(false);
    await game.passTime(HOUR + 2 * MINUTE);
    expect(getInstance('MysteryStoreService').getRed()).toBe(true);
  });

  test('goods that change while the player is being asked are not bought', async () => {
    const game = await enterGame();
    await game.open('MysteryStoreControl');
    game.player.world.misbehave({ frame: 'delay', command: 30403, ms: 2000 });
    await game.tap('x_flushBtn');
    const service = getInstance('MysteryStoreService');
    // Opens the question whether to buy. The refresh is answered while it stands there, so the 确定
    // below refers to goods that are gone.
    service.buy(service.getArr()[0]!);
    await game.passTime(3000);
    await game.tap('确定');
    await game.sees('商品已刷新，请重新选择');
  });

  test('sells nothing that the player has not seen, when the answer to a refresh never came', async () => {
    const game = await enterGame();
    await game.open('MysteryStoreControl');
    const service = getInstance('MysteryStoreService');
    const [seen] = service.getArr();
    game.player.world.misbehave({ command: 30403, frame: 'lose' });
    game.player.world.misbehave({ command: 30401, frame: 'delay', ms: 1000 });
    await game.tap('x_flushBtn');
    await game.until(() => !SocketControl.mayStillAnswer(30403), 'It is never given up', 20_000);
    service.buy(seen!);
    await game.tap('确定');
    await game.sees(/^上次的请求还在处理中/);
    await game.passTime(2000);
    expect(game.asked(30402)).toEqual([]);
    // Once the delayed load has arrived, the list matches the server's offer again, although the
    // answer to the refresh itself was lost.
    expect(service.getArr().map(({ id }) => id)).toEqual(merchant(game.player).offer);
  });

  test('where the server does not tell the goods on demand, a refresh shows what can be bought', async () => {
    const game = await enterGame();
    const service = getInstance('MysteryStoreService');
    // Tries to buy the first goods and returns how many purchases have been sent in total. The 1
    // at the end therefore also proves that the earlier attempt wasn't sent later.
    const buy = async () => {
      service.buy(service.getArr()[0]!);
      await game.tap('确定');
      await game.passTime(6000);
      return game.asked(30402).length;
    };
    game.player.world.misbehave({ command: 30403, frame: 'lose' });
    // Enough refusals that the goods can't be learned by loading them. What remains is a refresh
    // whose answer arrives.
    for (let tries = 0; tries < 9; tries++) game.refuseNext(30401);
    service.refresh();
    await game.until(() => !SocketControl.mayStillAnswer(30403), 'It is never given up', 20_000);
    await game.passTime(6000);
    expect(await buy()).toBe(0);
    // Just the first refresh was lost. This one is answered and brings goods that the player may
    // buy.
    service.refresh();
    await game.settle();
    expect(await buy()).toBe(1);
  });

  test("a purchase is confirmed until the player doesn't want to be asked; without free refreshes he pays", async () => {
    const game = await enterGame({
      has: `${INGOTS}:185`,
      prepare: (player) => Object.assign(merchant(player), { flushNum: 0 }),
    });
    await game.open('MysteryStoreControl');
    await game.tap('25');
    await game.tap('本次登录不再提示');
    await confirm(game);
    // No 确定 is tapped this time: the gains must appear without a question.
    await game.tap('140');
    await game.sees('恭喜获得');
    await game.closePopUp();
    await game.tap('x_flushBtn');
    // 185 ingots less 25 and 140 leave 20, and the paid refresh takes these. Its request carries
    // type 2.
    expect([game.holds(INGOTS), game.asked(30403)]).toMatchObject([0, [{ type: 2 }]]);
  });
});
