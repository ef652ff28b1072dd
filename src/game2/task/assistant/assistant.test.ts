/*
 * Plays the assistant end to end: a test enters a game backed by the simulated server in
 * `standin`, opens the panel, ticks affairs or goods and starts a run. It then compares what was
 * asked of the server, what the player holds and what the service lists. Game time is moved by the
 * `game` helper, so lag, lost replies and midnight can be placed within a run. Tests that must act
 * during a run start it themselves and wait for `isRunning` to fall; the others use `run` from
 * `openAssistant`.
 */
import { describe, expect, onTestFinished, test } from 'vitest';
import { DAY, HOUR } from '../../../../standin/area.ts';
import { postsToday } from '../../../../standin/areas/arena/posts.ts';
import { assistantResults } from '../../../../standin/areas/task/assistant.ts';
import { palace, round } from '../../../../standin/areas/treasuredungeon/dungeon.ts';
import { answers } from '../../../../standin/server/areas.ts';
import { allComes, comeIn, enterGame, START } from '../../../../test/support/enterGame.ts';
import { getInstance, getInstance2, makeView } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { goTo } from '../../../game/city/places.ts';
import { openTrial } from '../../../game/secretrealm/hub/trials.ts';
import { affairType } from '../../../game/task/assistant/affairs.ts';
import { recordOf, resultOf } from './records.ts';

/**
 * `BUY` repeats the number that `MaidShops.ts` keeps to itself, so the two have to change
 * together.
 */
const [BUY, REPORT, RESULTS, SWEEP, QUICK_IDLE] = [33039, 33040, 33041, 20603, 32003] as const;
const [CHAMPIONS, ARENA_RANKING, SWEEP_ALL] = [201809, 20712, 30704] as const;

const maid = () => getInstance2('LittleMaidService');
/**
 * The `!` only quiets the type checker. An affair that isn't offered yields `undefined`, which the
 * guild test relies on. If an affair has several chosen options, this is the first of them.
 */
const listed = (type: number) =>
  maid()
    .getTransactionArr()
    .find(({ config }) => config.type === type)!;

async function openAssistant(setUp?: Parameters<typeof enterGame>[0]) {
  const game = await enterGame(setUp);
  goTo('assistant');
  await game.sees('一键执行');
  // Returns only when the run is over, so a test that has to interfere halfway can't use it.
  const run = async () => {
    await game.tap('一键执行');
    await game.until(() => !getInstance('PublicGame2Fun').isMaidRun(), 'The run never ends', 60_000);
    await game.settle();
  };
  return { game, run };
}

