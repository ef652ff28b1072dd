/*
 * Holds the player's progress, purchases and claims on the growth path, separately for each run of
 * the activity. Reports of the task feed and purchases change the stored state at once, while
 * claims change it only when the server's reply arrives. Tasks and the final award come from
 * settings chosen by the run's version. A task's claim state is worked out anew from its progress
 * and the claimed ids, and the final award opens when as many ids are claimed as there are tasks.
 * State is written before the matching message goes out, so listeners that read it back find the
 * new values.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { idsIn, ParseData1 } from '../../../core/parse.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Replies, Requests } from '../../../schema/types.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { ActivityService } from '../../activity/ActivityService.ts';
import { countOf, isClaimed, withTextCount } from '../../activity/tallies.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { type ClaimState, claimState } from '../../common/claimState.ts';
import { isReached, pairOf, TaskDataMsg } from '../../common/conditions.ts';
import { liveProgress, progressAfter } from '../feed.ts';
import type { TaskRow } from '../tasks/records.ts';

declare module '../../../core/Message.ts' {
  interface EventData {
    /** The task that was claimed. */
    QIANLONGLIYING_GET: number;
  }
}

/**
 * These numbers also serve as types: `Replies[typeof GET]` looks up the reply that belongs to the
 * request, so a changed number changes the checked fields too.
 */
const GET = 33175;
const GET_FINAL = 33176;
const FEATURE = 254;

/** The purchases that a path may ask for: the second argument of `setIsGetCard`. */
export const purchaseKind = { monthCard: 1, fund: 2 } as const;

/** Conditions that ask for a purchase. The player has made it or not, whatever target a task names. */
const purchases: readonly number[] = [TaskDataMsg.JIHUOZHAOJIYUEKA, TaskDataMsg.MAOXIANTOUZI];

/** The growth path: a few goals of the whole game, and a hero for claiming all of them. */
export class QianLongLiyingService extends ActivityService<Replies[33174]> {
  constructor() {
    super(ActivityCMD.QIANLONGLIYING, 'QianLongLiYing', FEATURE);
  }

  /** The icon goes when the hero is won. */
  override setOpenFun(): boolean {
    return !this.isHasGetFin();
  }
  /**
   * The dot lights for a claimable task or for the final award. The id is handed down through all
   * the calls, so that a run is judged by its own tasks and state.
   */
  override redHandler(activityId = this.activityId): boolean {
    const isClaimable = (task: TaskRow): boolean => this.taskState(task, activityId) === 'claimable';
    return this.isCanGetFin(activityId) || this.getTasks(activityId).some(isClaimable);
  }

  // ---- the path of a version

