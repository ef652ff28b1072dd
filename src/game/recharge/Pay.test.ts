/*
 * Buys goods in a whole game against a simulated server and checks what the client, the server and
 * the payment channel each make of it. An order goes from `recharge`, past the question about
 * vouchers if they cover the price, to the server; then vouchers settle it or the channel's
 * payment sheet opens. Tests that mock the sheet stop the path there and pay by hand with its
 * `payMsg`, which lets them pay late, twice or after a disconnection. Some read the counts again
 * after a new login, when the server's lists arrive.
 */
import { expect, test, vi } from 'vitest';
import { DAY, MINUTE, type Player } from '../../../standin/area.ts';
import { RACE_GIFTS, WEEK_CARD, WEEK_DOUBLE } from '../../../standin/areas/activity/ids.ts';
import { paidOrders, payLate, payOrder } from '../../../standin/areas/recharge/orders.ts';
import { customized } from '../../../standin/areas/shop/raceGifts.ts';
import { answers } from '../../../standin/server/areas.ts';
import { openActivity } from '../../../test/support/activities.ts';
import { enterGame, type Game, playServer, START } from '../../../test/support/enterGame.ts';
import { topPopUp } from '../../../test/support/finder.ts';
import { deploy, SDKSource } from '../../core/deploy.ts';
import { getInstance } from '../../core/registry.ts';
import { Table } from '../../core/Table.ts';
import { TimeUtil } from '../../core/TimeUtil.ts';
import { getSDK } from '../../login/channel/getSDK.ts';
import type { Requests } from '../../schema/types.ts';
import { ActivityCMD } from '../../ui/activity/ActivityCMD.ts';
import { LUXURY } from '../activity/weekDouble/ActivityWeekDoubleService.ts';
import { OrderType } from '../common/orders.ts';
import { GiftCounts } from './GiftCounts.ts';

const ORDER = 31506;
const VOUCHERS = '1698:5';
/**
 * The id of the top-up and at the same time its price, both in yuan and in vouchers.
 */
const PRICE = 68;
/** What the veteran has paid on the day before, in yuan. */
const EARLIER = 36;

const pay = () => getInstance('Pay');
const bought = () => pay().getGiftBuyNum(OrderType.weekDoubleLuxury, WEEK_DOUBLE);

async function order(game: Game, topUpId = PRICE): Promise<void> {
  pay().recharge(0, OrderType.weekDoubleLuxury, topUpId, WEEK_DOUBLE);
  await game.settle();
}
/** The channel's payment sheet opens, and the player has yet to pay on it. */
const holdSheet = () => vi.spyOn(getSDK(), 'pay').mockImplementation(() => {});

test('with one voucher too few the player pays through the channel, and everything counts the order once', async () => {
  const game = await enterGame({ has: `${VOUCHERS}:${PRICE - 1}#1:1:0` });
  const player = getInstance('UserDataModel');
  const counted = () => [bought(), pay().getPayNum(), pay().paySum, player.vipExp];
  // Worked out before the order, so the experience on the right is the old one; 68 yuan add 680 to
  // it. The sum paid becomes 36 + 68 = 104.
  const expected = [1, PRICE, EARLIER + PRICE, player.vipExp + 10 * PRICE];
  await order(game);
  await game.sees('恭喜获得');
  expect([game.holds('1:1'), game.holds(VOUCHERS)]).toEqual([680, PRICE - 1]);
  expect(counted()).toEqual(expected);
  expect(pay().getGiftBuyNum(OrderType.weekDoubleLuxury, RACE_GIFTS)).toBe(0);
  await game.logInAgain();
  // Each figure must stay the same when the server's lists arrive, otherwise the order would count
  // once here and once there.
  expect([bought(), pay().getPayNum(), pay().paySum, getInstance('UserDataModel').vipExp]).toEqual(expected);
});

test.each([
  ['是', 0, 0],
  ['否', PRICE, 1],
])('vouchers that cover the price are offered: "%s" leaves %i of them', async (answer, left, sheets) => {
  const game = await enterGame({ has: `${VOUCHERS}:${PRICE}` });
  // Without a mock implementation the sheet still does its work, so after "否" the payment goes
  // through.
  const sheet = vi.spyOn(getSDK(), 'pay');
  await order(game);
  await game.tap(answer);
  await game.sees('恭喜获得');
  expect([game.holds(VOUCHERS), sheet.mock.calls.length, bought()]).toEqual([left, sheets, 1]);
});