describe('affairs', () => {
  test('one tap does them all; the results outlast a login, but not the day', async () => {
    const { game, run } = await openAssistant();
    await game.tap('x_check2');
    await run();
    const { ok, totle } = maid().getTransNum();
    expect([ok, game.asked(REPORT).length]).toEqual([totle, 1]);
    await game.sees(`已办妥 ${totle} 件事务`);
    await game.seesNo('恭喜获得');
    // Read from the server's data before the new login, so that the list built afterwards is
    // compared with what was stored and not with itself.
    const swept = assistantResults(game.player).awards[affairType.towerSweep];
    await game.logInAgain();
    goTo('assistant');
    await game.settle();
    expect(listed(affairType.towerSweep)).toMatchObject({ isOK: true, award: swept });
    await game.passTime(DAY);
    expect(maid().getTransNum().ok).toBe(0);
  });

  test('right after a login, no step waits until the login has asked for everything', async () => {
    const game = await enterGame();
    await comeIn(game, 200);
    goTo('assistant');
    await game.tap('x_check2');
    await game.tap('一键执行');
    // Without this wait the next one could be met before the run has even begun.
    await game.until(() => maid().isRunning);
    // The limit is the actual check here. The other runs get 60,000, which merely keeps a stuck
    // test from hanging.
    await game.until(() => !maid().isRunning, 'It takes too long', 18_000);
    await allComes(game);
  });

  test('another option buys more, and costs what it showed', async () => {
    const { game } = await openAssistant({ has: '1:1:5000' });
    const free = getInstance('AdService').getFreeNum();
    const [, second] = maid().optionsOf(affairType.quickIdle);
    // Ticked before the option is changed: the tick is set on all open options of the affair, so
    // the second one has it too when it becomes the chosen one.
    maid().tickAffair(listed(affairType.quickIdle));
    maid().chooseOption(second!);
    // The repeated call tries to take the option back. No other option is chosen by then, so it
    // has to stay: an affair is never left without one.
    maid().chooseOption(second!);
    expect(listed(affairType.quickIdle)).toBe(second);
    // A cost reads like `1:1:5000`, with the amount in third place. This works because only one
    // affair is ticked and its cost is a single currency.
    const price = Number(maid().getTransCostAll().split(':')[2]);
    // A second call while the run goes on begins nothing.
    maid().transRun();
    maid().transRun();
    await game.until(() => !maid().isRunning, 'The run never ends', 60_000);
    await game.settle();
    // The option buys one idle on top of the free ones, and each takes a request of its own.
    expect([game.asked(QUICK_IDLE).length, game.holds('1:1')]).toEqual([free + 1, 5000 - price]);
  });

  // Two sweeps are free, the next cost 10, 20 and 30.
  test.each([
    ['1 free sweep of 2, when none is to be bought', 1, 1, 2, 0],
    ['a bought sweep, which makes the next one dearer', 2, 3, 3, 10],
  ])('it pays no more than it has shown after the player has taken %s', async (_, option, byHand, sweeps, paid) => {
    const { game } = await openAssistant({ has: '1:1:5000' });
    // The affairs before the sweeps give the player time to sweep by hand.
    for (const type of [affairType.quickIdle, affairType.shura, affairType.towerSweep]) maid().tickAffair(listed(type));
    // `option` counts from 1. In the second case the option shows a price of 10 for one sweep
    // beyond the two free ones.
    if (option > 1) maid().chooseOption(maid().optionsOf(affairType.towerSweep)[option - 1]!);
    // Slow replies keep the run busy with the earlier affairs while the sweeps by hand get
    // through.
    game.network.lag = 200;
    await game.tap('一键执行');
    for (let count = 0; count < byHand; count++) {
      getInstance('TowerService').sweeps.saoDang();
      // Each sweep has to be counted before the next is asked for; the first pass waits for a
      // count of 1.
      await game.until(() => getInstance('TowerService').sweeps.mopUpCount > count);
    }
    await game.sees('恭喜获得');
    await game.until(() => !maid().isRunning, 'The run never ends', 60_000);
    await allComes(game);
    // `SWEEP` requests by hand and by the run are counted together. In the first case 1 by hand
    // leaves 1 free for the run, 2 in all. In the second the player makes all 3, paying 10 for the
    // last. The next would cost 20, more than the 10 shown, so the run adds none.
    expect([game.asked(SWEEP).length, game.holds('1:1')]).toEqual([sweeps, 5000 - paid]);
  });

  test('whoever chooses sweeps of the daily trials meanwhile pays no more than he has read', async () => {
    const { game } = await openAssistant({ has: '1:1:5000' });
    const { once } = getInstance('DayCopyService');
    for (const type of [affairType.quickIdle, affairType.shura, affairType.dailyDungeon])
      maid().tickAffair(listed(type));
    game.network.lag = 200;
    await game.tap('一键执行');
    await game.show(makeView('DayCopyOnceUI'));
    // The player chooses three tries, two of them free. The assistant then uses the free ones.
    once.choose(1, 3);
    await game.until(() => !maid().isRunning, 'The run never ends', 60_000);
    const popUp = await game.view('DayCopyOnceUI');
    // Three tries were chosen and the run has used the two free ones, so the open window must have
    // come down to one try for 50. If it kept the old number, the tap below would buy tries at a
    // price that the player hasn't read.
    expect([once.request, popUp.x_costNum.text]).toEqual([{ passMsg: '1:1', num: 1 }, '50']);
    await game.tap(popUp.x_btn);
    await game.sees('恭喜获得');
    // One request comes from the run and one from the tap; only the tap costs anything, 5000 - 50
    // = 4950.
    expect([game.asked(SWEEP_ALL).length, game.holds('1:1')]).toEqual([2, 4950]);
  });

  test('who enters the treasure dungeon meanwhile climbs by himself', async () => {
    const { game } = await openAssistant({
      prepare(player) {
        // Changed in place in the server's data, so the client meets this party and best result
        // when it enters.
        Object.assign(round(player), { party: [102, 302, 105] });
        palace(player).best = 10;
      },
    });
    for (const type of [affairType.shura, affairType.towerSweep, affairType.postLike]) maid().tickAffair(listed(type));
    await game.tap('一键执行');
    // Opened right after the tap, while the ticked affairs are still being worked through.
    openTrial('treasureDungeon');
    await game.view('AsgardIndianaSaoDang');

    await game.until(() => !maid().isRunning, 'The run never ends', 60_000);
    await game.settle();
    expect(getInstance('AsgardIndianaService').round.currLayer).toBe(3);
  });

  test('before the first championship nobody is liked, and without the arena’s ranking likes stay open', async () => {
    const { game, run } = await openAssistant();
    // Read from a copy, because `npm run faults` watches calls of `answers.get`.
    const champions = new Map(answers).get(CHAMPIONS)!;
    answers.set(CHAMPIONS, () => ({ rank: [] }));
    // `answers` is shared by all tests in the file, so the real answer has to come back even when
    // an expectation fails.
    onTestFinished(() => void answers.set(CHAMPIONS, champions));
    for (const type of [affairType.championshipLike, affairType.arenaLike]) maid().tickAffair(listed(type));
    // Refused three times, so that a repeated request doesn't get the ranking after all.
    for (let tries = 0; tries < 3; tries++) game.refuseNext(ARENA_RANKING);
    await run();
    // An empty ranking is still an answer: there is nobody to like, so the affair counts as done.
    // A refused one tells nothing, so that affair stays open.
    expect([affairType.championshipLike, affairType.arenaLike].map((type) => listed(type).isOK)).toEqual([true, false]);
  });

  test('the holders of the posts are liked, the highest first, until no like is left', async () => {
    const { game, run } = await openAssistant();
    const posts = getInstance('OfficePostService');
    // Taken before the run, because the run uses up `likesLeft`.
    const holders = [...posts.fightModelMap.values()].slice(0, posts.likesLeft);
    maid().tickAffair(listed(affairType.postLike));
    await run();
    // With a single holder the comparison of the order below would prove nothing.
    expect(holders.length).toBeGreaterThan(1);
    expect(postsToday(game.player).liked).toEqual(holders.map(({ userId }) => userId));
    // Each like brings 3000 and the awards are added up: two holders would give `2:1:6000`.
    expect(assistantResults(game.player).awards[affairType.postLike]).toBe(`2:1:${3000 * holders.length}`);
    await game.seesNo('恭喜获得');
  });

  test('a refused step ends silent mode, reports nothing and leaves the affair open', async () => {
    const { game, run } = await openAssistant();
    maid().tickAffair(listed(affairType.towerSweep));
    game.refuseNext(SWEEP);
    await run();
    // One `SWEEP` request means that the refused step isn't tried again, and no `REPORT` is sent
    // because nothing was done.
    expect([listed(affairType.towerSweep).isOK, game.asked(SWEEP).length, game.asked(REPORT).length]).toEqual([
      false,
      1,
      0,
    ]);
  });

  test('a lost reply leaves only its own affair open', async () => {
    const { game, run } = await openAssistant();
    for (const type of [affairType.towerSweep, affairType.mountDraw]) maid().tickAffair(listed(type));
    // Unlike a refusal, a lost reply never arrives, so the run must give up waiting by itself and
    // then go on to the next affair.
    game.loseNext(SWEEP);
    await run();
    expect([affairType.towerSweep, affairType.mountDraw].map((type) => listed(type).isOK)).toEqual([false, true]);
  });

  test('it opens at once, and lists its affairs when the server has told which are done', async () => {
    const game = await enterGame();
    // Set before the panel opens, so that there is a moment in which it is on screen without
    // results.
    game.network.lag = 200;
    goTo('assistant');
    const { x_count } = await game.view('LittleMaidUi');
    maid().transRun();
    await game.sees(T.LITTLEMAID4);
    // Blank rather than `0/0`, which would look as if there were nothing to do.
    expect(x_count.text).toBe('');
    await game.seesNo('通天塔扫荡');
    await game.passTime(500);
    await game.sees('通天塔扫荡');
    expect(x_count.text).toBe(`0/${maid().getTransNum().totle}`);
  });

  test('who turns to another window is not called back, and all is done the same', async () => {
    const game = await enterGame();
    await comeIn(game, 200);
    goTo('assistant');
    await game.sees('通天塔扫荡');
    maid().oneKeyTrans();
    maid().transRun();
    // Lets the run get under way first, so that the window opens in the middle of it.
    await game.passFrame(50);
    await game.open('MountControl');
    await game.until(() => !maid().isRunning, 'The run never ends', 60_000);
    // An empty award would mean that the affair brought nothing or wasn't done; neither may happen
    // just because the player looks elsewhere.
    expect([listed(affairType.mountDraw).award, listed(affairType.arenaLike).award]).not.toContain('');
    expect(getInstance('ViewControl').smallPanel.numChildren).toBe(0);
    await allComes(game);
  });

  test('after another login nothing can be run before it is told what another device has done', async () => {
    const { game } = await openAssistant();
    maid().tickAffair(listed(affairType.towerSweep));
    await game.logInAgain();
    // Written straight into the server's data, as if another device had done the sweep; this
    // client can only learn of it by asking.
    assistantResults(game.player).awards[affairType.towerSweep] = '2:1:1000';
    // Keeps the results away long enough for the tap below to come first.
    game.network.lag = 1000;
    goTo('assistant');
    await game.tap('一键执行');
    await game.sees(T.LITTLEMAID4);
    await allComes(game);
    expect([listed(affairType.towerSweep).isOK, maid().isRunning, game.asked(SWEEP)]).toEqual([true, false, []]);
  });

  test('without its results it lists the affairs all the same, and asks again the next time', async () => {
    const game = await enterGame();
    // Only the first request is refused. The second opening must ask again, so a failed load may
    // not be remembered as a finished one.
    game.refuseNext(RESULTS);
    for (let count = 0; count < 2; count++) {
      goTo('assistant');
      await game.until(() => maid().getTransNum().totle > 0);
      await game.closePopUp();
    }
    expect(game.asked(RESULTS)).toHaveLength(2);
  });

  test('what the run did before midnight is open again, and not reported; it does the rest', async () => {
    // `START` plus 14 hours is midnight, so the run begins with 5,000 ms of the day left.
    const { game } = await openAssistant({ time: START + 14 * HOUR - 5000 });
    maid().oneKeyTrans();
    maid().transRun();
    // Makes sure that `before` isn't empty; otherwise the check on it would hold for any outcome.
    await game.until(() => maid().getTransNum().ok > 0);
    const before = maid()
      .getTransactionArr()
      .filter((it) => it.isOK)
      .map(({ config }) => config.type);
    await game.until(() => !maid().isRunning, 'The run never ends', 60_000);
    await game.settle();
    const kept = Object.keys(assistantResults(game.player).awards).map(Number);
    expect([new Date().getDate() - new Date(START).getDate(), kept.length > 0]).toEqual([1, true]);
    // Collects the offenders: affairs done before midnight that were stored for the new day or are
    // still marked as done.
    expect(before.filter((type) => kept.includes(type) || listed(type).isOK)).toEqual([]);
    expect(listed(affairType.mountDraw).isOK).toBe(true);
  });

  test('a player without a guild is offered nothing that only members do', async () => {
    await openAssistant();
    expect(listed(affairType.guildAffairs)).toBeDefined();
    const user = getInstance('UserDataModel');
    const { association } = user;
    // The list isn't built anew here. Whether an affair is offered is asked at each
    // `getTransactionArr`, so the change shows at once.
    user.association = 0;
    expect([listed(affairType.guildAffairs), listed(affairType.guildHall)]).toEqual([undefined, undefined]);
    user.association = association;
  });

  test('who has cleared nothing yet is offered no sweeps', async () => {
    await openAssistant({ as: 'beginner', level: 50 });
    const offered = maid()
      .getTransactionArr()
      .map(({ config }) => config.type);
    // Shows that the list is filled, so that the missing sweeps below aren't missing merely
    // because nothing is listed.
    expect(offered).toContain(affairType.quickIdle);
    for (const type of [affairType.dailyDungeon, affairType.shura, affairType.towerSweep])
      expect(offered).not.toContain(type);
  });

  test('a tab that is turned to begins at its top', async () => {
    const { game } = await openAssistant();
    const { x_list } = await game.view('LittleMaidUi');
    x_list.scrollBar.value = 200;
    await game.tap('x_tab2');
    await game.tap('x_tab1');
    expect(x_list.scrollBar.value).toBe(0);
  });

  test('guild affairs are kept by their option', () => {
    const row = {
      id: 132,
      name: '',
      chose: '2#橙色',
      text: '',
      type: affairType.guildAffairs,
      taskOn: '0',
      taskOff: '',
    };
    // The result of this affair names the option instead of an award: row 132 becomes `-1:132`.
    // Read back, it marks row 132 as chosen with an empty award, and leaves row 131 of the same
    // type unchosen.
    expect(resultOf(recordOf(row, undefined))).toBe('-1:132');
    expect(recordOf(row, '-1:132')).toMatchObject({ isChose: true, isOK: true, award: '' });
    expect(recordOf({ ...row, id: 131, chose: '1#全部' }, '-1:132').isChose).toBe(false);
  });
});

