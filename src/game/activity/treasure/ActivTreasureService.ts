/*
 * Runs the treasure lottery for the player: it asks for the state, draws, claims awards for points
 * and tasks, and keeps the records of past draws. Requests carry the activity's number, and each
 * reply is stored under that number, not under the activity that is current when it arrives. The
 * handlers store first and send their message last, because views read the new values from here
 * once they hear it. The service also listens for news of other players' wins and announces the
 * big ones.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message, type Received } from '../../../core/Message.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, makeView, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Replies, Requests, Row, TreasureRecordInfo, TreasureRecordMapInfo } from '../../../schema/types.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { type ClaimState, claimState } from '../../common/claimState.ts';
import { checkCost } from '../../common/cost.ts';
import { whileHere } from '../../common/whileHere.ts';
import { isClaimed } from '../tallies.ts';
import { DrawTaskService } from '../tasks/DrawTaskService.ts';
import { announceTreasure } from './notice.ts';

/**
 * The state of the lottery together with that of its tasks; TASK_GET_MSG asks for the tasks alone.
 */
const GET_MSG = 31922;
const LUCK_DRAW = 31920;
const GET_RECORD = 31921;
const TASK_GET_MSG = 31923;
/** Claims awards for points and for tasks. */
const DRAW_AWARD = 31926;
const TIP_TOO_FEW = 21;
/**
 * Goes out as `type` with DRAW_AWARD and tells the two kinds of claim apart, as a row of points
 * and a task may have the same id.
 */
const claimKind = { points: 1, task: 2 } as const;
/**
 * Goes out as `type` of a draw, and also decides which of the two costs is checked.
 */
export const drawKind = { one: 1, ten: 2 } as const;
export type DrawKind = (typeof drawKind)[keyof typeof drawKind];

export type PrizeRow = Readonly<Row<'activityTreasureConfig'>>;
export type PointAwardRow = Readonly<Row<'activityTreasureAwardConfig'>>;
export interface DrawRecord {
  name: string;
  /** The row of the prize. */
  id: number;
  time: number;
}
/**
 * The part of a request that the reply handlers read: the activity that the answer belongs to.
 */
type About = { activityNum: number };

/** The treasure lottery: draws fill a luck meter and earn points, and points and tasks pay awards. */
export class ActivTreasureService extends DrawTaskService<Replies[typeof GET_MSG]> {
  readonly taskTitle = T.TREASURE_TASKS;
  protected readonly taskTable = 'activityTreasureTaskConfig';
  readonly #records = playerData(() => ({ own: [] as DrawRecord[], server: [] as DrawRecord[] }));

  constructor() {
    super(ActivityCMD.TREASURE, 'ActivTreasure', 221);
    // The news arrives in recvMsg below.
    Message.add(MsgCMD.DRAW_NEWS, this);
    TimeUtil.pushZeroPointFunction(this.pushZeroPointFunction, this);
  }

  getMsg(): void {
    if (this.activityId) SocketControl.fetch(GET_MSG, this.msgCall, this, { activityNum: this.activityId });
  }
  /**
   * Handles the whole state. The same reply also holds the tasks, so it is passed on to
   * taskMsgCall, and one fetch thus leads to two messages: first the one for the tasks, then
   * ACTIV_TREA_GETMSG, when everything is stored.
   */
  msgCall(reply: Replies[typeof GET_MSG], request: About): void {
    const { treasureLuck, integral, integralAward } = reply;
    this.setState(request.activityNum, { treasureLuck, integral, integralAward });
    this.taskMsgCall(reply, request);
    Message.send(MsgCMD.ACTIV_TREA_GETMSG);
  }
  /** The server may begin the tasks anew with the day. */
  pushZeroPointFunction(): void {
    // Asks for every running activity, since more than the current one may have tasks.
    this.fetchEach(GET_MSG, this.msgCall, this.runningIds());
  }

  /**
   * Passes the activity on to each check, so the red dot is right for an activity other than the
   * current one too.
   */
  override redHandler(activityId = this.activityId): boolean {
    const hasPointAward = this.getIntrgralArr(activityId).some((row) => this.intrgralRed(row, activityId));
    return hasPointAward || this.getTaskRed(activityId);
  }

