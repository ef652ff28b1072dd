/*
 * Keeps the progress and claims of an activity's tasks and decides what can be claimed. State
 * comes from the server by answer or push; between those, claims and feed reports update it
 * locally through setState, followed by a message that makes the views redraw. The red dot, the
 * row order and the claim check all rest on taskRed, so they agree with each other. Methods with
 * an optional activityId default to the current activity, while the feed works through all
 * counting runs.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import type { Replies, Requests, Row } from '../../../schema/types.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { type ClaimState, claimableFirst, claimState } from '../../common/claimState.ts';
import { progressAfter } from '../../task/feed.ts';
import { ActivityService } from '../ActivityService.ts';
import { countOf, isClaimed, withClaim } from '../tallies.ts';
import { countingTasks, isTaskReached } from './progress.ts';

/**
 * The request's answer lands in msgCall; start.ts registers the same number as the push that
 * carries this state.
 */
const GET_MSG = 31935;
const DRAW_TASK = 31936;

export type ActivityTaskRow = Readonly<Row<'activityTaskConfig'>>;

/** The tasks of an activity: each counts one kind of action, and pays once. */
export class ActivityTaskService extends ActivityService<Replies[typeof GET_MSG]> {
  constructor() {
    super(ActivityCMD.HUOYUERENWU, 'ActivityTask');
  }

  getMsg(): void {
    SocketControl.fetch(GET_MSG, this.msgCall, this, { activityNum: this.activityId ?? 0 });
  }
  msgCall({ ActivitytaskMap, ActivityTaskAward }: Replies[typeof GET_MSG], request: Requests[typeof GET_MSG]): void {
    // Filed under the id that was asked for, since another activity may be current when the answer
    // comes.
    this.setState(request.activityNum, { ActivitytaskMap, ActivityTaskAward });
    Message.send(MsgCMD.ACTIV_TASK_GETMSG);
  }

  getRedArr(activityId = this.activityId): readonly ActivityTaskRow[] {
    return this.rowsOf('activityTaskConfig', activityId);
  }
  getArr(): ActivityTaskRow[] {
    return claimableFirst(this.getRedArr(), (row) => this.getTaskState(row));
  }
  getTaskState(row: ActivityTaskRow): ClaimState {
    return claimState(this.taskRed(row), this.getTaskIsDraw(row.id));
  }
  getTaskIsDraw(id: number, activityId = this.activityId): boolean {
    return isClaimed(this.stateOf(activityId)?.ActivityTaskAward, id);
  }
  /** `taskId` is a row of `taskConfig`. */
  getTaskSpeed(taskId: number, activityId = this.activityId): number {
    return countOf(this.stateOf(activityId)?.ActivitytaskMap, taskId);
  }
  taskRed({ id, taskId }: ActivityTaskRow, activityId = this.activityId): boolean {
    // A claimed task is never red, however far its count goes on. The count is looked up by
    // taskId, but the claim by the row's own id; the two must not be swapped.
    return !this.getTaskIsDraw(id, activityId) && isTaskReached(this.getTaskSpeed(taskId, activityId), taskId);
  }
  override redHandler(activityId = this.activityId): boolean {
    return this.getRedArr(activityId).some((row) => this.taskRed(row, activityId));
  }

  taskDraw(row: ActivityTaskRow): void {
    const claim = { configId: row.id, activityNum: this.activityId ?? 0 };
    // A task that is unreached or already claimed sends nothing, so a tap on such a row has no
    // effect.
    if (this.taskRed(row)) SocketControl.send(DRAW_TASK, claim, this.taskCall, this);
  }
  taskCall({ award }: Replies[typeof DRAW_TASK], { configId, activityNum }: Requests[typeof DRAW_TASK]): void {
    MaterilDataManager.add(award, USEIngotMsg.ACTIV_TASK_ADD);
    // With "4" claimed before, claiming 7 stores "4#7". This must precede the message and the red
    // dot refresh below, as both lead to reads of the claims.
    this.setState(activityNum, {
      ActivityTaskAward: withClaim(this.stateOf(activityNum)?.ActivityTaskAward, configId),
    });
    Message.send(MsgCMD.ACTIV_TASK_DRAW);
    getInstance('PanelControl').refreshRed();
  }

  /** Takes a report of the task feed in every run. A task counts only while the server keeps an entry for it. */
  setTsakSpeed(type: number, num: number): void {
    for (const { activityId } of this.countingRuns()) {
      const fed = this.getKeyByType(type, activityId);
      // Builds new entries instead of changing the old ones. Keys are texts, hence the conversion
      // before comparing with task ids; entries that don't count this condition keep their value.
      const ActivitytaskMap = this.stateOf(activityId)?.ActivitytaskMap.map(({ key, value }) => {
        const task = fed.includes(Number(key)) && Table.get('taskConfig', key);
        return { key, value: task ? progressAfter(value, task, type, num) : value };
      });
      // Skips runs that have no state yet or no task for this condition, so they aren't written
      // for nothing.
      if (ActivitytaskMap && fed.length) this.setState(activityId, { ActivitytaskMap });
    }
    // Sent once after all runs are updated, so a redraw sees the finished counts.
    Message.send(MsgCMD.ACTIV_TASK_DRAW);
  }
  /** The tasks of an activity that count this condition. */
  getKeyByType(type: number, activityId: number): number[] {
    const taskIds = this.getRedArr(activityId).map(({ taskId }) => taskId);
    // Several rows may share a task: ids 12, 12 and 15 that all count the condition come back as
    // 12 and 15.
    return countingTasks(taskIds, type);
  }
}
register('ActivityTaskService', ActivityTaskService);
