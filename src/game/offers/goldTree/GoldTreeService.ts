/*
 * Turns what a player pays during a run into draws, and lets him use them one at a time. Each
 * run's state holds three numbers: the sum paid, the draws left and the draws used. Payments and
 * the server's reply to a draw change them, then send GOLDTREE_MSG so that the page redraws. The
 * arithmetic is in steps.ts, which gets the numbers and the config rows from here. The list of
 * everybody's draws isn't kept; it goes out with a message of its own.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import type { Replies, Requests, Row } from '../../../schema/types.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { ActivityService } from '../../activity/ActivityService.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { checkCost } from '../../common/cost.ts';
import { drawsFor, nextDraws, stageAt } from './steps.ts';

declare module '../../../core/Message.ts' {
  interface EventData {
    ZHAOCAIJULUSHUAXIN: readonly DrawRecord[];
  }
}

const FEATURE = 258;
const GETAWARD = 31945;
const JILUXINXI = 31946;
const TIP_NO_DRAWS = 239;

export interface DrawRecord {
  /** In ms. */
  time: number;
  award: string;
  name: string;
}

/** Payments earn draws from the gold tree. */
export class GoldTreeService extends ActivityService<Replies[31944]> {
  constructor() {
    super(ActivityCMD.ZHAOCAISHU, 'GoldTreeUi', FEATURE);
  }

  #rows(): readonly Readonly<Row<'goldRecruitConfig'>>[] {
    return Table.getAll('goldRecruitConfig');
  }
  /** Paid during the run, in yuan. */
  getNum(activityId = this.activityId): number {
    return this.stateOf(activityId)?.num ?? 0;
  }
  /** The draws that are left. */
  getGoldRecruitNum(activityId = this.activityId): number {
    return this.stateOf(activityId)?.goldRecruitNum ?? 0;
  }
  getUserBoxNum(activityId = this.activityId): number {
    return this.stateOf(activityId)?.userBoxNum ?? 0;
  }
  /** The row that says what the next draw costs and brings. */
  getData(): Readonly<Row<'goldRecruitConfig'>> | undefined {
    // Before the first draw this is the first row; it is undefined only if the table is empty.
    return stageAt(this.getUserBoxNum(), this.#rows());
  }
  getNumCount(activityId = this.activityId): ReturnType<typeof nextDraws> {
    return nextDraws(this.getNum(activityId), this.#rows());
  }
  override redHandler(activityId = this.activityId): boolean {
    return this.getGoldRecruitNum(activityId) > 0;
  }

  /** A payment counts in every run. */
  addPay(price: number): void {
    for (const { activityId } of this.countingRuns()) {
      const num = this.getNum(activityId) + price;
      // Worked out anew from the whole sum, so that small payments add up. With rows of 1 draw at
      // 6 and 1 at 30, a player who paid 6, used that draw and now pays 24 has earned 2, less 1
      // used: 1 left.
      const goldRecruitNum = Math.max(0, drawsFor(num, this.#rows()) - this.getUserBoxNum(activityId));
      this.setState(activityId, { num, goldRecruitNum });
    }
    Message.send(MsgCMD.GOLDTREE_MSG);
  }

  getAward(): void {
    if (!this.getGoldRecruitNum()) TipsControl.showById(TIP_NO_DRAWS);
    else if (checkCost(this.getData()?.goldcon)) {
      SocketControl.send(GETAWARD, { activityNum: this.activityId ?? 0 }, this.getAwardCall, this);
    }
  }
  getAwardCall({ award, cost }: Replies[typeof GETAWARD], { activityNum }: Requests[typeof GETAWARD]): void {
    MaterilDataManager.add(award, USEIngotMsg.ZHAOCAISHU_ADD);
    MaterilDataManager.sub(cost, USEIngotMsg.ZHAOCAISHU_SUB);
    // The run comes from the request, as the page may show another one by now. Both counts move
    // together: if only the draws left fell, the next payment would give the used draw back.
    this.setState(activityNum, {
      goldRecruitNum: Math.max(0, this.getGoldRecruitNum(activityNum) - 1),
      userBoxNum: this.getUserBoxNum(activityNum) + 1,
    });
    Message.send(MsgCMD.GOLDTREE_MSG);
  }

  /** Asks for what everybody has drawn. */
  jilu(): void {
    SocketControl.sendChoice(JILUXINXI, { activityNum: this.activityId ?? 0 }, this.jiluCall, this);
  }
  jiluCall({ allGoldRecruitRecord }: Replies[typeof JILUXINXI]): void {
    const records = allGoldRecruitRecord.map(({ key, value }) => ({
      time: Number(key),
      award: value?.award ?? '',
      name: value?.name ?? '',
    }));
    // `sort` works in place, but on the array that `map` has just made, so the reply keeps its
    // order.
    Message.send(
      MsgCMD.ZHAOCAIJULUSHUAXIN,
      records.sort((a, b) => b.time - a.time),
    );
  }
}
register('GoldTreeService', GoldTreeService);
