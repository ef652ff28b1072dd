import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { playerData } from '../../../core/playerData.ts';
import { register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { textSetting } from '../../../core/settings.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { MapStringInfo, Replies, Requests, Row, TreasureRecordInfo } from '../../../schema/types.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { ActivityService } from '../../activity/ActivityService.ts';
import { countOf, withTextCount } from '../../activity/tallies.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { checkCost } from '../../common/cost.ts';
import type { Won } from '../../common/prizeRun.ts';

const STATE = 33129;
const RECURIT = 33130;
const AWARD = 33131;
const FEATURE = 246;
const TOO_FEW = 21;
/** How many records of wins are kept, the newest ones. */
const MOST_RECORDS = 50;

export const grades = [1, 2, 3, 4] as const;
export type Grade = (typeof grades)[number];
export type ChosenRow = Readonly<Row<'activityXuyuanAddConfig'>>;

/** One lantern, as a cost. */
export const lanternCost = (): string => textSetting('xuyuan_cost');

/** Lanterns bring prizes and raise four wish values. A full value lets the player pick an award of its grade. */
export class XuYuanDengService extends ActivityService<Omit<Replies[typeof STATE], 'activityId'>> {
  /** The awards that the player is about to pick, and how many more he may. */
  readonly #choice = playerData(() => ({
    selectArr: [] as { awardId: number; awardNum: number }[],
    choiceNum: 0,
  }));

  constructor() {
    super(ActivityCMD.XUYUANDENG, 'XuYuanDeng', FEATURE);
  }
  get choiceNum(): number {
    return this.#choice.choiceNum;
  }

  // ---- the wish values

  getWish(type: number, activityId = this.activityId): number {
    return countOf(this.stateOf(activityId)?.xuyuanValue, type);
  }
  getRankInfoByType(type: number, activityId = this.activityId): Readonly<Row<'activityXuyuanRandConfig'>> | undefined {
    return this.rowsOf('activityXuyuanRandConfig', activityId).find((row) => row.type === type);
  }
  /** How many awards of a grade the player may pick now. */
  getPicks(type: number, activityId = this.activityId): number {
    const needed = this.getRankInfoByType(type, activityId)?.numMax;
    return needed ? Math.floor(this.getWish(type, activityId) / needed) : 0;
  }
  /** The wish values after a reply. Grades that it doesn't name keep theirs. */
  #withValues(activityId: number, values: readonly MapStringInfo[]): MapStringInfo[] {
    const old = this.stateOf(activityId)?.xuyuanValue ?? [];
    return values.reduce((all, { key, value }) => withTextCount(all, Number(key), Number(value)), [...old]);
  }

  getRedByType(type: number, activityId = this.activityId): boolean {
    const rows = this.getAwardXuanArr(type, activityId);
    return this.getPicks(type, activityId) > 0 && rows.some((row) => this.getNumByModel(row, activityId) > 0);
  }
  override redHandler(activityId = this.activityId): boolean {
    return grades.some((type) => this.getRedByType(type, activityId));
  }

  // ---- drawing

  /** All that a lantern may bring, as one award. */
  getAwardArr(): string {
    return this.rowsOf('activityXuyuanConfig')
      .map(({ award }) => award)
      .join('#');
  }
  recruit(takeNum: number): void {
    if (checkCost(lanternCost(), { times: takeNum, tip: TOO_FEW })) {
      SocketControl.send(RECURIT, { activityNum: this.activityId ?? 0, takeNum }, this.recruitCall, this);
    }
  }
  recruitCall(reply: Replies[typeof RECURIT], { activityNum }: Requests[typeof RECURIT]): void {
    MaterilDataManager.add(reply.award, USEIngotMsg.XUYUAN_ADD);
    MaterilDataManager.sub(reply.cost, USEIngotMsg.XUYUAN_SUB);
    this.setState(activityNum, { xuyuanValue: this.#withValues(activityNum, reply.xuyuanValue) });
    Message.send(MsgCMD.XUYANDENG_REFRESH);
  }

  // ---- picking awards

  getAwardXuanArr(type: number, activityId = this.activityId): ChosenRow[] {
    return this.rowsOf('activityXuyuanAddConfig', activityId).filter((row) => row.type === type);
  }
  /** How often an award can still be taken. */
  getNumByModel({ id, num }: ChosenRow, activityId = this.activityId): number {
    return Math.max(0, num - countOf(this.stateOf(activityId)?.xuYuanAward, id));
  }
  /** Begins a choice among the awards of a grade. */
  choose(type: number): void {
    const selectArr = this.getAwardXuanArr(type).map(({ id }) => ({ awardId: id, awardNum: 0 }));
    Object.assign(this.#choice, { selectArr, choiceNum: this.getPicks(type) });
  }
  getSelected({ id }: ChosenRow): number {
    return this.#choice.selectArr.find(({ awardId }) => awardId === id)?.awardNum ?? 0;
  }
  /** `addNum` is 1 or -1. */
  setSelectAward(addNum: number, model: ChosenRow): void {
    const entry = this.#choice.selectArr.find(({ awardId }) => awardId === model.id);
    const left = this.getNumByModel(model);
    const refuse = (words: string): void => TipsControl.show(`${words}！`);
    if (addNum > 0 && this.choiceNum <= 0) refuse(T.XUYUANDENG5);
    else if (addNum > 0 && left === 0) refuse(T.XUYUANDENG6);
    else if (!entry) return;
    else if (addNum < 0 && entry.awardNum === 0) refuse(T.XUYUANDENG7);
    else if (entry.awardNum + addNum > left) refuse(T.XUYUANDENG8);
    else {
      entry.awardNum += addNum;
      this.#choice.choiceNum -= addNum;
      Message.send(MsgCMD.XUYUANDENG_SET_SELECT);
    }
  }
  receiveAward(): void {
    const chosen = this.#choice.selectArr.filter(({ awardNum }) => awardNum > 0);
    const awardId = chosen.map((it) => `${it.awardId}:${it.awardNum}`).join('#');
    if (!awardId) TipsControl.show(`${T.QINGXUANZEJIANGLISHULIANG}!`);
    else SocketControl.send(AWARD, { activityNum: this.activityId ?? 0, awardId }, this.receiveAwardCall, this);
  }
  receiveAwardCall(reply: Replies[typeof AWARD], { activityNum }: Requests[typeof AWARD]): void {
    MaterilDataManager.add(reply.award, USEIngotMsg.XUYUAN_ADD);
    const xuyuanValue = this.#withValues(activityNum, reply.xuyuanValue);
    this.setState(activityNum, { xuYuanAward: reply.xuYuanAward, xuyuanValue });
    Message.send(MsgCMD.XUYANDENG_RECEIVE);
    Message.send(MsgCMD.XUYANDENG_REFRESH);
  }

  // ---- who has won what

  /** The push doesn't say which run it is about. */
  recordRefresh({ list }: Replies[600603]): void {
    for (const { activityId } of this.countingRuns()) {
      const old = this.stateOf(activityId)?.xuYuanTakeOutRecord ?? [];
      this.setState(activityId, { xuYuanTakeOutRecord: [...old, ...list].slice(-MOST_RECORDS) });
    }
    Message.send(MsgCMD.XUYANDENG_REFRESH);
  }
  /** Who has won what, the newest last. */
  recordArr(): Won[] {
    return (this.stateOf()?.xuYuanTakeOutRecord ?? []).map(wonBy);
  }
}
register('XuYuanDengService', XuYuanDengService);

/** Type 0 is a prize of a lantern, the others are picked awards of that grade. */
function wonBy({ name, awardId, type }: TreasureRecordInfo): Won {
  const table = type === 0 ? 'activityXuyuanConfig' : 'activityXuyuanAddConfig';
  const grade = T.XUYUANDENG_GRADES[type - 1];
  const words = grade ? T.TONGGUO + grade + T.XUYUANDENGHUODE : T.XUYUANDENG_DREW;
  return { name, award: Table.get(table, awardId)?.award, isCounted: true, words };
}
