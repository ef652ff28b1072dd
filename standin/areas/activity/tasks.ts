/** The tasks of an activity. */
import { answer, atLogin, type Counts, type Player, type Rows } from '../../area.ts';
import { claim } from '../common/deals.ts';
import { TASKS } from './calendar.ts';
import { entriesOf, ofRun, openRun } from './runs.ts';

/** Far from the ids of the other tasks. */
const FIRST_TASK = 150_001;
const HEROES = 6;

const tasks = (
  [
    ['穿戴 1 件装备', 1, 1, 6, '1:1:30#2:1:20000'],
    ['穿戴 6 件装备', 1, 6, 6, '1:1:60#101:5:20#2:1:50000'],
    ['穿戴 18 件装备', 1, 18, 6, '1:1:100#103:5:10#31:5:1'],
    ['在锻坊打造 3 件装备', 3, 3, 3, '1:1:60#102:5:20#2:1:50000'],
    ['在锻坊打造 10 件装备', 3, 10, 3, '1:1:150#104:5:3#31:5:2'],
    ['在锻坊打造 30 件装备', 3, 30, 3, '1:1:300#105:5:1#32:5:1#14:5:1'],
  ] as const
).map(([name, taskCondition, need, done, award], i) => ({
  id: i + 1,
  taskId: FIRST_TASK + i,
  name,
  taskCondition,
  need,
  done,
  award,
}));

export const rows: Rows = {
  activityTaskConfig: tasks.map(({ id, taskId }) => ({ id, taskId, version: 1 })),
  taskConfig: tasks.map(({ taskId, name, taskCondition, need, award }) => ({
    ...{ id: taskId, name, taskCondition, conditionNum: `0:${need}`, award, skip: HEROES, nextId: -1 },
  })),
};

export const activityTasks = ofRun(TASKS, ({ isVeteran }) => ({
  /** By the row of `taskConfig`. */
  progress: Object.fromEntries(tasks.map(({ taskId, done }) => [taskId, isVeteran ? done : 0])) as Counts,
  claimed: isVeteran ? [1] : [],
}));

function stateOf(player: Player) {
  const { progress, claimed } = activityTasks(player);
  return { ActivitytaskMap: entriesOf(progress), ActivityTaskAward: claimed.join('#'), activityId: TASKS };
}
atLogin(31935, stateOf);
answer(31935, ({ activityNum }, player) => openRun(player, activityNum) && stateOf(player));

answer(31936, ({ configId, activityNum }, player) => {
  openRun(player, activityNum);
  const { progress, claimed } = activityTasks(player);
  const task = tasks.find(({ id }) => id === configId);
  return { award: claim(player, claimed, task, task !== undefined && (progress[task.taskId] ?? 0) >= task.need) };
});
