/*
 * Keeps, for each month card, the sum paid towards it and the card's start, and derives from these
 * whether it is active, how many days remain and whether today's award is still open. A server
 * push replaces both records, while payments add to the sums and start a card once its price is
 * reached. Each of these changes ends in one shared step, which drops ended cards before it tells
 * the views and the red marks. The daily award is requested from the server, and the reply marks
 * it as taken.
 */
import { DAY } from '../../../core/calendar.ts';
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Replies, Requests, Row, UserCardInfo } from '../../../schema/types.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { TaskDataMsg } from '../../common/conditions.ts';
import { purchaseKind } from '../../task/growthPath/QianLongLiyingService.ts';
import { ingotsIn } from '../ingotsIn.ts';
import { activationSettings, CARD_DAYS, type CardType, cardType, cardTypes } from './cardType.ts';

declare module '../../../core/Message.ts' {
  interface EventData {
    MONTHCARD_REC: number;
  }
}

const FEATURE = 208;
const RECEIVE = 31815;

/** The two month cards. The server tells their state at login; from then on the client activates them itself. */
export class MonthCardService extends BaseControl {
  readonly #state = playerData(() => ({
    cards: new Map<number, UserCardInfo>(),
    /** What was paid towards each card, up to its amount. */
    paid: new Map<number, number>(),
    wasOpened: false,
  }));

  constructor() {
    super('MonthCardUi', FEATURE);
    // The days left shrink at the zero point without any message, so the state must be worked
    // through again then.
    TimeUtil.pushZeroPointFunction(this.#changed, this);
  }

  getMsgCall({ card, typeNum }: Replies[1000220]): void {
    // Both maps are replaced, not merged, so whatever the push leaves out is forgotten.
    this.#state.cards = new Map(card.map((it) => [it.cardType, it]));
    this.#state.paid = new Map(typeNum.map(({ id, num }) => [id, num]));
    this.#changed();
  }
  #changed(): void {
    // Must come first, so that whoever handles the message or the red marks finds ended cards
    // gone.
    this.#dropLapsed();
    Message.send(MsgCMD.MONTHCARD_MSG);
    // The VIP's daily award depends on the supreme card.
    for (const activity of [ActivityCMD.MONTHCARD, ActivityCMD.VIP])
      getInstance('ActivityControl').refreshRed(activity);
    // What follows runs on every change while the supreme card is active, not just at the moment
    // of activation.
    if (!this.isActivate(cardType.supreme)) return;
    getInstance('QianLongLiyingService').setIsGetCard(true, purchaseKind.monthCard);
    getInstance('TaskDataManger').isSucceed(TaskDataMsg.JIHUOZHAOJIYUEKA, 1);
  }
  #dropLapsed(): void {
    const { cards, paid } = this.#state;
    // daysLeft is also 0 where no card exists, so without the has() check a full sum with no card
    // would be deleted too.
    for (const type of cardTypes.filter((it) => cards.has(it) && this.daysLeft(it) === 0)) {
      cards.delete(type);
      // An amount below the price was paid after the card had ended, towards the next one, so it stays.
      if (this.#isPaid(type)) paid.delete(type);
    }
  }

  // ---- one card

  rowOf(type: CardType): Readonly<Row<'activityCardConfig'>> | undefined {
    return Table.findArrByObj('activityCardConfig', { type })[0];
  }
  getCardMoney(type: CardType): number {
    return this.#state.paid.get(type) ?? 0;
  }
  /** Today included. */
  daysLeft(type: CardType): number {
    const card = this.#state.cards.get(type);
    // The starting day counts as day 1. If CARD_DAYS were 30, day 1 would give 30 + 1 - 1 = 30,
    // day 30 would give 1, and from day 31 on it stays at 0.
    return card ? Math.max(0, CARD_DAYS + 1 - TimeUtil.getDayByTime(card.startTime)) : 0;
  }
  isActivate(type: CardType): boolean {
    return this.daysLeft(type) > 0 && this.#isPaid(type);
  }
  #isPaid(type: CardType): boolean {
    // A type without a row gets an infinite price, so it never counts as paid.
    return this.getCardMoney(type) >= (this.rowOf(type)?.num ?? Number.POSITIVE_INFINITY);
  }
  isRecToDay(type: CardType): boolean {
    const last = this.#state.cards.get(type)?.lastGetAwardTime ?? 0;
    // A card never claimed has 0 here and can be claimed. A time ahead of the present clock blocks
    // the claim.
    return this.isActivate(type) && last < TimeUtil.now() && !TimeUtil.isSameDay(last);
  }
  activationAward(type: CardType): string {
    return getInstance('GameConfigControl').getVal(activationSettings[type]);
  }
  /** All ingots that the card brings. */
  getYBNumByType(type: CardType): number {
    // With 300 ingots at activation, 100 a day and 30 days, this gives 300 + 30 * 100 = 3300.
    return ingotsIn(this.activationAward(type)) + CARD_DAYS * ingotsIn(this.rowOf(type)?.award);
  }
  override redHandler(): boolean {
    return cardTypes.some((type) => this.isRecToDay(type));
  }

  // ---- paying

  setPayOk(price: number): void {
    if (cardTypes.every((type) => this.isActivate(type)) || !cardTypes.every((type) => this.rowOf(type))) return;
    // The price isn't split: a payment of 6 raises the sum of each inactive card by 6.
    for (const type of cardTypes) this.#addPaid(type, price);
    this.#changed();
  }
  /** A card of which the server has told nothing begins with what was paid today. */
  openViewFirst(): void {
    const { cards, wasOpened } = this.#state;
    if (wasOpened) return;
    this.#state.wasOpened = true;
    // A sum above 0 may already contain today's payments, and adding the day's total would count
    // them twice.
    const untold = cardTypes.filter((type) => !cards.has(type) && this.getCardMoney(type) === 0);
    for (const type of untold) this.#addPaid(type, getInstance('Pay').getPayNum());
    this.#changed();
  }
  #addPaid(type: CardType, price: number): void {
    const row = this.rowOf(type);
    if (!row || this.isActivate(type)) return;
    const { cards, paid } = this.#state;
    // Any excess is lost: at a price of 30 with 25 paid, 10 more gives min(35, 30) = 30, and the
    // card starts.
    paid.set(type, Math.min(this.getCardMoney(type) + price, row.num));
    if (!this.#isPaid(type)) return;
    // The start of today: at 15:00, with 9 hours to go until midnight, 15:00 + 9 h - 24 h is
    // 00:00.
    const startTime = TimeUtil.now() + TimeUtil.getTimeToZeroPoint() - DAY;
    // The order of the spread matters: a card already held keeps its last claim, but always gets
    // the new start.
    cards.set(type, { cardType: type, lastGetAwardTime: 0, addTime: 0, ...cards.get(type), startTime });
  }

  // ---- the daily award

  receiveAward(type: CardType): void {
    if (!this.isActivate(type)) TipsControl.show(T.NINIHAIMEIYOUJIHUO);
    else if (!this.isRecToDay(type)) TipsControl.show(T.JIANGLIYILINGQU);
    else SocketControl.send(RECEIVE, { type }, this.receiveAwardCall, this);
  }
  receiveAwardCall({ award }: Replies[typeof RECEIVE], { type }: Requests[typeof RECEIVE]): void {
    const card = this.#state.cards.get(type);
    // Set before the message and the red mark, since both lead back to isRecToDay. The card may be
    // gone by now; the award is added all the same.
    if (card) card.lastGetAwardTime = TimeUtil.now();
    MaterilDataManager.add(award, USEIngotMsg.MONTHCARD_AWARD);
    Message.send(MsgCMD.MONTHCARD_REC, type);
    getInstance('ActivityControl').refreshRed(ActivityCMD.MONTHCARD);
  }
}
register('MonthCardService', MonthCardService);
