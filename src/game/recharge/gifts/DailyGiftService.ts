/*
 * Keeps the daily packs and counts the days on which all paid ones were bought, which earn an
 * extra award. Counts of purchases live in the base class, the number of such days here. Replies
 * and purchases change both and then call `changed`, which refreshes the red dot and announces the
 * new state to the page. It also fetches the state of the weekly and monthly packs after login and
 * answers for their red dots.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { timer } from '../../../engine/timer.ts';
import type { Replies, Row } from '../../../schema/types.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { serverDay } from '../../city/OpenService.ts';
import { previewAward } from '../../common/AwardPreview.ts';
import { OrderType } from '../../common/orders.ts';
import { isSoldOut, moneyOf, type Pack } from '../../common/packs.ts';
import { CalendarGifts, isWithin } from './CalendarGifts.ts';

const DAILY_GIFT_MSG = 31862;
const DAILY_GIFT_FREE = 31863;
const DAILY_GIFT_ALLBUY_AWARDS = 31864;
const USUAL_DAYS = 3;
/** Leaves the connection to the login's own requests. */
const FETCH_DELAY_MS = 5000;

type AllBuyRow = Readonly<Row<'activityDayGiftThreeConfig'>>;

/**
 * A `dayMax` of -1 means no end: a row with 8 and -1 is on sale from server day 8 on.
 */
const isForToday = ({ dayMin, dayMax }: { dayMin: number; dayMax: number }): boolean =>
  isWithin(serverDay(), dayMin, dayMax);

/** The daily packs, and the award for days on which all paid ones were bought. */
export class DailyGiftService extends CalendarGifts {
  /**
   * Private to this class, so it doesn't clash with the `#state` of the base, which holds the
   * purchases.
   */
  readonly #state = playerData(() => ({ buyDay: 0 }));

  constructor() {
    super({ view: 'DailyGiftUi', activity: ActivityCMD.RILIBAO, period: 'day', orderType: OrderType.dailyGift });
  }

  /** Called at every login. */
  init(): void {
    timer.once(FETCH_DELAY_MS, this, this.#fetchAll);
  }
  #fetchAll(): void {
    for (const gifts of [this, getInstance('WeekGiftService'), getInstance('MonthGiftService')]) gifts.getMsg();
  }
  getMsg(): void {
    SocketControl.fetch(DAILY_GIFT_MSG, this.msgCall, this);
  }
  override msgCall(reply: Replies[typeof DAILY_GIFT_MSG]): void {
    // Set before the base handles the reply, because that announces the change and the page then
    // reads `buyDay`. Anything that isn't a number counts as 0.
    this.#state.buyDay = Number(reply.buyDay) || 0;
    super.msgCall(reply);
  }

  timeLeft(): number {
    return TimeUtil.getTimeToZeroPoint();
  }
  protected rowsOnSale(): Row<'activityDayGiftConfig'>[] {
    return Table.getAll('activityDayGiftConfig').filter(isForToday);
  }
  protected requestFree(awardId: number): void {
    SocketControl.send(DAILY_GIFT_FREE, { awardId }, this.freeCall, this);
  }
  protected announce(): void {
    Message.send(MsgCMD.DAILY_GIFT);
  }
  override redHandler(activityId?: number): boolean {
    // The dots of the weekly and monthly activities are passed on to their own services, here
    // without an id.
    if (activityId === ActivityCMD.ZHOULIBAO) return getInstance('WeekGiftService').redHandler();
    if (activityId === ActivityCMD.YUELIBAO) return getInstance('MonthGiftService').redHandler();
    return this.canClaimAllBuy() || this.freeCanBuy();
  }

  // ---- the paid packs

  #paidPacks(): Pack[] {
    return this.getArr().filter(({ price }) => price.kind === 'money');
  }
  /**
   * Replaces the base method, because the packs must be checked both before and after the purchase
   * is counted. Only the purchase that completes the set adds a day. With limits 1 and 2 and
   * purchases 1 and 1, the next one of the second pack makes it 2 of 2, and `buyDay` goes up by
   * one. A later call finds the set complete already and adds no day.
   */
  override buyOkHandler(id: number): void {
    const wasAllBought = this.#paidPacks().every(isSoldOut);
    this.pushArr(id);
    if (!wasAllBought && this.#paidPacks().every(isSoldOut)) this.#state.buyDay++;
    this.changed();
  }

  get oneKeyTier(): number {
    return getInstance('GameConfigControl').getValToNum('activity_day_gift_top_up');
  }
  /** What the paid packs cost one by one. */
  listPrice(): number {
    // Counts each pack as often as it may be bought: prices 6 and 30 with limits 2 and 1 give 42.
    // A row without a price in money adds 0.
    return this.rowsOnSale().reduce((sum, { topUpId, buyNum }) => sum + (moneyOf(topUpId) ?? 0) * buyNum, 0);
  }
  oneKeyCanBuy(): boolean {
    // A single paid pack bought today rules the bundle out, since the bundle fills every paid pack
    // up to its limit.
    return this.#paidPacks().every(({ bought }) => bought === 0);
  }
  oneKeyBuy(): void {
    if (this.oneKeyCanBuy()) getInstance('Pay').recharge(0, OrderType.allDailyGifts, this.oneKeyTier);
    else TipsControl.show(T.DAILY_ONE_KEY_GONE);
  }
  oneKeyBuyCall(): void {
    // The bundle is only offered while nothing paid was bought, so adding the whole limit brings
    // each count exactly to it. The day is then counted directly, without `buyOkHandler`.
    for (const { id, limit } of this.#paidPacks()) this.pushArr(id, limit);
    this.#state.buyDay++;
    this.changed();
  }

  // ---- the award for buying all

  /** Days on which all paid packs were bought, without those that earlier awards have used up. */
  get buyDay(): number {
    return this.#state.buyDay;
  }
  get #daysSet(): number {
    return getInstance('GameConfigControl').getValToNum('activity_day_gift_day');
  }
  get daysNeeded(): number {
    // A setting of 0 falls back to 3 days.
    return this.#daysSet || USUAL_DAYS;
  }
  allBuyRow(): AllBuyRow | undefined {
    return Table.getAll('activityDayGiftThreeConfig').find(isForToday);
  }
  canClaimAllBuy(): boolean {
    return this.buyDay >= this.daysNeeded;
  }
  getAllBuyAward({ id, award }: AllBuyRow): void {
    // With too few days saved up, a tap shows the award and the days it needs, and nothing is
    // sent.
    if (this.canClaimAllBuy())
      SocketControl.send(DAILY_GIFT_ALLBUY_AWARDS, { awardId: id }, this.getAllBuyAwardCall, this);
    else previewAward({ award, note: T.RILIBAOQUANMAI + this.daysNeeded + T.TIAN + T.KELINGQU });
  }
  /**
   * Uses up the days of one award and keeps the rest: with 3 set and 4 saved, 1 remains. The count
   * doesn't fall below 0.
   */
  getAllBuyAwardCall({ award }: Replies[typeof DAILY_GIFT_ALLBUY_AWARDS]): void {
    // Without a setting, `USUAL_DAYS` are needed for the award, but none are used up.
    this.#state.buyDay = Math.max(0, this.buyDay - this.#daysSet);
    MaterilDataManager.add(award, USEIngotMsg.DAILY_GIFT);
    this.changed();
  }
}
register('DailyGiftService', DailyGiftService);
