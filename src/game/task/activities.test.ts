import { describe, expect, onTestFinished, test, vi } from 'vitest';
import { HOUR, MINUTE } from '../../../standin/area.ts';
import { GROWTH_PATH, SEVEN_DAYS, TRAVELS } from '../../../standin/areas/activity/ids.ts';
import { did } from '../../../standin/areas/task/deeds.ts';
import { coverWindow, gain, openActivity } from '../../../test/support/activities.ts';
import { type Beginning, enterGame, type Game, playServer } from '../../../test/support/enterGame.ts';
import { getInstance, makeView } from '../../core/registry.ts';
import { ActivityCMD } from '../../ui/activity/ActivityCMD.ts';
import { Tools } from '../../ui/Tools.ts';
import { countOf } from '../activity/tallies.ts';
import { TaskDataMsg } from '../common/conditions.ts';
import { OrderType } from '../common/orders.ts';
import { purchaseKind } from './growthPath/QianLongLiyingService.ts';
import { targetType } from './sevenDays/targets.ts';

/**
 * This is 14 hours and 1 minute, so it crosses midnight only if the game's clock stands at 09:59
 * or later when a test passes the time.
 */
const TO_MIDNIGHT = 14 * HOUR + MINUTE;
const TIER = 'claimFrame';

async function visit(activityId: number, who: Beginning = {}): Promise<Game> {
  const game = await enterGame(who);
  await openActivity(game, activityId);
  return game;
}
function deed(game: Game, condition: number, num: number): void {
  did(game.player, condition, num);
  getInstance('TaskDataManger').isSucceed(condition, num);
}

describe('the seven-day targets', () => {
  const targets = () => getInstance('TargetSevenDayService');

  // The number of children is taken before the window is covered. Awards added a second time on
  // return would raise it, and a reset page would lose day 4.
  test('are as they were after another window has covered them: each award once on the bar, and the chosen day', async () => {
    const game = await visit(SEVEN_DAYS);
    const { x_awardBox } = await game.view('TargetSevenDayUi');
    const before = x_awardBox.numChildren;
    await game.tap('第4天');
    await coverWindow(game);
    expect([before > 0, x_awardBox.numChildren, targets().sel_day]).toEqual([true, before, 4]);
  });

  // Three things are made, of qualities 2, 3 and 0, yet the target stands at 1 of 1: things of
  // other qualities must leave the count alone.
  test('count before their page was ever open, and only things of their quality', async () => {
    const game = await enterGame();
    for (const quality of [2, 3, 0]) {
      did(game.player, TaskDataMsg.MAKEEQUIPQUALITY_NUM, quality);
      targets().setTaskMsg(targetType.smithingOfQuality, 1, false, quality);
    }
    expect(targets().getByDay(1, 2, SEVEN_DAYS)[0]).toMatchObject({ nowNum: 1, needNum: 1, btnType: 'claimable' });
  });

  test('a claim raises the score to its first award; a later day has nothing to claim', async () => {
    const game = await visit(SEVEN_DAYS);
    await game.seesNo(TIER);
    await gain(game, '领取');
    await gain(game, TIER);
    // The score is 60 after the claim, and the list of claimed score awards holds just the first.
    expect([targets().getComple(), targets().getComAwr()]).toEqual([60, [1]]);
    await game.tap('第4天');
    await game.seesNo('领取');
    expect(targets().dayRed(4)).toBe(false);
  });

  test('gifts keep to their limit and their VIP level', async () => {
    const game = await visit(SEVEN_DAYS, { as: 'beginner', level: 5, has: '1:1:1000' });
    // Each purchase settles before the next is tried, so its reply can count towards the limit. Of
    // the four calls only two become requests, and together they cost 1000 - 600 = 400.
    for (const gift of [11, 11, 11, 12]) {
      targets().gifAward(gift);
      await game.settle();
    }
    expect([game.asked(31827).length, game.holds('1:1')]).toEqual([2, 600]);
    expect(targets().getDayGiftShow(1).at(-1)?.id).toBe(11);
  });
});

test('the seven-day targets count a payment from before they open', async () => {
  const game = await enterGame({ as: 'beginner' });
  deed(game, TaskDataMsg.LEIJICHONGZHI, 6);
  const targets = getInstance('TargetSevenDayService');
  // No target activity is open at this point, but the 6 must still be kept under the activity's
  // id.
  expect(targets.openIds()).toEqual([]);
  targets.setTaskMsg(targetType.paid, 6);
  expect(countOf(targets.stateOf(SEVEN_DAYS)?.sevendayTaskNumMap, targetType.paid)).toBe(6);
});

