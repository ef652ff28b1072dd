/*
 * Plays through the recharge offers in a simulated game: ingots, vouchers, cards, VIP gifts,
 * packs, funds, passes, the treasure wheel and milestones. A test usually enters the game with a
 * prepared player, opens an activity, taps by the text on the page and compares holdings, service
 * state and red dots. Where timing matters, it moves the clock, pushes a state or counts the
 * requests sent under a command. Spies on services are restored at the end of their test, so that
 * they do not reach into the next one.
 */
import { expect, test, vi } from 'vitest';
import { DAY, MINUTE } from '../../../standin/area.ts';
import {
  CUMULATIVE,
  DAY_CUMULATIVE,
  DAY_GIFTS,
  FOSTER_GIFTS,
  SEVEN_TREASURES,
  SPENDING,
} from '../../../standin/areas/activity/ids.ts';
import { adventure } from '../../../standin/areas/adventure/progress.ts';
import { role } from '../../../standin/areas/player/role.ts';
import { coverWindow, gain, openActivity } from '../../../test/support/activities.ts';
import { allComes, comeIn, enterGame, type Game, playServer } from '../../../test/support/enterGame.ts';
import { getInstance } from '../../core/registry.ts';
import { Table } from '../../core/Table.ts';
import { ActivityCMD } from '../../ui/activity/ActivityCMD.ts';
import { TaskDataMsg } from '../common/conditions.ts';
import { OrderType } from '../common/orders.ts';
import { privilegeText } from './vip/privilegeText.ts';

/** Without vouchers the player pays through the channel, which in tests succeeds at once. */
const NO_VOUCHERS = { has: '1698:5:0#1:1:0' };

/**
 * Pays without going through a page, then waits for the award pop-up and closes it, so the caller
 * goes on with a free screen and the payment booked.
 */
async function payFor(game: Game, id: number, type: OrderType, price: number): Promise<void> {
  getInstance('Pay').recharge(id, type, price);
  await game.sees('恭喜获得');
  await game.closePopUp();
}

test('ingots come double once, and raise the VIP level whose free gift then waits', async () => {
  const game = await enterGame({ ...NO_VOUCHERS, as: 'beginner', level: 30 });
  await openActivity(game, ActivityCMD.RECHARGE);
  await gain(game, '6元');
  await gain(game, '6元');
  // The first pack of 60 comes double and the second does not: 120 + 60 = 180.
  expect([game.holds('1:1'), getInstance('UserDataModel').vip]).toEqual([180, 1]);
  await openActivity(game, ActivityCMD.VIP);
  await game.sees('VIP2');
  // Two gifts are taken, the one on view first and then the one behind the tab VIP1; only after
  // both may the dot be out.
  await gain(game, 'btnBuy');
  await game.tap('VIP1');
  await gain(game, 'btnBuy');
  expect(getInstance('VipService').redHandler()).toBe(false);
});

test('bought vouchers count as paid only when they are spent, and the free draw comes once a day', async () => {
  const game = await enterGame(NO_VOUCHERS);
  const draw = getInstance('WuXianChouKaService');
  await openActivity(game, ActivityCMD.DIJINQUAN);
  await gain(game, '30元');
  // The pack for 30 brings 36 vouchers, yet the paid amount stays 0, because buying vouchers is
  // not spending them.
  expect([game.holds('1698:5'), draw.getDjqIsBuy(2), getInstance('Pay').getPayNum()]).toEqual([36, false, 0]);
  const firstOffers = () => game.texts().filter((it) => it === '首购').length;
  const before = firstOffers();
  game.player.push(33717, { djqDoubleSign: '1:2:3' });
  await game.settle();
  // The pushed sign takes the label 首购 from exactly one offer. Comparing with the count from
  // before keeps the test free of how many offers the table holds.
  expect(firstOffers()).toBe(before - 1);
  await openActivity(game, ActivityCMD.WUXIANCHOU);
  expect(draw.isReaward()).toBe(false);
  await game.passTime(DAY);
  expect(draw.isReaward()).toBe(true);
});

