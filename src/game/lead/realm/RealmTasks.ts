import { ParseData1 } from '../../../core/parse.ts';
import { Table } from '../../../core/Table.ts';
import type { Row, UserRealmTaskInfo } from '../../../schema/types.ts';
import { TaskDataMsg } from '../../common/conditions.ts';
import { liveProgress } from '../../task/feed.ts';

export type TaskRow = Readonly<Row<'taskConfig'>>;

/** Whether `setTaskSpeed` gets the best result for a condition, and not how much was added. */
const isRecord = (condition: number): boolean =>
  condition === TaskDataMsg.YUJIEPASS || condition === TaskDataMsg.SECERT_CLASS;
/** Whether only the client counts a condition. The server's lists don't change its count. */
const isClientsOwn = (condition: number): boolean =>
  condition === TaskDataMsg.SECERT_CLASS || condition === TaskDataMsg.QIRIMUBIAO;

/** How far the player has come with the tasks of his realm. */
export class RealmTasks {
  /** The ids of the claimed tasks. */
  realmTask: number[] = [];
  /** The ids of tasks that mustn't be announced, or not again. */
  overTaskArr: number[] = [];
  /** What the client has counted, by condition. */
  readonly #counts = new Map<number, number>();
  /** What the server has counted, by task. */
  #told = new Map<number, number>();

  /** Takes the server's list in place of all that was known. */
  handleTask(list: readonly UserRealmTaskInfo[]): void {
    this.realmTask = list.filter(({ isGet }) => isGet === 1).map(({ taskId }) => taskId);
    for (const condition of [...this.#counts.keys()]) if (!isClientsOwn(condition)) this.#counts.delete(condition);
    this.#told = new Map(list.map(({ taskId, nowNum }) => [taskId, nowNum]));
    const rows = list.flatMap(({ taskId, nowNum }) => {
      const row = Table.get('taskConfig', taskId);
      if (row && !isClientsOwn(row.taskCondition)) this.#counts.set(row.taskCondition, nowNum);
      return row ?? [];
    });
    this.overTaskArr = rows.filter((row) => this.isDone(row)).map(({ id }) => id);
  }

  setTaskSpeed(condition: number, amount: number): void {
    const count = this.#counts.get(condition) ?? 0;
    this.#counts.set(condition, isRecord(condition) ? Math.max(count, amount) : count + amount);
  }

  /** The count of a condition. Some are read from other features, such as the highest cleared checkpoint. */
  getNumByType(condition: number, parameter = 0, need = Number.POSITIVE_INFINITY): number {
    const live = isClientsOwn(condition) ? undefined : liveProgress(condition, parameter, need);
    return live ?? this.#counts.get(condition) ?? 0;
  }

  progressOf({ id, taskCondition, conditionNum }: TaskRow): { count: number; need: number } {
    const [parameter = 0, need = Number.POSITIVE_INFINITY] = ParseData1(conditionNum, ':');
    const count = this.getNumByType(taskCondition, parameter, need);
    // The server also counts heroes whom the player has no longer.
    if (taskCondition === TaskDataMsg.HEROQUALITY_NUM) return { count: Math.max(count, this.#told.get(id) ?? 0), need };
    // The task asks for a secret realm by its number, which the player has reached or not.
    return taskCondition === TaskDataMsg.SECERT_CLASS ? { count: Number(count >= need), need: 1 } : { count, need };
  }

  /** Whether a task is claimed. */
  getTaskStage(taskId: number): boolean {
    return this.realmTask.includes(taskId);
  }
  /** Whether a task has its count, claimed or not. */
  getTaskRedPoint(taskId: number): boolean {
    const row = Table.get('taskConfig', taskId);
    const progress = row && this.progressOf(row);
    return progress !== null && progress.count >= progress.need;
  }
  isDone({ id }: TaskRow): boolean {
    return this.getTaskStage(id) || this.getTaskRedPoint(id);
  }
}
