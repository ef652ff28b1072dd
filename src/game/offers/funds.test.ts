/*
 * Tests the gifts for the first payments, the week cards and the funds inside an entered game. The
 * tests act through taps, pushes and direct calls to services, then check the texts on view, the
 * requests sent and the state of the services. Time is moved by `passTime` or `passFrame`, since
 * most of these offers unlock by the day. `game.asked` gives the requests of one command in the
 * order they were sent, so its length also proves that nothing more was sent.
 */
import { expect, test, vi } from 'vitest';
import { DAY } from '../../../standin/area.ts';
import { NEW_SEVEN_FUND, SEVEN_FUND, WEEK_CARD } from '../../../standin/areas/activity/ids.ts';
import { gain, openActivity } from '../../../test/support/activities.ts';
import { enterGame, playServer } from '../../../test/support/enterGame.ts';
import { getInstance, getInstance2 } from '../../core/registry.ts';
import { getSDK } from '../../login/channel/getSDK.ts';
import { ActivityCMD } from '../../ui/activity/ActivityCMD.ts';
import { OrderType } from '../common/orders.ts';

/** Without vouchers the player pays through the channel, which in tests succeeds at once. */
const NO_VOUCHERS = { has: '1698:5:0' };

/**
 * The command of an order. Counting it shows that a refused purchase never reached the server.
 */
const ORDER = 31506;

const isRed = (activityId: number) => getInstance('ActivityControl').redInfo.get(activityId);

test('the gifts for the first payments unlock one a day, and the extra one comes with the first of a tier', async () => {
  const game = await enterGame({ ...NO_VOUCHERS, as: 'beginner', level: 30 });
  const gifts = getInstance('FirstChargeService');
  await openActivity(game, ActivityCMD.SHOU_CHONG);
  expect([gifts.type, gifts.getRed()]).toEqual([0, false]);
  // The pop-up was opened with nothing paid and stays at tier 0, because a refresh doesn't choose
  // the tier again. Opened after these 6 yuan, it would start at tier 1.
  getInstance('Pay').recharge(1, OrderType.ingots, 6);
  await game.sees('恭喜获得');
  await game.closePopUp();
  await game.sees('限时额外赠送');
  await gain(game, 'x_btn');
  expect(game.asked(31809)).toEqual([{ awardId: 1, getLimit: 1 }]);
  // The claim of day 1 was the first in this tier, so the extra gift is gone for days 2 and 3 as
  // well.
  await game.seesNo('限时额外赠送');
  await game.tap('第2天可领');
  // Day 2 is paid for but hasn't come, so the service shows a tip and sends nothing. That is why
  // the claim after the next midnight is the second request.
  await game.tap('x_btn');
  await game.sees('未满足条件');
  await game.passTime(DAY);
  await game.tap('x_btn');
  await game.sees('恭喜获得');
  expect(game.asked(31809)[1]).toEqual({ awardId: 2, getLimit: 0 });
  // What was claimed before isn't reported to the channel again.
  await game.closePopUp();
  const report = vi.spyOn(getSDK(), 'sourceReport');
  await game.tap('即可领取');
  await game.tap('x_btn');
  await game.sees('已领取过该奖励');
  expect(report).not.toHaveBeenCalled();
});

test('the gifts show themselves after the login, and once after a lost fight', async () => {
  playServer();
  const game = await enterGame({ ...NO_VOUCHERS, as: 'beginner', level: 30, greeted: true });
  const gifts = getInstance('FirstChargeService');
  await game.sees('首充礼包');
  await game.closePopUp();
  // The pop-up after the login has set `isFrist`, so this call ends at once. The 2000 ms give a
  // queued pop-up time to appear before its absence is checked.
  gifts.openShowByLevel();
  await game.passTime(2000);
  await game.seesNo('首充礼包');
  gifts.loseShow();
  await game.sees('首充礼包');
  await game.closePopUp();
  // The first lost fight left its mark in the storage, so this one queues nothing.
  gifts.loseShow();
  await game.passTime(2000);
  await game.seesNo('首充礼包');

  // The pop-up is wanted for two reasons at once, but opens only once.
  gifts.getMsg(true);
  // The first call already waits for its turn, so this one only adds a reason to the same list.
  gifts.getMsg(true);
  await game.sees('首充礼包');
  await game.closePopUp();
  await game.passTime(2000);
  await game.seesNo('首充礼包');

  // The first reason has gone, the second still holds.
  const paid = vi.spyOn(getInstance('Pay'), 'getPayTotalNum').mockReturnValue(1000);
  // With 1000 yuan paid and no red point, the reason given by `openShow` is false. The one given
  // by `getMsg(true)` holds regardless, and one good reason is enough.
  const red = vi.spyOn(gifts, 'getRed').mockReturnValue(false);
  // Without this reset `openShow` would return before it adds its reason.
  gifts.isFrist = false;
  gifts.openShow();
  gifts.getMsg(true);
  await game.sees('首充礼包');
  for (const spy of [paid, red]) spy.mockRestore();
});

