/*
 * Holds the player's state in the totem pass: experience, purchase, end time and the awards
 * already claimed. The server's replies and the experience setter write this state, then send a
 * message and refresh the red dots, so that listeners find it up to date. Which levels are reached
 * or claimable is left to a `Pass`, which reads experience and purchase through callbacks. Buying
 * only starts a payment here; a separate handler marks the pass as bought.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Freshness } from '../../../core/Freshness.ts';
import { Message } from '../../../core/Message.ts';
import { idsIn } from '../../../core/parse.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { numberSetting, textSetting } from '../../../core/settings.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { MaterilDataManager } from '../../../game/bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../../game/bag/gains/USEIngotMsg.ts';
import { itemType } from '../../../game/bag/items/itemType.ts';
import { openPage } from '../../../game/city/places.ts';
import { SelfOpenId } from '../../../game/city/SelfOpenId.ts';
import { OrderType } from '../../../game/common/orders.ts';
import { joinAwards, Pass } from '../../../game/common/pass.ts';
import { isTopRow } from '../../../game/common/rowChain.ts';
import { refreshRedDots } from '../../../game/hero/redDots.ts';
import { amountIn } from '../../../game/offers/pointsPass/track.ts';
import { setFunByName } from '../../../login/second/PublicGame2Fun.ts';
import type { Replies, Row } from '../../../schema/types.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { addViewMsg, ViewCMD } from '../../../ui/viewIds.ts';

const MSG = 33420;
const RECEIVE = 33421;
/**
 * The values of `how` in `setExpByTTZL`.
 */
const mode = { set: 1, add: 2 } as const;

export type TotemPassRow = Readonly<Row<'activityWarmakesTtConfig'>>;

/** The pass of the totems. Its experience is a thing in the awards of other features. */
export class TTZLService extends BaseControl {
  /**
   * Fields are initialised in the order in which they are written, and `#newPass` reads this one,
   * so it has to stay above `#state`.
   */
  readonly #told = new Freshness();
  readonly #state = playerData(() => ({ exp: 0, order: false, endTime: 0, pass: this.#newPass() }));

