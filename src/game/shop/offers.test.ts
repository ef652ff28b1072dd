/*
 * Plays gifts, privileges and limited stores against a test server, from the login to the tap on a
 * button. Most tests enter a game with a prepared player, open a page, act through its buttons or
 * the service, and then check the texts on the screen, the requests that were sent and the state
 * of the services. Time moves on by explicit steps, which carry the game past deadlines and
 * midnights. Where a test logs in again, it proves that the state comes back from the server and
 * doesn't just live in the client.
 */
import { describe, expect, test, vi } from 'vitest';
import { DAY, HOUR, MINUTE, type Player } from '../../../standin/area.ts';
import * as running from '../../../standin/areas/activity/ids.ts';
import { endRun } from '../../../standin/areas/activity/runs.ts';
import { heroOf } from '../../../standin/areas/hero/roster.ts';
import { role } from '../../../standin/areas/player/role.ts';
import { customized } from '../../../standin/areas/shop/raceGifts.ts';
import { coverWindow, gain, openActivity } from '../../../test/support/activities.ts';
import { type Beginning, enterGame, type Game, playServer } from '../../../test/support/enterGame.ts';
import { MsgCMD } from '../../core/events.ts';
import { Message } from '../../core/Message.ts';
import { getInstance } from '../../core/registry.ts';
import { Table } from '../../core/Table.ts';
import { TimeUtil } from '../../core/TimeUtil.ts';
import { ActivityCMD } from '../../ui/activity/ActivityCMD.ts';
import { TipsControl } from '../../ui/TipsControl.ts';
import { FightCMD } from '../battle/FightCMD.ts';
import { entranceTime, giftKind, isVipExpSection } from './gifts/giftEntries.ts';
import { privilegeType } from './privileges/PrivilegedStoreService.ts';

const INGOTS = '1:1';
/**
 * The last number is the amount, here none. The tests that look at `ORDER` requests all start with
 * this holding.
 */
const NO_VOUCHERS = '1698:5:0';
const ORDER = 31506;
/**
 * Leads from ten in the morning, where the clock is taken to start, to one minute past midnight.
 */
const TO_MIDNIGHT = 14 * HOUR + MINUTE;

/**
 * A given `who` replaces the default as a whole, so a test that sets its own `has` starts without
 * `NO_VOUCHERS`.
 */
async function visit(activityId: number, who: Beginning = { has: NO_VOUCHERS }): Promise<Game> {
  const game = await enterGame(who);
  await openActivity(game, activityId);
  return game;
}
const isRed = (activityId: number) => getInstance('ActivityControl').redInfo.get(activityId);