test('the question about vouchers orders nothing when it is closed, and is never asked for buying vouchers', async () => {
  const game = await enterGame({ has: `${VOUCHERS}:${PRICE}` });
  await order(game);
  await game.closePopUp();
  expect(game.asked(ORDER)).toEqual([]);
  // The refusal ends the purchase after the request, whose data is all that matters here. Had the
  // question come up, nothing would have been sent without a tap.
  game.refuseNext(ORDER);
  pay().recharge(1, OrderType.vouchers, 6);
  await game.settle();
  expect(JSON.parse(game.asked(ORDER)[0]!.data)).toEqual({ productId: 6, payReplace: 2 });
});

test.each([
  [200, 132, 0],
  [0, 0, 1],
])('with %i vouchers, an order that is answered late is neither lost nor made twice', async (has, left, sheets) => {
  const game = await enterGame({ has: `${VOUCHERS}:${has}` });
  const sheet = holdSheet();
  game.player.world.misbehave({ command: ORDER, mishap: 'lateReply' });
  await order(game);
  if (has) await game.tap('是');
  await game.passTime(11_000);
  // After 11 seconds the first order is still unanswered, so the second must only tell the player
  // to wait. The reply comes within the next two seconds: 200 - 68 leaves 132 vouchers, or the
  // sheet opens once.
  await order(game);
  await game.sees('订单处理中，请稍候');
  await game.passTime(2000);
  expect([game.asked(ORDER).length, game.holds(VOUCHERS), sheet.mock.calls.length]).toEqual([1, left, sheets]);
});

test('an order that is never answered locks nothing', async () => {
  const game = await enterGame({ has: `${VOUCHERS}:0` });
  const sheet = holdSheet();
  game.player.world.misbehave({ command: ORDER, mishap: 'silence' });
  await order(game);
  await game.passTime(11_000);
  await order(game);
  // The unanswered order opens no sheet, so this call belongs to the second one.
  expect(sheet.mock.calls).toHaveLength(1);
});

test('an order that was given up grants nothing and locks nothing; one that is paid twice is booked once', async () => {
  const game = await enterGame({ has: `${VOUCHERS}:0` });
  const sheet = holdSheet();
  await order(game);
  await order(game);
  expect([sheet.mock.calls.length, bought()]).toEqual([2, 0]);
  // Both payments carry the message of the second order; the first stays unpaid.
  for (const _ of [1, 2]) payOrder(game.player.world, sheet.mock.calls[1]![0].payMsg);
  await game.settle();
  const own = paidOrders(game.player).filter(({ paidAt }) => paidAt >= START);
  expect([own.length, bought()]).toEqual([1, 1]);
});

test('a late payment for a pack that was bought meanwhile books nothing more', async () => {
  const game = await enterGame({ has: `${VOUCHERS}:0` });
  const sheet = holdSheet();
  for (const _ of [1, 2]) {
    getInstance('PowerGiftService').buy();
    await game.settle();
  }
  const before = paidOrders(game.player).length;
  // The newer order is paid first, so that the older payment arrives for a pack the player already
  // has.
  for (const [{ payMsg }] of sheet.mock.calls.toReversed()) payLate(game.player.world, payMsg);
  await game.settle();
  expect([sheet.mock.calls.length, paidOrders(game.player).length - before]).toEqual([2, 1]);
});

test.each([
  ['a pack closes', 0, true],
  ['ingots stays open', 1, false],
])('the question about vouchers for %s when an earlier order for the same is paid', async (_, asked, closes) => {
  // 900 vouchers cover every order here, so the question comes each time, and "否" leads to the
  // sheet without spending them.
  const game = await enterGame({ has: `${VOUCHERS}:900` });
  const sheet = holdSheet();
  const pack = () => getInstance('PowerGiftService').buy();
  const ingots = () => pay().recharge(1, OrderType.ingots, 6);
  const goods = [pack, ingots];
  for (const buy of goods) {
    buy();
    await game.tap('否');
  }
  goods[asked]!();
  await game.sees('是');
  const question = topPopUp()!;
  const pays = async (order: number) => {
    payOrder(game.player.world, sheet.mock.calls[order]![0].payMsg);
    await game.settle();
    return question.destroyed;
  };
  // The sheet's calls follow the order of `goods`, so an index means the same in both. The other
  // good is paid for first, which must leave the question open. Paying for the same good closes it
  // for the pack only, because ingots can be bought again.
  expect([await pays(1 - asked), await pays(asked)]).toEqual([false, closes]);
});