test('the growth path counts before it is opened, gives its hero for all tasks, and then goes', async () => {
  const game = await enterGame();
  deed(game, TaskDataMsg.MAKEEQUIP_COUNT, 1);
  await openActivity(game, GROWTH_PATH);
  const path = getInstance('QianLongLiyingService');
  const { x_nohasBox, x_noGet, x_hasBox } = await game.view('QianLongLiYing');
  expect([x_nohasBox.visible, x_noGet.skin, x_hasBox.visible]).toEqual([
    true,
    'QianLongLiYing/QLLY_img_1_3.png',
    false,
  ]);
  // With tasks still unclaimed, a tap on the hero's button must not send a request.
  await game.tap('x_getBtn');
  expect(game.asked(33176)).toEqual([]);
  // Every award opens a pop-up, which is closed before the next claim so that `sees` can't be
  // satisfied by an old one.
  for (const { id } of path.getTasks()) {
    path.getAward(id);
    await game.sees('恭喜获得');
    await game.closePopUp();
  }
  expect([path.getFinalIntro(), x_nohasBox.visible, x_hasBox.visible]).toEqual(['5/5', false, true]);
  await gain(game, 'x_getBtn');
  await game.seesNo('entrance24');
});

// The pushed 30 and the purchase of 6 take different ways into the same total, hence 36 at the
// end.
test('the growth path shows payments that are told, or go through, while it is open', async () => {
  playServer();
  const game = await enterGame({ as: 'beginner', level: 30, has: '1698:5:0' });
  await openActivity(game, GROWTH_PATH);
  game.player.push(1000388, { msg: [{ key: '2020-01-01', value: 30 }], sign: 1 });
  await game.sees('30元');
  getInstance('Pay').recharge(1, OrderType.ingots, 6);
  await game.sees('恭喜获得');
  await game.closePopUp();
  await game.sees('36元');
});

test('a purchase on the growth path needs no target', async () => {
  await enterGame();
  const path = getInstance('QianLongLiyingService');
  // The task is a copy, so the path's own list keeps its condition. A `conditionNum` of '0' has no
  // target part, which leaves the purchase flag alone to decide between unreached and claimable.
  const task = { ...path.getTasks(GROWTH_PATH)[0]!, taskCondition: TaskDataMsg.JIHUOZHAOJIYUEKA, conditionNum: '0' };
  expect(path.taskState(task, GROWTH_PATH)).toBe('unreached');
  path.setIsGetCard(true, purchaseKind.monthCard);
  expect(path.taskState(task, GROWTH_PATH)).toBe('claimable');
});

test('travel tasks bring points for the next level, and begin anew at midnight', async () => {
  const game = await visit(TRAVELS);
  const travels = getInstance('TravelsLvService');
  expect(travels.getLv()).toBe(2);
  await gain(game, '领取');
  expect(travels.getLv()).toBe(3);
  await game.tap('等级奖励');
  await gain(game, '领取');
  await gain(game, '领取');
  // After both level awards are claimed nothing is left to take, and the rows for levels 1 to 3
  // stand at the end of the list.
  expect([
    travels.awardRed(),
    travels
      .showLvAward()
      .slice(-3)
      .map(({ lv }) => lv),
  ]).toEqual([false, [1, 2, 3]]);
  await game.passTime(TO_MIDNIGHT);
  expect(travels.showArr().map((task) => travels.getTaskChange(task))).not.toContain('claimed');
});

describe('invitations', () => {
  const invitations = () => getInstance('InvitationFriendService');

  test('only the daily tab is offered; a share earns its award, and midnight takes the count', async () => {
    const game = await visit(ActivityCMD.YAOQINGHAOYOU);
    await game.seesNo('每月邀请');
    // The monthly award is already claimable here although its tab isn't offered, so `allRed` must
    // leave it out.
    expect([invitations().allRed(), invitations().monthRed()]).toEqual([false, true]);
    // The spy keeps the share from touching a real clipboard, and is restored even when an
    // expectation fails.
    const copy = vi.spyOn(Tools, 'copyTxt').mockReturnValue();
    onTestFinished(() => copy.mockRestore());
    await game.tap('前往邀请');
    expect(copy).toHaveBeenCalledWith(expect.stringContaining('云游仙友'));
    expect(invitations().allRed()).toBe(true);
    await gain(game, TIER);
    invitations().fristIntion();
    await game.sees('恭喜获得');
    await game.closePopUp();
    expect(invitations().getFristAwardType()).toBe('claimed');
    await game.passTime(TO_MIDNIGHT);
    await game.sees('今日已邀请 0 次');
  });

  // This view is made directly, with `true`, and shows the monthly and level tabs that the visited
  // page above doesn't offer. Seeing no tier after the loop proves that the number of claims is
  // exact: 2 and 4.
  test('each qualified friend pays one monthly award, and one for each level that he has', async () => {
    const game = await enterGame();
    await game.show(makeView('InvitationFriendUi', true));
    await gain(game, '领取');
    for (const [tab, claims] of [
      ['每月邀请', 2],
      ['好友升级', 4],
    ] as const) {
      await game.tap(tab);
      for (let i = 0; i < claims; i++) await gain(game, TIER);
      await game.seesNo(TIER);
    }
    expect(
      invitations()
        .getMonthFreindArr()
        .map(({ userLv }) => userLv),
    ).toEqual([6]);
  });
});
