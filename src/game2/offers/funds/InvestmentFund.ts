/*
 * Runs funds that are bought once and then open an award day by day; the two services at the end
 * differ only in their kind and in the push they read. The server's info enters through `take`,
 * while a finished order and a claimed award change the same state in `buyOkHandler` and
 * `awardCall`. `DayFund` reads that state through callbacks, so it needs no update of its own.
 * Each change is told to the pages by message, and the activity's red mark is refreshed.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, makeView, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { numberSetting } from '../../../core/settings.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { MaterilDataManager } from '../../../game/bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../../game/bag/gains/USEIngotMsg.ts';
import { openActivity } from '../../../game/city/places.ts';
import { moneyOf } from '../../../game/common/packs.ts';
import { DayFund } from '../../../game/offers/funds/DayFund.ts';
import { cardType } from '../../../game/recharge/cards/cardType.ts';
import type { JJInfo, Replies } from '../../../schema/types.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { type FundKind, fund128, fund328 } from './kinds.ts';

const FEATURE = 234;
const DRAW_AWARD = 31823;

/** A fund that can always be bought, and pays an award each day from then on. It disappears once all are claimed. */
export abstract class InvestmentFund extends BaseControl {
  readonly kind: FundKind;
  readonly #state = playerData((): JJInfo & { since: number } => ({
    condition: false,
    awardMsg: '',
    /** The fund's day at the time of `since`. */
    day: 0,
    since: TimeUtil.now(),
  }));
  /**
   * This initializer runs before the constructor sets `kind`, so `kind` may be read only inside
   * the callbacks, not while the fund is being made.
   */
  readonly fund = new DayFund({
    rows: () => Table.getAll(this.kind.table),
    isBought: () => this.isBuy,
    day: () => this.#day,
    claimed: () => this.#state.awardMsg,
    request: ({ id }) =>
      SocketControl.send(DRAW_AWARD, { awardId: id, type: this.kind.claimType }, this.awardCall, this),
  });

  constructor(kind: FundKind) {
    super(kind.view, FEATURE);
    this.kind = kind;
    TimeUtil.pushZeroPointFunction(this.pushZeroPointFunction, this);
  }

  protected take(info: JJInfo | undefined): void {
    if (!info) return;
    // `day` and `since` belong together: with an old `since`, the days before this info would be
    // counted a second time.
    Object.assign(this.#state, info, { since: TimeUtil.now() });
    this.#changed();
  }
  #changed(): void {
    Message.send(MsgCMD[this.kind.stateEvent]);
    getInstance('ActivityControl').refreshRed(this.kind.activity);
  }
  /** The fund's day, counted from the time, because a page that has slept may have missed midnights. */
  get #day(): number {
    const { day, since } = this.#state;
    // With a `day` of 3, a `getDayByTime` of 1 gives day 3, and one of 2 gives day 4.
    return day + TimeUtil.getDayByTime(since) - 1;
  }
  pushZeroPointFunction(): void {
    // The day is derived from the clock, so midnight changes nothing in the state. The pages and
    // the red mark just have to look again, and only for a fund that is bought.
    if (this.isBuy) this.#changed();
  }

  override setOpenFun(): boolean {
    return this.isCanOpen() && !this.fund.isFinished();
  }
  override redHandler(): boolean {
    return this.fund.hasRed();
  }

  // ---- buying

  get isBuy(): boolean {
    return this.#state.condition;
  }
  get #topUpId(): number {
    return numberSetting(this.kind.priceSetting);
  }
  /** Undefined if the tables have no price. */
  getPrice(): number | undefined {
    return moneyOf(this.#topUpId);
  }
  buy(): void {
    if (this.isBuy) return;
    // Without the supreme card, a fund that needs it starts no payment; the player is asked to get
    // the card instead.
    if (this.kind.needsSupremeCard && !getInstance('MonthCardService').isActivate(cardType.supreme)) askForCard();
    else getInstance('Pay').recharge(0, this.kind.orderType, this.#topUpId, this.kind.activity);
  }
  buyOkHandler(): void {
    // The day is 0 until info comes, and a bought fund begins at day 1, so that its first award is
    // counted from the purchase. A higher day is kept.
    Object.assign(this.#state, { condition: true, day: Math.max(1, this.#state.day), since: TimeUtil.now() });
    this.#changed();
  }

  awardCall({ award, awardMsg }: Replies[typeof DRAW_AWARD]): void {
    // The reply brings the whole record of claims, which replaces the old one instead of being
    // added to it.
    this.#state.awardMsg = awardMsg;
    MaterilDataManager.add(award, USEIngotMsg.OTE_FUND_ADD);
    Message.send(MsgCMD[this.kind.claimEvent]);
    getInstance('ActivityControl').refreshRed(this.kind.activity);
  }
}

function askForCard(): void {
  if (!getInstance('MonthCardService').isCanOpen(true)) return;
  const yes = () => openActivity(ActivityCMD.MONTHCARD);
  getInstance('ViewControl').addSmallPanel(makeView('ArenaTipPanel', { title: T.TISHI, content: T.FUND_LAB6, yes }));
}

export class OTEFundService extends InvestmentFund {
  constructor() {
    super(fund128);
  }
  getMsgCall({ fount128jj }: Replies[1000233]): void {
    this.take(fount128jj);
  }
}
register('OTEFundService', OTEFundService);

export class STEFundService extends InvestmentFund {
  constructor() {
    super(fund328);
  }
  getMsgCall({ fount328jj }: Replies[1000234]): void {
    this.take(fount328jj);
  }
}
register('STEFundService', STEFundService);
