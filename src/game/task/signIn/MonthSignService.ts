/*
 * Keeps two numbers, the count of sign-ins and the time of the last one, and works out from them
 * and the current date what the month's board shows. The login message and the reply to a sign-in
 * both go through `init`, which overwrites the pair and announces the change, so nothing is
 * counted up locally. Midnight makes the same announcement without touching the pair, because a
 * new day alone can change the answers.
 */
import { daysInMonth, monthOf } from '../../../core/calendar.ts';
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { ParseData1 } from '../../../core/parse.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import type { Replies, Row } from '../../../schema/types.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { type ClaimState, claimState } from '../../common/claimState.ts';

const SIGN = 31802;

export interface SignDay extends Readonly<Row<'activitySignConfig'>> {
  /** The cell's place on the board, from 1. */
  day: number;
}

/** One sign-in a day moves the player one cell along the month's board. */
export class MonthSignService extends BaseControl {
  readonly #state = playerData(() => ({ count: 0, lastTime: 0 }));

  constructor() {
    super('MonthSignUi');
    TimeUtil.pushZeroPointFunction(this.#changed, this);
  }

  /** Ours: the form "sign-ins:time of the last one", in ms; empty before the first. */
  init(monthSignMsg: string): void {
    const [count = 0, lastTime = 0] = ParseData1(monthSignMsg, ':');
    Object.assign(this.#state, { count, lastTime });
    this.#changed();
  }
  #changed(): void {
    Message.send(MsgCMD.MONTH_SIGN);
    getInstance('ActivityControl').refreshRed(ActivityCMD.QIAN_DAO);
  }

  /** How many days this month has. */
  getAllDay(): number {
    return daysInMonth(TimeUtil.now());
  }
  getDays(): SignDay[] {
    const rows = Table.getAll('activitySignConfig').slice(0, this.getAllDay());
    return rows.map((row, i) => ({ ...row, day: i + 1 }));
  }
  /** Sign-ins of this month. */
  get signed(): number {
    const { count, lastTime } = this.#state;
    // The stored count isn't cleared when a month ends; it just stops applying. With 7 sign-ins,
    // the last of them in March, April reads 0 and starts again at cell 1.
    return monthOf(lastTime) === monthOf(TimeUtil.now()) ? count : 0;
  }
  canSign(): boolean {
    // The shorter of table and month ends the board: with 31 rows in a month of 30 days, the 30th
    // sign-in is the last.
    const days = Math.min(Table.getAll('activitySignConfig').length, this.getAllDay());
    return !TimeUtil.isSameDay(this.#state.lastTime) && this.signed < days;
  }
  stateOf(day: number): ClaimState {
    // After 4 sign-ins, cells 1 to 4 are claimed, and cell 5 is claimable only while today's
    // sign-in is still open.
    return claimState(day === this.signed + 1 && this.canSign(), day <= this.signed);
  }
  override redHandler(): boolean {
    return this.canSign();
  }

  sign(): void {
    if (this.canSign()) SocketControl.send(SIGN, {}, this.signCall, this);
  }
  signCall({ award, monthSignMsg }: Replies[typeof SIGN]): void {
    MaterilDataManager.add(award, USEIngotMsg.MONTH_SIGN);
    this.init(monthSignMsg);
  }
}
register('MonthSignService', MonthSignService);
