/*
 * Keeps the purchase and the claims of a fund for each run of its activity. `fundOf` wraps a run
 * in a DayFund whose rules are functions, so they read the current state whenever they are asked.
 * Subclasses supply the rows, the claimed ids and the request, and hand the server's reply to
 * `claimed`. State is stored before the message goes out, because views repaint from it.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance, type Views } from '../../../core/registry.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { ActivityService } from '../../activity/ActivityService.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import type { OrderType } from '../../common/orders.ts';
import { moneyOf } from '../../common/packs.ts';
import { DayFund, type FundDay } from './DayFund.ts';

interface Kind {
  activityType: number;
  view: keyof Views;
  orderType: OrderType;
  /**
   * Names the setting that holds the product's id, not the price itself; `moneyOf` looks that up.
   */
  priceSetting: string;
}

/** Base of the funds that an activity sells. Their days are those of its run, so who buys late misses nothing. */
export abstract class SevenDayFund<State extends { condition: boolean }> extends ActivityService<State> {
  readonly kind: Kind;

  constructor(kind: Kind) {
    super(kind.activityType, kind.view);
    this.kind = kind;
    TimeUtil.pushZeroPointFunction(this.#allChanged, this);
  }

  abstract rows(activityId: number | undefined): readonly Readonly<FundDay>[];
  protected abstract claimedIn(state: State | null): string | undefined;
  protected abstract request(activityNum: number, awardId: number): void;

  /** The fund of one run; without an id, of the run on view. */
  fundOf(activityId = this.activityId): DayFund {
    return new DayFund({
      rows: () => this.rows(activityId),
      isBought: () => this.getIsBuy(activityId),
      day: () => this.getDay(activityId),
      claimed: () => this.claimedIn(this.stateOf(activityId)),
      request: ({ id }) => this.request(activityId ?? 0, id),
    });
  }
  override redHandler(activityId = this.activityId): boolean {
    return this.fundOf(activityId).hasRed();
  }
  /**
   * Midnight can unlock a day without any push, so the red point of each open run is worked out
   * again. The views need only one message for all of them, and none if no run is open.
   */
  #allChanged(): void {
    const open = this.openIds();
    for (const activityId of open) this.refreshRed(activityId);
    if (open.length) Message.send(MsgCMD.SEVEN_FUND_GETMSG);
  }

  // ---- buying

  getIsBuy(activityId = this.activityId): boolean {
    return this.stateOf(activityId)?.condition ?? false;
  }
  get #topUpId(): number {
    return getInstance('GameConfigControl').getValToNum(this.kind.priceSetting);
  }
  /** Undefined if the tables lack the price. */
  getPrice(): number | undefined {
    return moneyOf(this.#topUpId);
  }
  buy(): void {
    if (!this.getIsBuy()) getInstance('Pay').recharge(0, this.kind.orderType, this.#topUpId, this.activityId);
  }
  /**
   * The cast is needed because TypeScript can't prove that `{ condition: true }` fits the Partial
   * of a State it doesn't know yet.
   */
  buyOkHandler(activityId: number): void {
    this.setState(activityId, { condition: true } as Partial<State>);
    Message.send(MsgCMD.SEVEN_FUND_GETMSG);
  }

  // ---- claiming

  protected claimed(activityId: number, award: string, claims: Partial<State>): void {
    MaterilDataManager.add(award, USEIngotMsg.OTE_FUND_ADD);
    this.setState(activityId, claims);
    Message.send(MsgCMD.SEVEN_FUND_DRAW);
  }
}
