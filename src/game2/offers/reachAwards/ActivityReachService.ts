/*
 * Counts the progress of tasks for each run and hands out their awards. Reports come in through
 * setDBJLTsakSpeed, which writes typeMap. Claims go out through taskDraw, and drawCall writes
 * awardRecord. A row's state is derived from these two whenever it is asked for, and each change
 * ends in the message on which the page redraws.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { ActivityService } from '../../../game/activity/ActivityService.ts';
import { countOf, isClaimed, withClaim } from '../../../game/activity/tallies.ts';
import { afterReport, isTaskReached } from '../../../game/activity/tasks/progress.ts';
import { MaterilDataManager } from '../../../game/bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../../game/bag/gains/USEIngotMsg.ts';
import { type ClaimState, claimableFirst, claimState } from '../../../game/common/claimState.ts';
import type { Replies, Requests, Row } from '../../../schema/types.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';

const FEATURE = 269;
const DRAW = 33586;

export type ReachRow = Readonly<Row<'activityReachAwardConfig'>>;

/** Awards for tasks that the player does while the activity runs. */
export class ActivityReachService extends ActivityService<Replies[33585]> {
  constructor() {
    super(ActivityCMD.DABIAOJIANGLI, 'ActivityReachView', FEATURE);
  }

  getRedArr(activityId = this.activityId): readonly ReachRow[] {
    return this.rowsOf('activityReachAwardConfig', activityId);
  }
  getArr(): ReachRow[] {
    // The order depends on the states, so it has to be worked out again after each claim or
    // report.
    return claimableFirst(this.getRedArr(), (row) => this.getStateOf(row));
  }
  getTaskSpeed(taskId: number, activityId = this.activityId): number {
    return countOf(this.stateOf(activityId)?.typeMap, taskId);
  }
  /**
   * Both the progress and the claim are looked up in the given run, so the same row can be
   * claimable in one run and not in another.
   */
  getStateOf({ id, taskId }: ReachRow, activityId = this.activityId): ClaimState {
    const isReached = isTaskReached(this.getTaskSpeed(taskId, activityId), taskId);
    return claimState(isReached, isClaimed(this.stateOf(activityId)?.awardRecord, id));
  }
  override redHandler(activityId = this.activityId): boolean {
    return this.getRedArr(activityId).some((row) => this.getStateOf(row, activityId) === 'claimable');
  }

  taskDraw(row: ReachRow): void {
    const claim = { awardId: row.id, activityNum: this.activityId ?? 0 };
    // Only a claimable row is sent, so a tap on a row that was claimed meanwhile does nothing.
    if (this.getStateOf(row) === 'claimable') SocketControl.send(DRAW, claim, this.drawCall, this);
  }
  drawCall({ award }: Replies[typeof DRAW], { awardId, activityNum }: Requests[typeof DRAW]): void {
    MaterilDataManager.add(award, USEIngotMsg.ACTIV_TASK_ADD);
    // The reply brings only the award, so the claim is recorded here with the id from the request.
    // Without this the row would stay claimable.
    this.setState(activityNum, { awardRecord: withClaim(this.stateOf(activityNum)?.awardRecord, awardId) });
    Message.send(MsgCMD.ACTIV_REACH_TASK_SUCC);
    // Comes after setState, because the red dots are worked out from the stored record.
    getInstance('PanelControl').refreshRed();
  }

  /** Takes a report of the task feed, which counts in every run. */
  setDBJLTsakSpeed(condition: number, num: number): void {
    let hasMoved = false;
    for (const { activityId } of this.countingRuns()) {
      const before = this.stateOf(activityId)?.typeMap;
      // A run whose state hasn't come yet has nothing to count on and is skipped.
      if (!before) continue;
      const taskIds = this.getRedArr(activityId).map(({ taskId }) => taskId);
      const typeMap = afterReport(before, taskIds, condition, num);
      // Getting the same object back means that the report moved no task of this run, so neither a
      // new state nor a message is due.
      if (typeMap === before) continue;
      this.setState(activityId, { typeMap });
      hasMoved = true;
    }
    // One message after the loop is enough, however many runs have moved.
    if (hasMoved) Message.send(MsgCMD.ACTIV_REACH_TASK_SUCC);
  }
}
register('ActivityReachService', ActivityReachService);