  #setting(key: string, activityId: number | undefined): string {
    const version = this.getVersion(activityId);
    // Version 1 uses the bare key and later ones append their number: `olng_task` becomes
    // `olng_task2` for version 2. Without a version the result is empty.
    return version ? getInstance('GameConfigControl').getVal(version === 1 ? key : key + version) : '';
  }
  getTasks(activityId = this.activityId): TaskRow[] {
    // An id without a row in the table is dropped, so the length of this list, which the final
    // award is measured against, counts only tasks that can be shown.
    return ParseData1(this.#setting('olng_task', activityId)).flatMap((id) => Table.get('taskConfig', id) ?? []);
  }
  getFinalAward(): string {
    return this.#setting('olng_task_award', this.activityId);
  }

  // ---- progress

  /** A task's progress: the present value, if it asks about a state that isn't 0, or else what was counted. */
  getNumById(task: TaskRow, activityId = this.activityId): number {
    const state = this.stateOf(activityId);
    if (!state) return 0;
    const live = liveProgress(task.taskCondition, ...pairOf(task.conditionNum));
    // `||` rather than `??`: a live value of 0 also falls back to the stored flag. `Math.sign`
    // then turns any positive value into 1.
    if (task.taskCondition === TaskDataMsg.JIHUOZHAOJIYUEKA) return Math.sign(live || state.card);
    if (task.taskCondition === TaskDataMsg.MAOXIANTOUZI) return Math.sign(live || state.mxtz);
    return live || countOf(state.dragonRaiderMsg, task.id);
  }
  taskState(task: TaskRow, activityId = this.activityId): ClaimState {
    const progress = this.getNumById(task, activityId);
    // A purchase's progress is at most 1, so it is compared with 0. A target of 30, say, plays no
    // part.
    const isDone = purchases.includes(task.taskCondition) ? progress > 0 : isReached(task, progress);
    return claimState(isDone, this.isHasGetNoFin(task.id, activityId));
  }
  isHasGetNoFin(taskId: number, activityId = this.activityId): boolean {
    return isClaimed(this.stateOf(activityId)?.dragonRaiderAwardMsg, taskId);
  }

  /** Takes a report of the task feed. */
  setTaskMsg(condition: number, num: number): void {
    for (const { activityId } of this.countingRuns()) {
      // A claimed task takes no more reports.
      const isFed = (task: TaskRow) => task.taskCondition === condition && !this.isHasGetNoFin(task.id, activityId);
      for (const task of this.getTasks(activityId).filter(isFed)) {
        // Read inside the loop, because the change made for the previous task may have replaced
        // the list. A list fetched once before the loop could lose that task's progress.
        const counts = this.stateOf(activityId)?.dragonRaiderMsg ?? [];
        // With 12 stored, a report of 3 gives 15 if the condition adds amounts. If it reports a
        // level, 15 gives 15, but 9 leaves 12.
        const progress = progressAfter(countOf(counts, task.id), task, condition, num);
        this.#change(activityId, { dragonRaiderMsg: withTextCount(counts, task.id, progress) });
      }
    }
  }
  /** Called by the month cards and the stage funds. */
  setIsGetCard(isBought: boolean, kind: number): void {
    // A report of "not bought" is ignored; it doesn't take back a flag that is already set.
    if (!isBought) return;
    // Any kind other than the month card counts as the fund.
    const bought = kind === purchaseKind.monthCard ? { card: 1 } : { mxtz: 1 };
    for (const { activityId } of this.countingRuns()) this.#change(activityId, bought);
  }
  #change(activityId: number, fields: Partial<Replies[33174]>): void {
    this.setState(activityId, fields);
    Message.send(MsgCMD.QIANLONGLIYING_GET_MSG);
  }

  // ---- claims

  getAward(taskId: number): void {
    const activityNum = this.activityId ?? 0;
    if (this.isHasGetNoFin(taskId)) TipsControl.show(T.YILINGQU);
    else SocketControl.send(GET, { activityNum, taskId }, this.getAwardCall, this);
  }
  /**
   * The reply is stored under the activity named in the request, not the present one, which may
   * have changed while the answer was on its way.
   */
  getAwardCall({ award, dragonRaiderAwardMsg }: Replies[typeof GET], request: Requests[typeof GET]): void {
    MaterilDataManager.add(award, USEIngotMsg.QIANLONGLIYING_ADD);
    this.setState(request.activityNum, { dragonRaiderAwardMsg });
    Message.send(MsgCMD.QIANLONGLIYING_GET, request.taskId);
  }

  #claimedCount(activityId = this.activityId): number {
    return idsIn(this.stateOf(activityId)?.dragonRaiderAwardMsg).length;
  }
  /** How many tasks are claimed, as in "2/3". */
  getFinalIntro(): string {
    return this.stateOf() ? `${this.#claimedCount()}/${this.getTasks().length}` : '';
  }
  isHasGetFin(activityId = this.activityId): boolean {
    return Boolean(this.stateOf(activityId)?.sign);
  }
  isCanGetFin(activityId = this.activityId): boolean {
    const claimed = this.#claimedCount(activityId);
    // The check for more than 0 matters when there are no tasks and no claims: 0 equals 0, and the
    // award would seem due. With three tasks, 3 claimed ids pass and 2 don't.
    return !this.isHasGetFin(activityId) && claimed > 0 && claimed === this.getTasks(activityId).length;
  }
  getFin(): void {
    // The final award belongs to no single task, so the task id is 0.
    const request = { activityNum: this.activityId ?? 0, taskId: 0 };
    if (this.isCanGetFin()) SocketControl.send(GET_FINAL, request, this.getFinCall, this);
    else TipsControl.show(T.GROWTH_PATH_UNFINISHED);
  }
  getFinCall({ award, sign }: Replies[typeof GET_FINAL], { activityNum }: Requests[typeof GET_FINAL]): void {
    // The sign must be stored before the messages go out: `isHasGetFin` and `setOpenFun` read it,
    // and the panel closes on the first message.
    this.setState(activityNum, { sign });
    Message.send(MsgCMD.QIANLONGLIYING_GET_FINAL);
    MaterilDataManager.add(award, USEIngotMsg.QIANLONGLIYING_ADD);
    Message.send(MsgCMD.GET_ALLACTIVITY_MSG);
  }
}
register('QianLongLiyingService', QianLongLiyingService);
