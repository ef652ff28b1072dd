/*
 * Mirrors the travel-level state of the running activities and derives levels, claim states and
 * red dots from it whenever they are asked for. Requests carry the activity's id as activityNum,
 * and their replies are stored under that id, whichever activity is current by then. Changes to
 * tasks or points are announced with TRAVELSLV_MSG, a claimed level award with TRAVELSVL_AWARD;
 * the views redraw on either.
 */
import { MsgCMD } from '../../../core/events.ts';
import { fromTables } from '../../../core/fromTables.ts';
import { Message } from '../../../core/Message.ts';
import { ParseData1 } from '../../../core/parse.ts';
import { register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { textSetting } from '../../../core/settings.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import type { Replies, Requests, Row } from '../../../schema/types.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { ActivityService } from '../../activity/ActivityService.ts';
import { countOf, isClaimed, withCount } from '../../activity/tallies.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { type ClaimState, claimableFirst, claimState } from '../../common/claimState.ts';
import { isReached, pairOf } from '../../common/conditions.ts';
import { progressAfter } from '../feed.ts';
import { DONE, type TaskRow } from '../tasks/records.ts';

const GETMSG = 33178;
const GETLVAWARD = 33179;
const TASKAWARD = 33180;
const FEATURE = 257;

export type TravelLevel = Readonly<Row<'travelsLvConfig'>>;

/** The travel level: daily tasks earn points, which only the server counts, and points raise a level with awards. */
export class TravelsLvService extends ActivityService<Replies[typeof GETMSG]> {
  constructor() {
    super(ActivityCMD.YIJIEYOUJI, 'TravelsLvUi', FEATURE);
    // Registered with the service and not with a page, so the new day arrives even while no page
    // is open.
    TimeUtil.pushZeroPointFunction(this.zroeCall, this);
  }

  getMsg(activityNum = this.activityId ?? 0): void {
    this.#fetch([activityNum]);
  }
  /**
   * The reply's own activityId is taken out, so that only state fields are stored; the request
   * tells where they belong.
   */
  #fetch(activityIds: number[]): void {
    const take = ({ activityId: _, ...state }: Replies[typeof GETMSG], { activityNum }: Requests[typeof GETMSG]) =>
      this.#change(activityNum, state);
    this.fetchEach(GETMSG, take, activityIds);
  }
  /**
   * Claims and counts are emptied before the server is asked, or yesterday's would stay on show
   * until the reply. Points and claimed level awards are left alone, as they outlast the day.
   */
  zroeCall(): void {
    const runs = this.runningIds();
    for (const activityId of runs) this.#change(activityId, { taskMsg: '', taskMap: [] });
    this.#fetch(runs);
  }
  #change(activityId: number, fields: Partial<Replies[typeof GETMSG]>): void {
    this.setState(activityId, fields);
    Message.send(MsgCMD.TRAVELSLV_MSG);
  }

  // ---- tasks

  showArr(activityId = this.activityId): TaskRow[] {
    return claimableFirst(travelTasks(), (task) => this.getTaskChange(task, activityId));
  }
  /**
   * The mark DONE (-1) is replaced by the target, the second number of the task's pair, so that
   * callers can compare and draw it like any other count.
   */
  getTaskNum(task: TaskRow, activityId = this.activityId): number {
    const progress = countOf(this.stateOf(activityId)?.taskMap, task.id);
    return progress === DONE ? pairOf(task.conditionNum)[1] : progress;
  }
  getTaskChange(task: TaskRow, activityId = this.activityId): ClaimState {
    const claimed = this.stateOf(activityId)?.taskMsg;
    return claimState(isReached(task, this.getTaskNum(task, activityId)), isClaimed(claimed, task.id));
  }

  /** Takes a report of the task feed. Of several tasks with one condition, only the first unreached one counts it. */
  setTaskMsg(condition: number, num: number): void {
    for (const { activityId } of this.countingRuns()) {
      const counts = this.stateOf(activityId)?.taskMap ?? [];
      // Reached and claimed tasks are passed over, so a later task with the same condition gets
      // its turn once the earlier one is reached.
      const task = travelTasks().find(
        (it) => it.taskCondition === condition && this.getTaskChange(it, activityId) === 'unreached',
      );
      // Without a waiting task this is undefined; the counts are then stored as they were, and the
      // message still goes out.
      const fed = task && withCount(counts, task.id, progressAfter(countOf(counts, task.id), task, condition, num));
      this.#change(activityId, { taskMap: fed ?? counts });
    }
  }

  taskGetAward(taskId: number): void {
    SocketControl.send(TASKAWARD, { activityNum: this.activityId ?? 0, taskId }, this.taskGetAwardCall, this);
  }
  /**
   * Storing taskMsg first shows the task as claimed at once. A second redraw follows when getMsg
   * brings the points.
   */
  taskGetAwardCall({ award, taskMsg }: Replies[typeof TASKAWARD], { activityNum }: Requests[typeof TASKAWARD]): void {
    MaterilDataManager.add(award, USEIngotMsg.YIJIEYOUJI_ADD);
    this.#change(activityNum, { taskMsg });
    // The reply doesn't tell the points.
    this.getMsg(activityNum);
  }

  // ---- levels

  getNum(activityId = this.activityId): number {
    return this.stateOf(activityId)?.num ?? 0;
  }
  /** Undefined on the highest level. */
  getNextLevel(activityId = this.activityId): TravelLevel | undefined {
    // Relies on the table rising by cantoNum, as the first match wins. With thresholds of 100 and
    // 250, 99 points give the row of 100, while exactly 100 already give that of 250.
    return Table.getAll('travelsLvConfig').find(({ cantoNum }) => this.getNum(activityId) < cantoNum);
  }
  /**
   * Levels must follow each other without gaps: if the next row is level 4, the player is on 3.
   * When no row is left, the one whose nextLv is -1 gives the highest level, and 0 stands in if
   * the table has none.
   */
  getLv(activityId = this.activityId): number {
    const next = this.getNextLevel(activityId);
    return next ? next.lv - 1 : (Table.getAll('travelsLvConfig').find(({ nextLv }) => nextLv === -1)?.lv ?? 0);
  }
  /**
   * A caller that checks many levels can pass `reached`, which spares a search of the table for
   * each; awardRed does so.
   */
  getLvAward({ id, lv }: TravelLevel, activityId = this.activityId, reached = this.getLv(activityId)): ClaimState {
    return claimState(reached >= lv, isClaimed(this.stateOf(activityId)?.awardMsg, id));
  }
  showLvAward(activityId = this.activityId): TravelLevel[] {
    return claimableFirst(awardedLevels(), (level) => this.getLvAward(level, activityId));
  }

  intoLvAward(awardId: number, activityNum = this.activityId ?? 0): void {
    SocketControl.send(GETLVAWARD, { activityNum, awardId }, this.intoAwardCall, this);
  }
  /**
   * The points aren't asked for again here, unlike after a task: a level award only changes which
   * awards are claimed.
   */
  intoAwardCall({ award, awardMsg }: Replies[typeof GETLVAWARD], { activityNum }: Requests[typeof GETLVAWARD]): void {
    MaterilDataManager.add(award, USEIngotMsg.YIJIEYOUJI_ADD);
    this.setState(activityNum, { awardMsg });
    Message.send(MsgCMD.TRAVELSVL_AWARD);
  }

  // ---- red dots

  awardRed(activityId = this.activityId): boolean {
    const reached = this.getLv(activityId);
    return awardedLevels().some((level) => this.getLvAward(level, activityId, reached) === 'claimable');
  }
  /**
   * Covers both kinds of claim, tasks and levels, whereas awardRed looks at levels alone.
   */
  allRed(activityId = this.activityId): boolean {
    return travelTasks().some((it) => this.getTaskChange(it, activityId) === 'claimable') || this.awardRed(activityId);
  }
  override redHandler(activityId = this.activityId): boolean {
    return this.allRed(activityId);
  }
}
register('TravelsLvService', TravelsLvService);

/**
 * The tasks are ordinary rows of taskConfig, picked by the ids in the setting. The class reads
 * this constant only inside its methods, so it may stand below it.
 */
const travelTasks = fromTables((): readonly TaskRow[] =>
  Table.findArr('taskConfig', 'id', ParseData1(textSetting('travels_task'))),
);
/**
 * The text '0' marks a level without an award; such levels count for getLv but never appear in the
 * list.
 */
const awardedLevels = fromTables((): readonly TravelLevel[] =>
  Table.getAll('travelsLvConfig').filter(({ award }) => award !== '0'),
);
