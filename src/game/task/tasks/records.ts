/** The player's tasks, as the client mirrors them. */
import { getInstance } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import type { Row, TaskProgressInfo, UserAchievementTaskInfo, UserMainTaskInfo } from '../../../schema/types.ts';
import { type ClaimState, claimState } from '../../common/claimState.ts';
import { type Pair, pairOf, TaskDataMsg } from '../../common/conditions.ts';

export type TaskRow = Readonly<Row<'taskConfig'>>;

/** The server's progress of a finished task. */
export const DONE = -1;
/** The server's progress for a secret realm that was entered, or a combat power that was reached. */
const FULFILLED = 1;

export abstract class TaskRecord {
  /** Null for an id that the table lacks: such a task never completes. */
  config: TaskRow | null = null;
  getNeedNum: Pair = [0, 0];
  now_num = 0;
  /** Reached, and not yet claimed. */
  isComplete = false;
  /** Claimed. Only daily and weekly tasks stay in their list then. */
  award = false;

  get target(): number {
    return this.getNeedNum[1];
  }
  get state(): ClaimState {
    return claimState(this.isComplete, this.award);
  }
  /** Whether the task counts this condition and isn't reached yet. */
  waitsFor(condition: number): boolean {
    return this.is(condition) && this.state === 'unreached';
  }

  /** Works out whether the task is complete. */
  refreshOk(): void {
    if (!this.config) return;
    if (this.now_num === DONE) this.now_num = this.target;
    this.isComplete = !this.award && this.now_num >= this.target;
    if (!this.waitsFor(TaskDataMsg.SECERT_CLASS) || getInstance('SecretService').secretId !== this.target) return;
    getInstance('TaskService').secertOk1(this.target);
    this.isComplete = true;
    this.now_num = this.target;
  }

  protected is(condition: number): boolean {
    return this.config?.taskCondition === condition;
  }
  protected load(id: number, progress: number): void {
    this.now_num = progress;
    this.config = id > 0 ? Table.get('taskConfig', id) : null;
    if (this.config) this.getNeedNum = pairOf(this.config.conditionNum);
  }
}

/** The main task. There is one record for the whole session, which takes on each next task. */
export class TaskMainInfoModel extends TaskRecord {
  /** -1 when the chain is finished, and before the server has told. */
  task_now_id = -1;

  refresh({ taskNowId, nowNum }: UserMainTaskInfo): void {
    this.task_now_id = taskNowId;
    this.load(taskNowId, nowNum);
    // Otherwise the last task of the chain would stay claimable for ever.
    if (!this.config) this.isComplete = false;
    if (this.is(TaskDataMsg.SECERT_CLASS) && nowNum === FULFILLED) this.now_num = this.target;
    this.refreshOk();
  }

  override refreshOk(): void {
    super.refreshOk();
    // Everybody begins in the first realm.
    if (this.waitsFor(TaskDataMsg.STATE_LV) && this.now_num === 0) this.now_num = 1;
  }
}

/** An achievement. */
export class TaskBranceInfoModel extends TaskRecord {
  readonly taskId: number;

  constructor({ taskId, nowNum }: Pick<UserAchievementTaskInfo, 'taskId' | 'nowNum'>) {
    super();
    this.taskId = taskId;
    this.load(taskId, nowNum);
    if (this.is(TaskDataMsg.POWER_USER) && nowNum !== DONE) {
      this.now_num = nowNum === FULFILLED ? this.target : getInstance('PowerUtil').getPlayerPower();
    }
    this.refreshOk();
  }
}

/** A daily or a weekly task. */
export class TaskDailyInfoModel extends TaskRecord {
  readonly id: number;

  constructor({ id, currentNum, isAward }: TaskProgressInfo) {
    super();
    this.id = id;
    this.award = isAward;
    this.load(id, currentNum);
    this.refreshOk();
  }

  /** A new day or week begins the task anew. */
  reset(): void {
    this.now_num = 0;
    this.award = false;
    this.refreshOk();
  }
  markClaimed(): void {
    this.award = true;
    this.refreshOk();
  }
}