// Yuan paid, tier on opening, and whether a lost fight brings the pop-up. At 6 `setType` moves on
// to the second tier. At 30 the last amount of the table is reached, so `loseShow` has nothing
// left to offer.
test.each([
  [5, 0, true],
  [6, 1, true],
  [29, 1, true],
  [30, 1, false],
])('with %d yuan paid the gifts open at tier %d, and a lost fight offers them: %s', async (paid, tier, isOffered) => {
  playServer();
  const game = await enterGame({ as: 'beginner', level: 30, greeted: true });
  await game.sees('首充礼包');
  await game.closePopUp();
  getInstance('Pay').addPaidToday(paid);
  const gifts = getInstance('FirstChargeService');
  gifts.loseShow();
  await game.passTime(2000);
  await (isOffered ? game.sees('首充礼包') : game.seesNo('首充礼包'));
  gifts.setType();
  expect(gifts.type).toBe(tier);
});

test('a week card pays on each of its days, and each product is sold once', async () => {
  const game = await enterGame(NO_VOUCHERS);
  const cards = getInstance('WeeksCardService');
  await openActivity(game, WEEK_CARD);
  // The run is on its third day when the game starts, with days 2 and 3 unclaimed, so two claims
  // clear the red point.
  await gain(game, '领取');
  await gain(game, '领取');
  expect(isRed(WEEK_CARD)).toBe(false);
  await game.tap('尊贵黑金周卡');
  await game.tap('第5天');
  await game.tap('128元');
  await gain(game, '领取');
  // This call and the next claim go past the window, so the refusals come from the service itself.
  cards.buyGift(2);
  await game.sees('已购买过');
  cards.receiveAward(2, 2);
  await game.sees('登录天数不足');
  await game.tap('黑金直购礼包');
  await gain(game, '98元');
  await game.sees('已领取');
  await game.passTime(DAY);
  // A day later the first card stands at day 4, and the second, bought the day before, at day 2
  // with a new claim.
  expect([cards.getLogDay(1), cards.getLogDay(2), cards.redByType(2), cards.isBuy(3)]).toEqual([4, 2, true, true]);
  const run = cards.runOf(WEEK_CARD)!;
  // The run is cut to five days, and the second card is expected to end with it.
  run.overTime = run.startTime + 5 * DAY;
  expect(cards.getCardOverTime(2, WEEK_CARD)).toBe(run.overTime);
});

// A page that has slept hears of all its midnights at once, when nothing else is on sale.
test.each(['passTime', 'passFrame'] as const)(
  'after its seven days a week card waits until it is claimed (%s)',
  async (pass) => {
    const game = await enterGame(NO_VOUCHERS);
    await openActivity(game, WEEK_CARD);
    for (let day = 2; day <= 3; day++) await gain(game, '领取');
    await game.closePopUp();
    // Six days after day 3 is day 9, beyond the seven days of the card, yet days 4 to 7 can still
    // be claimed.
    await game[pass](6 * DAY);
    await openActivity(game, WEEK_CARD);
    for (let day = 4; day <= 7; day++) await gain(game, '领取');
    expect((await game.view('WeeksCardUi')).x_buyLab.text).toBe('已领取');
    await game.passTime(1000);
    const icons = getInstance('NavigationBarUi').topUi.activityNode.btns.flatMap(({ info }) => info?.[3] ?? []);
    expect(icons).not.toContain(WEEK_CARD);
  },
);

