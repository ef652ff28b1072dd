/*
 * Holds the player's tasks, activeness and claimed chests, and decides which of them can be
 * claimed. Replies and pushes replace whole lists or refresh the main task, then a message makes
 * the open screen draw itself again. Claims go to the server first, and the local state changes
 * only in the reply's handler. At midnight the state is reset locally and the lists are requested
 * anew. The red dots and the sorted lists are computed from this state at each call.
 */
import type { Begun } from '../../../core/calendar.ts';
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { idsIn, ParseData } from '../../../core/parse.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import type { Replies, Requests, TaskProgressInfo, UserAchievementTaskInfo } from '../../../schema/types.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { itemType } from '../../bag/items/itemType.ts';
import { type ClaimState, claimableFirst, claimState } from '../../common/claimState.ts';
import { TaskDataMsg } from '../../common/conditions.ts';
import { TaskBranceInfoModel, TaskDailyInfoModel, TaskMainInfoModel, type TaskRecord } from './records.ts';
import { type BoxRow, type BoxType, boxType, TaskBoxConfig } from './TaskBoxConfig.ts';

const TASK_INIT = 30801;
const TASK_AWARD = 30802;
const TASKLOGIN = 30803;
const TASK_BOXAWARD = 30804;
const WANCHENGMIJING = 20410;

const feature = { tasks: 21, weekly: 60, daily: 61 } as const;

/** The tabs of the task screen. */
export const taskTab = { daily: 1, main: 2, weekly: 3 } as const;
export type TaskTab = (typeof taskTab)[keyof typeof taskTab];

