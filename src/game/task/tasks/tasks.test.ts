/*
 * Plays the tasks from the player's side, with taps, deeds and passing time, and checks both what
 * TaskService then holds and what it asked of the server. A test enters a game with a prepared
 * player, opens the task page on a tab where it needs one, and lets the game settle after an
 * action, since replies come in later. The recorded requests show that nothing was sent twice or
 * held back.
 */
import { expect, test } from 'vitest';
import { DAY, HOUR, MINUTE } from '../../../../standin/area.ts';
import { did } from '../../../../standin/areas/task/deeds.ts';
import { dailyTasks, mainTasks, weeklyTasks } from '../../../../standin/areas/task/taskRows.ts';
import { chains } from '../../../../standin/areas/task/tasks.ts';
import { gain } from '../../../../test/support/activities.ts';
import { type Beginning, enterGame, type Game } from '../../../../test/support/enterGame.ts';
import { TxtCoreContents } from '../../../core/frameTexts.ts';
import { getInstance } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents } from '../../../core/texts.ts';
import { goTo } from '../../city/places.ts';
import { TaskDataMsg } from '../../common/conditions.ts';
import { DONE, TaskDailyInfoModel } from './records.ts';
import { taskTab } from './TaskService.ts';

const CLAIM = 30802;
const REPORT_REALM = 20410;
/**
 * Complete as soon as the player has entered, so tests can claim it without a deed.
 */
const LOGIN_TASK = dailyTasks[0]!.id;
const tasks = () => getInstance('TaskService');

/**
 * The tab is set before the page opens, because the page starts on whatever sel_index says.
 */
async function openTasks(who: Beginning = {}, tab: 1 | 2 | 3 = taskTab.main): Promise<Game> {
  const game = await enterGame(who);
  tasks().sel_index = tab;
  goTo('tasks');
  await game.settle();
  return game;
}
/**
 * The same deed goes to the player's side and to the client's feed, so that the two agree on the
 * progress.
 */
async function deed(game: Game, condition: number, num: number): Promise<void> {
  did(game.player, condition, num);
  getInstance('TaskDataManger').isSucceed(condition, num);
  await game.settle();
}

// Three calls make two requests: the first is refused, the second gets through, and the third
// finds nothing left to report.
test('a secret realm is reported until the server has heard of it, and then no more', async () => {
  const game = await enterGame();
  game.refuseNext(REPORT_REALM);
  for (let count = 0; count < 3; count++) {
    tasks().secertOk1(2);
    await game.settle();
  }
  expect(game.asked(REPORT_REALM)).toEqual([{ id: 2 }, { id: 2 }]);
});

// The progress is read before the deed, as the next task may not begin at 0. A rise of exactly 1
// shows that the deed isn't counted twice.
test('a claimed main task makes way for the next, which a deed completes once', async () => {
  const game = await openTasks({ prepare: (player) => Object.assign(chains(player), { main: mainTasks[5]!.id }) });
  await gain(game, '领取');
  expect(tasks().taskMain.config?.name).toBe('英雄突破 1 次');
  const before = tasks().taskMain.now_num;
  await deed(game, TaskDataMsg.HERO_TUPO, 1);
  expect(tasks().taskMain.now_num).toBe(before + 1);
});

// The achievements are emptied, so that branchRed could only be lit by the main task.
test('after the last main task nothing is left to claim there', async () => {
  const prepare: Beginning['prepare'] = (player) =>
    Object.assign(chains(player), { main: mainTasks.at(-1)!.id, branches: [] });
  const game = await openTasks({ prepare });
  await gain(game, '领取');
  await game.sees('主线任务已全部完成');
  expect(tasks().branchRed()).toBe(false);
});