test('paying activates the supreme card, which pays daily, opens the VIP award and lapses', async () => {
  const game = await enterGame(NO_VOUCHERS);
  const cards = getInstance('MonthCardService');
  await payFor(game, 3, OrderType.ingots, 30);
  // A payment of 30 is not enough for card 2; the next one, of 68, activates it.
  expect([cards.getCardMoney(2), cards.isActivate(2)]).toEqual([60, false]);
  await payFor(game, 4, OrderType.ingots, 68);
  await openActivity(game, ActivityCMD.MONTHCARD);
  await gain(game, '领取');
  await gain(game, '领取');
  // Both daily awards have been taken by now, so no dot is left although the card is active.
  expect([cards.getCardMoney(2), cards.redHandler()]).toEqual([98, false]);
  await openActivity(game, ActivityCMD.VIP);
  await gain(game, 'btnBuyMonth');
  await game.passTime(29 * DAY);
  // After 29 more days card 1 has lapsed and nothing counts towards its next term, while card 2
  // still has its daily award.
  expect([cards.isActivate(1), cards.getCardMoney(1), cards.isRecToDay(2)]).toEqual([false, 0, true]);
});

test('the VIP level on view is still there when another window closes', async () => {
  const game = await enterGame();
  await openActivity(game, ActivityCMD.VIP);
  const vip = getInstance('VipService');
  // Picks a level that is not on view already; otherwise the last check would also hold if the
  // page fell back to its first choice.
  const other = vip.levels.find(({ lv }) => lv !== vip.selectId)!.lv;
  vip.select(other);
  await coverWindow(game);
  expect(vip.selectId).toBe(other);
});

test('right after the login, the VIP page also goes to the free gift that waits, unless a level is chosen', async () => {
  const game = await enterGame({ prepare: (player) => void Object.assign(role(player), { vipLv: 8 }) });
  const vip = () => getInstance('VipService');
  const shown: number[] = [];
  // Two logins, one without a choice and one with level 2 chosen before all answers are in. The
  // first ends on level 5, where the free gift waits; the second has to stay on 2.
  for (const chosen of [undefined, 2]) {
    await comeIn(game, 200);
    await openActivity(game, ActivityCMD.VIP);
    if (chosen) vip().select(chosen);
    await allComes(game);
    shown.push(vip().selectId);
  }
  expect(shown).toEqual([5, 2]);
});

test.each([
  ['a free daily pack', ActivityCMD.RILIBAO, '免费', 31863],
  ['the free gift of a VIP level', ActivityCMD.VIP, '免费', 31501],
] as const)(
  'right after a login, %s that was taken before is not asked for again',
  async (_, activity, button, command) => {
    const game = await enterGame(NO_VOUCHERS);
    await openActivity(game, activity);
    await gain(game, button);
    await comeIn(game, 300);
    // Opened and tapped before the remaining answers have come, which is when the client could
    // still take the gift for unclaimed.
    getInstance('ActivityControl').openByAcitvityId(activity);
    await game.tap(button);
    await allComes(game);
    // Requests are counted across logins, so the single one is the claim made before the second
    // login.
    expect(game.asked(command)).toHaveLength(1);
  },
);

test.each([
  [24, 24],
  [30, 0],
])('of %i paid towards a card that has lapsed, %i count for the next one', async (num, left) => {
  playServer();
  const game = await enterGame(NO_VOUCHERS);
  const cards = getInstance('MonthCardService');
  // A start 40 days back makes the card a lapsed one, and lastGetAwardTime 0 means that no award
  // was taken.
  const card = { cardType: 1, lastGetAwardTime: 0, addTime: 0, startTime: game.player.now - 40 * DAY };
  cards.getMsgCall({ card: [card], typeNum: [{ id: 1, num }] } as never);
  expect(cards.getCardMoney(1)).toBe(left);
  // With 24 left over, 24 + 6 = 30 activates the card again. When 30 were paid, the lapsed card
  // has used them up, and 0 + 6 is too little.
  cards.setPayOk(6);
  expect(cards.isActivate(1)).toBe(left > 0);
});