describe('limited gifts', () => {
  const gifts = () => getInstance('LimitGiftService');

  // No time left still reads as one minute. Under a day, hours and minutes show, even with 0
  // hours; from a day on, the minutes give way to days and hours.
  test.each([
    [0, '1分'],
    [30 * MINUTE, '0小时30分'],
    [61 * MINUTE, '1小时1分'],
    [25 * HOUR, '1天1小时'],
  ])('%i ms read "%s" under the entrance', (left, words) => expect(entranceTime(left)).toBe(words));

  // "0" lets everybody in, and the lower bound of a range belongs to it. A single number other
  // than 0 is no range and lets nobody in, not even at exactly that value.
  test.each([
    ['0', 7, true],
    ['100:500', 100, true],
    ['100:500', 501, false],
    ['100', 100, false],
  ])('the section "%s" and %i VIP experience: %s', (section, exp, isIn) => {
    expect(isVipExpSection(section, exp)).toBe(isIn);
  });

  test('a milestone pops its gifts up once; they are paid for, and the last one closes the panel', async () => {
    const game = await enterGame({ as: 'beginner', level: 10, has: NO_VOUCHERS, greeted: true });
    // Another gift pops up at the login. It is closed first, so that what appears later can only
    // come from the milestone.
    await game.sees('首充礼包');
    await game.closePopUp();
    await game.seesNo('entrance14');
    // Floor 14 is just below the milestone and must bring nothing; floor 15 reaches it.
    gifts().isReachConditions(giftKind.towerFloor, 14);
    expect(gifts().setOpenFun()).toBe(false);
    gifts().isReachConditions(giftKind.towerFloor, 15);
    await game.passTime(2000);
    await game.sees('entrance14');
    // The milestone brings four gifts. Only after the fourth purchase do the panel and its
    // entrance go away, and reaching floor 15 again brings nothing back.
    for (let purchases = 0; purchases < 4; purchases++) await gain(game, 'x_buyBtn');
    await game.seesNo('登塔礼包');
    await game.seesNo('entrance14');
    gifts().isReachConditions(giftKind.towerFloor, 15);
    expect(gifts().setOpenFun()).toBe(false);
  });

  test.each([
    ['a feature that has opened', giftKind.feature, 0, '竞技助力'],
    ['a lost fight', giftKind.lostFight, FightCMD.XIANGONG_FIGHT, '重整旗鼓'],
  ])('%s brings gifts, and not again while they run', async (_, kind, value, name) => {
    const game = await enterGame({ as: 'beginner', level: 14, has: NO_VOUCHERS, greeted: true });
    // This changes the player on the server's side. The client learns of level 15 only through the
    // new login.
    role(game.player).userLv = 15;
    await game.logInAgain();
    const reach = async () => {
      gifts().isReachConditions(kind, value);
      await game.settle();
      await game.passTime(2000);
    };
    await reach();
    await game.sees(name);
    await game.closePopUp();
    // The same condition is met a second time while the gifts are still running, and the pop-up
    // has to stay away.
    await reach();
    await game.seesNo(name);
  });

  test('what comes with its price stands before the award of a gift', async () => {
    const game = await enterGame({ has: NO_VOUCHERS });
    // The rows are copied with an award that is easy to recognise, so the tables themselves stay
    // unchanged.
    const prices = Table.getAll('topUpConfig').map((row) => ({ ...row, vipExp: '7:1:60' }));
    // The real `get` has to be taken before the spy is set, or the mock would call itself for the
    // other tables.
    const { get } = Table;
    vi.spyOn(Table, 'get').mockImplementation(((name, id) =>
      name === 'topUpConfig' ? prices.find((it) => it.id === Number(id)) : get(name, id)) as typeof get);
    await openActivity(game, ActivityCMD.LIMIT_GIFT);
    const { x_list: list } = await game.view('LimitGiftUi');
    expect(list.icons[0]?.prop?.getStr()).toBe('7:1:60');
  });

  test('a gift that runs out under the eyes of the player is not sold', async () => {
    const game = await visit(ActivityCMD.LIMIT_GIFT);
    // Passes the end of the gift while its page stays open. The button is still there, but a tap
    // must give the notice and send no order.
    await game.passTime(12 * HOUR + 2 * MINUTE);
    await game.tap('x_buyBtn');
    await game.sees('礼包已过期');
    expect(game.asked(ORDER)).toEqual([]);
    await game.seesNo('entrance14');
  });
});

