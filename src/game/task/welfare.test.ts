/*
 * Plays the awards that a player gets for being there: online time, missed activities to retrieve,
 * monthly sign-ins and the first ten days of login. Tests prepare the player's record, act by taps
 * or through the services, and then compare the client's state, the goods held and the requests
 * sent. Several let a day pass with the game open, since the new day must arrive without a new
 * login.
 */
import { describe, expect, test } from 'vitest';
import { DAY, elementsOf, MINUTE, type Player } from '../../../standin/area.ts';
import { online } from '../../../standin/areas/task/online.ts';
import { signIns } from '../../../standin/areas/task/signIn.ts';
import { tenDays } from '../../../standin/areas/task/tenDays.ts';
import { allComes, comeIn, enterGame } from '../../../test/support/enterGame.ts';
import { getInstance } from '../../core/registry.ts';
import { ActivityCMD } from '../../ui/activity/ActivityCMD.ts';
import { goTo } from '../city/places.ts';
import { retrievalKind } from './retrieval/kinds.ts';

const CLAIM_DAY = 31841;

describe('online awards', () => {
  const [TIME, CLAIM] = [31800, 31801] as const;
  const rewards = () => getInstance('OnlineRewardsService');

  test('a claim is not lost to a query that is on its way, nor does a refusal keep the next one back', async () => {
    const game = await enterGame();
    // One round refuses the query for the time, the other the claim itself; neither may block the
    // calls that follow.
    for (const command of [TIME, CLAIM] as const) {
      game.refuseNext(command);
      rewards().receive(2);
      await game.settle();
    }
    // Nothing settles between these two calls, so the claim is made while the query is still open.
    rewards().calibration();
    rewards().receive(2);
    await game.settle();
    expect(rewards().receiveMsg).toEqual([1, 2]);
  });

  // The client's clock is set far ahead, to 9999. Had it decided, the award that stands at 600
  // would have been marked as well.
  test("claiming all marks what is due by the server's time, not by ours", async () => {
    const game = await enterGame();
    rewards().onlineTime = 9999;
    rewards().receive();
    await game.settle();
    expect([rewards().receiveMsg, rewards().awardInfo?.time]).toEqual([[1, 2, 3], 600]);
  });

  // A whole day online makes every award due, so one tap takes them all.
  test('the pop-up closes with the last award, and the server is asked no more', async () => {
    const game = await enterGame({ prepare: (player) => Object.assign(online(player), { ms: DAY }) });
    goTo('onlineRewards');
    await game.tap('一键领取');
    await game.sees('恭喜获得');
    await game.closePopUp();
    await game.seesNo('在线奖励');
    // Earlier queries are part of the count, so it is compared with itself a minute later and not
    // with zero.
    const asked = game.asked(TIME).length;
    await game.passTime(MINUTE);
    expect(game.asked(TIME)).toHaveLength(asked);
    // 3661 seconds are 1 hour, 1 minute and 1 second. Hours run on past 24, and a negative time is
    // shown as zero.
    expect([3661, 90_000, -5].map((it) => rewards().timeString(it))).toEqual(['01:01:01', '25:00:00', '00:00:00']);
  });
});

test("the button of the retrievals goes with the last one, and comes back with the next day's", async () => {
  const game = await enterGame({ has: '1:1:180' });
  const retrievals = getInstance('RetrieveService');
  // Equal goods are added up and multiplied by the count: (50 + 30) * 2 = 160.
  expect(retrievals.getPropBytype(retrievalKind.trials, 2, '2:1:50#2:1:30')).toBe('2:1:160');
  // Each of the seven retrievals brings copper, exactly as much as its row shows.
  const offers = retrievals.getArr().map((it) => retrievals.getPropBytype(it.type, it.count, it.getAward));
  const copper = elementsOf(offers.join('#')).filter(({ id, type }) => id === 2 && type === 1);
  const before = game.holds('2:1');
  expect([offers, copper].map((it) => it.length)).toEqual([7, 7]);
  await game.tap('x_retrieveBtn');
  // Each retrieval removes its offer, so the loop looks for the button anew and scrolls to it, as
  // it may lie out of view.
  for (let i = 0; i < 7; i++) {
    await game.scrollTo('找回');
    await game.tap('找回');
    await game.sees('恭喜获得');
    await game.closePopUp();
  }
  await game.closePopUp();
  await game.seesNo('x_retrieveBtn');
  // The player began with 180 of these, which is exactly the price of all seven retrievals.
  expect(game.holds('1:1')).toBe(0);
  expect(game.holds('2:1') - before).toBe(copper.reduce((sum, { num }) => sum + num, 0));
  await game.passTime(DAY);
  await game.sees('x_retrieveBtn');
});