  // ---- drawing

  /** The draw item, and what one and ten draws cost. */
  getCostProp(): { cost: string; oneCost: string; tenCost: string } {
    const settings = getInstance('GameConfigControl');
    return {
      cost: settings.getVal('treasure_cost'),
      oneCost: settings.getVal('treasure_one_cost'),
      tenCost: settings.getVal('treasure_ten_cost'),
    };
  }
  /**
   * Sends nothing without an activity or when checkCost refuses the price of this kind of draw.
   */
  luckDraw(type: DrawKind): void {
    const { oneCost, tenCost } = this.getCostProp();
    if (!this.activityId || !checkCost(type === drawKind.one ? oneCost : tenCost, { tip: TIP_TOO_FEW })) return;
    SocketControl.send(LUCK_DRAW, { type, activityNum: this.activityId }, this.luckCall, this);
  }
  /**
   * Books the cost that the reply names, not the one from the settings. Only luck and points are
   * stored here; the claimed awards and the tasks are left as they were.
   */
  luckCall({ award, cost, treasureLuck, integral }: Replies[typeof LUCK_DRAW], { activityNum }: About): void {
    MaterilDataManager.add(award, USEIngotMsg.ACTIV_TREA_LUCK_ADD, 1, false);
    MaterilDataManager.sub(cost, USEIngotMsg.ACTIV_TREA_LUCK_SUB);
    this.setState(activityNum, { treasureLuck, integral });
    Message.send(MsgCMD.ACTIV_TREA_LUCK);
  }

  /**
   * Zero until the state has arrived.
   */
  getLuckNum(): number {
    return this.stateOf()?.treasureLuck ?? 0;
  }
  /** The luck at which the grand prize is certain. */
  getMaxLuck(): number {
    return getInstance('GameConfigControl').getValToNum('treasure_lucky');
  }
  /** The prizes of the main page, as one award. */
  getShowAward(): string {
    // Joins the awards with `#`, the sign between the elements of an award, so that one list can
    // show them together.
    const shown = this.rowsOf('activityTreasureConfig').filter(({ isShow }) => isShow > 0);
    return shown.map(({ award }) => award).join('#');
  }
  getLookArr(): PrizeRow[] {
    return this.rowsOf('activityTreasureConfig').filter(({ showRecruit }) => showRecruit > 0);
  }

  // ---- what was drawn

  getRecord(): void {
    if (this.activityId)
      SocketControl.sendChoice(GET_RECORD, { activityNum: this.activityId }, whileHere(this.recordCall), this);
  }
  /**
   * Stores both lists before it opens the panel, so that they are there when the panel reads them.
   */
  recordCall({ userTakeOutRecord, takeOutRecordAll }: Replies[typeof GET_RECORD]): void {
    this.#records.own = latestFirst(userTakeOutRecord);
    this.#records.server = latestFirst(takeOutRecordAll);
    getInstance('ViewControl').addSmallPanel(makeView('ActivTreaRecord'));
  }
  getOwnRecord(): readonly DrawRecord[] {
    return this.#records.own;
  }
  getFunRecord(): readonly DrawRecord[] {
    return this.#records.server;
  }

  recvMsg(...[cmd, data]: Received): void {
    if (cmd === MsgCMD.DRAW_NEWS) this.luckNotice(data);
  }
  /**
   * Announces a big win, also to players who haven't unlocked the lottery. News with a `type` comes from the treasure
   * hunts, whose prizes have the same numbers.
   */
  luckNotice({ name, awardId, type }: TreasureRecordInfo): void {
    if (type) return;
    // Looks through the running activities for one whose table has the prize. The return after the
    // first match keeps a win from being announced twice, and a prize that no table knows is
    // passed over.
    for (const activityId of this.runningIds()) {
      const prize = this.rowsOf('activityTreasureConfig', activityId).find(({ id }) => id === awardId);
      if (!prize) continue;
      announceTreasure(name, prize.award, activityId);
      return;
    }
  }

  // ---- awards for points