test('the packs are there without an answer, and a tap on one asks again', async () => {
  const game = await enterGame(NO_VOUCHERS);
  // Refuses the state several times over, so that asking again during the next 30 seconds does not
  // bring it either.
  for (let i = 0; i < 9; i++) game.refuseNext(31862);
  await openActivity(game, ActivityCMD.RILIBAO);
  await game.passTime(30_000);
  await game.sees('12元');
  // The packs come from the table, but the limit line needs the state, so it must be absent until
  // an answer arrives.
  await game.seesNo(/限购/);
  // Drops the refusals that are left, so the request after the tap is answered.
  game.player.world.troubles.clear();
  await gain(game, '12元');
  await game.sees(/限购/);
});

test('a day on which all daily packs are bought counts once, and the award uses the days up', async () => {
  const game = await enterGame(NO_VOUCHERS);
  const gifts = getInstance('DailyGiftService');
  await openActivity(game, ActivityCMD.RILIBAO);
  for (const button of ['免费', '6元', '12元']) await gain(game, button);
  // Two full days are there from the start. Three of the four packs do not add a day, and with
  // single packs bought the offer for all at once is gone.
  expect([gifts.buyDay, gifts.oneKeyCanBuy(), gifts.redHandler()]).toEqual([2, false, false]);
  // The last pack completes the day, 2 + 1 = 3, which is what the award box needs; taking it
  // leaves 3 - 3 = 0.
  await gain(game, '30元');
  await gain(game, 'x_awardBox');
  expect(gifts.buyDay).toBe(0);
  await game.passTime(DAY);
  await gain(game, '30元全买');
  // Buying all at once marks three packs as bought but adds a single day.
  expect([gifts.buyDay, gifts.getArr().filter(({ bought }) => bought).length]).toEqual([1, 3]);
});

test('the award for buying all daily packs uses up the days that are set, and none without a setting', async () => {
  playServer();
  await enterGame();
  const gifts = getInstance('DailyGiftService');
  const claim = () => {
    // The days come as the text '5', and the sum below has to yield a number.
    gifts.msgCall({ buyDay: '5', count: [] });
    gifts.getAllBuyAwardCall({ award: '' });
    return [gifts.daysNeeded, gifts.buyDay];
  };
  // Three days are needed, so 5 - 3 = 2 are left.
  expect(claim()).toEqual([3, 2]);
  const setting = vi.spyOn(getInstance('GameConfigControl'), 'getValToNum').mockReturnValue(0);
  // With the setting at 0, daysNeeded still says 3, but the claim takes nothing off and the 5 days
  // stay.
  expect(claim()).toEqual([3, 5]);
  setting.mockRestore();
});

test('the packs are fetched after every login, for their red dots, which go with the free ones', async () => {
  const game = await enterGame();
  await game.passTime(6000);
  await game.logInAgain();
  await game.passTime(6000);
  // Two requests for the month's state in two logins are one for each, made without any page being
  // opened; the week's free pack is enough for its dot.
  expect([game.asked(31866).length, getInstance('WeekGiftService').redHandler()]).toEqual([2, true]);
  for (const activityId of [ActivityCMD.ZHOULIBAO, ActivityCMD.YUELIBAO]) {
    await openActivity(game, activityId);
    await gain(game, '免费');
    expect(getInstance('ActivityControl').redInfo.get(activityId)).toBe(false);
  }
});

