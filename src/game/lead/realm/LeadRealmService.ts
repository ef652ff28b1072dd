import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { idsIn, ParseData1, ParseData3 } from '../../../core/parse.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Replies, Requests, Row } from '../../../schema/types.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { TaskDataMsg } from '../../common/conditions.ts';
import { canPay, checkCost } from '../../common/cost.ts';
import { TaskOkTip, taskKind } from '../../task/TaskOkTip.ts';
import { type AttributeColumns, columnsOf } from '../actor/columns.ts';
import { leadFeature } from '../features.ts';
import { refreshLeadRed } from '../refresh.ts';
import { TIP } from '../tips.ts';
import { RealmTasks, type TaskRow } from './RealmTasks.ts';

declare module '../../../core/Message.ts' {
  interface EventData {
    LEAD_REALM_MSG: boolean;
    LEAD_REALM_RUSH_TASK: number;
    LEAD_REALM_DRAW_AWARD: number;
  }
}

export type RealmRow = Readonly<Row<'leadingRealmConfig'>>;
export type RealmAwardRow = Readonly<Row<'leadingRealmAwardConfig'>>;
export type SubRealmRow = Readonly<Row<'leadingRealmAffiliateConfig'>>;

/** The lead's realm: its tasks, its awards, and the breakthrough to the next realm. */
export class LeadRealmService extends RealmTasks {
  readonly LEAD_BREAK = 30302;
  readonly LEAD_DRAW = 30303;
  readonly LEAD_TASK = 30802;

  realmLv = 1;
  /** The ids of the claimed awards. */
  drawIdArr: number[] = [];
  /** A breakthrough was made, but is only announced when its animation has ended. */
  #isBreaking = false;

  getMsg(): void {
    Message.send(MsgCMD.LEAD_REALM_MSG, true);
  }
  getMsgCall({ realmAward, realmTaskList }: Replies[1000290]): void {
    if (realmAward) this.drawIdArr = idsIn(realmAward);
    this.handleTask(realmTaskList);
    Message.send(MsgCMD.LEAD_REALM_MSG, true);
    Message.send(MsgCMD.RUSH_LEAD_RED);
  }

  // ---- the realms

  getRealmLv(): number {
    return this.realmLv;
  }
  setRealmLv(level: number): void {
    this.realmLv = level;
  }
  /** The player's realm, or the one that is so many levels higher. */
  getConfig(delta = 0): RealmRow | null {
    return this.getConfigByLv(this.realmLv + delta);
  }
  getConfigByLv(lv: number): RealmRow | null {
    return Table.findArrByObj('leadingRealmConfig', { lv })[0] ?? null;
  }
  /** The player's realm; undefined if it is the last one. */
  getRowToLeave(): RealmRow | undefined {
    const row = this.getConfig();
    return row && row.nextId !== -1 ? row : undefined;
  }
  getSonConfig(): SubRealmRow[] {
    return ParseData1(this.getConfig()?.realm1, ':').flatMap(
      (id) => Table.get('leadingRealmAffiliateConfig', id) ?? [],
    );
  }
  getAttData(): AttributeColumns {
    return columnsOf(this.getConfig() ?? {});
  }
  /** The attributes and names of the player's realm and of the one before, for the pop-up after a breakthrough. */
  getBreakAtt(): Record<'att' | 'oldAtt' | 'name' | 'oldName', string> {
    const [row, old] = [this.getConfig(), this.getConfig(-1)];
    const attOf = (it: RealmRow | null) => [it?.hp ?? 0, it?.atk ?? 0, it?.sp ?? 0].join('\n');
    const nameOf = (it: RealmRow | null) => it?.realmName ?? T.NOT_OPEN;
    return { att: attOf(row), oldAtt: attOf(old), name: nameOf(row), oldName: nameOf(old) };
  }

  // ---- tasks

  getTaskData(): TaskRow[] {
    return ParseData1(this.getConfig()?.task, ':').flatMap((id) => Table.get('taskConfig', id) ?? []);
  }
  getTaskSpeed(): { speed: number; maxNum: number } {
    const rows = this.getTaskData();
    return { speed: rows.filter((row) => this.isDone(row)).length, maxNum: rows.length };
  }

