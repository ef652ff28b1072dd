import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { numberSetting, textSetting } from '../../../core/settings.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { ActivityService } from '../../../game/activity/ActivityService.ts';
import { countOf, isClaimed, targetOf, withClaim, withTextCount } from '../../../game/activity/tallies.ts';
import { MaterilDataManager } from '../../../game/bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../../game/bag/gains/USEIngotMsg.ts';
import { PropParsingTools } from '../../../game/bag/items/PropParsingTools.ts';
import { type ClaimState, claimableFirst, claimState } from '../../../game/common/claimState.ts';
import { progressAfter } from '../../../game/task/feed.ts';
import type { Replies, Requests, Row } from '../../../schema/types.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';

const FEATURE = 274;
const DW_GET_ST_AWARD = 33692;
const DW_DO_TASK = 33693;
const TIP_TOO_FEW = 276;
/** Stands in place of a stage in requests, when all stages are complete. */
const NO_STAGE = -1;
/** The `nextId` of the last stage. */
const LAST = -1;

/** A goal is a daily task or a stage; requests name its kind so. */
export const goalKind = { task: 1, stage: 2 } as const;
export type GoalKind = (typeof goalKind)[keyof typeof goalKind];
/** The fields of the state that belong to a kind, and the tip that says that an award was claimed. */
const kinds = {
  [goalKind.task]: { progress: 'daysTaskMap', claimed: 'daysTaskAwardRecord', tip: 275 },
  [goalKind.stage]: { progress: 'taskMap', claimed: 'taskAwardRecord', tip: 274 },
} as const;

export type Stage = Readonly<Row<'dwActivityNameConfig'>>;
type DailyTask = Readonly<Row<'dwActivityTaskConfig'>>;
type TaskRow = Readonly<Row<'taskConfig'>>;
type Claim = Requests[typeof DW_GET_ST_AWARD] & { type: GoalKind };

/** The thing that work costs, with the number that it has cost if a reply names none. */
export const festivalItem = (): string => textSetting('activity_theme_dw');
/** The cost of working on a stage once. */
export function workPrice(): string {
  const [id, type] = festivalItem().split(':');
  return `${id}:${type}:${numberSetting('dw_consume_number')}`;
}

/** A festival with stages that the player completes by working on them, and with other tasks every day. */
export class ActivityDWService extends ActivityService<Omit<Replies[1000331], 'activityId'>> {
  constructor() {
    super(ActivityCMD.DW, 'ActivityDW', FEATURE);
    TimeUtil.pushZeroPointFunction(this.zeroInit, this);
  }

  // ---- stages and daily tasks