// The player's server opened today, on Wednesday the 11th.
test.each([
  ['week', 'WeekGiftService', 'activityWeekGiftConfig'],
  ['month', 'MonthGiftService', 'activityMonthGiftConfig'],
] as const)('the packs of the next %s come when the countdown ends', async (period, service, table) => {
  const game = await enterGame({ as: 'beginner', hasOwnTables: true });
  // Ties each pack to one period, number 1 to the first and number 2 to the second, so the list
  // tells which period the client is in. This changes the table rows themselves, hence the game is
  // entered with tables of its own.
  for (const row of Table.getAll(table)) Object.assign(row, { [`${period}Min`]: row.id, [`${period}Max`]: row.id });
  const gifts = getInstance(service);
  const onSale = () => gifts.getArr().map(({ id }) => id);
  // One minute before the end the first pack is still on sale; two minutes later, one minute past
  // the end, only the second is.
  await game.passTime(gifts.timeLeft() - MINUTE);
  expect(onSale()).toEqual([1]);
  await game.passTime(2 * MINUTE);
  expect(onSale()).toEqual([2]);
});

test('the sub-tabs of the packs have their dots when the feature has opened since the login', async () => {
  playServer();
  const game = await enterGame({ as: 'beginner' });
  await game.passTime(6000);
  // The feature opens only after the time in which the login fetches the packs, so the dot has to
  // come from opening the page.
  const isCanOpen = vi.spyOn(getInstance('OpenService'), 'isCanOpen').mockReturnValue(true);
  await openActivity(game, ActivityCMD.RILIBAO);
  expect(getInstance('ActivityControl').redInfo.get(ActivityCMD.ZHOULIBAO)).toBe(true);
  isCanOpen.mockRestore();
});

test("the activities' daily limits begin anew at midnight", async () => {
  const game = await enterGame({ has: '1698:5:0#1:1:5000' });
  const bought = () =>
    getInstance('FosterGiftService')
      .getArr()
      .map((pack) => pack.bought);
  await openActivity(game, DAY_GIFTS);
  await gain(game, '免费');
  const price = await game.sees('6元');
  // With vouchers in hand, the price shows the voucher's picture beside it.
  expect(price.parent?.children[0]).toMatchObject({ skin: 'DiJinQuan/djq_img1.png', visible: true });
  await gain(game, '6元');
  await game.sees('每日限购: 2/3');
  await openActivity(game, FOSTER_GIFTS);
  await gain(game, '120');
  await gain(game, '840');
  // The pack for 180 has no limit.
  for (const _ of [1, 2]) await gain(game, '180');
  // The pack for 180 was bought twice, yet no count is 2, as purchases without a limit are not
  // counted.
  expect(bought()).toEqual([0, 1, 0, 1]);
  await game.passTime(DAY);
  // The lists are compared place by place, so the order counts as well as the numbers. The dot of
  // the day gifts is back because their free pack can be taken again.
  expect([bought(), getInstance('DayLimitService').redHandler(DAY_GIFTS)]).toEqual([[0, 0, 1, 0], true]);
});

test('a fund prompts at its checkpoints, pays once it is bought, and hands over to the high fund', async () => {
  const game = await enterGame({
    ...NO_VOUCHERS,
    greeted: true,
    prepare: (player) => Object.assign(adventure(player), { checkpoint: 47 }),
  });
  const fund = getInstance('LevelFundService');
  expect(fund.getIsHaveFund()).toBe(true);
  fund.addFundPanel();
  await game.tap('前往投资');
  // Tapped before the fund is bought, so it must bring the explanation and no award.
  await game.tap('领取');
  await game.sees('激活基金后才可领取');
  await game.tap('68元激活');
  // At checkpoint 47 all steps are reached, so each row takes one tap. The rows are read once
  // before the loop, and the taps do not shorten it.
  for (const _ of fund.getConfigArr()) await gain(game, '领取');
  await game.sees('128元激活');
  // All awards of the fund add up to 6800 ingots, and with the last one taken the first fund is
  // closed.
  expect([game.holds('1:1'), fund.isOpen()]).toEqual([6800, false]);
});

