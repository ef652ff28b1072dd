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
import type { Replies, Row } from '../../../schema/types.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { OrderType } from '../../common/orders.ts';
import { joinAwards, Pass } from '../../common/pass.ts';
import { PointsShop } from '../pointsPass/track.ts';

declare module '../../../core/Message.ts' {
  interface EventData {
    /** The levels that a purchase of experience has brought; undefined if something else has changed. */
    DAILYWAR_RSH: number | undefined;
  }
}

const FEATURE = 264;
const MSG = 33523;
const RECEIVE = 33524;
const BUY_INTEGRAL = 33525;

/** Ours: the setting that names the thing which a purchase of experience brings. It counts as experience. */
export const DECREE = 'warmakes_throne_points';

export type ThronePassRow = Readonly<Row<'warmakesThroneConfig'>>;

/** The pass of the throne war. Its experience comes from the war. */
export class WangZuoOrderService extends BaseControl {
  readonly #told = new Freshness();
  readonly points = new PointsShop(DECREE, 'warmakes_throne_points_price');
  readonly #state = playerData(() => ({ exp: 0, order: false, endTime: 0, pass: this.#newPass() }));

  constructor() {
    super('WangZuoOrderUi', FEATURE);
    TimeUtil.pushZeroPointFunction(this.getMsg, this);
  }
  #newPass(): Pass<ThronePassRow> {
    return new Pass<ThronePassRow>({
      rows: () => Table.getAll('warmakesThroneConfig'),
      threshold: ({ exp }) => exp,
      progress: () => this.exp,
      isBought: () => this.#state.order,
      told: this.#told,
      isOpenToBuyer: ({ advanced }) => !advanced,
      request: (rows) => {
        const ids = rows.map(({ id }) => id).join('#');
        SocketControl.send(RECEIVE, { ids }, this.receiveAwardCall, this);
      },
    });
  }

  get pass(): Pass<ThronePassRow> {
    return this.#state.pass;
  }
  get exp(): number {
    return this.#state.exp;
  }
  getOverTime(): number {
    return this.#state.endTime;
  }
  /** The last row that the player has reached. */
  getConfig(): ThronePassRow | undefined {
    return this.pass.rules.rows().findLast((row) => this.pass.isReached(row));
  }
  get lv(): number {
    return this.getConfig()?.lv ?? 1;
  }

  // ---- the server's state

  getMsg(): void {
    SocketControl.fetch(MSG, this.getMsgCall, this);
  }
  getMsgCall({ order, decreeExp, endTime, commonAward, advancedAward }: Replies[typeof MSG]): void {
    this.#told.renew();
    Object.assign(this.#state, { order, exp: decreeExp, endTime });
    this.#init(commonAward, advancedAward);
    Message.send(MsgCMD.DAILYWAR_BUY);
    Message.send(MsgCMD.DAILYWAR_MSG);
    this.#refreshRed();
  }
  #init(common: string, advanced: string): void {
    this.pass.replaceMarks(idsIn(common), idsIn(advanced));
  }
  addExp(by: number): void {
    this.#state.exp += by;
    Message.send(MsgCMD.DAILYWAR_RSH);
    this.#refreshRed();
  }

  receiveAwardCall({ award, commonAward, advancedAward }: Replies[typeof RECEIVE]): void {
    MaterilDataManager.add(award, USEIngotMsg.DAILYWAR_ADD);
    this.#init(commonAward, advancedAward);
    Message.send(MsgCMD.DAILYWAR_RSH);
    this.#refreshRed();
  }

  allRed(): boolean {
    return this.isCanOpen() && this.pass.hasRed();
  }
  override redHandler(): boolean {
    return this.allRed();
  }
  /** The red dots of the pass's page, and of the throne war with the ways there. */
  #refreshRed(): void {
    getInstance('ActivityControl').refreshRed(ActivityCMD.WANGZUOORDER);
    getInstance('PanelControl').refreshRed();
    Message.send(MsgCMD.ARENA_SHOP_RED);
  }

  // ---- buying

  /** What a buyer gets at once: the purchase's own award, and both awards of each row that is reached. */
  getAward(): string {
    const reached = this.pass.rules.rows().filter((row) => this.pass.isReached(row));
    return joinAwards([
      textSetting('warmakes_throne_award'),
      ...reached.flatMap(({ award, superAward }) => [award, superAward]),
    ]);
  }
  getAwardAll(): string {
    return this.pass.advancedAwards();
  }
  get topUpId(): number {
    return numberSetting('warmakes_throne_topup');
  }
  /** The server is asked again after the payment: its reply says that the tier is bought. */
  buyGift(): void {
    if (!this.#state.order) getInstance('Pay').recharge(0, OrderType.thronePass, this.topUpId);
  }
  jiFenView(): void {
    this.points.offer(this.pass, (count) => SocketControl.send(BUY_INTEGRAL, { count }, this.buyIntegralCall, this));
  }
  buyIntegralCall({ award, cost }: Replies[typeof BUY_INTEGRAL]): void {
    const before = this.lv;
    MaterilDataManager.add(award, USEIngotMsg.DAILYWAR_BUYJIFEN);
    MaterilDataManager.sub(cost, USEIngotMsg.DAILYWAR_BUYJIFEN);
    Message.send(MsgCMD.DAILYWAR_RSH, this.lv - before);
    this.#refreshRed();
  }
}
register('WangZuoOrderService', WangZuoOrderService);