test('what is paid while the player is away is there at his next login', async () => {
  const game = await enterGame({ has: `${VOUCHERS}:0` });
  const sheet = holdSheet();
  await order(game);
  // The connection is gone before the payment, so only the next login can tell the client of it.
  game.player.world.misbehave('drop now');
  await game.settle();
  payOrder(game.player.world, sheet.mock.calls[0]![0].payMsg);
  await game.logInAgain();
  expect(bought()).toBe(1);
});

test.each([
  [
    WEEK_DOUBLE,
    OrderType.weekDoubleLuxury,
    PRICE,
    () => getInstance('ActivityWeekDoubleService').isBought(LUXURY, WEEK_DOUBLE),
  ],
  [WEEK_CARD, OrderType.weekCardPack, 98, () => getInstance('WeeksCardService').isBuy(3, WEEK_CARD)],
])(
  'what was bought in one run of activity %i can be bought in the next',
  async (activityId, type, topUpId, isBought) => {
    playServer();
    const game = await enterGame({ has: `${VOUCHERS}:0` });
    pay().recharge(0, type, topUpId, activityId);
    await game.sees('恭喜获得');
    expect(isBought()).toBe(true);
    await game.logInAgain();
    const run = getInstance('AllActivityService').activityArr.find((it) => it.activityId === activityId)!;
    // The login has stamped the purchase with the time at which it was listed. One second later
    // the new run begins after that stamp, and `count` skips entries older than the moment it is
    // given.
    await game.passTime(1000);
    const { now } = game.player;
    game.player.push(1000324, { newActivityList: [{ ...run, startTime: now }] });
    await game.settle();
    expect(isBought()).toBe(false);

    // The stand-in begins the next runs of its activities only when it is started anew.
    await game.passTime(14 * DAY);
    Object.assign(game.player.clock, { start: game.player.now });
    await game.logInAgain();
    expect(isBought()).toBe(false);
    pay().recharge(0, type, topUpId, activityId);
    await game.sees('恭喜获得');
    expect(isBought()).toBe(true);
  },
);

test('what is listed before the server has told its time stays bought, however far behind the device is', () => {
  const counts = new GiftCounts();
  // Makes `take` stamp the purchase with `Infinity`. With the device's time it would lie a day
  // before the moment asked for below, and the count would be 0.
  TimeUtil.isServerClock = false;
  counts.take({ typeOrder: [{ giftType: OrderType.weekCardPack, activityId: WEEK_CARD, orderMsg: '1' }], sign: 1 });
  TimeUtil.setServiceTime(TimeUtil.now() + DAY);
  expect(counts.count(OrderType.weekCardPack, WEEK_CARD, TimeUtil.now())).toBe(1);
});

test('a purchase that cannot start says so', async () => {
  const game = await enterGame({ has: `${VOUCHERS}:0` });
  await order(game, 0);
  await game.sees('该商品暂时无法购买');
  vi.stubGlobal('channelShell', undefined);
  await order(game);
  await game.sees('暂时无法发起支付');
  // Both failures are noticed before the server hears of an order.
  expect(game.asked(ORDER)).toEqual([]);
});

test('a seller that fails keeps the order from nobody else', async () => {
  playServer();
  const game = await enterGame({ has: `${VOUCHERS}:0` });
  // `console.error` is already mocked when the test begins, and spying on it again gives the same
  // mock. Its implementation is kept here and put back at the end.
  const reported = vi.spyOn(console, 'error').getMockImplementation()!;
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  vi.spyOn(getInstance('ActivityWeekDoubleService'), 'buyOkHandler').mockImplementation(() => {
    throw new Error('broken');
  });
  await order(game);
  expect([error.mock.calls.length, pay().getPayNum()]).toEqual([1, PRICE]);
  error.mockImplementation(reported);
});

test('an order raises the VIP level as soon as its experience suffices', async () => {
  const game = await enterGame({ as: 'beginner', level: 30 });
  await order(game);
  expect(getInstance('UserDataModel').vip).toBe(2);
});

