/*
 * Keeps the client's view of the seven-day treasure: signed days, the day's payments, make-up
 * chances and won wheel slots. State is held per run, under its activity id. Payments raise `num`
 * and `canNum`, and the number of spins follows from these and the signed days. `drawAward` uses
 * today's spin first and then the earliest missed day; the server's reply decides the prize and
 * updates the run. Messages tell the views when to redraw.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { idsIn } from '../../../core/parse.ts';
import { getInstance, makeView, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { timer } from '../../../engine/timer.ts';
import type { Replies, Requests } from '../../../schema/types.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { ActivityService } from '../../activity/ActivityService.ts';
import { isClaimed } from '../../activity/tallies.ts';
import { MaterilDataManager, SILENT } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { type Prize, revealPrize, showWon } from '../../common/prize.ts';
import { toRecharge } from '../toRecharge.ts';
import { type Amounts, chancesEarned, toNextChance } from './chances.ts';

/** What a spin has brought. */
export interface Spin {
  /** The wheel's slots whose prizes this spin has won. */
  id: number[];
  prize: Prize;
}

declare module '../../../core/Message.ts' {
  interface EventData {
    QIRIBAOZANG_AWARD: Spin;
  }
}

const FEATURE = 260;
const DRAW_AWARD = 31948;
const GET_FREE = 31949;
const spinType = { today: 1, makeUp: 2 } as const;
/** In ms. */
const BIG_AWARD_DELAY = 500;

/** The seven-day treasure: each day's recharge earns a spin of a wheel, and more of it makes up for missed days. */
export class QiRiBzService extends ActivityService<Replies[31947]> {
  constructor() {
    super(ActivityCMD.QIRIBAOZANG, 'QiRiBzUi', FEATURE);
    TimeUtil.pushZeroPointFunction(this.zero, this);
  }

  zero(): void {
    const runs = this.countingRuns();
    // Only the day's sum and the free award start afresh. Make-up chances and signed days aren't
    // touched, as they outlast the day.
    for (const { activityId } of runs) this.setState(activityId, { num: 0, freeAward: '' });
    if (runs.length) Message.send(MsgCMD.QIRIBAOZANG_MSG);
  }

  get amounts(): Amounts {
    // `sign` is the day's sum that earns today's spin; `step` goes into the reckoning of make-up
    // chances.
    const sign = getInstance('GameConfigControl').getValToNum('seven_days_pay');
    return { sign, step: getInstance('GameConfigControl').getValToNum('seven_days_retroactive') };
  }
  getMaxAward(): string {
    return getInstance('GameConfigControl').getVal('sevendays_big_award');
  }

  // ---- days

  getDayArr(): number[] {
    return Table.getAll('sevendaysAwardConfig').map(({ day }) => day);
  }
  isSigned(day: number, activityId = this.activityId): boolean {
    // Keys are turned into numbers before comparing. A run without state counts as unsigned.
    return this.stateOf(activityId)?.signMsg.some(({ key }) => Number(key) === day) ?? false;
  }
  /** Today's sign-in is still open. */
  isSign(activityId = this.activityId): boolean {
    const today = this.getDay(activityId);
    // A day that the table doesn't list can't be signed, so after the last listed day this is
    // false and only make-up spins remain.
    return this.getDayArr().includes(today) && !this.isSigned(today, activityId);
  }
  /** The missed days, in the order in which they are made up. */
  getBuArr(activityId = this.activityId): number[] {
    // On day 5 with days 1 and 3 signed, this gives 2 and 4. Today is never among them, even while
    // unsigned.
    const missed = this.getDayArr().filter((day) => day < this.getDay(activityId) && !this.isSigned(day, activityId));
    return missed.sort((a, b) => a - b);
  }
  /** The make-up chances that can be used now. */
  getCanBu(activityId = this.activityId): number {
    // Three chances with two missed days give 2, since each chance needs a day to be spent on.
    return Math.min(this.stateOf(activityId)?.canNum ?? 0, this.getBuArr(activityId).length);
  }
  getAwardDraw(slot: number): boolean {
    return isClaimed(this.stateOf()?.awardIdMsg, slot);
  }

  // ---- paying

