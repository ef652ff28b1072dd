import { MsgCMD } from '../../core/events.ts';
import { Message } from '../../core/Message.ts';
import { getInstance, register } from '../../core/registry.ts';
import { meaningOf } from '../common/conditions.ts';
import { followers, progressAfter, type Step, stepOf } from './feed.ts';
import { TaskOkTip, taskKind } from './TaskOkTip.ts';
import type { TaskRecord } from './tasks/records.ts';

/** The task feed: features report what has just happened, and the tasks move before the server says so. */
export class TaskDataManger {
  /** `condition` is one of `TaskDataMsg`; `conditions.ts` says what `num` is for each. */
  isSucceed(condition: number, num: number): void {
    const { taskMain, branchArr, dailyArr, weekArr } = getInstance('TaskService');
    // The server pushes what the main task has counted, maybe ahead of the reply: adding it here would count it twice.
    if (meaningOf(condition) === 'level' || meaningOf(condition) === 'signal') feed(taskMain, condition, num);
    for (const task of branchArr) feed(task, condition, num, taskKind.branch);
    for (const task of [...dailyArr, ...weekArr]) feed(task, condition, num, taskKind.daily);
    for (const follower of followers) follower(condition, num);
  }

  /** Whether the main task waits for this condition. */
  isMain(condition: number): boolean {
    return getInstance('TaskService').taskMain.waitsFor(condition);
  }

  getSpeedByType(condition: number, parameter: number, target: number, num: number): Step | undefined {
    return stepOf(condition, parameter, target, num);
  }
}
register('TaskDataManger', TaskDataManger);

/** With a `kind`, the player is told when the task is reached. */
function feed(task: TaskRecord, condition: number, num: number, kind?: number): void {
  if (!task.config || !task.waitsFor(condition)) return;
  const progress = progressAfter(task.now_num, task.config, condition, num);
  if (progress === task.now_num) return;
  task.now_num = progress;
  task.refreshOk();
  if (kind && task.isComplete) TaskOkTip.refresh(kind, task.config.name);
  Message.send(MsgCMD.TASK_ACHIEVE);
}
