import { getStorage, setStorage } from '../../../core/edition.ts';
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { idsIn } from '../../../core/parse.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, makeView, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Replies, Requests, Row } from '../../../schema/types.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';

const FEATURE = 206;
const FIRSTCHARGE_RECEIVE = 31809;
/** The key under which the device remembers that the gifts were offered after a lost fight. */
const FIRST_LOSE = 'firstLose';
/** From this amount on, in yuan, the pop-up opens with the second tier. */
const SECOND_TIER_FROM = 6;

type Gift = Readonly<Row<'activityFirstPayConfig'>>;
export type Tier = 0 | 1;

/** The gifts for the first payments: for each amount paid in all, one on each of three days. */
export class FirstChargeService extends BaseControl {
  readonly #state = playerData(() => ({
    version: 0,
    /** Ids of the claimed gifts. */
    firstPayAward: [] as number[],
    /** The tier on view, and its chosen day. */
    type: 0 as Tier,
    btnIndex: 0,
    isFrist: false,
    /** Why the pop-up waits for its turn. Each function tells whether that reason still holds. */
    reasons: [] as (() => boolean)[],
  }));

  constructor() {
    super('FirstChargeUi', FEATURE);
    TimeUtil.pushZeroPointFunction(this.zoreInit, this);
  }

  getMsgCall1({ awardMsg, version }: Replies[1000255]): void {
    Object.assign(this.#state, { version, firstPayAward: idsIn(awardMsg) });
    this.getMsg();
    this.openShow();
  }
  /** Called when a gift may have been earned. With `isShow`, the pop-up opens by itself. */
  getMsg(isShow = false): void {
    Message.send(MsgCMD.FIRSTCHARGE_REFRESH);
    this.#refreshEntrance();
    if (isShow) this.#offer();
  }
  zoreInit(): void {
    this.getMsg();
  }
  #refreshEntrance(): void {
    getInstance('ActivityControl').refreshRed(ActivityCMD.SHOU_CHONG);
    Message.send(MsgCMD.RUSH_MAOXIAN_BTNSHOW);
  }

  // ---- tiers

  #gifts(): readonly Gift[] {
    return Table.findArrByObj('activityFirstPayConfig', { version: this.#state.version });
  }
  /** The amounts, in the order of the table. */
  get gearArr(): number[] {
    return [...new Set(this.#gifts().map(({ num }) => num))];
  }
  giftsOf(tier: Tier): Gift[] {
    const price = this.gearArr[tier];
    return this.#gifts().filter(({ num }) => num === price);
  }

  get type(): Tier {
    return this.#state.type;
  }
  set type(tier: Tier) {
    this.#state.type = tier;
  }
  /** The chosen day, from 0. */
  getBtnIndex(): number {
    return this.#state.btnIndex;
  }
  choose(btnIndex: number): void {
    this.#state.btnIndex = btnIndex;
  }
  /** Chooses the tier with which the pop-up opens, and the day. */
  setType(): void {
    const first = this.giftsOf(0);
    const isDone = getPaid() >= SECOND_TIER_FROM || first.every((gift) => this.#isClaimed(gift));
    this.type = first.length && isDone ? 1 : 0;
    this.chooseDay();
  }
  /** Chooses the first day whose gift can be claimed, or else the first that isn't claimed yet. */
  chooseDay(): void {
    const gifts = this.giftsOf(this.type);
    const ready = gifts.findIndex((gift) => this.#isReady(gift));
    const left = gifts.findIndex((gift) => !this.#isClaimed(gift));
    this.choose(Math.max(0, ready < 0 ? left : ready));
  }
  /** The chosen gift. */
  get gift(): Gift | undefined {
    return this.giftsOf(this.type)[this.getBtnIndex()];
  }

  // ---- what can be claimed

  /** 1 on the day of the first payment. */
  getDay(): number {
    return getInstance('Pay').getDayOfPaying();
  }
  #isClaimed({ id }: Gift): boolean {
    return this.#state.firstPayAward.includes(id);
  }
  #isReady(gift: Gift): boolean {
    return this.getDay() >= gift.day && getPaid() >= gift.num && !this.#isClaimed(gift);
  }
  getIsManZuo(btnIndex: number): boolean {
    const gift = this.giftsOf(this.type)[btnIndex];
    return gift !== undefined && this.#isReady(gift);
  }
  nowIsReceive(): boolean {
    return this.gift !== undefined && this.#isClaimed(this.gift);
  }
  getRed1(): boolean {
    return this.giftsOf(0).some((gift) => this.#isReady(gift));
  }
  getRed2(): boolean {
    return this.giftsOf(1).some((gift) => this.#isReady(gift));
  }
  getRed(): boolean {
    return this.getRed1() || this.getRed2();
  }
  override redHandler(): boolean {
    return this.getRed();
  }
  /** Until all gifts are claimed. */
  isOpen(): boolean {
    return this.#gifts().some((gift) => !this.#isClaimed(gift));
  }
  override setOpenFun(): boolean {
    return this.isOpen();
  }
  override isCanOpen(isTip = false): boolean {
    return super.isCanOpen(isTip) && this.isOpen();
  }

  // ---- claiming

  /** `canShowLimit`: the ms for which the extra gift can still be won. */
  receive(btnIndex: number, canShowLimit: number): void {
    const gift = this.giftsOf(this.type)[btnIndex];
    if (!gift) return;
    const claim = { awardId: gift.id, getLimit: Number(canShowLimit > 0) };
    if (this.#isClaimed(gift)) TipsControl.show(T.FIRSTCHARGE_CLAIMED);
    else if (!this.#isReady(gift)) TipsControl.show(T.FIRSTCHARGE_UNREACHED);
    else SocketControl.send(FIRSTCHARGE_RECEIVE, claim, this.receiveCall, this);
  }
  receiveCall({ award }: Replies[typeof FIRSTCHARGE_RECEIVE], { awardId }: Requests[typeof FIRSTCHARGE_RECEIVE]): void {
    this.#state.firstPayAward.push(awardId);
    this.chooseDay();
    MaterilDataManager.add(award, USEIngotMsg.FIRSTCHARGE_ADD);
    Message.send(MsgCMD.FIRSTCHARGE_RECEIVE);
    this.#refreshEntrance();
  }
  /** The extra gift comes only with the first claim in a tier. */
  canLimitReceive(): boolean {
    const price = this.gearArr[this.type];
    const claimed = this.#state.firstPayAward.map((id) => Table.get('activityFirstPayConfig', id));
    return claimed.every((gift) => gift && gift.num !== price);
  }
  /** The ms for which the extra gift of the chosen day can still be won. */
  limitLeft(): number {
    const { limitAward = '', timeNum = 0 } = this.gift ?? {};
    if (!limitAward.includes(':') || !this.canLimitReceive()) return 0;
    return Math.max(0, getInstance('UserDataModel').userAddTime + timeNum * 1000 - TimeUtil.now());
  }

  // ---- showing itself

  /** Whether the pop-up has opened by itself since the login. */
  get isFrist(): boolean {
    return this.#state.isFrist;
  }
  set isFrist(isShown: boolean) {
    this.#state.isFrist = isShown;
  }
  /** Opens the pop-up by itself, once after the login or when the feature has opened. */
  openShow(): void {
    if (this.isFrist || !super.isCanOpen()) return;
    this.isFrist = true;
    this.#offer(() => this.getRed() || getPaid() < SECOND_TIER_FROM);
  }
  openShowByLevel(): void {
    this.openShow();
  }
  /** Opens the pop-up by itself after a lost fight, once on each device. */
  loseShow(): void {
    const wanted = this.gearArr.at(-1) ?? 0;
    if (getStorage(FIRST_LOSE) || !this.isCanOpen() || getPaid() >= wanted) return;
    setStorage(FIRST_LOSE, '1');
    this.#offer();
  }
  /** Whether the pop-up is wanted is asked when its turn comes, because a later push tells what was paid. */
  #offer(isWanted = (): boolean => true): void {
    const { reasons } = this.#state;
    reasons.push(isWanted);
    if (reasons.length > 1) return;
    getInstance('ViewControl').addInTurn(() => {
      const isDue = reasons.splice(0).some((isGood) => isGood());
      return isDue && this.isCanOpen() ? makeView('FirstChargeUi') : undefined;
    });
  }
}
register('FirstChargeService', FirstChargeService);

const getPaid = (): number => getInstance('Pay').getPayTotalNum();
