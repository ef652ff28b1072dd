/*
 * Plays the festival through a test game and checks both what the client shows and which requests
 * it sent. `enterFair` enters with a given number of leaves and opens the activity. The tests then
 * either tap on the page or call the service directly, and `game.settle` or `game.sees` lets
 * replies arrive before the next step. Counts of sent requests prove that a refused action didn't
 * reach the server.
 */
import { expect, test } from 'vitest';
import { DAY, type Player } from '../../../../standin/area.ts';
import { FESTIVAL } from '../../../../standin/areas/activity/ids.ts';
import { fair } from '../../../../standin/areas/festival/stages.ts';
import { did } from '../../../../standin/areas/task/deeds.ts';
import { gain, openActivity } from '../../../../test/support/activities.ts';
import { enterGame } from '../../../../test/support/enterGame.ts';
import { getInstance, getInstance2 } from '../../../core/registry.ts';
import { TaskDataMsg } from '../../../game/common/conditions.ts';
import { goalKind } from './ActivityDWService.ts';

/**
 * The first two parts of an item text. `enterFair` adds the number to it, and `game.holds` takes
 * it without one.
 */
const LEAF = '1:461';
const [CLAIM, WORK] = [33692, 33693] as const;
const festival = () => getInstance2('ActivityDWService');

async function enterFair(leaves: number, prepare?: (player: Player) => void) {
  const game = await enterGame({ has: `${LEAF}:${leaves}`, ...(prepare && { prepare }) });
  await openActivity(game, FESTIVAL);
  return game;
}
/**
 * Given as `prepare` to `enterFair`, so that a test can begin with five complete stages instead of
 * working through them.
 */
const complete = (player: Player): void => {
  fair(player).done = { 1: 6, 2: 8, 3: 10, 4: 12, 5: 14 };
};

// Each work uses up ten leaves. With 9 the first tap is refused and 9 stay, and with 10 one
// request goes out and none stay.
test.each([
  [9, 0],
  [10, 1],
])('with %d leaves the player works %d times', async (leaves, times) => {
  const game = await enterFair(leaves);
  // Two taps, so that the case of 10 leaves also ends in a refusal. Settling in between makes the
  // second tap count what the first one left.
  for (let taps = 0; taps < 2; taps++) {
    festival().getDoTask();
    await game.settle();
  }
  await game.sees('粽叶不足，完成每日任务可获得');
  expect([game.asked(WORK).length, game.holds(LEAF)]).toEqual([times, leaves % 10]);
});

test('work moves the places of the table, and the next stage follows a complete one', async () => {
  const game = await enterFair(60);
  // Drops everything but the digits from the text, which leaves the number for each place.
  const desks = () => [1, 4, 8].map((num) => festival().deskOf(2, num).replace(/\D/g, ''));
  expect([festival().getSelected()?.id, desks()]).toEqual([2, ['2', '1', '1']]);
  await gain(game, '动手制作');
  expect(desks()).toEqual(['2', '2', '1']);
  // With the one above this makes five works, or 50 of the 60 leaves. The ten that remain would
  // pay for another, so lack of leaves can't be why stage 2 is refused below.
  for (let left = 4; left > 0; left--) await gain(game, '动手制作');
  expect(festival().getSelected()?.id).toBe(3);
  festival().getDoTask(2);
  await game.sees('这一步已完成');
  expect(game.asked(WORK)).toHaveLength(5);
  // After one more report the number for stage 2 is 8, the same that `complete` sets for it.
  festival().count(1102, 1);
  expect(festival().getNumById(2, goalKind.stage)).toBe(8);
});

test('the award for a stage is claimed once, and then stands last', async () => {
  const game = await enterFair(0);
  const listed = () =>
    festival()
      .getGoals(goalKind.stage)
      .map(({ id }) => id);
  expect(listed()).toEqual([1, 2, 3, 4, 5]);
  await game.tap('x_stages');
  await gain(game, '领取');
  expect(game.asked(CLAIM)).toEqual([{ activityNum: FESTIVAL, configId: 1, type: goalKind.stage }]);
  // The claimed goal moves behind the open ones, which keep their order among themselves.
  expect(listed()).toEqual([2, 3, 4, 5, 1]);
  await game.tap('未达成');
  await game.sees(/^请/);
  // Calls the service directly for a stage already claimed. The request count below stays at 1, so
  // the refusal comes before anything is sent.
  festival().getStAward(1, goalKind.stage);
  await game.sees('这一步的奖励已领取');
  expect(game.asked(CLAIM)).toHaveLength(1);
});

test('once all stages are complete the work goes on for its reward, and the last award brings a title', async () => {
  const game = await enterFair(20, complete);
  await gain(game, '动手制作');
  // With no stage left to work on, the request carries -1 in place of a stage id.
  expect(game.asked(WORK)).toEqual([{ activityNum: FESTIVAL, configId: -1 }]);
  for (const id of [4, 5]) {
    // Checked before each claim, so the award of stage 4 must not bring the title yet.
    expect(festival().isGetTitle).toBe(false);
    festival().getStAward(id, goalKind.stage);
    await game.settle();
  }
  expect(festival().isGetTitle).toBe(true);
});

test("what the player does counts for the day's tasks, and the next day has others", async () => {
  const game = await enterFair(0);
  const names = () =>
    festival()
      .getGoals(goalKind.task)
      .map(({ id, type }) => festival().getTaskConfigById(id, type)?.name);
  const report = (num: number): void => {
    did(game.player, TaskDataMsg.MAKEEQUIP_COUNT, num);
    getInstance('TaskDataManger').isSucceed(TaskDataMsg.MAKEEQUIP_COUNT, num);
  };
  // The task asks for two, so one report must leave nothing to claim.
  report(1);
  expect([names()[0], festival().hasClaimable(goalKind.task)]).toEqual(['打造 2 件装备', false]);
  report(1);
  expect(festival().hasClaimable(goalKind.task)).toBe(true);
  await game.tap('x_tasks');
  await gain(game, '领取');
  expect([names().at(-1), game.holds(LEAF)]).toEqual(['打造 2 件装备', 20]);
  // This is the third report, yet the number stays at 2, which is what the task needs.
  report(1);
  expect(festival().getNumById(4, goalKind.task)).toBe(2);

  await game.passTime(DAY);
  await game.sees('派遣英雄 2 次');
});

test('once the fair is over nobody works or counts any more', async () => {
  const game = await enterFair(20);
  await game.passTime(7 * DAY);
  // The 20 leaves would pay for two works, so only the end of the fair can stop this one.
  festival().getDoTask();
  await game.sees('活动已结束');
  expect([game.asked(WORK), festival().redHandler(FESTIVAL)]).toEqual([[], false]);
});