test('who has paid enough gets the VIP mail, also after the next login', async () => {
  playServer();
  const game = await enterGame({ has: `${VOUCHERS}:0` });
  // Sets the sum that earns the mail to 68. The 36 yuan of the day before fall short of it; with
  // the order they make 104.
  vi.spyOn(getSDK(), 'moneyNum', 'get').mockReturnValue(PRICE);
  vi.spyOn(deploy, 'source', 'get').mockReturnValue(SDKSource.WEB);
  const hasMail = () => Boolean(getInstance('MailService').getMailInfo(-3));
  pay().sendVipMail();
  expect(hasMail()).toBe(false);
  await order(game);
  expect(hasMail()).toBe(true);
  await game.logInAgain();
  expect(hasMail()).toBe(true);
});

test("the server's amount for a day replaces what was added here, and other days stay", async () => {
  playServer();
  const game = await enterGame();
  pay().addPaidToday(30);
  pay().call1000388({ msg: [{ key: '2025-06-09', value: 6 }], sign: 0 });
  game.player.push(1000388, { msg: [{ key: '2025-06-11', value: 98 }], sign: 1 });
  await game.settle();
  const ranges = [pay().getNumByTime(START - 2 * DAY, START - DAY), pay().getNumByTime(START, START - 2 * DAY)];
  // The 98 replaces the 30 added here instead of making 128. All days give 6 + 36 + 98 = 140, the
  // first range covers the 9th and 10th with 42, and a range that ends before it starts gives 0.
  expect([pay().getPayNum(), pay().getPayTotalNum(), ...ranges]).toEqual([98, EARLIER + 104, EARLIER + 6, 0]);
});

test('the open page of ingots follows what the server says of double awards', async () => {
  playServer();
  const game = await enterGame();
  await openActivity(game, ActivityCMD.RECHARGE);
  const { lsRecharge } = await game.view('RechargeUi');
  // Spied on only after the page has opened, so that its first filling doesn't count.
  const setData = vi.spyOn(lsRecharge, 'setData');
  game.player.push(1100133, { firstChargeMsg: [1] });
  await game.settle();
  expect(setData).toHaveBeenCalled();
});

test('the double awards come back when every tier that has one was bought', async () => {
  playServer();
  await enterGame();
  // Tiers 1 and 2 have a double award here, and 9 is neither. With 1 and 9 bought, 2 is still
  // missing; once it is there, the list is emptied. The mock serves a single call, so it is
  // renewed below.
  vi.spyOn(Table, 'findArrByObj').mockReturnValueOnce([{ id: 1 }, { id: 2 }] as never);
  pay().takeFirstCharge({ firstChargeMsg: [1, 9] });
  expect(pay().firstCharge).toEqual([1, 9]);
  vi.spyOn(Table, 'findArrByObj').mockReturnValueOnce([{ id: 1 }, { id: 2 }] as never);
  pay().takeFirstCharge({ firstChargeMsg: [1, 9, 2] });
  expect(pay().firstCharge).toEqual([]);
});

// These requests follow from the payment and not from a tap, so they are made with `SocketControl.fetch`.
test.each([
  [OrderType.ingots, 3, 30, 0],
  [OrderType.raceGift, 1, 6, RACE_GIFTS],
])(
  'what a payment of type %d asks of the server is asked again after a refusal',
  async (type, id, topUpId, activity) => {
    const prepare = (player: Player) => void Object.assign(customized(player), { heroId: 105 });
    const game = await enterGame({ has: `${VOUCHERS}:0`, prepare });
    const sheet = holdSheet();
    pay().recharge(id, type, topUpId, activity);
    await game.settle();
    const commands = [...answers.keys()] as (keyof Requests)[];
    const before = new Map(commands.map((command) => [command, game.asked(command).length]));
    // Every command is refused once, as the test doesn't know which ones the payment leads to. The
    // three minutes below leave time for repeats.
    for (const command of commands) game.refuseNext(command);
    payOrder(game.player.world, sheet.mock.calls[0]![0].payMsg);
    await game.passTime(3 * MINUTE);
    game.player.world.troubles.clear();
    const times = (command: keyof Requests) => game.asked(command).length - before.get(command)!;
    // Keeps the next check from passing merely because nothing was asked at all.
    expect(commands.some((command) => times(command) > 1)).toBe(true);
    // A command asked just once was refused and then given up.
    expect(commands.filter((command) => times(command) === 1)).toEqual([]);
  },
);
