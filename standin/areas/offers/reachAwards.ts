/** Awards for tasks that the player does while the activity runs. */
import { ActivityCMD } from '../../../src/ui/activity/ActivityCMD.ts';
import { answer, atLogin, type Rows, textEntries } from '../../area.ts';
import { REACH_AWARDS } from '../activity/ids.ts';
import { announced } from '../activity/listing.ts';
import { ofRun, openRun } from '../activity/runs.ts';
import { claim } from '../common/deals.ts';
import { type Deeds, TaskDataMsg, tally } from '../task/deeds.ts';
import { skipOf } from '../task/taskRows.ts';
import { tokens } from './exchangeStore.ts';

const DRAW = 33586;

const listing = announced([
  { id: REACH_AWARDS, type: ActivityCMD.DABIAOJIANGLI, name: '达标有礼', word: '达标', sign: 'medal:gold' },
]);
export const { pictures } = listing;

/** How much of the exchange store's currency each award has. */
const TOKENS = 30;
/** Far from the ids of the other tasks. */
const FIRST_TASK = 151_001;
const { SPEED_FIGHT, MAKEEQUIP_COUNT, FRIEND_SEND, USER_LV } = TaskDataMsg;
/**
 * Each row has two ids: id, from 1, names the award, and taskId, from 151001, names the task. The
 * second row has id 2, taskId 151002 and conditionNum 0:10, and every award gets the same tokens
 * added at its end.
 */
const tasks = (
  [
    ['快速挂机 2 次', SPEED_FIGHT, 2, '1:1:60#2:5:20'],
    ['快速挂机 10 次', SPEED_FIGHT, 10, '1:1:200#31:5:3'],
    ['在锻坊打造 5 件装备', MAKEEQUIP_COUNT, 5, '1:1:80#121:5:50'],
    ['在锻坊打造 20 件装备', MAKEEQUIP_COUNT, 20, '1:1:240#121:5:200'],
    ['赠送 10 次友情点', FRIEND_SEND, 10, '1:1:60#101:5:20'],
    ['玩家等级达到 85 级', USER_LV, 85, '1:1:500#32:5:2'],
  ] as const
).map(([name, taskCondition, need, award], i) => ({
  id: i + 1,
  taskId: FIRST_TASK + i,
  name,
  award: `${award}#${tokens(TOKENS)}`,
  taskCondition,
  need,
  conditionNum: `0:${need}`,
}));
/**
 * In taskConfig the id set after the spread replaces the award's id with the taskId. With the
 * spread last, the tasks would keep 1 to 6 and leave their own range of ids. need is dropped, as
 * conditionNum already holds it.
 */
export const rows: Rows = {
  ...listing.rows,
  activityReachAwardConfig: tasks.map(({ id, taskId, award }) => ({ id, taskId, award, version: 1 })),
  taskConfig: tasks.map(({ taskId, need: _, ...task }) => ({
    ...task,
    id: taskId,
    nextId: -1,
    skip: skipOf(task.taskCondition),
  })),
};

/** The veteran has done a part of the tasks, and can claim the award of the first. */
const state = ofRun(REACH_AWARDS, ({ isVeteran }) => ({
  deeds: (isVeteran ? { [SPEED_FIGHT]: 3, [MAKEEQUIP_COUNT]: 4 } : {}) as Deeds,
  claimed: [] as number[],
}));
/**
 * Reads the deeds of this run only. The veteran's 3 quick idles are enough for the first task,
 * which needs 2, but not for the second with 10; 4 of 5 pieces leave the third just short.
 */
const progressOf = tally((player) => state(player).deeds);

// Progress is keyed by taskId, while awardRecord holds the ids of awards. The two must not be
// mixed up.
atLogin(33585, (player) => ({
  typeMap: textEntries(Object.fromEntries(tasks.map((task) => [task.taskId, progressOf(player, task)]))),
  awardRecord: state(player).claimed.join('#'),
  activityId: REACH_AWARDS,
}));
answer(DRAW, ({ awardId, activityNum }, player) => {
  openRun(player, activityNum);
  const task = tasks.find(({ id }) => id === awardId);
  // An unknown awardId counts as not reached, and the test for undefined also keeps progressOf
  // from being called without a task.
  const isReached = task !== undefined && progressOf(player, task) >= task.need;
  return { award: claim(player, state(player).claimed, task, isReached) };
});