describe('privileges', () => {
  const privileges = () => getInstance('PrivilegedStoreService');

  test('one for money holds from the payment on, over a login, and is not sold twice', async () => {
    const game = await visit(ActivityCMD.PRIVILEGSTORE);
    await gain(game, '30元');
    await game.logInAgain();
    // The limit is used up by the first payment, so this call may only show a notice. The number
    // of orders stays at 1.
    privileges().buyGift(1);
    await game.sees('购买次数不足');
    expect([privileges().isActivation(privilegeType.quickIdle), game.asked(ORDER).length]).toEqual([true, 1]);
  });

  test('one that is about to end does so on time, and is bought again with ingots', async () => {
    // One ingot more than the price of 680, so that exactly 1 is left if the purchase is charged
    // once.
    const game = await visit(ActivityCMD.PRIVILEGSTORE, { has: `${INGOTS}:681` });
    await game.sees(/生效中/);
    // The privilege is running at the start and ends within these two hours, without a new login.
    await game.passTime(2 * HOUR + MINUTE);
    await game.seesNo(/生效中/);
    await gain(game, '680');
    expect([privileges().isActivation(privilegeType.seniorDispatch), game.holds(INGOTS)]).toEqual([true, 1]);
  });

  test('one that has run out is sold again', async () => {
    const game = await visit(ActivityCMD.PRIVILEGSTORE);
    await gain(game, '30元');
    await game.sees('限购: 1/1');
    // After 31 days the privilege is over and its limit of 1 is free again, so the second purchase
    // sends a second order.
    await game.passTime(31 * DAY);
    privileges().buyGift(1);
    await game.settle();
    expect(game.asked(ORDER)).toHaveLength(2);
  });

  test('the store opens at the one for which the player comes, and is found as it was left', async () => {
    const game = await enterGame();
    await game.open('PrivilegedStoreService', privilegeType.supremeOffering);
    const { vScrollBar: bar } = (await game.view('PrivilegedStoreUi')).x_list;
    // The position is read before it is changed. It has to lie beyond 40, so that the later 40 can
    // only be the place where the player left the list.
    const first = bar.value;
    bar.value = 40;
    await coverWindow(game);
    expect([first > 40, bar.value]).toEqual([true, 40]);
    await game.open('PackControl');
    await game.open('PrivilegedStoreService', privilegeType.quickIdle);
    // Opening the store for a certain privilege goes before the remembered place, so the list
    // moves from 40 to the top.
    expect(bar.value).toBe(0);
  });

  test('one with a limit of 0 is sold out', async () => {
    // The test changes a table row, so the game gets tables of its own.
    const game = await enterGame({ hasOwnTables: true });
    const DAILY_ROW = 7;
    Object.assign(Table.get('storePrivilegeConfig', DAILY_ROW)!, { num: 0 });
    privileges().buyGift(DAILY_ROW);
    await game.settle();
    expect(game.asked(33021)).toEqual([]);
  });

  test('midnight gives back one purchase of a daily row, not all', async () => {
    const game = await enterGame();
    const DAILY_ROW = 7;
    for (let purchases = 0; purchases < 3; purchases++) {
      privileges().buyGift(DAILY_ROW);
      await game.settle();
    }
    // The row allows two purchases, so the third call sends nothing.
    expect(game.asked(33021)).toHaveLength(2);
    // The count goes from 2 to 1 at midnight, and back to 2 with the next purchase. The two
    // midnights after that take it to 0.
    await game.passTime(TO_MIDNIGHT);
    expect(privileges().getById(DAILY_ROW)).toBe(1);
    privileges().buyGift(DAILY_ROW);
    await game.settle();
    // After two midnights while the page sleeps, two purchases are given back.
    await game.passFrame(2 * DAY);
    await game.settle();
    expect(privileges().getById(DAILY_ROW)).toBe(0);
  });
});

test('the limited store checks price and limit, and its free pack carries the red dot', async () => {
  // With no ingots, the two purchases below have to fail on their price or their limit. The one
  // request that is counted is that of the free pack.
  const game = await visit(running.LIMIT_STORE, { has: `${INGOTS}:0` });
  expect(isRed(running.LIMIT_STORE)).toBe(true);
  await gain(game, '免费');
  const service = getInstance('LimitStoreService');
  for (const id of [1, 2]) service.buyShop({ id }, running.LIMIT_STORE);
  await game.settle();
  expect([isRed(running.LIMIT_STORE), game.asked(31931).length]).toEqual([false, 1]);
});

test('a pack whose price tier is unknown is not on sale, and not called free', async () => {
  const game = await visit(running.LIMIT_STORE, { hasOwnTables: true });
  const free = () => game.texts().filter((it) => it === '免费').length;
  // Other packs may rightly read as free, so the test compares the number of such texts before and
  // after.
  const before = free();
  Object.assign(Table.get('activityLimitStoreConfig', 3)!, { topUpId: 7 });
  // A change in a table sends no message, so the page is redrawn by hand.
  (await game.view('LimitStoreUi')).recvMsg();
  await game.sees('暂未开售');
  expect(free()).toBe(before);
});