  getDayMoney(activityId = this.activityId): number {
    return this.stateOf(activityId)?.num ?? 0;
  }
  /** Counts a payment in every run, also one that the player has never looked at. */
  setCanBu({ price }: { price: number }): void {
    for (const { activityId } of this.countingRuns()) {
      const { num = 0, canNum = 0 } = this.stateOf(activityId) ?? {};
      // `num` must still be the sum before this payment, because the chances depend on where the
      // price starts counting.
      const chances = canNum + chancesEarned(num, price, this.amounts);
      // Chances beyond the missed days are dropped, not saved: 1 held and 2 earned with 2 days
      // missed leaves 2. On the first day nothing is missed yet, so none are kept.
      this.setState(activityId, { num: num + price, canNum: Math.min(chances, this.getBuArr(activityId).length) });
    }
    Message.send(MsgCMD.QIRIBAOZANG_MSG);
  }
  /** What is left to pay for one more spin; 0 when no payment would bring one. */
  getNeedPay(): number {
    const paid = this.getDayMoney();
    // If a day's spin takes 30 and 12 is paid, 18 is left. Once that is settled, more payment
    // helps only while some missed day has no chance to cover it.
    if (this.isSign() && paid < this.amounts.sign) return this.amounts.sign - paid;
    return this.getCanBu() < this.getBuArr().length ? toNextChance(paid, this.amounts) : 0;
  }
  /** The spins that the player has now. Until today's is paid for, missed days can't be made up either. */
  getNowNum(activityId = this.activityId): number {
    if (!this.isSign(activityId)) return this.getCanBu(activityId);
    // With two usable chances this is 0 before today's sum is paid and 3 afterwards.
    return this.getDayMoney(activityId) >= this.amounts.sign ? 1 + this.getCanBu(activityId) : 0;
  }
  override redHandler(activityId = this.activityId): boolean {
    return this.canDayAward(activityId) || this.getNowNum(activityId) > 0;
  }

  // ---- the wheel

  drawAward(): void {
    const [missed] = this.getBuArr();
    // Has to come first: past this check an open sign-in is known to be paid for, so the next
    // branch needn't look at the sum again.
    if (this.getNowNum() === 0) this.#explainNoSpin();
    else if (this.isSign()) this.#spin(spinType.today, this.getDay());
    else if (missed) this.#spin(spinType.makeUp, missed);
  }
  #explainNoSpin(): void {
    const needed = this.getNeedPay();
    const content = (this.isSign() ? T.QIRIBZ_LAB1 : T.QIRIBZ_LAB2) + needed + T.RMB_DANWEI;
    // When no payment would bring a spin, a plain tip replaces the panel that leads to recharging.
    if (needed === 0) TipsControl.show(T.QIRIBZ_LAB7);
    else
      getInstance('ViewControl').addSmallPanel(makeView('ArenaTipPanel', { title: T.TISHI, content, yes: toRecharge }));
  }
  #spin(type: number, days: number): void {
    // The run's id travels in the request and comes back to the callback, so the reply updates the
    // run that was spun even if another is selected by then.
    SocketControl.send(DRAW_AWARD, { type, days, activityNum: this.activityId ?? 0 }, this.drawAwardCall, this);
  }
  drawAwardCall(reply: Replies[typeof DRAW_AWARD], { type, activityNum }: Requests[typeof DRAW_AWARD]): void {
    const { award, finalAward, signMsg, awardIdMsg } = reply;
    // Without an award nothing is stored, but the message still lets the view redraw.
    if (!award) {
      Message.send(MsgCMD.QIRIBAOZANG_MSG);
      return;
    }
    // Read before `setState` overwrites it, or the new slots couldn't be told from the old. With
    // slots 1 and 4 drawn and a reply of 1, 4 and 6, `id` is 6 alone.
    const { canNum = 0, awardIdMsg: drawn } = this.stateOf(activityNum) ?? {};
    const id = idsIn(awardIdMsg).filter((slot) => !isClaimed(drawn, slot));
    MaterilDataManager.add(award, USEIngotMsg.QIRIBAOZANG_ADD, SILENT);
    // Only a make-up spin uses up a chance, never going below 0. Today's spin is used up by the
    // signed day in `signMsg`.
    const chances = type === spinType.makeUp ? Math.max(0, canNum - 1) : canNum;
    this.setState(activityNum, { signMsg, awardIdMsg, canNum: chances });
    revealPrize(
      () => this.#show(award, finalAward !== ''),
      (prize) => Message.send(MsgCMD.QIRIBAOZANG_AWARD, { id, prize }),
    );
  }
  #show(award: string, isBig: boolean): void {
    const views = getInstance('ViewControl');
    showWon(award);
    if (!isBig) return;
    // The delay lets the ordinary prize appear first, with the big award's panel following half a
    // second later.
    timer.once(BIG_AWARD_DELAY, views, () => views.addSmallPanel(makeView('MysteryAwardUi', this.getMaxAward())));
  }

  // ---- the free award of each day

  canDayAward(activityId = this.activityId): boolean {
    return this.stateOf(activityId)?.freeAward === '';
  }
  getFree(): void {
    if (this.canDayAward()) SocketControl.send(GET_FREE, { activityNum: this.activityId ?? 0 }, this.getFreeCall, this);
  }
  getFreeCall({ award }: Replies[typeof GET_FREE], { activityNum }: Requests[typeof GET_FREE]): void {
    MaterilDataManager.add(award, USEIngotMsg.QIRIBAOZANG_ADD);
    // Marked only when the reply is in, and before the message, so the award stays open if no
    // answer comes.
    this.setState(activityNum, { freeAward: '1' });
    Message.send(MsgCMD.QIRIBAOZANG_DAY);
  }
}
register('QiRiBzService', QiRiBzService);
