import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import type { MapIntInfo, Row } from '../../../schema/types.ts';
import { type ClaimState, claimableFirst, claimState } from '../../common/claimState.ts';
import { ActivityService } from '../ActivityService.ts';
import { countOf, isClaimed, targetOf, withCount } from '../tallies.ts';

export type DrawTask = Readonly<Row<'activityTreasureTaskConfig'>>;

export interface TaskState {
  /** The progress, by the type of the tasks. */
  taskMap: MapIntInfo[];
  taskAward: string;
}

/**
 * Base of the draws whose tasks earn the things that a draw costs. The tasks' types are numbers that only these draws
 * use: 21 counts race recruits, 11 the merchant's goods.
 */
export abstract class DrawTaskService<State extends TaskState> extends ActivityService<State> {
  /** The title above the list of tasks. */
  abstract readonly taskTitle: string;
  protected abstract readonly taskTable: 'activityTreasureTaskConfig' | 'activityPintuTaskConfig';

  abstract taskGetMsg(): void;
  protected abstract claimTask(id: number): void;

  getTaskArr(): DrawTask[] {
    return claimableFirst(this.rowsOf(this.taskTable), (row) => this.getTaskState(row));
  }
  getTaskState(row: DrawTask): ClaimState {
    return claimState(this.taskRed(row), this.getTaskIsDraw(row.id));
  }
  getTaskIsDraw(id: number, activityId = this.activityId): boolean {
    return isClaimed(this.stateOf(activityId)?.taskAward, id);
  }
  getTaskSpeed(type: number, activityId = this.activityId): number {
    return countOf(this.stateOf(activityId)?.taskMap, type);
  }
  taskRed({ id, type, num }: DrawTask, activityId = this.activityId): boolean {
    return !this.getTaskIsDraw(id, activityId) && this.getTaskSpeed(type, activityId) >= targetOf(num);
  }
  getTaskRed(activityId = this.activityId): boolean {
    return this.rowsOf(this.taskTable, activityId).some((row) => this.taskRed(row, activityId));
  }
  taskDraw(row: DrawTask): void {
    if (this.taskRed(row)) this.claimTask(row.id);
  }

  /** Adds what the player did to the counts of every run. */
  setTsakSpeed(type: number, count: number): void {
    for (const { activityId } of this.countingRuns()) {
      const taskMap = this.stateOf(activityId)?.taskMap;
      if (!taskMap) continue;
      const counted: Partial<TaskState> = { taskMap: withCount(taskMap, type, countOf(taskMap, type) + count) };
      this.setState(activityId, counted as Partial<State>);
    }
    Message.send(MsgCMD.ACTIV_TREA_TASK);
  }
}
