/** Where the areas meet the task feed. They enter their rows in their `start.ts`. */
import type { Row } from '../../schema/types.ts';
import { meaningOf, pairOf, TaskDataMsg } from '../common/conditions.ts';

type StateReader = (parameter: number, target: number) => number;
const readers = new Map<number, StateReader>();

/**
 * How to read the state that a condition asks about. Without a reader, only the server moves its tasks.
 *
 *     readTaskState(TaskDataMsg.TOWEER_LV, () => getInstance('TowerService').cleared);
 */
export function readTaskState(condition: number, reader: StateReader): void {
  readers.set(condition, reader);
}

/** Undefined for a condition that nobody reads. */
export const liveProgress = (condition: number, parameter = 0, target = Infinity): number | undefined =>
  readers.get(condition)?.(parameter, target);

type Follower = (condition: number, num: number) => void;
export const followers: Follower[] = [];

/** For a feature with tasks of its own: it gets every report, and moves each task by `progressAfter`. */
export function followTaskFeed(follower: Follower): void {
  followers.push(follower);
}

/** What a report does to one task: `speedNum` is added to its progress, or else the larger of the two stays. */
export interface Step {
  speedNum: number;
  isAdd: boolean;
}

const reached = (speedNum: number | undefined): Step | undefined =>
  speedNum === undefined ? undefined : { speedNum, isAdd: false };

/** Undefined when the report doesn't touch a task with this parameter and target. */
export function stepOf(condition: number, parameter: number, target: number, num: number): Step | undefined {
  switch (meaningOf(condition)) {
    case 'amount':
      return { speedNum: num, isAdd: true };
    case 'quality':
      return num === parameter ? { speedNum: 1, isAdd: true } : undefined;
    case 'level':
      return reached(condition === TaskDataMsg.MAOXIAN_LEVEL ? clearedBefore(num, target) : num);
    case 'signal':
      return reached(liveProgress(condition, parameter, target));
  }
}

/** The adventure reports the checkpoint that is next, or -1 when all are cleared. */
const clearedBefore = (level: number, target: number): number => (level === -1 ? target : level - 1);

export type CountedTask = Pick<Row<'taskConfig'>, 'taskCondition' | 'conditionNum'>;

/** The progress of a task after a report. It stays as it is when the report is about something else. */
export function progressAfter(progress: number, task: CountedTask, condition: number, num: number): number {
  const step = task.taskCondition === condition && stepOf(condition, ...pairOf(task.conditionNum), num);
  return step ? afterStep(progress, step) : progress;
}
export const afterStep = (progress: number, { speedNum, isAdd }: Step): number =>
  isAdd ? progress + speedNum : Math.max(progress, speedNum);