test('the window stays with the second week card when the last of its days is claimed late', async () => {
  playServer();
  const game = await enterGame();
  const cards = getInstance('WeeksCardService');
  const getAwardMsg = `2:${cards.runOf(WEEK_CARD)?.startTime}`;
  await game.passTime(6 * DAY);
  // Six days claimed, then all seven. With the login day already at 9, the window must show the
  // second card at day 7 both times.
  for (const blackWeekCardGetSet2 of ['123456', '1234567'].map((days) => [...days])) {
    game.player.push(31834, { activityId: WEEK_CARD, getAwardMsg, blackWeekCardLoginDay2: 9, blackWeekCardGetSet2 });
    await openActivity(game, WEEK_CARD);
    expect([cards.currSelType, cards.selectDay]).toEqual([2, 7]);
  }
});

test('the 128 fund is for holders of the supreme card, and pays a day at a time', async () => {
  const game = await enterGame(NO_VOUCHERS);
  await openActivity(game, ActivityCMD.OTE_FUND);
  await game.tap('128元激活');
  await game.sees('至尊月卡后才能购买');
  await game.closePopUp();
  getInstance('Pay').recharge(4, OrderType.ingots, 68);
  await game.sees('恭喜获得');
  await game.closePopUp();
  await game.tap('128元激活');
  await game.sees('已激活');
  getInstance2('OTEFundService').buy();
  await game.settle();
  // One order for the supreme card and one for the fund; the direct call to `buy` added none.
  expect(game.asked(ORDER)).toHaveLength(2);
  expect(isRed(ActivityCMD.OTE_FUND)).toBe(true);
  await gain(game, '第1天');
  expect(isRed(ActivityCMD.OTE_FUND)).toBe(false);
  await game.passTime(DAY);
  expect(isRed(ActivityCMD.OTE_FUND)).toBe(true);
});

test('a page that has slept for days knows the day of its cards and funds, and what is no longer on sale', async () => {
  const game = await enterGame(NO_VOUCHERS);
  const fund = getInstance2('STEFundService').fund.rules;
  expect([getInstance('WeeksCardService').getLogDay(1, WEEK_CARD), fund.day()]).toEqual([3, 5]);
  await game.passFrame(3 * DAY);
  expect([getInstance('WeeksCardService').getLogDay(1, WEEK_CARD), fund.day()]).toEqual([6, 8]);
  await openActivity(game, WEEK_CARD);
  // The window was opened on day 6. Two more days lead to day 8, when the card is no longer sold,
  // so `buyGift` must send no order.
  await game.passFrame(2 * DAY);
  getInstance('WeeksCardService').buyGift(2);
  await game.settle();
  expect(game.asked(ORDER)).toEqual([]);
});

test('the funds of activities pay for the days of their run, also those before the purchase', async () => {
  const game = await enterGame(NO_VOUCHERS);
  await openActivity(game, SEVEN_FUND);
  await game.seesNo('激活基金');
  await gain(game, '第2天');
  await openActivity(game, NEW_SEVEN_FUND);
  // Day 1 has come, but the fund isn't bought, so the tap must send no claim.
  await game.tap('第1天');
  expect(game.asked(33546)).toEqual([]);
  await game.tap('激活基金');
  await game.seesNo('激活基金');
  for (const day of [1, 2, 3]) await gain(game, `第${day}天`);
  // Days 1 to 3 were paid right after the purchase. Day 4 hasn't come, so the number of claims
  // stays at three.
  await game.tap('第4天');
  expect([game.asked(33546).length, isRed(NEW_SEVEN_FUND)]).toEqual([3, false]);
});

test('everybody hears who has bought a fund, whatever his name is', async () => {
  const game = await enterGame();
  // The name itself holds colons and a colour code, so only the first colon may separate it from
  // the number.
  game.player.push(31824, { notice: '6:a:b#ff0000:c' });
  // A notice without a name must not keep the one before it from being shown.
  game.player.push(31824, { notice: '6' });
  await game.settle();
  await game.sees('a:b#ff0000:c投资了128基金');
});
