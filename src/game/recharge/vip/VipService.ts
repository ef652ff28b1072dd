import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { idsIn } from '../../../core/parse.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import type { Replies, Row } from '../../../schema/types.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { checkCost } from '../../common/cost.ts';
import { takePack } from '../../common/packs.ts';
import { Told } from '../../common/Told.ts';
import { cardType } from '../cards/cardType.ts';

declare module '../../../core/Message.ts' {
  interface EventData {
    VIP_INFO: number;
  }
}

const GET_MSG = 31500;
const BUY_GIFT = 31501;
const CLAIM_DAYAWARD = 31502;
const FREE = '0';
const USUAL_DAY_AWARD = '1:1:100';

export type VipRow = Readonly<Row<'vipConfig'>>;
export type VipPrivilege = Readonly<Row<'vipAuthorityConfig'>>;

const ownLevel = (): number => getInstance('UserDataModel').vip;

/** What the VIP levels bring: privileges, a gift for each level, and a daily award. */
export class VipService extends BaseControl {
  /** Whether the server has told which gifts are taken. */
  readonly told = new Told(() => this.getMsg());
  readonly #state = playerData(() => ({
    selectId: 0,
    /** The page has opened before the gifts were told, so its first level is yet to be chosen. */
    selectsLater: false,
    giftIds: [] as number[],
    dayAward: false,
  }));

  constructor() {
    super('RechargeVipUi');
    TimeUtil.pushZeroPointFunction(this.#newDay, this);
  }

  /** The level that the page shows. */
  get selectId(): number {
    return this.#state.selectId;
  }
  /** The rows whose gift is taken. */
  get giftIds(): readonly number[] {
    return this.#state.giftIds;
  }
  /** Today's award is claimed. */
  get dayAward(): boolean {
    return this.#state.dayAward;
  }

  getMsg(): void {
    SocketControl.fetch(GET_MSG, this.getMsgCall, this);
  }
  /** Called whenever the page opens. */
  load(): void {
    if (!this.told.isFresh) this.getMsg();
  }
  getMsgCall({ dayAward, vipBuyMsg }: Replies[typeof GET_MSG]): void {
    this.told.renew();
    Object.assign(this.#state, { dayAward, giftIds: idsIn(vipBuyMsg) });
    if (this.#state.selectsLater) this.selectFirst();
    this.#changed();
  }
  #newDay(): void {
    this.#state.dayAward = false;
    this.#changed();
  }
  #changed(): void {
    getInstance('ActivityControl').refreshRed(ActivityCMD.VIP);
    Message.send(MsgCMD.VIP_MSG);
  }

  // ---- levels

  levelOf(lv: number): VipRow | undefined {
    return Table.findArrByObj('vipConfig', { lv })[0];
  }
  getVipNext(vip: number): VipRow | undefined {
    return this.levelOf(vip + 1);
  }
  get levels(): readonly VipRow[] {
    return Table.getAll('vipConfig');
  }
  select(lv: number): void {
    Object.assign(this.#state, { selectId: lv, selectsLater: false });
    Message.send(MsgCMD.VIP_INFO, lv);
  }
  /** Selects the first level with a free gift to take, or else the player's own level. */
  selectFirst(): void {
    const selectId = this.levels.find((row) => this.hasFreeGift(row))?.lv ?? ownLevel();
    Object.assign(this.#state, { selectId, selectsLater: !this.told.isKnown });
  }

  privilegesOf(lv: number): VipPrivilege[] {
    return Table.findArrByObj('vipAuthorityConfig', { lv }).toSorted((a, b) => a.type - b.type);
  }
  /** How much of a privilege the player has; 0 without a row. */
  getTypeAuthorityNum(type: number): number {
    return Table.findArrByObj('vipAuthorityConfig', { lv: ownLevel(), type })[0]?.num ?? 0;
  }

  // ---- gifts

  hasFreeGift(row: VipRow): boolean {
    return this.told.isKnown && row.cost === FREE && this.#mayTake(row);
  }
  #mayTake({ id, lv }: VipRow): boolean {
    return ownLevel() >= lv && !this.giftIds.includes(id);
  }
  buyGift(lv: number): void {
    const row = this.levelOf(lv);
    if (!row || !this.#mayTake(row) || (row.cost !== FREE && !checkCost(row.cost))) return;
    const take = (reply: Replies[typeof BUY_GIFT]) => {
      this.#state.giftIds.push(row.id);
      takePack(reply, USEIngotMsg.VIP_GIFT, USEIngotMsg.VIP_GIFT);
      this.#changed();
    };
    SocketControl.send(BUY_GIFT, { lv }, take, this);
  }

  getDayAward(): string {
    return getInstance('GameConfigControl').getVal('vip_day_award') || USUAL_DAY_AWARD;
  }
  /** Only holders of the supreme month card get the daily award. */
  hasDayAward(): boolean {
    return getInstance('MonthCardService').isActivate(cardType.supreme);
  }
  canClaimDayAward(): boolean {
    return this.told.isKnown && this.hasDayAward() && !this.dayAward;
  }
  claimDayAward(): void {
    if (this.canClaimDayAward()) SocketControl.send(CLAIM_DAYAWARD, {}, this.dayAwardCall, this);
  }
  dayAwardCall({ award }: Replies[typeof CLAIM_DAYAWARD]): void {
    this.#state.dayAward = true;
    MaterilDataManager.add(award, USEIngotMsg.VIP_DAY_AWARD);
    this.#changed();
  }

  override redHandler(): boolean {
    return this.canClaimDayAward() || this.levels.some((row) => this.hasFreeGift(row));
  }
}
register('VipService', VipService);

/** Opens the page that sells ingots. */
export class RechargeService extends BaseControl {
  constructor() {
    super('RechargeUi');
  }
}
register('RechargeService', RechargeService);