  #stages(activityId = this.activityId): readonly Stage[] {
    const activityVersion = this.getVersion(activityId);
    return activityVersion ? Table.findArrByObj('dwActivityNameConfig', { activityVersion }) : [];
  }
  #allTasks(activityId = this.activityId): readonly DailyTask[] {
    const activityVersion = this.getVersion(activityId);
    return activityVersion ? Table.findArrByObj('dwActivityTaskConfig', { activityVersion }) : [];
  }
  /** The day whose tasks are open: the last one with tasks goes on until the end. */
  getTaskDay(activityId = this.activityId): number {
    return Math.min(this.getDay(activityId), this.#allTasks(activityId).at(-1)?.version ?? 1);
  }
  #goals(type: GoalKind, activityId = this.activityId): readonly (Stage | DailyTask)[] {
    if (type === goalKind.stage) return this.#stages(activityId);
    const day = this.getTaskDay(activityId);
    return this.#allTasks(activityId).filter(({ version }) => version === day);
  }
  /** The ids of the stages or daily tasks, in the order of their table. */
  getIds(type: GoalKind, activityId = this.activityId): number[] {
    return this.#goals(type, activityId).map(({ id }) => id);
  }
  getNameConfigArrById(id: number): Stage | undefined {
    return this.#stages().find((row) => row.id === id);
  }
  getTaskConfigById(id: number, type: GoalKind, activityId = this.activityId): TaskRow | null {
    return taskOf(this.#goals(type, activityId).find((row) => row.id === id));
  }

  getNumById(id: number, type: GoalKind, activityId = this.activityId): number {
    return countOf(this.stateOf(activityId)?.[kinds[type].progress], id);
  }
  getTaskNumById(id: number, type: GoalKind, activityId = this.activityId): number {
    return targetOf(this.getTaskConfigById(id, type, activityId)?.conditionNum ?? '');
  }
  #isReached(id: number, type: GoalKind, activityId = this.activityId): boolean {
    return this.getNumById(id, type, activityId) >= this.getTaskNumById(id, type, activityId);
  }
  isHasGet(id: number, type: GoalKind, activityId = this.activityId): boolean {
    return isClaimed(this.stateOf(activityId)?.[kinds[type].claimed], id);
  }
  getState(id: number, type: GoalKind, activityId = this.activityId): ClaimState {
    return claimState(this.#isReached(id, type, activityId), this.isHasGet(id, type, activityId));
  }
  hasClaimable(type: GoalKind, activityId = this.activityId): boolean {
    return this.getIds(type, activityId).some((id) => this.getState(id, type, activityId) === 'claimable');
  }

  /** Goals that can be claimed first. Open tasks are sorted by their progress. */
  getGoals(type: GoalKind): { id: number; type: GoalKind }[] {
    const openProgress = (id: number) => (this.getState(id, type) === 'unreached' ? this.getNumById(id, type) : 0);
    const rows = this.getIds(type).map((id) => ({ id, type }));
    if (type === goalKind.task) rows.sort((one, other) => openProgress(other.id) - openProgress(one.id));
    return claimableFirst(rows, ({ id }) => this.getState(id, type));
  }

  // ---- the stage on which the player works

  /** The first stage that isn't complete, or the last one; undefined when the run has none. */
  getSelected(): Stage | undefined {
    return this.#stages()
      .toSorted((one, other) => one.id - other.id)
      .find(({ id, nextId }) => nextId === LAST || !this.#isReached(id, goalKind.stage));
  }
  /** The place of a stage in the run, from 1. */
  getOrder({ id }: Stage): number {
    return this.#stages().filter((row) => row.id <= id).length;
  }
  isGetAll(): boolean {
    return this.#stages().every(({ id }) => this.#isReached(id, goalKind.stage));
  }
  /** Whether the player has claimed the last stage's award, which brings him a title. */
  get isGetTitle(): boolean {
    return this.#stages().some(({ id, nextId }) => nextId === LAST && this.isHasGet(id, goalKind.stage));
  }
  canWork(activityId = this.activityId): boolean {
    return (this.stateOf(activityId)?.count ?? 0) >= numberSetting('dw_consume_number');
  }
  /** The picture of a place at the table: that of the stage before `id` until the progress reaches `num`. */
  deskOf(id: number, num: number): string {
    const progress = this.getNumById(id, goalKind.stage);
    const shown = progress > 0 && progress >= num ? id : id - 1;
    const picture = this.getNameConfigArrById(shown)?.deskRes ?? '';
    return picture === '0' ? '' : picture;
  }

  /** Works on a stage. Once all are complete, work only brings its award. */
  getDoTask(stageId = this.getSelected()?.id): void {
    const isOver = this.isGetAll();
    if (this.hasEnded() || !stageId || !this.getNameConfigArrById(stageId)) return;
    if (!isOver && this.#isReached(stageId, goalKind.stage)) TipsControl.show(T.DW7);
    else if (!this.canWork()) {
      new PropParsingTools(festivalItem()).addSource();
      TipsControl.showById(TIP_TOO_FEW);
    } else {
      const request = { activityNum: this.activityId ?? 0, configId: isOver ? NO_STAGE : stageId };
      SocketControl.send(DW_DO_TASK, request, this.doTaskCall, this);
    }
  }
  doTaskCall(reply: Replies[typeof DW_DO_TASK], { activityNum, configId }: Requests[typeof DW_DO_TASK]): void {
    MaterilDataManager.add(reply.award, USEIngotMsg.DW_ADD);
    MaterilDataManager.sub(reply.cost || festivalItem(), USEIngotMsg.DW_SUB);
    // The task feed reports this to `count`, which moves the stage.
    const task = configId === NO_STAGE ? null : this.getTaskConfigById(configId, goalKind.stage, activityNum);
    if (task) getInstance('TaskDataManger').isSucceed(task.taskCondition, 1);
    Message.send(MsgCMD.DW_DO_TASK);
  }

  // ---- awards

  getStAward(id: number, type: GoalKind): void {
    const task = this.getTaskConfigById(id, type);
    if (!task) return;
    const state = this.getState(id, type);
    if (state === 'claimed') TipsControl.showById(kinds[type].tip);
    else if (state === 'claimable') {
      const request = { activityNum: this.activityId ?? 0, configId: id, type };
      SocketControl.send(DW_GET_ST_AWARD, request, () => this.#claimed(request, task.award), this);
    } else {
      TipsControl.show(T.QING + task.name);
      if (task.skip) getInstance('PackService').jumpView(task.skip);
    }
  }
  /** The award comes from before the request: the reply has none, and after midnight the task's row can't be found. */
  #claimed({ activityNum, configId, type }: Claim, award: string): void {
    const { claimed } = kinds[type];
    MaterilDataManager.add(award, USEIngotMsg.DW_ADD);
    this.setState(activityNum, { [claimed]: withClaim(this.stateOf(activityNum)?.[claimed], configId) });
    Message.send(MsgCMD.DW_GET_STAWARD);
  }

  // ---- what moves the goals

  /** Takes a report of the task feed. A condition that a stage has moves no daily task. */
  count(condition: number, num: number): void {
    for (const { activityId } of this.countingRuns()) {
      const isOfStages = this.#stages(activityId).some((row) => taskOf(row)?.taskCondition === condition);
      this.#count(isOfStages ? goalKind.stage : goalKind.task, activityId, condition, num);
    }
  }
  #count(type: GoalKind, activityId: number, condition: number, num: number): void {
    const { progress } = kinds[type];
    const before = this.stateOf(activityId)?.[progress] ?? [];
    const after = this.#goals(type, activityId).reduce((counts, row) => {
      const task = taskOf(row);
      const isOver = type === goalKind.stage && this.#isReached(row.id, type, activityId);
      if (!task || isOver || this.isHasGet(row.id, type, activityId)) return counts;
      const [now, next] = [countOf(counts, row.id), progressAfter(countOf(counts, row.id), task, condition, num)];
      return now === next ? counts : withTextCount(counts, row.id, next);
    }, before);
    if (after === before) return;
    this.setState(activityId, { [progress]: after });
    Message.send(MsgCMD.DW_DO_TASK);
  }

  /** At midnight, because each day has other tasks. */
  zeroInit(): void {
    for (const { activityId } of this.countingRuns()) this.setState(activityId, { daysTaskMap: [] });
    Message.send(MsgCMD.DW_ZERO_REFRESH);
  }

  override redHandler(activityId = this.activityId): boolean {
    if (!this.runOf(activityId)) return false;
    return (
      this.canWork(activityId) ||
      this.hasClaimable(goalKind.task, activityId) ||
      this.hasClaimable(goalKind.stage, activityId)
    );
  }
}
register('ActivityDWService', ActivityDWService);

const taskOf = (goal: { taskId: number } | undefined): TaskRow | null =>
  goal ? Table.get('taskConfig', goal.taskId) : null;