  /** Something that tasks count has happened. A task that it completes is announced, unless `isTip` is false. */
  override setTaskSpeed(condition: number, amount: number, isTip = true): void {
    super.setTaskSpeed(condition, amount);
    if (isTip) this.addTaskOverTip(condition);
    else Message.send(MsgCMD.RUSH_LEAD_RED);
  }
  /** The tasks of a condition that are complete and have not been announced. */
  #unannounced(condition: number): TaskRow[] {
    return this.getTaskData().filter(
      (row) => row.taskCondition === condition && !this.overTaskArr.includes(row.id) && this.#isClaimable(row),
    );
  }
  /** Marks tasks as announced that were complete before the login. */
  overlook(condition: number): void {
    this.overTaskArr.push(...this.#unannounced(condition).map(({ id }) => id));
  }
  /** Redraws all tasks of a condition, and announces one that is complete now. */
  addTaskOverTip(condition: number): void {
    for (const { id, taskCondition } of this.getTaskData()) {
      if (taskCondition === condition) Message.send(MsgCMD.LEAD_REALM_RUSH_TASK, id);
    }
    if (!this.getRowToLeave() || !getInstance('LeadRealmControl').isCanOpen()) return;
    const [task] = this.#unannounced(condition);
    if (!task) return;
    this.overTaskArr.push(task.id);
    TaskOkTip.refresh(taskKind.realm, task.name);
    Message.send(MsgCMD.RUSH_REALM_RED);
    refreshLeadRed();
  }
  #isClaimable({ id }: TaskRow): boolean {
    return !this.getTaskStage(id) && this.getTaskRedPoint(id);
  }

  overTask(row: TaskRow): void {
    if (!this.#isClaimable(row)) {
      Message.send(MsgCMD.LEAD_REALM_RUSH_TASK, row.id);
      return;
    }
    SocketControl.send(this.LEAD_TASK, { taskId: row.id }, this.overTaskCall, this);
  }
  overTaskCall({ award }: Replies[30802], { taskId }: Requests[30802]): void {
    MaterilDataManager.add(award, USEIngotMsg.REALM_TASK_ADD);
    this.realmTask.push(taskId);
    Message.send(MsgCMD.LEAD_REALM_RUSH_TASK, taskId);
    Message.send(MsgCMD.RUSH_REALM_RED);
    refreshLeadRed();
    getInstance('PlotGuideService').changeSpeed(1);
  }

  // ---- awards

  getAwardData(): readonly RealmAwardRow[] {
    return Table.getAll('leadingRealmAwardConfig');
  }
  getAwardStage(id: number): boolean {
    return this.drawIdArr.includes(id);
  }
  getAwardRedPoint(id: number, lv: number): boolean {
    return lv <= this.realmLv && !this.getAwardStage(id);
  }
  /** The first award that isn't claimed yet. */
  getLeadDataByLv(): RealmAwardRow | undefined {
    return this.getAwardData().find(({ id }) => !this.getAwardStage(id));
  }
  /** The award to which the list scrolls when it opens: the first claimable one, or else the last claimed one. */
  getAwardPos(): number {
    if (!this.drawIdArr.length) return 0;
    const reached = this.getAwardData().filter(({ lv }) => lv <= this.realmLv);
    const first = reached.findIndex(({ id }) => !this.getAwardStage(id));
    return first < 0 ? this.drawIdArr.length - 1 : first;
  }

  drwaAward({ id, lv }: RealmAwardRow): void {
    if (this.getAwardRedPoint(id, lv)) SocketControl.send(this.LEAD_DRAW, { realmId: id }, this.awardCall, this);
    else Message.send(MsgCMD.LEAD_REALM_DRAW_AWARD, id);
  }
  awardCall({ award, realmAward }: Replies[30303], { realmId }: Requests[30303]): void {
    MaterilDataManager.add(award, USEIngotMsg.REALM_AWARD_ADD);
    if (realmAward) this.drawIdArr = idsIn(realmAward);
    Message.send(MsgCMD.LEAD_REALM_DRAW_AWARD, realmId);
    Message.send(MsgCMD.RUSH_REALM_RED);
    refreshLeadRed();
  }

  // ---- the breakthrough

  realmBreak(): void {
    const row = this.getRowToLeave();
    if (!row || this.#isBreaking) return;
    if (!this.#areTasksClaimed()) TipsControl.showById(TIP.realmTasksOpen);
    else if (checkCost(row.cost, { tip: TIP.tooFew })) {
      SocketControl.send(this.LEAD_BREAK, {}, this.breakCall, this);
    }
  }
  #areTasksClaimed(): boolean {
    return this.getTaskData().every(({ id }) => this.getTaskStage(id));
  }
  breakCall({ cost, userRealm, realmTaskList }: Replies[30302]): void {
    MaterilDataManager.sub(cost, USEIngotMsg.REALM_BREAK_SUB);
    this.setRealmLv(userRealm);
    this.handleTask(realmTaskList);
    this.#isBreaking = true;
    Message.send(MsgCMD.LEADREALTUPOSUCCESSPLAY);
    if (!getInstance('LeadRealmControl').view?.isOpened) this.upDateTask();
  }
  /** Announces the new realm to the game, when the animation is over or if the realm's screen isn't open. */
  upDateTask(): void {
    if (!this.#isBreaking) return;
    this.#isBreaking = false;
    Message.send(MsgCMD.LEAD_REALM_MSG, false);
    Message.send(MsgCMD.REALM_BREAK_SUCCESS);
    refreshLeadRed();
    getInstance('PowerUtil').refreshPower();
    getInstance('LeadingRoleService').refreshInfo();
    getInstance('TaskDataManger').isSucceed(TaskDataMsg.STATE_LV, 1);
  }

  // ---- red dots

  /** Checks only the first thing of the cost, which the screen shows. If another one is lacking, the button says so. */
  getBreakRedPoint(): boolean {
    const row = this.getRowToLeave();
    return row !== undefined && this.#areTasksClaimed() && canPay(ParseData3(row.cost)[0]);
  }
  getRedPoint(): boolean {
    if (!getInstance('LeadRealmControl').isCanOpen()) return false;
    if (this.getBreakRedPoint() || this.getAwardData().some(({ id, lv }) => this.getAwardRedPoint(id, lv))) return true;
    if (!this.getRowToLeave()) return false;
    const pass = getInstance('JingJieOrderService');
    return this.getTaskData().some((row) => this.#isClaimable(row)) || pass.jjOrderRed() || pass.jjOrderRed1();
  }
}
register('LeadRealmService', LeadRealmService);

export class LeadRealmControl extends BaseControl {
  constructor() {
    super('LeadRealm', leadFeature.realm);
  }
}
register('LeadRealmControl', LeadRealmControl);
