/** The tasks of an activity. */
import { answer, atLogin, type Player, type Rows } from '../../area.ts';
import { claim } from '../common/deals.ts';
import { type Deeds, TaskDataMsg, tally } from '../task/deeds.ts';
import { skipOf } from '../task/taskRows.ts';
import { TASKS } from './ids.ts';
import { ofRun, openRun } from './runs.ts';

/**
 * Runs six tasks that count friendship gifts and forged equipment during one run of the activity
 * `TASKS`. One list feeds both config tables, the progress reply and the claims, so they agree on
 * ids and needs. Deeds and claimed awards share one state that begins anew with each run.
 */
const [GET_MSG, DRAW_TASK] = [31935, 31936] as const;

/** Far from the ids of the other tasks. */
const FIRST_TASK = 150_001;
const { FRIEND_SEND, MAKEEQUIP_COUNT } = TaskDataMsg;

/**
 * Both ids come from the place in the list, so a row put in the middle renumbers those after it.
 * Requests name a task by `id`, while the progress map uses `taskId`.
 */
const tasks = (
  [
    ['赠送 1 次友情点', FRIEND_SEND, 1, '1:1:30#2:1:20000'],
    ['赠送 6 次友情点', FRIEND_SEND, 6, '1:1:60#101:5:20#2:1:50000'],
    ['赠送 18 次友情点', FRIEND_SEND, 18, '1:1:100#103:5:10#31:5:1'],
    ['在锻坊打造 3 件装备', MAKEEQUIP_COUNT, 3, '1:1:60#102:5:20#2:1:50000'],
    ['在锻坊打造 10 件装备', MAKEEQUIP_COUNT, 10, '1:1:150#104:5:3#31:5:2'],
    ['在锻坊打造 30 件装备', MAKEEQUIP_COUNT, 30, '1:1:300#105:5:1#32:5:1#14:5:1'],
  ] as const
).map(([name, taskCondition, need, award], i) => ({
  id: i + 1,
  taskId: FIRST_TASK + i,
  name,
  award,
  taskCondition,
  need,
  conditionNum: `0:${need}`,
}));

export const rows: Rows = {
  activityTaskConfig: tasks.map(({ id, taskId }) => ({ id, taskId, version: 1 })),
  taskConfig: tasks.map(({ taskId, need: _, ...task }) => ({
    ...task,
    id: taskId,
    nextId: -1,
    skip: skipOf(task.taskCondition),
  })),
};

/**
 * The veteran's deeds already reach tasks 1, 2 and 4, but only task 1 is claimed, so two awards
 * wait for him.
 */
const state = ofRun(TASKS, ({ isVeteran }) => ({
  deeds: (isVeteran ? { [FRIEND_SEND]: 6, [MAKEEQUIP_COUNT]: 3 } : {}) as Deeds,
  claimed: isVeteran ? [1] : [],
}));
const progressOf = tally((player) => state(player).deeds);

const recordOf = (player: Player) => ({
  ActivitytaskMap: tasks.map((task) => ({ key: String(task.taskId), value: progressOf(player, task) })),
  ActivityTaskAward: state(player).claimed.join('#'),
  activityId: TASKS,
});
atLogin(31935, recordOf);
answer(GET_MSG, ({ activityNum }, player) => openRun(player, activityNum) && recordOf(player));

answer(DRAW_TASK, ({ configId, activityNum }, player) => {
  openRun(player, activityNum);
  const task = tasks.find(({ id }) => id === configId);
  // An unknown `configId` gives no task and counts as not reached; `claim` is still called and has
  // to answer for it.
  const isReached = task !== undefined && progressOf(player, task) >= task.need;
  return { award: claim(player, state(player).claimed, task, isReached) };
});