// No month has 40 days, so the last sign-in surely lies in an earlier one. The count therefore
// restarts at 1 instead of going on to 21, and the second cell has to wait for the next day.
test('one sign-in a day, and a new month begins on its first cell', async () => {
  const game = await enterGame({
    prepare: (player) => Object.assign(signIns(player), { count: 20, lastTime: player.now - 40 * DAY }),
  });
  const board = getInstance('MonthSignService');
  getInstance('ActivityControl').openByAcitvityId(ActivityCMD.QIAN_DAO);
  await game.tap('claimFrame');
  await game.sees('恭喜获得');
  expect([board.signed, board.redHandler(), board.stateOf(2)]).toEqual([1, false, 'unreached']);
  await game.passTime(DAY);
  expect(board.redHandler()).toBe(true);
});

// Signing in through the service leaves the scroll bar untouched by the test, so a change from 120
// could only come from the redraw.
test('the board of sign-ins stays where the player has scrolled it when he signs in', async () => {
  const game = await enterGame({
    prepare: (player) => Object.assign(signIns(player), { count: 7, lastTime: player.now - DAY }),
  });
  getInstance('ActivityControl').openByAcitvityId(ActivityCMD.QIAN_DAO);
  const { vScrollBar } = (await game.view('MonthSignUi')).x_panel;
  await game.settle();
  vScrollBar.value = 120;
  getInstance('MonthSignService').sign();
  await game.sees('恭喜获得');
  expect([getInstance('MonthSignService').signed, vScrollBar.value]).toEqual([8, 120]);
});

describe('the first ten days', () => {
  const logins = () => getInstance('TenDayLoginService');

  test('each day of login brings its award once, also to whoever stays past midnight', async () => {
    const game = await enterGame({ as: 'beginner', level: 10 });
    await comeIn(game, 200);
    await game.tap('entrance27');
    await allComes(game);
    await game.sees('已登录 1 天');
    logins().receive(logins().getShowArr()[0]!);
    // The second call comes before any reply to the first, and must not send another request.
    logins().receive(logins().getShowArr()[0]!);
    await game.sees('恭喜获得');
    await game.closePopUp();
    expect([game.asked(CLAIM_DAY), logins().redHandler()]).toEqual([[{ awardId: 1 }], false]);

    // The page stays open across midnight and has to count the second day by itself.
    await game.passTime(DAY);
    await game.sees('已登录 2 天');
    await game.tap('领取');
    await game.sees('恭喜获得');
    await game.closePopUp();
    await game.tap('未达成');
    await game.sees('再登录1天即可领取');
  });

  // Nine days are counted and claimed beforehand; entering the game makes the tenth, the only one
  // left to claim. Two pop-ups follow, the award and then the hero, and both are closed before the
  // icon is looked for.
  test('with the last award its icon goes', async () => {
    const claimed = [1, 2, 3, 4, 5, 6, 7, 8, 9];
    const prepare = (player: Player) => void Object.assign(tenDays(player), { days: 9, claimed });
    const game = await enterGame({ as: 'beginner', level: 10, prepare });
    await game.tap('entrance27');
    await game.tap('领取');
    await game.sees('恭喜获得');
    await game.closePopUp();
    await game.sees('神话英雄·轩辕');
    await game.closePopUp();
    await game.seesNo('entrance27');
  });
});
