/*
 * Plays the idle income and the quick idles through the client: enterGame starts a game against a
 * simulated server, taps work the windows, and passTime moves the clock. Some tests skip the taps
 * and call AdService directly, or change the server's records through prepare or game.player. The
 * two tables at the top need no game, because they check plain functions of income.ts.
 */
import { expect, test, vi } from 'vitest';
import { DAY, HOUR, MINUTE, type Player } from '../../../../standin/area.ts';
import { QUICK_IDLE_COUNT } from '../../../../standin/areas/activity/ids.ts';
import { endRun } from '../../../../standin/areas/activity/runs.ts';
import { quickIdles } from '../../../../standin/areas/adventure/idle.ts';
import { adventure } from '../../../../standin/areas/adventure/progress.ts';
import { enterGame } from '../../../../test/support/enterGame.ts';
import { getInstance, makeView } from '../../../core/registry.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { chestStage, usesText } from './income.ts';

const QUICK_IDLE = 32003;
const service = () => getInstance('AdService');

// The cap is tested before the hour, so with a cap of 1800 the chest goes from the second stage to
// the fourth and never shows the third. 59.9 pins that seconds are not rounded up to the minute.
test.each([
  [59.9, 7200, '1jieduan'],
  [60, 7200, '2jieduan'],
  [3600, 7200, '3jieduan'],
  [1800, 1800, '4jieduan'],
])('after %d of %d seconds the chest is at %s', (seconds, cap, stage) => expect(chestStage(seconds, cap)).toBe(stage));

// An event's uses are spent first: with one used, 1 - 1 leaves none to name apart, so the text is
// the plain 2. Five used of two would give -3, which is held at 0.
test.each([
  [{ ofEvent: 1, used: 0 }, '2+1(活动)'],
  [{ ofEvent: 1, used: 1 }, '2'],
  [{ ofEvent: 0, used: 5 }, '0'],
])('two quick idles with %o read %s', (more, text) =>
  expect(usesText({ base: 2, ofPrivilege: 0, ...more })).toBe(text),
);

test('the income is claimed once, and again after a whole minute', async () => {
  const game = await enterGame({ as: 'beginner', level: 10, has: '2:1:0' });
  await game.tap('adventureBtn');
  await game.tap('x_awardBtn');
  await game.tap('x_receive');
  await game.sees('获得奖励');
  // Five minutes at 44 each make 220, so the claim at the end has to add a single 44 and reach
  // 264.
  expect(game.holds('2:1')).toBe(5 * 44);
  await game.tap('x_tan');
  await game.sees(/离线时/, { within: await game.view('AdAwardTipUi') });
  await game.closePopUp();
  await game.tap('x_receive');
  await game.sees('挂机满一分钟才能领取');
  await game.passTime(MINUTE);
  await game.seesNo('至少累计1分钟才可以领取收益~');
  await game.tap('x_receive');
  expect(game.holds('2:1')).toBe(6 * 44);
});

test('a double tap on a tip button shows its tip, and the next tap hides it', async () => {
  const game = await enterGame();
  await game.tap('adventureBtn');
  await game.tap('x_awardBtn');
  const { x_tanImg0: rules, x_tanImg1: vip } = await game.view('AdAwardUi');
  const shown: boolean[][] = [];
  for (const button of ['x_tan0', 'x_tan1', 'x_tan1']) {
    // Both taps of a pair must count as one. If each of them switched the tip, the second would
    // hide what the first had shown.
    await game.tapTwice(button, 150);
    shown.push([rules.visible, vip.visible]);
    // The pause keeps the next pair from being taken together with this one.
    await game.passTime(1000);
  }
  expect(shown).toEqual([
    [true, false],
    [false, true],
    [false, false],
  ]);
});

test('a page that has slept catches up, and asks no more at the cap', async () => {
  const game = await enterGame({ as: 'beginner' });
  // Nine hours pass in one go, but the income gathers for eight: 28800 seconds, or 480 minutes at
  // 44, which is 21120.
  await game.passTime(9 * HOUR);
  await game.passTime(2000);
  expect(service().getOnhookTime()).toBe(8 * 3600);
  expect(service().onhookAward).toContain(`2:1:${480 * 44}`);
  // The spy is set after the catching up, so only requests made at the cap count against the test.
  const send = vi.spyOn(service(), 'getDebateAwrad');
  await game.passTime(2 * MINUTE);
  expect(send).not.toHaveBeenCalled();
});

test('a clock that was set back gives no idle time below zero', async () => {
  await enterGame();
  // The last claim now lies an hour ahead, so a plain difference would be -3600 seconds.
  service().lastGetAwardTime = TimeUtil.now() + HOUR;
  expect(service().getOnhookTime()).toBe(0);
});

test('quick idles: one free, three at rising prices, then the offer; midnight renews them', async () => {
  const game = await enterGame({ has: '1:1:1000' });
  await game.tap('adventureBtn');
  await game.tap('x_awardBtn');
  // The first one costs nothing, then the prices are 30, 50 and 80: 1000, 970, 920, 840. The fifth
  // tap finds nothing left to buy and brings the offer.
  for (const left of [1000, 970, 920, 840]) {
    await game.tap('x_speek');
    await game.sees('02:00:00');
    expect(game.holds('1:1')).toBe(left);
    await game.closePopUp();
  }
  await game.tap('x_speek');
  await game.sees('升级像飞一样');
  await game.closePopUp();
  await game.passTime(DAY);
  await game.sees('免费');
});