test('the limited store sells nothing once it has ended, and says so', async () => {
  const game = await visit(running.LIMIT_STORE);
  // Goes to one second after the end of the run, while the page is still open.
  await game.passTime(getInstance('LimitStoreService').getOverTime() - TimeUtil.now() + 1000);
  const tell = vi.spyOn(TipsControl, 'show');
  getInstance('LimitStoreService').buyShop({ id: 1 }, running.LIMIT_STORE);
  expect(tell.mock.calls.map(([words]) => words)).toEqual(['活动已结束']);
});

test('the store beside the war-soul summon counts apart from the other run', async () => {
  const game = await enterGame();
  const service = getInstance('LimitStoreService');
  // The store has no icon in the city that could have a red dot.
  expect(service.redHandler(running.SOUL_STORE)).toBe(false);
  await game.open('LimitStore999Service');
  await gain(game, '免费');
  await game.logInAgain();
  // The purchase is counted for its own run only: pack 11 stands at 1 there, and the free pack of
  // the other store still lights its red dot.
  expect([service.getBuyNum(11, running.SOUL_STORE), isRed(running.LIMIT_STORE)]).toEqual([1, true]);
});

test('the store beside the war-soul summon stays as it is when its run ends, and sells nothing any more', async () => {
  const game = await enterGame();
  await game.open('LimitStore999Service');
  endRun(game.player, running.SOUL_STORE);
  await game.settle();
  // Forces a redraw after the end of the run. The button has to survive it, and the tap has to
  // bring the notice and nothing else.
  Message.send(MsgCMD.LIMITSTORE_RSH);
  const tell = vi.spyOn(TipsControl, 'show');
  await game.tap('免费');
  expect(tell.mock.calls.map(([words]) => words)).toEqual(['活动已结束']);
});

test('a milestone of the million ingots stays in its place when it is claimed', async () => {
  const game = await visit(ActivityCMD.BAIWANYUANBAO);
  const { x_list: list } = await game.view('MillionIngotsView');
  const before = list.data;
  await gain(game, '领取');
  // The rows keep their order after the claim, so they don't move under the player's finger.
  expect(list.data).toEqual(before);
});

test('a skin that the player owns is sold only after a question; free awards are kept over a login', async () => {
  const game = await visit(running.SKIN_SALE);
  await gain(game, '领取');
  await game.tap('skin2002');
  await gain(game, '领取');
  await game.tap('68元');
  // The tap has only opened the question; the order goes out once it is confirmed.
  expect(game.asked(ORDER)).toEqual([]);
  await gain(game, '确定');
  await game.seesNo('68元');
  await game.logInAgain();
  const sale = getInstance('LimitSaleService');
  // Two awards have been claimed and one has not, so the new login must bring back each one's own
  // state and not one for the whole sale.
  expect([1, 2, 4].map((id) => sale.getIsFreeAward(id, running.SKIN_SALE))).toEqual([true, false, true]);
  expect(sale.getIsBuy(4, running.SKIN_SALE)).toBe(true);
});

test('the page of the customisation follows the state that the server pushes', async () => {
  playServer();
  const game = await visit(running.CAMP_GIFTS);
  const [hero] = getInstance('RaceCustomizedService').getCandidates(running.CAMP_GIFTS);
  const state = { activityId: running.CAMP_GIFTS, heroId: String(hero!.heroId) };
  // Calls the handler directly, as a push from the server would, and expects the open page to show
  // the hero without a tap.
  getInstance('AllActivityService').stateCall(state);
  await game.sees(hero!.getName());
});