/** The main task, the achievements, and the daily and weekly tasks with their activeness and its chests. */
export class TaskService extends BaseControl {
  readonly #state = playerData(() => ({
    taskMain: new TaskMainInfoModel(),
    branchArr: [] as TaskBranceInfoModel[],
    dailyArr: [] as TaskDailyInfoModel[],
    weekArr: [] as TaskDailyInfoModel[],
    active: 0,
    weekActive: 0,
    activeBoxArr: [] as number[],
    tab: taskTab.main as TaskTab,
    reportedRealms: new Set<number>(),
  }));

  constructor() {
    super('TaskUi', feature.tasks);
    TimeUtil.pushZeroPointFunction(this.zeroInit, this);
  }

  get taskMain(): TaskMainInfoModel {
    return this.#state.taskMain;
  }
  get branchArr(): readonly TaskBranceInfoModel[] {
    return this.#state.branchArr;
  }
  get dailyArr(): readonly TaskDailyInfoModel[] {
    return this.#state.dailyArr;
  }
  get weekArr(): readonly TaskDailyInfoModel[] {
    return this.#state.weekArr;
  }
  get active(): number {
    return this.#state.active;
  }
  get weekActive(): number {
    return this.#state.weekActive;
  }
  /** The claimed chests, daily and weekly ones together. */
  get activeBoxArr(): readonly number[] {
    return this.#state.activeBoxArr;
  }
  /** The tab on which the task screen opens. */
  get sel_index(): TaskTab {
    return this.#state.tab;
  }
  set sel_index(tab: TaskTab) {
    this.#state.tab = tab;
  }

  // ---- what the server says

  initTask(): void {
    SocketControl.fetch(TASK_INIT, this.getMsgCall1, this);
  }
  getMsgCall1({ mainTask, branchTask, dailyTask, weekTask }: Replies[typeof TASK_INIT]): void {
    // A reply without a main task leaves the present one as it is, while the three lists are
    // replaced in any case.
    if (mainTask) this.taskMain.refresh(mainTask);
    this.#update({ branchArr: branches(branchTask), dailyArr: dailies(dailyTask), weekArr: dailies(weekTask) });
  }
  refreshMain(mainTask: Replies[1000282]): void {
    // The record is refreshed in place, so `#update` gets no list and only sends the message.
    this.taskMain.refresh(mainTask);
    this.#update();
  }
  getMsgCall({ userAchievementTask }: Replies[1000214]): void {
    this.#update({ branchArr: branches(userAchievementTask) });
  }
  socketCall2({ taskProgress }: Replies[1000283]): void {
    // An empty push leaves the daily tasks alone. The weekly push below replaces its list even
    // when it is empty.
    if (taskProgress.length) this.#update({ dailyArr: dailies(taskProgress) });
  }
  socketCall3({ taskProgress }: Replies[1000284]): void {
    this.#update({ weekArr: dailies(taskProgress) });
  }
  /**
   * Lists that aren't passed keep their contents. The assignment goes to `#state`, since the
   * public properties of the same names have getters only.
   */
  #update(lists: Partial<Pick<TaskService, 'branchArr' | 'dailyArr' | 'weekArr'>> = {}): void {
    Object.assign(this.#state, lists);
    Message.send(MsgCMD.TASK_UPDATA);
  }

  loginTask(): void {
    SocketControl.fetch(TASKLOGIN, this.init, this);
  }
  init({ userGetBox, userLiveness, userWeekGetBox, userWeekLiveness }: Replies[typeof TASKLOGIN]): void {
    // One array is enough for both periods, because the ids are keys of the same table and the row
    // tells the type. `zeroInit` relies on this to separate them again.
    const activeBoxArr = [...idsIn(userGetBox), ...idsIn(userWeekGetBox)];
    Object.assign(this.#state, { activeBoxArr, active: userLiveness, weekActive: userWeekLiveness });
    Message.send(MsgCMD.TASK_ACTIVEBOX);
  }

  /**
   * Runs at midnight. Daily progress ends each time, weekly progress only when a new week has
   * begun. The tasks are reset here so that yesterday's progress doesn't stay until the lists
   * requested by `initTask` arrive.
   */
  zeroInit({ weeks: isNewWeek }: Begun): void {
    const state = this.#state;
    for (const task of isNewWeek ? [...state.dailyArr, ...state.weekArr] : state.dailyArr) task.reset();
    this.initTask();
    state.active = 0;
    if (isNewWeek) state.weekActive = 0;
    const isWeekly = (id: number): boolean => Table.get('taskDayConfig', id)?.type === boxType.weekly;
    // On an ordinary day the claimed weekly chests must stay, or they would look claimable again.
    // An id without a row doesn't count as weekly and is dropped with the daily ones.
    state.activeBoxArr = isNewWeek ? [] : state.activeBoxArr.filter(isWeekly);
    // Sent after all resets, because the open screen reads the counters and chests again when it
    // hears this.
    Message.send(MsgCMD.TASK_ACHIEVE);
    getInstance('TaskDataManger').isSucceed(TaskDataMsg.CHUANGJUESHIJIAN, 1);
  }

  // ---- claims

  getAward(taskId: number): void {
    SocketControl.send(TASK_AWARD, { taskId }, this.getAwardCall, this);
  }
  /**
   * The reply doesn't name the claimed task, so its id is taken from the request, which comes as
   * the second argument.
   */
  getAwardCall(reply: Replies[typeof TASK_AWARD], { taskId }: Requests[typeof TASK_AWARD]): void {
    MaterilDataManager.add(reply.award, USEIngotMsg.TASK_AWARD);
    const gains = activenessIn(reply.award);
    // Only a task found in the weekly list adds to the weekly counter; all others add to the daily
    // one. A weekly task that gives 20 raises `weekActive` from 40 to 60 and leaves `active`
    // unchanged.
    const counter = this.weekArr.some(({ id }) => id === taskId) ? 'weekActive' : 'active';
    for (const gain of gains) this.#state[counter] += gain;
    this.refreshTask(reply, taskId);
    // Reported last, when the counters and lists already include this claim. Each gain is reported
    // separately, not as a sum.
    for (const gain of gains) getInstance('TaskDataManger').isSucceed(TaskDataMsg.RICHANGHUOYUE, gain);
  }
  refreshTask({ mainTask, branchTask }: Replies[typeof TASK_AWARD], claimed: number): void {
    if (mainTask) this.taskMain.refresh(mainTask);
    // Claimed daily and weekly tasks stay in their lists and are only marked. A claimed
    // achievement is removed below, and its successor, if there is one, takes its place at the
    // end.
    for (const task of [...this.dailyArr, ...this.weekArr]) if (task.id === claimed) task.markClaimed();
    // A `taskId` of 0 or less means that no further achievement follows.
    const next = branchTask && branchTask.taskId > 0 ? [new TaskBranceInfoModel(branchTask)] : [];
    this.#update({ branchArr: [...this.branchArr.filter(({ taskId }) => taskId !== claimed), ...next] });
  }

  getBoxAward(boxId: number): void {
    SocketControl.send(TASK_BOXAWARD, { boxId }, this.getBoxAwardCall, this);
  }
  getBoxAwardCall({ award }: Replies[typeof TASK_BOXAWARD], { boxId }: Requests[typeof TASK_BOXAWARD]): void {
    MaterilDataManager.add(award, USEIngotMsg.ACTIVE_BOX);
    // Added at once, so that `getBoxTag` says "claimed" when the message below makes the screen
    // ask again.
    this.#state.activeBoxArr.push(boxId);
    Message.send(MsgCMD.TASK_ACTIVEBOX);
  }

  // ---- what is shown

  getBranchArr(): TaskRecord[] {
    return inOrder(this.branchArr);
  }
  getDailyArr(): TaskRecord[] {
    return inOrder(this.dailyArr);
  }
  getWeekArr(): TaskRecord[] {
    return inOrder(this.weekArr);
  }
  activenessOf(type: number): number {
    return type === boxType.daily ? this.active : this.weekActive;
  }
  getBoxTag({ id, type, activeness }: BoxRow): ClaimState {
    // For a chest that needs 60, 55 points leave it unreached and 60 make it claimable; once its
    // id is in `activeBoxArr` it is claimed.
    return claimState(this.activenessOf(type) >= activeness, this.activeBoxArr.includes(id));
  }
  isTabOpen(tab: TaskTab, isTip = false): boolean {
    // The main tab has no feature that could be closed, so `TaskUi` can fall back on it.
    if (tab === taskTab.main) return true;
    return getInstance('OpenService').isCanOpen(tab === taskTab.daily ? feature.daily : feature.weekly, isTip);
  }

  branchRed(): boolean {
    // The main task may have no row, but it still is a record, so it can be asked like the
    // achievements.
    return [this.taskMain, ...this.branchArr].some((task) => task.isComplete);
  }
  dailyRed(): boolean {
    return this.isTabOpen(taskTab.daily) && this.#hasClaims(boxType.daily, this.dailyArr);
  }
  weekRed(): boolean {
    return this.isTabOpen(taskTab.weekly) && this.#hasClaims(boxType.weekly, this.weekArr);
  }
  /**
   * Chests are checked besides tasks, because a chest can still wait when all tasks of the period
   * are claimed.
   */
  #hasClaims(type: BoxType, tasks: readonly TaskRecord[]): boolean {
    const hasBox = TaskBoxConfig.getByType(type).some((box) => this.getBoxTag(box) === 'claimable');
    return hasBox || tasks.some((task) => task.isComplete);
  }
  allRed(): boolean {
    if (!this.isCanOpen()) return false;
    return this.branchRed() || this.dailyRed() || this.weekRed() || getInstance('UnifyWarMakesService').redHandler();
  }

  // ---- for other features

  /** For the guide: whether the main task asks for this condition, or there is no main task any more. */
  nowTaskType(condition: number): boolean {
    const { task_now_id, config } = this.taskMain;
    return task_now_id === -1 || config?.taskCondition === condition;
  }
  getDailyByCon(condition: number): boolean {
    return this.dailyArr.some((task) => task.waitsFor(condition));
  }

  /** The player has entered a secret realm. If the main task asks for it, the server has to be told. */
  secertOk(id: number): void {
    // The realm activity is told of each visit, whatever the main task asks for.
    getInstance('LeadRealmService').setTaskSpeed(TaskDataMsg.SECERT_CLASS, id);
    if (this.taskMain.waitsFor(TaskDataMsg.SECERT_CLASS) && this.taskMain.target === id) this.#reportRealm(id);
  }
  /** A task asks for the realm in which the player is already. Reported once, because the reply may lead here again. */
  secertOk1(id: number): void {
    if (!this.#state.reportedRealms.has(id)) this.#reportRealm(id);
  }
  #reportRealm(id: number): void {
    // Noted before sending, so that `secertOk1` doesn't send a second report while the first is
    // under way. The last callback removes the id, after which the realm can be reported again.
    // `secertOk` doesn't consult this set.
    this.#state.reportedRealms.add(id);
    SocketControl.send(WANCHENGMIJING, { id }, this.initTask, this, () => this.#state.reportedRealms.delete(id));
  }
}
register('TaskService', TaskService);

/**
 * A task whose id is missing from the tables has no `config` and couldn't be drawn, so the lists
 * leave it out.
 */
const hasRow = (task: TaskRecord): boolean => task.config !== null;
const branches = (tasks: readonly UserAchievementTaskInfo[]): TaskBranceInfoModel[] =>
  tasks.map((task) => new TaskBranceInfoModel(task)).filter(hasRow);
const dailies = (tasks: readonly TaskProgressInfo[]): TaskDailyInfoModel[] =>
  tasks.map((task) => new TaskDailyInfoModel(task)).filter(hasRow);
const inOrder = (tasks: readonly TaskRecord[]): TaskRecord[] =>
  claimableFirst(tasks.filter(hasRow), ({ state }) => state);

/** The amounts of activeness in an award, up to its first malformed element. */
function activenessIn(award: string): number[] {
  const amounts: number[] = [];
  for (const [, type, num] of ParseData(award)) {
    // Elements after the malformed one don't count either: of a good 20, a broken element and a
    // good 30, only the 20 is returned.
    if (num === undefined) break;
    if (type === itemType.activeness) amounts.push(num);
  }
  return amounts;
}
