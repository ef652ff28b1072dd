import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance, makeView, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { ActivityTtInfo, Replies, Requests, Row } from '../../../schema/types.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { ActivityService } from '../../activity/ActivityService.ts';
import { MaterilDataManager, SILENT } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import type { Win, Wins } from '../../common/DrawLog.ts';
import { type Prize, revealAward } from '../../common/prize.ts';
import { toRecharge } from '../../recharge/toRecharge.ts';
import { nextSpins, spinsEarned, type Threshold } from './spins.ts';

declare module '../../../core/Message.ts' {
  interface EventData {
    LUCKYGUY_AWARD: Spin & { prize: Prize };
    LUCKYGUY_RECORD: Wins;
  }
}

const FEATURE = 251;
const GETMSG = 33118;
const SPIN = 33119;
const RECORD = 33120;
const TIP_NO_SPINS = 273;

export type Spin = Replies[typeof SPIN];
type WheelPrize = Readonly<Row<'activityTtAwardConfig'>>;
type About = { activityNum: number };

/** Payments earn spins of a wheel with two rings: one says the prize, the other by how much it is multiplied. */
export class LuckyGuyService extends ActivityService<Replies[typeof GETMSG]> {
  constructor() {
    super(ActivityCMD.LUCKYWHEEL, 'LuckyGuyUi', FEATURE);
  }

  // ---- what the server says

  getMsg(): void {
    if (this.activityId) SocketControl.fetch(GETMSG, this.getMsgCall, this, { activityNum: this.activityId });
  }
  getMsgCall({ num, turntbleNum, costNum }: Replies[typeof GETMSG], { activityNum }: About): void {
    this.setState(activityNum, { num, turntbleNum, costNum });
    Message.send(MsgCMD.LUCKYGUY_MSG);
  }

  // ---- what payments earn

  /** Paid during the run, in yuan. */
  getMoney(activityId = this.activityId): number {
    return this.stateOf(activityId)?.num ?? 0;
  }
  /** The spins that are left. */
  getTurns(activityId = this.activityId): number {
    return Math.max(0, this.stateOf(activityId)?.turntbleNum ?? 0);
  }
  getNextCount(): Threshold | undefined {
    return nextSpins(this.getMoney(), Table.getAll('activityTtConfig'));
  }
  /** A payment counts in every run, also before the player has unlocked the wheel. */
  buyOkHandler(price: number): void {
    for (const activityId of this.runningIds()) {
      const before = this.getMoney(activityId);
      const num = before + price;
      const earned = spinsEarned(before, num, Table.getAll('activityTtConfig'));
      this.setState(activityId, { num, turntbleNum: this.getTurns(activityId) + earned });
    }
    Message.send(MsgCMD.LUCKYGUY_MSG);
  }
  override redHandler(activityId = this.activityId): boolean {
    return this.getTurns(activityId) > 0;
  }

  // ---- the wheel

  /** The prizes of the next spin, in the order of the segments. */
  getAwardByVersion(): WheelPrize[] {
    const used = this.stateOf()?.costNum ?? 0;
    return this.rowsOf('activityTtAwardConfig').filter(({ min, max }) => min <= used + 1 && max > used);
  }

  receiveAward(): void {
    if (this.hasEnded()) return;
    if (this.getTurns()) {
      SocketControl.send(SPIN, { activityNum: this.activityId ?? 0 }, this.receiveAwardCall, this);
    } else if (this.getNextCount()) {
      const question = { title: T.TISHI, content: T.LUCKYGUY_0, yes: toRecharge };
      getInstance('ViewControl').addSmallPanel(makeView('ArenaTipPanel', question));
    } else TipsControl.showById(TIP_NO_SPINS);
  }
  /** The prize is credited at once; the wheel only shows it. */
  receiveAwardCall(spin: Spin, { activityNum }: Requests[typeof SPIN]): void {
    MaterilDataManager.add(spin.finalAward, USEIngotMsg.LUCKYGUY_ADD, SILENT);
    this.setState(activityNum, { turntbleNum: spin.turntbleNum, costNum: spin.costNum });
    revealAward(spin.finalAward, (prize) => Message.send(MsgCMD.LUCKYGUY_AWARD, { ...spin, prize }));
  }

  // ---- who has won what

  record(): void {
    SocketControl.sendChoice(RECORD, { activityNum: this.activityId ?? 0 }, this.setRecord, this);
  }
  setRecord({ allTurntableRecord, turntableRecord }: Replies[typeof RECORD]): void {
    Message.send(MsgCMD.LUCKYGUY_RECORD, { all: winsOf(allTurntableRecord), own: winsOf(turntableRecord) });
  }
}
register('LuckyGuyService', LuckyGuyService);

/** The wins of these records. Those whose prize the table no longer has are left out. */
const winsOf = (records: readonly ActivityTtInfo[]): Win[] =>
  records.flatMap(({ name, awardId, add }) => {
    const row = Table.get('activityTtAwardConfig', awardId);
    return row ? [{ userName: name, award: row.award, factor: add }] : [];
  });
