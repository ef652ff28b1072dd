/*
 * Keeps, for each realm pass tier, whether it is bought and which awards are claimed, and sends
 * the claims and purchases. One base class holds the logic, and its three subclasses only fix the
 * tier. A single server push carries the state of all three tiers; the basic tier's service
 * receives it and hands it round. Rows, price and purchase award come from config, while progress
 * is the player's current realm level. State is changed first and announced by message afterwards,
 * because the pages redraw from it.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { idsIn } from '../../../core/parse.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import type { Replies, Row } from '../../../schema/types.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { joinAwards, Pass } from '../../common/pass.ts';
import { type RealmTier, realmTiers, realmTierTypes } from './tiers.ts';

const FEATURE = 282;
const CLAIM = 34411;

export type RealmPassRow = Readonly<Row<'activityWarmakesRealmConfig'>>;

const realmLv = (): number => getInstance('LeadRealmService').getRealmLv();
export const realmPassOf = (type: RealmTier): RealmPass => getInstance(realmTiers[type].service);

/** One tier of the pass that pays for realm levels. */
export class RealmPass extends BaseControl {
  readonly type: RealmTier;
  /**
   * This initialiser runs before the constructor body sets `type`, so code in `#newPass` may read
   * `this.type` only inside callbacks.
   */
  readonly #state = playerData(() => ({ isHave: false, pass: this.#newPass() }));

  constructor(type: RealmTier) {
    super(realmTiers[type].page, FEATURE);
    this.type = type;
  }
  #newPass(): Pass<RealmPassRow> {
    return new Pass<RealmPassRow>({
      rows: () => Table.findArrByObj('activityWarmakesRealmConfig', { type: this.type }),
      threshold: (row) => row.realmLv,
      progress: realmLv,
      // Has to stay a callback: the pass is built as part of the very state that `isHave` reads,
      // so the flag can't be read at this point.
      isBought: () => this.isHave,
      isOpenToBuyer: ({ advanced }) => !advanced,
      // One request claims one row. Only the first of the rows handed over is sent, and `row!`
      // relies on there being at least one.
      request: ([row]) => SocketControl.send(CLAIM, { type: this.type, awardId: row!.id }, this.receiveAwardCall, this),
    });
  }

  get pass(): Pass<RealmPassRow> {
    return this.#state.pass;
  }
  /** The tier is bought. */
  get isHave(): boolean {
    return this.#state.isHave;
  }

  takeState(push: Replies[1000352]): void {
    const { type } = this;
    // The push keeps each tier's values under numbered keys, so tier 2 reads `isHave2`,
    // `commonAward2` and `advancedAward2`. The marks are replaced, not merged, so the lists must
    // be complete.
    this.#state.isHave = push[`isHave${type}`];
    this.pass.replaceMarks(idsIn(push[`commonAward${type}`]), idsIn(push[`advancedAward${type}`]));
    this.#refreshRed();
  }
  receiveAwardCall({ award, commonAward, advancedAward }: Replies[typeof CLAIM]): void {
    MaterilDataManager.add(award, USEIngotMsg.DAILYWAR_ADD);
    // The reply carries the full lists of marks too. They go in before the message, so that a page
    // redrawing on it shows the row as claimed.
    this.pass.replaceMarks(idsIn(commonAward), idsIn(advancedAward));
    Message.send(MsgCMD.DAILYWAR_RSH);
    this.#refreshRed();
  }

  allRed(): boolean {
    return this.isCanOpen() && this.pass.hasRed();
  }
  override redHandler(): boolean {
    return this.allRed();
  }
  #refreshRed(): void {
    getInstance('ActivityControl').refreshRed(realmTiers[this.type].activity);
    Message.send(MsgCMD.RUSH_REALM_RED);
  }

  // ---- buying

  /** What a buyer gets at the player's realm: the purchase's own award, and both awards of each row that is reached. */
  getAward(): string {
    // With realm level 5 and rows at levels 3 and 8, the result joins the purchase's own award
    // with `award` and `superAward` of the level 3 row; the level 8 row adds nothing.
    const reached = this.pass.rules.rows().filter((row) => this.pass.isReached(row));
    const own = getInstance('GameConfigControl').getVal(realmTiers[this.type].awardSetting);
    return joinAwards([own, ...reached.flatMap(({ award, superAward }) => [award, superAward])]);
  }
  get topUpId(): number {
    return getInstance('GameConfigControl').getValToNum(realmTiers[this.type].priceSetting);
  }
  buyGift(): void {
    if (!this.isHave) getInstance('Pay').recharge(0, realmTiers[this.type].orderType, this.topUpId);
  }
  buyOkHandler(): void {
    // Set here at once, without waiting for a push, and before the message, whose listeners ask
    // for `isHave`.
    this.#state.isHave = true;
    Message.send(MsgCMD.JINGJIEORDER_BUY);
    this.#refreshRed();
  }
}

/** The basic tier. Its `jjOrder…` methods tell the realm screen of the tier to which the player's realm belongs. */
export class JingJieOrderService extends RealmPass {
  constructor() {
    super(1);
  }

  getMsgCall(push: Replies[1000352]): void {
    // Every tier takes its part before the one message goes out, so no page redraws from a
    // half-updated set.
    for (const type of realmTierTypes) realmPassOf(type).takeState(push);
    Message.send(MsgCMD.DAILYWAR_RSH);
  }

  #current(): RealmPass | undefined {
    // The first row at exactly the player's realm level decides the tier. With no such row the
    // result is undefined: the jump then does nothing, and the lock and dot checks give false.
    const [row] = Table.findArrByObj('activityWarmakesRealmConfig', { realmLv: realmLv() });
    const type = realmTierTypes.find((it) => it === row?.type);
    return type && realmPassOf(type);
  }
  jjOrderJump(): void {
    const tier = this.#current();
    if (tier) getInstance('ActivityControl').openByAcitvityId(realmTiers[tier.type].activity);
  }
  /** Whether the tier of the player's realm is bought. */
  jjOrderLock(): boolean {
    return this.#current()?.isHave ?? false;
  }
  jjOrderRed(): boolean {
    return this.#current()?.allRed() ?? false;
  }
  /** Like `jjOrderRed`, but never lit before the tier is bought. */
  jjOrderRed1(): boolean {
    return this.jjOrderLock() && this.jjOrderRed();
  }
}
register('JingJieOrderService', JingJieOrderService);

export class JingJieOrderHighService extends RealmPass {
  constructor() {
    super(2);
  }
}
register('JingJieOrderHighService', JingJieOrderHighService);

export class JingJieOrderSuperService extends RealmPass {
  constructor() {
    super(3);
  }
}
register('JingJieOrderSuperService', JingJieOrderSuperService);