  getIntrgral(activityId = this.activityId): number {
    return this.stateOf(activityId)?.integral ?? 0;
  }
  getIntrgralArr(activityId = this.activityId): readonly PointAwardRow[] {
    return this.rowsOf('activityTreasureAwardConfig', activityId);
  }
  /** The points at which the bar is full. */
  getMaxNum(): number {
    // The 1 keeps the result usable as a divisor: without rows, Math.max would otherwise give
    // -Infinity. Awards at 100, 300 and 1000 points give 1000.
    return Math.max(1, ...this.getIntrgralArr().map(({ num }) => num));
  }
  getIntIsDraw(id: number, activityId = this.activityId): boolean {
    return isClaimed(this.stateOf(activityId)?.integralAward, id);
  }
  /**
   * Judges the row for the current activity only. With 300 points, an unclaimed award at 200 has
   * been reached, while one at 500 has not.
   */
  stateOfPoints(row: PointAwardRow): ClaimState {
    return claimState(this.getIntrgral() >= row.num, this.getIntIsDraw(row.id));
  }
  /**
   * The same two conditions as in stateOfPoints, but for whichever activity is asked about; the
   * red dot and the check before a claim both rest on it.
   */
  intrgralRed({ id, num }: PointAwardRow, activityId = this.activityId): boolean {
    return this.getIntrgral(activityId) >= num && !this.getIntIsDraw(id, activityId);
  }
  drawIntAward(row: PointAwardRow): void {
    // A tap on an award that is out of reach or already claimed sends nothing.
    if (this.intrgralRed(row))
      SocketControl.send(DRAW_AWARD, this.#claimOf(row, claimKind.points), this.drawIntCall, this);
  }
  /**
   * Points and claimed awards are replaced by what the reply holds, not worked out here.
   */
  drawIntCall({ integral, integralAward, award }: Replies[typeof DRAW_AWARD], { activityNum }: About): void {
    MaterilDataManager.add(award, USEIngotMsg.ACTIV_TREA_INT_ADD);
    this.setState(activityNum, { integral, integralAward });
    Message.send(MsgCMD.ACTIV_TREA_INT_AWARD);
  }
  #claimOf({ id }: { id: number }, type: number): Requests[typeof DRAW_AWARD] {
    return { configId: id, type, activityNum: this.activityId ?? 0 };
  }

  // ---- tasks

  taskGetMsg(): void {
    if (this.activityId) SocketControl.fetch(TASK_GET_MSG, this.taskMsgCall, this, { activityNum: this.activityId });
  }
  /**
   * Serves two requests, as the replies to GET_MSG and TASK_GET_MSG both hold the two task fields.
   */
  taskMsgCall({ taskMap, taskAward }: Replies[typeof TASK_GET_MSG], { activityNum }: About): void {
    this.setState(activityNum, { taskMap, taskAward });
    Message.send(MsgCMD.ACTIV_TREA_TASK_GETMSG);
  }
  protected claimTask(id: number): void {
    SocketControl.send(DRAW_AWARD, this.#claimOf({ id }, claimKind.task), this.taskCall, this);
  }
  /**
   * Stores only the claimed tasks. A reply to DRAW_AWARD for points goes to drawIntCall instead,
   * so each kind updates its own part of the state.
   */
  taskCall({ taskAward, award }: Replies[typeof DRAW_AWARD], { activityNum }: About): void {
    MaterilDataManager.add(award, USEIngotMsg.ACTIV_TREA_TASK_ADD);
    this.setState(activityNum, { taskAward });
    Message.send(MsgCMD.ACTIV_TREA_TASK);
  }
}
register('ActivTreasureService', ActivTreasureService);

/**
 * Turns the entries of a reply into records, the newest first. An entry's key is its time as text,
 * hence the Number; entries without a value are dropped by the empty array. The sort works on the
 * new array that flatMap makes, so the reply keeps its order.
 */
const latestFirst = (entries: readonly TreasureRecordMapInfo[]): DrawRecord[] =>
  entries
    .flatMap(({ key, value }) => (value ? { name: value.name, id: value.awardId, time: Number(key) } : []))
    .sort((one, other) => other.time - one.time);
