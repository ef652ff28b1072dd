import { ParseData1 } from '../../../core/parse.ts';
import { Table } from '../../../core/Table.ts';
import type { Row, UserRealmTaskInfo } from '../../../schema/types.ts';
import { TaskDataMsg } from '../../common/conditions.ts';
import { liveProgress } from '../../task/feed.ts';

export type TaskRow = Readonly<Row<'taskConfig'>>;

/** Such conditions are fed with the best that was reached, all others with what was added. */
const isRecord = (condition: number): boolean =>
  condition === TaskDataMsg.YUJIEPASS || condition === TaskDataMsg.SECERT_CLASS;
/** The server doesn't count these, so its lists leave them as they are. */
const isClientsOwn = (condition: number): boolean =>
  condition === TaskDataMsg.SECERT_CLASS || condition === TaskDataMsg.QIRIMUBIAO;

/** How far the player has come with the tasks of his realm. */
export class RealmTasks {
  /** Claimed ones. */
  realmTask: number[] = [];
  /** Tasks that are not to be announced, or not again. */
  overTaskArr: number[] = [];
  /** Counts by condition. */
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

  /** States are read from their areas, such as the highest cleared checkpoint for condition 1; deeds are counted here. */
  getNumByType(condition: number, parameter = 0, need = Number.POSITIVE_INFINITY): number {
    const live = isClientsOwn(condition) ? undefined : liveProgress(condition, parameter, need);
    return live ?? this.#counts.get(condition) ?? 0;
  }

  progressOf({ id, taskCondition, conditionNum }: TaskRow): { count: number; need: number } {
    const [parameter = 0, need = Number.POSITIVE_INFINITY] = ParseData1(conditionNum, ':');
    const count = this.getNumByType(taskCondition, parameter, need);
    // For the server, heroes whom the player has given away still count.
    if (taskCondition === TaskDataMsg.HEROQUALITY_NUM) return { count: Math.max(count, this.#told.get(id) ?? 0), need };
    // Its number is that of a secret realm, which is reached or not.
    return taskCondition === TaskDataMsg.SECERT_CLASS ? { count: Number(count >= need), need: 1 } : { count, need };
  }

  /** Whether a task is claimed. */
  getTaskStage(taskId: number): boolean {
    return this.realmTask.includes(taskId);
  }
  /** Whether its count is reached, claimed or not. */
  getTaskRedPoint(taskId: number): boolean {
    const row = Table.get('taskConfig', taskId);
    const progress = row && this.progressOf(row);
    return progress !== null && progress.count >= progress.need;
  }
  isDone({ id }: TaskRow): boolean {
    return this.getTaskStage(id) || this.getTaskRedPoint(id);
  }
}