test('who buys the privilege there and rises to a VIP level sees its bonus at once', async () => {
  const game = await enterGame({ as: 'beginner' });
  await game.show(makeView('AdAwardUi'));
  await game.sees('(VIP0加成)');
  await game.tap('x_kImg');
  await game.until(() => getInstance('UserDataModel').vip > 0, 'No VIP level comes');
  // The level is read from the model because the test does not fix which one the purchase leads
  // to.
  await game.sees(`(VIP${getInstance('UserDataModel').vip}加成)`);
});

test('the open window tells the higher income of a checkpoint that auto mode clears meanwhile', async () => {
  const game = await enterGame({ as: 'beginner', level: 10 });
  await game.show(makeView('AdAwardUi'));
  await game.sees('+44/分');
  // The server's checkpoint and the client's level are set together, so that both sides agree on
  // 45 before the client moves on.
  adventure(game.player).checkpoint = service().level = 45;
  getInstance('AdManager').nextLevel();
  await game.seesNo('+44/分');
});

test('a paid quick idle that the player cannot pay is not asked for', async () => {
  // The free one is used up and the next costs 30, so 29 is the highest amount that still falls
  // short.
  const game = await enterGame({
    has: '1:1:29',
    prepare(player) {
      quickIdles(player).free = 1;
      adventure(player).since = player.now;
    },
  });
  service().mopupTip();
  await game.sees('元宝数量不足');
  expect(service().costNum).toBe(0);
  expect(service().getByNum(7)?.consume).toBe('1:1:150');
});

// The columns are the free quick idles already used and what is left of 100. In the first row the
// player is asked about a free one, which the assistant takes. In the second he is asked about the
// one for 30, which the assistant buys, so the next would cost more. Either way his consent no
// longer fits and nothing is sent for him.
test.each([
  ['uses the free one', 0, 100],
  ['buys the next one', 1, 70],
])('while the player is asked about his tickets, the assistant %s: he pays no other price', async (_, free, left) => {
  const prepare = (player: Player) => void Object.assign(quickIdles(player), { free });
  const game = await enterGame({ has: '1:1:100#9:1:19000', prepare });
  await game.show(makeView('AdAwardUi'));
  await game.tap('x_speek');
  vi.spyOn(getInstance('PublicGame2Fun'), 'isMaidRun').mockReturnValue(true);
  service().mopup();
  await game.settle();
  await game.tap('确定', { within: await game.view('BountyMaxTipUI') });
  await game.sees('价格已变化');
  // The single request is the assistant's own; a second one would mean that the player's outdated
  // consent went through.
  expect([game.asked(QUICK_IDLE).length, game.holds('1:1')]).toEqual([1, left]);
});

test('a quick idle that midnight makes free while the player is asked costs nothing', async () => {
  const prepare = (player: Player) => void Object.assign(quickIdles(player), { free: 1 });
  const game = await enterGame({ has: '1:1:100#9:1:19000', prepare });
  await game.show(makeView('AdAwardUi'));
  await game.tap('x_speek');
  // One second past midnight the free quick idle is back, while the question on the screen was
  // asked when the next one still had a price.
  await game.passTime(TimeUtil.getTimeToZeroPoint() + 1000);
  await game.tap('确定', { within: await game.view('BountyMaxTipUI') });
  await game.sees('02:00:00');
  expect([service().getFreeNum(), game.holds('1:1')]).toEqual([0, 100]);
});

test('a quick idle that is answered after midnight counts for its own day', async () => {
  const game = await enterGame();
  await game.passTime(TimeUtil.getTimeToZeroPoint() - 500);
  // Sent 500 ms before midnight and answered 1000 ms later, the reply arrives on the new day. It
  // must not use up that day's free one or any of its three paid ones.
  game.network.lag = 1000;
  service().mopupTip();
  await game.sees('02:00:00');
  expect([service().getFreeNum(), service().getCostNum()]).toEqual([1, 3]);
  game.network.lag = 0;
  await game.passTime(MINUTE);
});

test('the open window shows the price as soon as an event with more free quick idles is over', async () => {
  const game = await enterGame();
  await game.passTime(14 * DAY);
  // This uses one quick idle, yet the window still reads free afterwards. That further free one
  // comes from the event, so it has to vanish when the run ends.
  service().mopupTip();
  await game.sees('02:00:00');
  await game.closePopUp();
  await game.show(makeView('AdAwardUi'));
  await game.sees('免费');
  endRun(game.player, QUICK_IDLE_COUNT);
  await game.seesNo('免费');
});

test("the bar's red dot comes when the chest has filled, and goes with the claim", async () => {
  const game = await enterGame({ as: 'beginner' });
  await game.seesNo('x_maoXianRed');
  // getSpeedTime counts in seconds, passTime in ms.
  await game.passTime(getInstance('AdService').getSpeedTime() * 1000);
  await game.sees('x_maoXianRed');
  getInstance('AdService').receiveOnhook();
  await game.passTime(1000);
  await game.seesNo('x_maoXianRed');
});