/** The assistant's numbers for these shops. */
const [ITEM_STORE, TREASURE_SHOP, ARENA_SHOP] = [1, 5, 6];

// Requests to buy read `shop:commodity:count`, joined by `#` within one shop. Thus `1:2:2` is two
// of commodity 2 from the item store.
describe('shops', () => {
  /** Ticks two of the second commodity of the item store, and one of the arena shop's first. */
  async function tickGoods(has: string) {
    const { game } = await openAssistant({ has });
    await game.tap('x_tab2');
    const goodsOf = (assistant: number) =>
      maid().getShopConfig(
        maid()
          .getShopsBtnArr()
          .find((shop) => shop.assistant === assistant)!,
      );
    const goods = [goodsOf(ITEM_STORE)[1]!, goodsOf(ARENA_SHOP)[0]!] as const;
    for (const [i, selection] of goods.entries()) {
      maid().setGoodsCount(selection, 2 - i);
      maid().tickGoods(selection);
    }
    // Goes through the button and its confirmation, while some tests call `maid().buy()` directly.
    // The 1,000 ms cover two requests and the `PAUSE` of 200 between them.
    const buy = async () => {
      await game.tap('一键购买');
      await game.tap('确定');
      await game.passTime(1000);
    };
    return { game, goods, buy };
  }

  test('a batch asks each shop once, and the shops know what is left', async () => {
    const { game, goods, buy } = await tickGoods('1:1:1000#7:1:5000');
    // The numbers are copied out, because the service keeps updating the same `Selection` objects.
    const before = goods.map((it) => it.maxBuyNum);
    await buy();
    expect(game.asked(BUY)).toEqual([{ param: '1:2:2' }, { param: '6:1:1' }]);
    expect(goods.map((it, i) => before[i]! - it.maxBuyNum)).toEqual([2, 1]);
    expect(maid().isSelBuyShop()).toBe(false);
  });

  test('a batch buys what was agreed to, whatever the player buys, ticks or counts meanwhile', async () => {
    const { game, goods } = await tickGoods('1:1:100000#7:1:50000');
    const [, arenaGoods] = goods;
    const { shop, commodity, maxBuyNum } = arenaGoods;
    const other = maid().getShopConfig(shop)[1]!;
    // Keeps the first shop's reply on its way while the player ticks, counts and buys below.
    game.network.lag = 200;
    await game.tap('一键购买');
    await game.tap('确定');
    maid().tickGoods(other);
    // The batch works on copies made when it was agreed to, so it must still ask for 1 of these
    // goods and not for this count.
    maid().setGoodsCount(arenaGoods, maxBuyNum);
    getInstance('ShopService').buy(shop, commodity.id, 1);
    await game.passTime(1500);
    await allComes(game);
    expect(game.asked(BUY)).toEqual([{ param: '1:2:2' }, { param: `6:${commodity.id}:1` }]);
    // One was bought by hand and one by the batch, hence 2. The other goods were ticked too late
    // for the batch and keep their tick.
    expect([other.isSelect, maxBuyNum - arenaGoods.maxBuyNum]).toEqual([true, 2]);
  });

  test('every shop of the assistant sells', async () => {
    // Gives plenty of the currencies 1 to 60, so that no shop fails for lack of money.
    const currencies = Array.from({ length: 60 }, (_, i) => `${i + 1}:1:200000`).join('#');
    const { game } = await openAssistant({ has: currencies });
    await game.tap('x_tab2');
    const sold = maid()
      .getShopsBtnArr()
      .map((shop) => maid().getShopConfig(shop)[0]!);
    // Shops with a `stock` sell only one at a time, whatever their goods would allow.
    expect(sold.filter(({ shop }) => shop.stock).map((it) => it.maxBuyNum)).toEqual([1, 1]);
    for (const selection of sold) {
      maid().setGoodsCount(selection, 1);
      maid().tickGoods(selection);
    }
    maid().buy();
    // Twelve shops mean eleven pauses of 200 ms, 2,200 in all, besides the replies.
    await game.passTime(10_000);
    expect(game.asked(BUY).map(({ param }) => Number(param.split(':')[0]))).toEqual([
      1, 2, 4, 5, 6, 7, 8, 9, 10, 11, 12, 14,
    ]);
    expect(maid().isSelBuyShop()).toBe(false);
  });

  test('one short currency blocks the whole batch', async () => {
    // There is none of currency 7. The sum of the whole batch is checked before the first request,
    // so goods payable with the other currency aren't asked for either.
    const { game, buy } = await tickGoods('1:1:1000#7:1:0');
    await buy();
    expect(game.asked(BUY)).toEqual([]);
  });

  test('after a refusal only what was not bought stays ticked', async () => {
    const { game, goods } = await tickGoods('1:1:1000#7:1:5000');
    maid().buy();
    // The first goods lose their tick when their reply is handled. The next request follows only
    // after `PAUSE`, so the refusal set up here hits the second shop.
    await game.until(() => !goods[0].isSelect);
    game.refuseNext(BUY);
    await game.passTime(1000);
    expect(goods.map((it) => it.isSelect)).toEqual([false, true]);
    // Works only because the failure has emptied the queue; while a batch is queued, `buy` returns
    // at once.
    maid().buy();
    await game.passTime(1000);
    expect(game.asked(BUY).at(-1)).toEqual({ param: '6:1:1' });
    expect(maid().isSelBuyShop()).toBe(false);
  });

  test('goods that the server may have dealt anew unseen are not bought', async () => {
    const { game } = await openAssistant({ has: '20:1:9999' });
    await game.tap('x_tab2');
    const dealt = maid()
      .getShopsBtnArr()
      .find(({ assistant }) => assistant === TREASURE_SHOP)!;
    maid().tickGoods(maid().getShopConfig(dealt)[0]!);
    // The refresh gets no answer, and the reading of the shop that follows comes 1,000 ms late.
    // Meanwhile the client can't tell whether the goods it shows are still there.
    game.player.world.misbehave({ command: 33037, frame: 'lose' });
    game.player.world.misbehave({ command: 33036, frame: 'delay', ms: 1000 });
    dealt.stock?.().refresh();
    await game.until(() => !SocketControl.mayStillAnswer(33037), 'It is never given up', 20_000);
    maid().buy();
    await game.sees(/^上次的请求还在处理中/);
    // Outlasts the delayed reply, so that a purchase made late would be noticed too.
    await game.passTime(2000);
    expect(game.asked(BUY)).toEqual([]);
  });

  test('what was bought though no answer came is not bought again', async () => {
    const { game, goods } = await tickGoods('1:1:1000#7:1:5000');
    const [{ commodity, maxBuyNum, shop }] = goods;
    maid().setGoodsCount(goods[0], maxBuyNum);
    // The helper has ticked these already, so this takes the tick off and leaves one shop in the
    // batch.
    maid().tickGoods(goods[1]);
    game.player.world.misbehave({ command: BUY, frame: 'lose' });
    maid().buy();
    await game.passTime(12_000);
    // After the failure the shop is read anew and tells that all were bought. With nothing left
    // the goods lose their tick, so another batch can't ask for them again.
    expect([shop.keeper().boughtOf(commodity.id), maid().isSelBuyShop()]).toEqual([maxBuyNum, false]);
    await game.logInAgain();
  });
});
