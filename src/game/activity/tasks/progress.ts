/** Tasks of activities whose state keeps the progress of each as a text: rows of `taskConfig` by their ids. */
import { ParseData1 } from '../../../core/parse.ts';
import { getInstance } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import type { MapStringInfo } from '../../../schema/types.ts';
import { afterStep } from '../../task/feed.ts';
import { countOf, targetOf, withTextCount } from '../tallies.ts';

/** The tasks that count a condition, each once. */
export const countingTasks = (taskIds: readonly number[], condition: number): number[] =>
  [...new Set(taskIds)].filter((taskId) => Table.get('taskConfig', taskId)?.taskCondition === condition);

/** A task that the tables lack is never reached. */
export function isTaskReached(progress: number, taskId: number): boolean {
  const task = Table.get('taskConfig', taskId);
  return task !== null && progress >= targetOf(task.conditionNum);
}

/** The progress of the tasks after a report of the task feed; the same list if no task has progressed. */
export function afterReport(
  progress: MapStringInfo[],
  taskIds: readonly number[],
  condition: number,
  num: number,
): MapStringInfo[] {
  return countingTasks(taskIds, condition).reduce((counts, taskId) => {
    const task = Table.get('taskConfig', taskId)!;
    const before = countOf(counts, taskId);
    const [parameter = 0, target] = ParseData1(task.conditionNum, ':');
    // "num" without "parameter:" doesn't tell what is counted, so such a task doesn't move.
    if (target === undefined) return counts;
    const step = getInstance('TaskDataManger').getSpeedByType(condition, parameter, target, num);
    const after = step ? afterStep(before, step) : before;
    return after === before ? counts : withTextCount(counts, taskId, after);
  }, progress);
}