test('the checkpoint that a bought fund pays for lights its dot', async () => {
  playServer();
  const game = await enterGame({
    ...NO_VOUCHERS,
    prepare: (player) => Object.assign(adventure(player), { checkpoint: 16 }),
  });
  const isRed = () => getInstance('ActivityControl').redInfo.get(ActivityCMD.LEVEL_FUND);
  getInstance('LevelFundService').buy();
  // Waits for the purchase to be booked; otherwise the dot could be out just because the fund is
  // not bought yet.
  await game.until(() => getInstance('LevelFundService').getIsBuy());
  expect(isRed()).toBe(false);
  const cleared = vi.spyOn(getInstance('LeadRealmService'), 'getNumByType').mockReturnValue(16);
  // Reports checkpoint 16 as done through the task check, with the spy supplying the matching
  // number; this has to light the dot without a new state.
  getInstance('TaskDataManger').isSucceed(TaskDataMsg.MAOXIAN_LEVEL, 16);
  expect(isRed()).toBe(true);
  cleared.mockRestore();
});

test('a treasure wheel that another window covers while it turns can be turned again', async () => {
  const game = await enterGame(NO_VOUCHERS);
  await payFor(game, 4, OrderType.ingots, 68);
  await openActivity(game, SEVEN_TREASURES);
  await game.tap('x_drawBtn');
  await coverWindow(game);
  await game.closePopUp();
  await game.tap('x_drawBtn');
  // The second tap sends a request only if covering the window has ended the first turn, so two
  // are expected.
  expect(game.asked(31948)).toHaveLength(2);
});

test('buying a tier of the realm pass opens its advanced awards, and no other tier', async () => {
  const game = await enterGame(NO_VOUCHERS);
  const passes = getInstance('JingJieOrderService');
  passes.jjOrderJump();
  await game.sees('再领一次');
  await gain(game, '领取');
  await gain(game, '领取');
  expect(passes.jjOrderRed()).toBe(false);
  await game.tap('再领一次');
  await gain(game, '68元');
  await game.seesNo('立即领取');
  expect([passes.jjOrderRed1(), passes.isHave]).toEqual([true, false]);
  await gain(game, '再领一次');
  // The player starts without ingots, so all 680 + 400 = 1080 come from the purchase and the
  // awards taken.
  expect(game.holds('1:1')).toBe(680 + 400);
});

test('the realm pass leads to the realm, whose steps it rewards', async () => {
  const game = await enterGame();
  await openActivity(game, ActivityCMD.JINGJIEORDER);
  await game.tap('立即前往');
  await game.view('LeadRealm');
});

test('the open page of the realm pass follows the state that the server pushes', async () => {
  playServer();
  const game = await enterGame();
  await openActivity(game, ActivityCMD.JINGJIEORDER);
  await game.sees('解锁战令');
  const old = { commonAward1: '', advancedAward1: '', commonAward2: '', advancedAward2: '', isHave2: false };
  // Only isHave1 is true here. The state is handed to getMsgCall directly, so the open page must
  // follow it without being opened again.
  const push = { ...old, isHave1: true, commonAward3: '', advancedAward3: '', isHave3: false };
  getInstance('JingJieOrderService').getMsgCall(push);
  await game.seesNo('解锁战令');
});

test.each([
  ['加{#00ff00|10}格。', '加', '10', '#00ff00', '格'],
  ['加{#00ff00|10}', '加', '10', '#00ff00', ''],
  ['加十格', '加十格', '', '', ''],
])('the privilege "%s" reads "%s", "%s" in %j and "%s"', (text, before, marked, color, after) => {
  // The mark {#colour|text} splits the sentence in three and the closing 。 is dropped. Without a
  // mark the whole text is in before and the other parts are empty.
  expect(privilegeText(text)).toEqual({ before, marked, color, after });
});

test('a privilege opens the advanced server-wide awards of its own kind only', async () => {
  const game = await enterGame(NO_VOUCHERS);
  const hub = getInstance('QuanMinAwardService');
  const count = hub.getBuyNum(3);
  await payFor(game, 1, OrderType.privilege, 30);
  // The privilege belongs to kind 3, so the other two stay closed. The number of buyers is
  // compared with its earlier value, since it need not start at 0.
  expect([hub.getIsBuy(1), hub.getIsBuy(2), hub.getIsBuy(3), hub.getBuyNum(3)]).toEqual([
    false,
    false,
    true,
    count + 1,
  ]);
  await openActivity(game, ActivityCMD.QUANMINAWARD);
  await gain(game, '再领一次');
  // One round of awards has been taken by now; 31 and 32 are what the third pass still has to
  // give.
  expect(
    hub
      .passOf(3)
      .claimable()
      .map(({ id }) => id),
  ).toEqual([31, 32]);
});