  constructor() {
    super('TTZL', SelfOpenId.TTZL);
    addViewMsg(ViewCMD.TTZL, this);
    setFunByName('PublicGame2Fun', 'getExpByTTZL', this);
    setFunByName('PublicGame2Fun', 'setExpByTTZL', this);
    // At midnight the state is fetched again, but only if the pass can be open for this player.
    TimeUtil.pushZeroPointFunction(() => this.isCanOpen() && this.getMsg(), this);
  }
  #newPass(): Pass<TotemPassRow> {
    return new Pass<TotemPassRow>({
      rows: () => Table.getAll('activityWarmakesTtConfig'),
      threshold: ({ exp }) => exp,
      // Passed as functions, so that the pass sees a change of experience or purchase without
      // being told.
      progress: () => this.getExpByTTZL(),
      isBought: () => this.getIsBuy(),
      told: this.#told,
      // The ids of all rows go out in one request, joined by `#`: claiming levels 3, 4 and 5 sends
      // `3#4#5`.
      request: (rows) =>
        SocketControl.send(RECEIVE, { ids: rows.map(({ id }) => id).join('#') }, this.getAwardCall, this),
    });
  }

  open(): void {
    openPage(ActivityCMD.TTZL, 'TTZLService');
  }

  get pass(): Pass<TotemPassRow> {
    return this.#state.pass;
  }
  /** The advanced pass is bought. */
  getIsBuy(): boolean {
    return this.#state.order;
  }
  /**
   * In the same unit as `TimeUtil.now()`, from which the page counts down; 0 until the state has
   * come.
   */
  getOverTime(): number {
    return this.#state.endTime;
  }

  // ---- the server's state

  /** Called after the login, and at midnight. */
  getMsg(): void {
    SocketControl.fetch(MSG, this.getMsgCall, this);
  }
  getMsgCall({ order, decreeExp, endTime, commonAward, advancedAward }: Replies[typeof MSG]): void {
    this.#told.renew();
    // State and marks are both replaced before the message goes out, because listeners read them
    // as soon as they repaint.
    Object.assign(this.#state, { order, exp: decreeExp, endTime });
    this.pass.replaceMarks(idsIn(commonAward), idsIn(advancedAward));
    Message.send(MsgCMD.TTZL_GETMSG);
    this.#refreshRed();
  }
  getAwardCall({ award, commonAward, advancedAward }: Replies[typeof RECEIVE]): void {
    MaterilDataManager.add(award, USEIngotMsg.TTZL_AWARD_ADD);
    // The reply carries the full lists of claimed awards, so the marks are replaced and not added
    // to.
    this.pass.replaceMarks(idsIn(commonAward), idsIn(advancedAward));
    Message.send(MsgCMD.TTZL_GETAWARD);
    this.#refreshRed();
  }

  // ---- experience and levels

  getExpByTTZL(): number {
    return this.#state.exp;
  }
  /**
   * Adds `value` in mode 2 and otherwise takes it as the new total. The result never falls below
   * 0: 470 with 200 added makes 670, and with 500 taken away it makes 0.
   */
  setExpByTTZL(value: number, how: 1 | 2): void {
    this.#state.exp = Math.max(0, how === mode.add ? this.#state.exp + value : value);
    Message.send(MsgCMD.TTZL_GETEXP);
    this.#refreshRed();
  }
  /** The highest level that the player has reached. */
  getCurrent(): TotemPassRow | undefined {
    // Relies on the rows being in rising order of experience. The result is undefined while no
    // level is reached.
    return this.pass.rules.rows().findLast((row) => this.pass.isReached(row));
  }
  /**
   * Undefined once every level is reached.
   */
  getNext(): TotemPassRow | undefined {
    return this.pass.rules.rows().find((row) => !this.pass.isReached(row));
  }

  override redHandler(): boolean {
    return this.isCanOpen() && this.pass.hasRed();
  }
  /**
   * Needed after each change of experience, marks or purchase, since any of them can make an award
   * claimable.
   */
  #refreshRed(): void {
    getInstance('ActivityControl').refreshRed(ActivityCMD.TTZL);
    refreshRedDots();
  }

  // ---- buying

  /** What a buyer gets at once: the award of the purchase, and those of the levels that its experience reaches. */
  getShowAward(): string {
    const own = textSetting('warmakes_tt_award');
    const bonus = amountIn(own, itemType.totemPass);
    // Without pass experience in the purchase no further level is reached through it, so its own
    // award is the whole offer.
    if (!bonus) return own;
    const reached = this.getExpByTTZL() + bonus;
    // A level that takes exactly the new total is left out, unless it is the last. With a bonus of
    // 200, 400 points make 600 and count the six levels up to 500; 401 points count the seventh as
    // well.
    const levels = this.pass.rules.rows().filter((row) => row.exp < reached || (isTopRow(row) && row.exp === reached));
    const awards = levels.flatMap(({ award, superAward }) => (this.getIsBuy() ? [award, superAward] : [superAward]));
    return joinAwards([own, ...awards]);
  }
  /** The free and the advanced awards of all levels. */
  getBuildAward(): string {
    return joinAwards(this.pass.rules.rows().flatMap(({ award, superAward }) => [award, superAward]));
  }
  get topUpId(): number {
    return numberSetting('warmakes_tt_topup');
  }
  buyGift(): void {
    // This only opens the payment. The pass counts as bought when `buyOkHandlerByTTZL` runs.
    if (!this.getIsBuy()) getInstance('Pay').recharge(0, OrderType.totemPass, this.topUpId);
  }
  buyOkHandlerByTTZL(): void {
    // Only the purchase is marked here; the experience that comes with it isn't added by this
    // method.
    this.#state.order = true;
    Message.send(MsgCMD.TTZL_BUY);
    this.#refreshRed();
  }
}
register('TTZLService', TTZLService);
