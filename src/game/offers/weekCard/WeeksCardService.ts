import { DAY } from '../../../core/calendar.ts';
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { ParseData } from '../../../core/parse.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { numberSetting } from '../../../core/settings.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Replies, Requests, Row, UserOrdersInfo } from '../../../schema/types.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { ActivityService } from '../../activity/ActivityService.ts';
import { withClaim } from '../../activity/tallies.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { OrderType } from '../../common/orders.ts';
import { type Card, cards, type Product, productNumbers, products } from './products.ts';

const FEATURE = 229;
const RECEIVE = 31835;
const CARD_TIME = 7 * DAY;

type State = Replies[31834];
export type CardDay = Readonly<Row<'activityBlackweekCardConfig'>>;

const loginDay = { 1: 'blackWeekCardLoginDay1', 2: 'blackWeekCardLoginDay2' } as const;
const claimedDays = { 1: 'blackWeekCardGetSet1', 2: 'blackWeekCardGetSet2' } as const;
const isCard = (product: number): product is Card => product === 1 || product === 2;

/** Two cards that pay on seven days of login, and a pack beside them. */
export class WeeksCardService extends ActivityService<State> {
  readonly #view = playerData(() => ({
    /** The product that the player has chosen, if he has. */
    currSelType: undefined as Product | undefined,
    selectDay: 0,
  }));

  constructor() {
    super(ActivityCMD.WEEKSCARD, 'WeeksCardUi', FEATURE);
    TimeUtil.pushZeroPointFunction(this.zero, this);
  }

  /** Lets the open views redraw, and the icon go when nothing is left to buy or to claim. */
  getMsg(): void {
    Message.send(MsgCMD.WEEKSCARD_MSG);
    Message.send(MsgCMD.RUSH_MAOXIAN_BTNSHOW);
  }
  /** Works the day of login out from the purchase, because a page that has slept may have missed midnights. */
  zero(): void {
    for (const activityId of this.runningIds()) {
      for (const card of cards) {
        const bought = this.#boughtAt(card, activityId);
        if (bought) this.setState(activityId, { [loginDay[card]]: TimeUtil.getDayByTime(bought) });
      }
    }
    this.getMsg();
  }

  // ---- what is on view

  /** The product on view until the player chooses: the first on sale or that still pays, else a card that he has. */
  get currSelType(): Product {
    const product = productNumbers.find((it) => this.isValidity(it)) ?? cards.findLast((it) => this.isBuy(it));
    return this.#view.currSelType ?? product ?? 1;
  }
  choose(product: Product): void {
    Object.assign(this.#view, { currSelType: product, selectDay: 0 });
  }
  /** The chosen day. Ours: at first one that can be claimed, so that nobody has to look for it; else the last one due. */
  get selectDay(): number {
    const product = this.currSelType;
    const days = this.daysOf(product);
    const row = days.find((it) => this.isReady(it)) ?? days.findLast(({ day }) => this.isReceive(product, day));
    return this.#view.selectDay || row?.day || 1;
  }
  set selectDay(day: number) {
    this.#view.selectDay = day;
  }
  daysOf(product: Product): readonly CardDay[] {
    return Table.findArrByObj('activityBlackweekCardConfig', { type: product });
  }

  // ---- one product

  #boughtAt(product: Product, activityId: number | undefined): number | undefined {
    return ParseData(this.stateOf(activityId)?.getAwardMsg).find(([it]) => it === product)?.[1];
  }
  isBuy(product: Product, activityId = this.activityId): boolean {
    if (!isCard(product)) return getInstance('Pay').getGiftBuyNum(OrderType.weekCardPack, activityId) > 0;
    return this.#boughtAt(product, activityId) !== undefined;
  }
  /** The days since a card was bought, that day included. */
  getLogDay(product: Product, activityId = this.activityId): number {
    return (isCard(product) && this.stateOf(activityId)?.[loginDay[product]]) || 0;
  }
  /** When a card's seven days are over, or if it isn't bought, when its sale ends. */
  getCardOverTime(product: Product, activityId = this.activityId): number {
    const run = this.runOf(activityId);
    if (!run) return 0;
    return Math.min((this.#boughtAt(product, activityId) ?? run.startTime) + CARD_TIME, run.overTime);
  }
  /** Whether a product is on sale, or is a card that still pays or has days to claim. */
  isValidity(product: Product, activityId = this.activityId): boolean {
    const isUsedUp = !isCard(product) && this.isBuy(product, activityId);
    const isOver = isUsedUp || this.getCardOverTime(product, activityId) <= TimeUtil.now();
    return !isOver || this.redByType(product, activityId);
  }
  isReceive(product: Product, day: number, activityId = this.activityId): boolean {
    return isCard(product) && this.isBuy(product, activityId) && this.getLogDay(product, activityId) >= day;
  }
  isReceived(product: Product, day: number, activityId = this.activityId): boolean {
    return (isCard(product) && this.stateOf(activityId)?.[claimedDays[product]]?.includes(String(day))) || false;
  }
  isReady({ type, day }: CardDay, activityId = this.activityId): boolean {
    return this.isReceive(type as Product, day, activityId) && !this.isReceived(type as Product, day, activityId);
  }

  redByType(product: Product, activityId = this.activityId): boolean {
    return this.daysOf(product).some((row) => this.isReady(row, activityId));
  }
  override redHandler(activityId = this.activityId): boolean {
    return this.isCanOpen() && cards.some((card) => this.redByType(card, activityId));
  }
  override setOpenFun(): boolean {
    return this.isCanOpen() && productNumbers.some((product) => this.isValidity(product));
  }

  // ---- buying

  getBuyPrice(product: Product): number {
    return numberSetting(products[product].priceSetting);
  }
  buyGift(product = this.currSelType): void {
    const topUpId = this.getBuyPrice(product);
    if (this.hasEnded()) return;
    if (this.isBuy(product)) TipsControl.show(T.NINBUYED);
    else if (this.isValidity(product) && topUpId) {
      getInstance('Pay').recharge(0, products[product].orderType, topUpId, this.activityId);
    }
  }
  buyOkHandler({ addTime }: UserOrdersInfo, activityId: number, card: Card): void {
    const run = this.runOf(activityId);
    const isInRun = run && run.startTime <= addTime && addTime <= run.overTime;
    if (isInRun) {
      const getAwardMsg = withClaim(this.stateOf(activityId)?.getAwardMsg, `${card}:${addTime}`);
      this.setState(activityId, { getAwardMsg, [loginDay[card]]: 1 });
      this.selectDay = 0;
    }
    this.getMsg();
  }
  /** Nothing is counted here, because the payment service counts the packs. */
  packBought(activityId: number): void {
    this.refreshRed(activityId);
    this.getMsg();
  }

  // ---- claiming

  receiveAward(day: number, product: Product): void {
    const claim = { activityNum: this.activityId ?? 0, getDay: day, type: product };
    if (!this.isReceive(product, day)) TipsControl.show(T.DENGLUDAYEND);
    else if (this.isReceived(product, day)) TipsControl.show(T.YILINGQU);
    else SocketControl.send(RECEIVE, claim, this.receiveAwardCall, this);
  }
  receiveAwardCall({ award }: Replies[typeof RECEIVE], { activityNum, getDay, type }: Requests[typeof RECEIVE]): void {
    const days = claimedDays[type as Card];
    const claimed = this.stateOf(activityNum)?.[days] ?? [];
    MaterilDataManager.add(award, USEIngotMsg.NEW_SERVER_AWARD);
    this.setState(activityNum, { [days]: [...claimed, String(getDay)] });
    this.selectDay = 0;
    this.getMsg();
  }
}
register('WeeksCardService', WeeksCardService);