test('a privilege that costs ingots counts for the server-wide awards, too', async () => {
  const game = await enterGame({ has: '1:1:980' });
  const count = getInstance('QuanMinAwardService').getBuyNum(2);
  // Paid with ingots and not through payFor, so settle has to wait for the answer before the count
  // is read.
  getInstance('PrivilegedStoreService').buyGift(4);
  await game.settle();
  expect(getInstance('QuanMinAwardService').getBuyNum(2)).toBe(count + 1);
});

test('a payment before the wheel was ever opened earns spins, and a prize shows once if it is closed early', async () => {
  const game = await enterGame(NO_VOUCHERS);
  const treasure = getInstance('QiRiBzService');
  await payFor(game, 4, OrderType.ingots, 68);
  await openActivity(game, SEVEN_TREASURES);
  // The payment of 68 was made before the page was opened, and its two spins must be there all the
  // same.
  expect(treasure.getNowNum()).toBe(2);
  await gain(game, 'x_freeBox');
  await game.tap('x_drawBtn');
  await game.passTime(3000);
  await game.closePopUp();
  treasure.drawAward();
  // The spins are used up once the draw is booked, so the windows are closed after the answer and
  // not before it.
  await game.until(() => treasure.getNowNum() === 0);
  getInstance('PanelControl').removeAll();
  await game.sees('恭喜获得');
  await game.closePopUp();
  // Lets the time of a full turn run out, in case the wheel would still bring up the prize a
  // second time.
  await game.passTime(3000);
  await game.seesNo('恭喜获得');
  expect(game.asked(31948).map(({ type, days }) => [type, days])).toEqual([
    [1, 4],
    [2, 2],
  ]);
});

test('milestones follow what is paid and spent', async () => {
  const game = await enterGame({ as: 'beginner', level: 30, ...NO_VOUCHERS });
  // One payment of 6 reaches a milestone in all three activities: the money of the run, the money
  // of today and the days with enough paid.
  await payFor(game, 1, OrderType.ingots, 6);
  for (const activityId of [CUMULATIVE, DAY_CUMULATIVE, ActivityCMD.CONTINUOUS]) {
    expect(getInstance('ActivityControl').redInfo.get(activityId)).toBe(true);
    await openActivity(game, activityId);
    await gain(game, '领取');
    expect(getInstance('ActivityControl').redInfo.get(activityId)).toBe(false);
  }
  await openActivity(game, SPENDING);
  await game.tap('未达成');
  await game.sees('消费足够元宝才可领取');
  const gifts = getInstance('ActivityPayGiftService');
  // Calls the service past the page. The milestone is not reached, so getAward must return without
  // sending a claim.
  gifts.getAward(gifts.getConfig()[0]!);
  await game.settle();
  expect(game.asked(34408)).toEqual([]);
  game.player.push(34407, { activityId: SPENDING, num: 10_000, awardMsg: '', version: 0 });
  // The page is open while the state is pushed, so the new count has to show in the row for 500
  // without a reload.
  await game.sees('(10000/500)');
});

test('ingots that are spent elsewhere light the dot of the spending gift', async () => {
  const game = await enterGame({ as: 'beginner', level: 30, has: '1:1:900' });
  await openActivity(game, FOSTER_GIFTS);
  await gain(game, '840');
  // The pack costs 840 of the 900 ingots, which is more than the 500 of the first milestone, so
  // its dot lights up before the spending page is opened.
  expect(getInstance('ActivityControl').redInfo.get(SPENDING)).toBe(true);
  await openActivity(game, SPENDING);
  await gain(game, '领取');
});
