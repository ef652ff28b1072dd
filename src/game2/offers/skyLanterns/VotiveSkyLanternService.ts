import { MsgCMD } from '../../../core/events.ts';
import { Message, type Received } from '../../../core/Message.ts';
import { register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { numberSetting } from '../../../core/settings.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { inBackground } from '../../../engine/background.ts';
import { ActivityService } from '../../../game/activity/ActivityService.ts';
import { countOf, targetOf, withTextCount } from '../../../game/activity/tallies.ts';
import { afterReport, countingTasks, isTaskReached } from '../../../game/activity/tasks/progress.ts';
import { TaskDataMsg } from '../../../game/common/conditions.ts';
import { ask } from '../../../game/common/Question.ts';
import type { Replies, Requests, Row } from '../../../schema/types.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { fillIn, TipsControl } from '../../../ui/TipsControl.ts';

const FEATURE = 273;
const LIGHT = 33548;
const RESET = 33549;
const MOST_WISHES = 3;
/** Ours: how often the lanterns can be reset in a day. */
const RESETS = 'activity_lantern_reset';

export type Lantern = Readonly<Row<'activityLanternConfig'>>;
/** The states of a lantern. The server has no entry for an unlit one. */
export const lanternState = { unlit: -1, lit: 0, wished: 1 } as const;

/** Five lanterns. Each is lit by a task, and then the player may make a wish on it, three times in all. */
export class VotiveSkyLanternService extends ActivityService<Replies[33547]> {
  constructor() {
    super(ActivityCMD.XUYUANTIANDENG, 'VotiveSkyLanternUi', FEATURE);
    TimeUtil.pushZeroPointFunction(this.zero, this);
    Message.add(MsgCMD.ACTIVITY_STATE, this);
  }

  // ---- tasks

  getTaskArr(activityId = this.activityId): readonly Lantern[] {
    return this.rowsOf('activityLanternConfig', activityId);
  }
  getTsakSpeed(taskId: number, activityId = this.activityId): number {
    return countOf(this.stateOf(activityId)?.taskMap, taskId);
  }
  /** The name of a lantern's task, and how far the player is. */
  taskOf({ taskId }: Lantern): { name: string; have: number; need: number } | undefined {
    const task = Table.get('taskConfig', taskId);
    if (!task) return undefined;
    return { name: task.name, have: this.getTsakSpeed(taskId), need: targetOf(task.conditionNum) };
  }
  isCompleteTask({ taskId }: Lantern, activityId = this.activityId): boolean {
    return isTaskReached(this.getTsakSpeed(taskId, activityId), taskId);
  }

  /** Takes a report of the task feed, which counts in every run. */
  setTaskSpeed(condition: number, num: number): void {
    for (const { activityId } of this.countingRuns()) this.#count(activityId, condition, num);
    this.#lightNext();
    Message.send(MsgCMD.SKYLANTERN_MSG);
  }
  #count(activityId: number, condition: number, num: number): void {
    const { taskMap } = this.stateOf(activityId) ?? {};
    if (!taskMap) return;
    const taskIds = this.getTaskArr(activityId).map(({ taskId }) => taskId);
    // The login counts once in a day, however often it is reported.
    const counted =
      condition === TaskDataMsg.DAY_LOGIN
        ? countingTasks(taskIds, condition).reduce((counts, taskId) => withTextCount(counts, taskId, 1), taskMap)
        : afterReport(taskMap, taskIds, condition, num);
    if (counted !== taskMap) this.setState(activityId, { taskMap: counted });
  }

  /** Called when the state of a run has come after the login. */
  recvMsg(...[, activityId]: Received): void {
    const run = this.countingRuns().find((it) => it.activityId === activityId);
    if (!run) return;
    this.#count(run.activityId, TaskDataMsg.DAY_LOGIN, 1);
    this.#lightNext();
    Message.send(MsgCMD.SKYLANTERN_MSG);
  }
  /** At midnight the tasks, the lanterns and the resets begin anew. */
  zero(): void {
    for (const { activityId } of this.countingRuns()) {
      this.setState(activityId, { taskMap: [], skyLanternRecord: [], resetNum: 0 });
    }
    this.setTaskSpeed(TaskDataMsg.DAY_LOGIN, 1);
  }

  // ---- lanterns

  getStateByDL(lampId: number, activityId = this.activityId): number {
    const entry = this.stateOf(activityId)?.skyLanternRecord.find(({ key }) => Number(key) === lampId);
    return entry ? Number(entry.value) : lanternState.unlit;
  }
  isXuYuan(lampId: number, activityId = this.activityId): boolean {
    return this.getStateByDL(lampId, activityId) === lanternState.wished;
  }
  getXuYuanCount(activityId = this.activityId): number {
    return this.getTaskArr(activityId).filter(({ id }) => this.isXuYuan(id, activityId)).length;
  }
  /** Resets that are left. */
  getSurplusXuYuanNum(): number {
    return Math.max(0, numberSetting(RESETS) - (this.stateOf()?.resetNum ?? 0));
  }

  /** Called when the page opens. A lantern may still be unlit if its task was done before the activity unlocked. */
  getMsg(): void {
    this.#lightNext();
  }
  /** Lights the first lantern whose task is done. The reply lights the next: the server takes one at a time. */
  #lightNext(): void {
    // A request may still be unanswered. A second one for the same lantern would already make the wish.
    if (SocketControl.mayStillAnswer(LIGHT)) return;
    for (const activityNum of this.openIds()) {
      if (this.getXuYuanCount(activityNum) >= MOST_WISHES) continue;
      const due = this.getTaskArr(activityNum).find(
        (row) => this.getStateByDL(row.id, activityNum) === lanternState.unlit && this.isCompleteTask(row, activityNum),
      );
      if (!due) continue;
      // In the background, because the player hasn't tapped for this. If it fails, the next report tries again.
      inBackground(() => SocketControl.send(LIGHT, { activityNum, lampId: due.id }, this.dianLiangCall, this));
      return;
    }
  }
  /** Makes a wish on a lantern that is lit. After three wishes no other one is lit. */
  dianLiang(lampId: number): void {
    const state = this.getStateByDL(lampId);
    if (state === lanternState.wished) TipsControl.show(T.SKYLANTERN_3);
    else if (state === lanternState.unlit && this.getXuYuanCount() >= MOST_WISHES) TipsControl.show(T.SKYLANTERN_1);
    else SocketControl.send(LIGHT, { activityNum: this.activityId ?? 0, lampId }, this.dianLiangCall, this);
  }
  dianLiangCall({ skyLanternRecord }: Replies[typeof LIGHT], { activityNum, lampId }: Requests[typeof LIGHT]): void {
    if (!skyLanternRecord.length) return;
    this.setState(activityNum, { skyLanternRecord });
    // Not if the server hasn't lit this lantern: the same request would be sent again and again.
    if (this.getStateByDL(lampId, activityNum) !== lanternState.unlit) this.#lightNext();
    Message.send(MsgCMD.SKYLANTERN_DIANLIANG);
  }

  reset(): void {
    if (!this.#mayReset()) return;
    const wishesLeft = MOST_WISHES - this.getXuYuanCount();
    // Checked again after the question. If midnight has passed meanwhile, this would use up the new day's reset.
    const yes = () => {
      if (this.#mayReset()) SocketControl.send(RESET, { activityNum: this.activityId ?? 0 }, this.resetCall, this);
    };
    if (wishesLeft > 0) ask({ text: fillIn(T.SKYLANTERN_RESET_QUESTION, [wishesLeft]), yes });
    else yes();
  }
  /** Whether the lanterns can be reset. If not, a toast says why. */
  #mayReset(): boolean {
    if (this.hasEnded()) return false;
    const refusal = !this.getXuYuanCount() ? T.SKYLANTERN_8 : !this.getSurplusXuYuanNum() ? T.SKYLANTERN_4 : undefined;
    if (refusal) TipsControl.show(refusal);
    return !refusal;
  }
  resetCall({ resetNum }: Replies[typeof RESET], { activityNum }: Requests[typeof RESET]): void {
    if (!resetNum) return;
    this.setState(activityNum, { resetNum, skyLanternRecord: [] });
    this.#lightNext();
    Message.send(MsgCMD.SKYLANTERN_RESET);
  }
}
register('VotiveSkyLanternService', VotiveSkyLanternService);
