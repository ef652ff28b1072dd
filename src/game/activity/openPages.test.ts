/*
 * Checks that open activity pages cope with changes beneath them: the run ends, the server pushes
 * a new state, or a new day begins. The tests enter a game, open a page by its activity id and
 * note what it shows. Then they cause the change by moving the clock, ending the run or calling
 * stateCall, and look at the same page again without reopening it.
 */
import { describe, expect, test } from 'vitest';
import { DAY } from '../../../standin/area.ts';
import * as running from '../../../standin/areas/activity/ids.ts';
import { endRun } from '../../../standin/areas/activity/runs.ts';
import { gain, openActivity } from '../../../test/support/activities.ts';
import { enterGame, type Game, playServer } from '../../../test/support/enterGame.ts';
import { topPopUp } from '../../../test/support/finder.ts';
import { getInstance } from '../../core/registry.ts';
import { TimeUtil } from '../../core/TimeUtil.ts';

// Runs end at midnight, when pages also turn to the new day.
test.each([
  ['card flop', running.CARD_FLOP, '好礼'],
  ['gifts after a merge', running.MERGE_SIGN_IN, '领 取'],
  ['seven-day fund', running.NEW_SEVEN_FUND, '第1天'],
  ['hero pass', running.HERO_PASS, '40/100'],
  ['gifts for money', running.DIRECT_GIFTS, '30元礼包'],
  ['seven-day treasure', running.SEVEN_TREASURES, '获得签到机会还需要充值'],
  ['capsules', running.CAPSULE, '幸运扭蛋'],
])('the open page of the %s stays as it is when the run ends', async (_, activityId, words) => {
  const game = await enterGame();
  await openActivity(game, activityId);
  await game.sees(words);
  // Moves the clock 3 seconds past the end: with 10,000 ms left it advances by 13,000 ms, so what
  // is due at the end itself has happened as well.
  await game.passTime(
    getInstance('AllActivityService').getMsgByAcitvityId(activityId)!.overTime - TimeUtil.now() + 3000,
  );
  // The notice proves that the end has reached the client; only then does finding the old words
  // again mean that the page has kept them.
  await game.sees('活动已结束');
  await game.sees(words);
  // The first text announces a sale for day 1 and the second says that the activity isn't open.
  // Neither may replace what the page showed.
  expect(game.texts()).not.toContain('第1天开售');
  expect(game.texts()).not.toContain('活动未开启');
});

/**
 * Opens a page and ends its run through endRun, without passTime. Settling lets the game take in
 * the end before the test goes on.
 */
async function openUntilOver(activityId: number): Promise<Game> {
  const game = await enterGame();
  await openActivity(game, activityId);
  endRun(game.player, activityId);
  await game.settle();
  return game;
}

describe('when the run ends, the tabs of the open page can still be switched', () => {
  test('hero pass', async () => {
    const game = await enterGame();
    await openActivity(game, running.HERO_PASS);
    const run = getInstance('AllActivityService').getMsgByAcitvityId(running.HERO_PASS)!;
    await game.passTime(run.overTime - TimeUtil.now() + 3000);
    // Switching away and back makes the page show both tabs after the end, instead of merely
    // keeping the one that was open.
    await game.tap('x_tab2');
    await game.sees('前往');
    await game.tap('x_tab1');
    await game.sees('40/100');
    await game.tap('x_btn2');
    // After the end, tapping this button must not bring up a pop-up.
    expect(topPopUp()).toBeUndefined();
  });
  test('two-week gift', async () => {
    const game = await openUntilOver(running.WEEK_DOUBLE);
    await game.tap('至尊礼包');
    // An empty list of icons would mean that the other tier lost its content with the run.
    expect((await game.view('ActivityWeekDouble')).x_list1.icons).not.toEqual([]);
  });
  test('discount cart', async () => {
    const game = await openUntilOver(running.DISCOUNT_CART);
    const { x_cards, x_right } = await game.view('ActivitySubtractionDiscounts');
    await game.tap('x_right');
    // Gives what the tap sets off a second to finish before the nodes are examined.
    await game.passTime(1000);
    expect([x_right.visible, x_cards.content.numChildren > 0]).toEqual([true, true]);
  });
});

// The fields are what the server pushes, and the words are what the page must show because of
// them. For the treasure store, a count of 5 under key 1 turns into 5/10; for the capsules, an
// empty record brings the full 172/172.
test.each([
  ['treasure store', running.TREASURE_STORE, { storeBuyMsg: [{ key: '1', value: '5' }] }, '限购: 5/10'],
  ['discount cart', running.DISCOUNT_CART, { detailedList: [] }, '购物车里还没有商品'],
  ['jigsaw', running.JIGSAW, { pintuRecord: '1#2#3#4#5#6#7' }, '7/20'],
  ['wheel', running.LUCKY_WHEEL, { turntbleNum: 77 }, /77/],
  ['praise draw', running.PRAISE_DRAW, { number: 9 }, '第9轮'],
  ['capsules', running.CAPSULE, { awardRecord: [] }, '172/172'],
])('the open page of the %s follows the state that the server pushes', async (_, activityId, fields, words) => {
  playServer();
  const game = await enterGame();
  await openActivity(game, activityId);
  // If the words were there before the push, finding them afterwards would prove nothing.
  await game.seesNo(words);
  getInstance('AllActivityService').stateCall({ activityId, ...fields });
  await game.sees(words);
});

test('the trials of an activity follow the state that the server pushes', async () => {
  playServer();
  const game = await enterGame();
  const push = (activityId: number, fields: object) =>
    getInstance('AllActivityService').stateCall({ activityId, ...fields });
  getInstance('HeroTrialService').setViewType();
  await openActivity(game, running.HERO_TRIAL);
  const { x_timeLab2: day } = await game.view('HeroTrial');
  const today = day.text;
  // The label was taken from the page before the push, so the new text has to arrive on that same
  // node.
  push(running.HERO_TRIAL, { day: 7 });
  expect(day.text).not.toBe(today);
  getInstance('HeroTrialService').getMsg();
  await openActivity(game, running.BOSS_CHALLENGE);
  const { x_f_challengeNum_r: left } = await game.view('ChallengeTrial');
  const before = left.text;
  push(running.BOSS_CHALLENGE, { dayChallengeCount: 99 });
  // 99 challenges are more than a day offers, and the number left must stop at 0 instead of going
  // negative. The number before must not be 0, or the change couldn't be seen.
  expect([before, left.text]).toEqual([expect.not.stringMatching(/^0$/), '0']);
  push(running.BOSS_CHALLENGE, { dayChallengeCount: 0 });
});

test('the days of the two-week gift follow the claims that the server pushes', async () => {
  playServer();
  const game = await enterGame({ has: '1698:5:0' });
  await openActivity(game, running.WEEK_DOUBLE);
  await gain(game, '68元');
  const { x_redImg2: dot } = await game.view('ActivityWeekDouble');
  // The purchase has to light the dot first, otherwise its absence after the push would say
  // nothing about the claims.
  expect(dot.visible).toBe(true);
  const state = { activityId: running.WEEK_DOUBLE, weekDoubleGetMsgH: '101:0#102:0#103:0#104:0' };
  getInstance('AllActivityService').stateCall(state);
  expect(dot.visible).toBe(false);
});

test('the question about a wish goes when a new day has put the lantern out', async () => {
  const game = await enterGame();
  await openActivity(game, running.SKY_LANTERNS);
  await game.tap('x_xuyuan2');
  await game.sees('再想想');
  // A whole day is certain to cross midnight, whatever the time at which the game was entered.
  await game.passTime(DAY);
  await game.seesNo('再想想');
});