// The first tap on x_box1 comes too early and only shows what the chest holds at 25. After the
// claim the activeness is 40, so the same tap opens it.
test('a deed completes a daily task and says so; its activeness opens a chest and feeds the week', async () => {
  const game = await openTasks({}, taskTab.daily);
  await deed(game, TaskDataMsg.MAKEEQUIP_COUNT, 2);
  await game.sees('任务完成：打造 2 件装备');
  await game.tap('x_box1');
  await game.sees('活跃度达到 25 可领取以下奖励');
  await game.closePopUp();
  await gain(game, '领取');
  await gain(game, 'x_box1');
  expect([tasks().active, tasks().weekActive, tasks().activeBoxArr]).toEqual([40, 100, [1]]);
  expect(tasks().weekArr.find(({ id }) => id === weeklyTasks[1]!.id)?.now_num).toBe(240);
});

// The two sums are kept apart: the claim leaves 20 for the day beside 200 for the week.
test("a weekly task's activeness is the week's", async () => {
  const game = await openTasks({}, taskTab.weekly);
  await gain(game, '领取');
  expect([tasks().active, tasks().weekActive]).toEqual([20, 200]);
});

// A lock left behind by the refusal would swallow the second tap, and only one request would be
// recorded.
test('a refused claim does not keep the next one back', async () => {
  const game = await openTasks({}, taskTab.daily);
  game.refuseNext(CLAIM);
  await game.tap('领取');
  await gain(game, '领取');
  expect(game.asked(CLAIM)).toEqual([{ taskId: LOGIN_TASK }, { taskId: LOGIN_TASK }]);
});

// Box 1 belongs to the day and box 5 to the week. The first step crosses one midnight; the six
// days then pass in a single frame, so the new week has to be noticed although no frame falls on
// its Monday.
test('midnight takes the daily chests, and only Monday the weekly ones', async () => {
  const game = await enterGame();
  tasks().getAward(LOGIN_TASK);
  for (const box of [1, 5]) {
    tasks().getBoxAward(box);
    await game.settle();
  }
  await game.passTime(14 * HOUR + MINUTE);
  expect([tasks().active, tasks().weekActive, tasks().activeBoxArr]).toEqual([0, 100, [5]]);
  // The device sleeps until the Wednesday after.
  await game.passFrame(6 * DAY);
  await game.settle();
  expect([tasks().weekActive, tasks().activeBoxArr]).toEqual([0, []]);
});

test('a tab that is locked gives way to the main tab', async () => {
  const game = await openTasks({ as: 'beginner', level: 3 }, taskTab.daily);
  await game.sees('通过第 5 关');
  expect([tasks().sel_index, tasks().dailyRed()]).toEqual([taskTab.main, false]);
});

// DONE is -1; refreshOk turns it into the target, here 3, and 3 >= 3 completes the task. With
// isAward set the same numbers leave isComplete false.
test("the server's mark of a finished task counts as its target, unless the task is claimed", async () => {
  await enterGame();
  const task = (isAward: boolean) => new TaskDailyInfoModel({ id: weeklyTasks[0]!.id, currentNum: DONE, isAward });
  expect([task(false).now_num, task(false).isComplete, task(true).isComplete]).toEqual([3, true, false]);
});

// Rows without a skip id are left out, as they have no way to go. The id in the message tells
// which jump failed.
test('the button of every task leads somewhere', async () => {
  const game = await enterGame();
  const rows = [...Table.getAll('taskConfig'), ...Table.getAll('activitySevendayConfig')];
  for (const skip of new Set(rows.map((row) => row.skip).filter(Boolean))) {
    getInstance('PackService').jumpView(skip);
    await game.settle();
    for (const closed of [TxtContents.PLACE_CLOSED, TxtCoreContents.HUODONGWEIKAIQI]) {
      expect(game.texts(), `skip id ${skip}`).not.toContain(closed);
    }
  }
});

// Only the adventure is open here, not the task page. The report of 18 appears as 17 of 20, so the
// number drawn isn't the one reported.
test('the adventure shows the main task move while the player looks on', async () => {
  const game = await enterGame({
    as: 'beginner',
    level: 10,
    prepare: (player) => Object.assign(chains(player), { main: mainTasks[8]!.id }),
  });
  goTo('adventure');
  await game.sees(/通过第 20 关/);
  await game.settle();
  getInstance('TaskDataManger').isSucceed(TaskDataMsg.MAOXIAN_LEVEL, 18);
  await game.sees(/17\/20/);
});
