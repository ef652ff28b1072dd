import { Freshness } from '../../../core/Freshness.ts';
import { type EventId, Message } from '../../../core/Message.ts';
import { idsIn } from '../../../core/parse.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, type Views } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { numberSetting, textSetting } from '../../../core/settings.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Replies, Row, UserOrdersInfo } from '../../../schema/types.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { lockOf } from '../../city/OpenService.ts';
import type { OrderType } from '../../common/orders.ts';
import { joinAwards, Pass } from '../../common/pass.ts';
import { amountIn, PointsShop } from './track.ts';

export type PointsPassRow = Readonly<Row<'activityWarmakesDayConfig'>>;

/** What tells one pass from another. */
export interface PointsPassKind {
  view: keyof Views;
  feature: number;
  /** The activity that shows the pass's page. */
  activity: number;
  table: 'activityWarmakesDayConfig' | 'activityWarmakesQimenConfig';
  /** The item type of the pass's points. */
  item: number;
  commands: { state: 31844 | 33701; claim: 31845 | 33703; points: 31846 | 33702 };
  /** The advanced tier: its order, and the settings with what it brings at once and what it costs. */
  orderType: OrderType;
  awardSetting: string;
  priceSetting: string;
  /** The settings with what one purchase of points brings, and its price. */
  pointsSettings: readonly [award: string, price: string];
  reasons: { claim: number; points: number };
  /** Sent when the server has told the pass's state, and when that has changed. */
  events: { loaded: EventId; changed: EventId };
}

const MS = 1000;

/**
 * A pass whose rows are reached by points, for a season. Points come as things of a type of their own. The advanced
 * tier is sold for money and may bring some at once.
 */
export abstract class PointsPassService extends BaseControl {
  readonly kind: PointsPassKind;
  readonly points: PointsShop;
  readonly #told = new Freshness();
  readonly #state = playerData(() => ({
    exp: 0,
    isBuy: false,
    beginTime: 0,
    endTime: 0,
    version: 1,
    pass: this.#newPass(),
  }));

  constructor(kind: PointsPassKind) {
    super(kind.view, kind.feature);
    this.kind = kind;
    this.points = new PointsShop(...kind.pointsSettings);
    TimeUtil.pushZeroPointFunction(this.zeroRefresh, this);
  }
  #newPass(): Pass<PointsPassRow> {
    return new Pass<PointsPassRow>({
      rows: () => Table.findArrByObj(this.kind.table, { version: this.#state.version }),
      threshold: ({ exp }) => exp,
      progress: () => this.exp,
      isBought: () => this.#state.isBuy,
      told: this.#told,
      request: (rows) => {
        const ids = rows.map(({ id }) => id).join(':');
        SocketControl.send(this.kind.commands.claim, { ids }, this.receiveAwardCall, this);
      },
    });
  }

  get pass(): Pass<PointsPassRow> {
    return this.#state.pass;
  }
  get exp(): number {
    return this.#state.exp;
  }
  getOverTime(): number {
    return this.#state.endTime;
  }

  // ---- the server's state

  getMsg(): void {
    SocketControl.fetch(this.kind.commands.state, this.getMsgCall, this);
  }
  getMsgCall({ exp, isBuy, beginTime, endTime, version, awardId, surAwardId }: Replies[31844 | 33701]): void {
    const seconds = Math.floor(endTime / MS) * MS;
    const isBought = isBuy === 1;
    this.#told.renew();
    Object.assign(this.#state, { exp, isBuy: isBought, beginTime, endTime: seconds, version });
    this.pass.replaceMarks(idsIn(awardId), idsIn(surAwardId));
    Message.send(this.kind.events.loaded);
    this.#refreshRed();
  }
  /** At midnight another season may have begun. */
  zeroRefresh(): void {
    this.getMsg();
  }
  addPoints(by: number): void {
    this.#state.exp += by;
    this.#changed();
  }
  #changed(): void {
    Message.send(this.kind.events.changed);
    this.#refreshRed();
  }

  // ---- opening

  /** The feature's `day` counts from the player's creation here, not from the opening of the server. */
  isOpen(openId = this.kind.feature, isShow = false): boolean {
    const feature = Table.find('systemOpenConfig', 'type', openId);
    if (!feature) return false;
    const { userAddTime } = getInstance('UserDataModel');
    const isTooYoung = feature.day > TimeUtil.getDayByTime(userAddTime);
    const young = isTooYoung ? T.PENGLAIWARMAKES8 + feature.day + T.PENGLAIWARMAKES9 : undefined;
    const obstacle = lockOf({ ...feature, day: 0 })?.text ?? young;
    if (obstacle && isShow) TipsControl.show(obstacle);
    return obstacle === undefined;
  }
  override isCanOpen(isTip = false): boolean {
    return this.isOpen(this.kind.feature, isTip);
  }
  override redHandler(): boolean {
    return this.isOpen() && this.pass.hasRed();
  }
  #refreshRed(): void {
    getInstance('ActivityControl').refreshRed(this.activityId || this.kind.activity);
    getInstance('PanelControl').refreshRed();
  }

  // ---- claiming

  receiveAwardCall({ award }: { award: string }, { ids }: { ids: string }): void {
    this.pass.markClaimed(idsIn(ids));
    MaterilDataManager.add(award, this.kind.reasons.claim);
    this.#changed();
  }

  // ---- the advanced tier

  /** What a buyer gets at once: the purchase's own award, and those of the rows that are reached with its points. */
  getAwardofBuyView(): string {
    const award = textSetting(this.kind.awardSetting);
    const bonus = amountIn(award, this.kind.item);
    return bonus ? joinAwards([award, this.pass.awardOnBuying(bonus)]) : award;
  }
  getAwardAll(): string {
    return this.pass.advancedAwards();
  }
  buy(): void {
    const { orderType, priceSetting } = this.kind;
    if (!this.#state.isBuy) getInstance('Pay').recharge(0, orderType, numberSetting(priceSetting));
  }
  /** An order of an earlier season doesn't count for this one. */
  buyOkHandler({ addTime, ordersType }: UserOrdersInfo): void {
    const { beginTime } = this.#state;
    const isOfSeason = addTime >= beginTime && addTime < this.getOverTime();
    if (isOfSeason && ordersType === this.kind.orderType) this.#state.isBuy = true;
    this.#changed();
  }

  // ---- buying points

  jiFenView(): void {
    this.points.offer(this.pass, (count) => {
      const costNum = count * this.points.unitPrice;
      SocketControl.send(this.kind.commands.points, { costNum }, this.buyIntegralCall, this);
    });
  }
  buyIntegralCall(_reply: object, { costNum }: { costNum: number }): void {
    const { item, reasons } = this.kind;
    MaterilDataManager.add(`1:${item}:${this.points.pointsFor(costNum)}:10000`, reasons.points);
    MaterilDataManager.sub(`1:1:${costNum}:10000`, reasons.points);
    this.#changed();
  }
}