test("a locked hero's gifts are counted up to their limit, and he is replaced once", async () => {
  const game = await visit(running.CAMP_GIFTS);
  const service = getInstance('RaceCustomizedService');
  const candidates = service.getCandidates(running.CAMP_GIFTS);
  // Takes a hero of at least one star, because the red dot and the free award checked below depend
  // on one that is already earned.
  service.chooseHero(candidates.find((hero) => hero.getStarLv() >= 1)?.heroId ?? 0, running.CAMP_GIFTS);
  await game.settle();
  expect(isRed(running.CAMP_GIFTS)).toBe(true);
  await gain(game, '领取');
  await gain(game, '6元');
  await gain(game, '6元');
  // Two purchases use up the limit of this gift, so the third tap finds it sold out.
  await game.tap('6元');
  await game.sees('已售罄');

  await game.tap('选择英雄');
  const other = candidates.find(({ heroId }) => heroId !== service.getHeroId(running.CAMP_GIFTS));
  await game.tap(`hero${other?.heroId}`);
  await game.tap('确定');
  await game.tap('确定');
  // The only replacement is now used, so a further attempt to choose is refused.
  await game.sees('还可更换 0 次');
  await game.tap('选择英雄');
  await game.sees('更换次数已用完');
});

test.each([
  [2, 1],
  [3, 2],
])('a locked hero of star level %d has earned %d free awards', async (heroStar, awards) => {
  // The hero and his stars are set on the server's side before the login, so no choice has to be
  // made in the game.
  const prepare = (player: Player) => {
    Object.assign(customized(player), { heroId: 105 });
    Object.assign(heroOf(player, 105), { heroStar });
  };
  const game = await visit(running.CAMP_GIFTS, { prepare });
  for (let i = 0; i < awards; i++) await gain(game, '领取');
  // The dot goes out once exactly the earned awards are taken; one more still open would keep it
  // lit.
  expect(isRed(running.CAMP_GIFTS)).toBe(false);
});

test('a customisation that is bought out begins anew on its fifteenth day', async () => {
  const bought = { 1: 2, 3: 2, 5: 2, 8: 2, 10: 2 };
  const game = await enterGame({ prepare: (player) => Object.assign(customized(player), { heroId: 105, bought }) });
  const lockedHero = () => getInstance('RaceCustomizedService').getHeroId(running.CAMP_GIFTS);
  // Thirteen midnights pass, which makes this the fourteenth day, and the hero is still locked.
  // The next day is the fifteenth and clears him.
  await game.passTime(12 * DAY + TO_MIDNIGHT);
  expect(lockedHero()).toBe(105);
  await game.passTime(DAY);
  expect(lockedHero()).toBe(0);
  await game.logInAgain();
  // The new login shows that the server has begun anew as well, and not just the client.
  expect(lockedHero()).toBe(0);
});

test("the power gift's awards wait for its purchase", async () => {
  const game = await visit(ActivityCMD.POWERGIFT);
  await game.tap('待激活');
  // The tap on an award before the purchase must not send a claim.
  expect(game.asked(22005)).toEqual([]);
  await gain(game, '68元');
  await gain(game, '领取');
  await game.seesNo('68元');
});

test('the open power gift counts the power that the player gains meanwhile', async () => {
  playServer();
  const game = await visit(ActivityCMD.POWERGIFT);
  await game.sees('未达成');
  // The page is open while the power rises, so the milestone has to change without being opened
  // again.
  getInstance('PowerUtil').refreshPowerCall(99_000_000, false);
  await game.seesNo('未达成');
});

test.each([
  ['the million ingots', ActivityCMD.BAIWANYUANBAO, ['领取', '领取']],
  ["the new server's packs", ActivityCMD.NEW_SERVER_GIFT, ['6元', '免费']],
])('%s lose their red dot when nothing is left to take', async (_, activityId, buttons) => {
  const game = await visit(activityId);
  expect(isRed(activityId)).toBe(true);
  for (const button of buttons) {
    await gain(game, button);
    // The page is opened anew, because only that puts claimable rows first again.
    await openActivity(game, activityId);
  }
  // Both the bought or claimed rows have to be gone from the count; after the first button alone
  // something would still be left to take.
  expect(isRed(activityId)).toBe(false);
});
