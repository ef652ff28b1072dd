import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { ParseData1 } from '../../../core/parse.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Node } from '../../../engine/Node.ts';
import type { Replies, UserHeroGiftInfo } from '../../../schema/types.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import { OrderType } from '../../common/orders.ts';
import { EntranceClock } from './EntranceClock.ts';
import { type GiftRow, giftKind, isChongfu, isVipExpSection, withShowing } from './giftEntries.ts';
import type { LimitGiftUi } from './LimitGiftUi.ts';

const FEATURE = 236;
const KAIFANG = 31843;
const TICK_SECONDS = 60;

/** The fights after which gifts may pop up. */
const POP_UP_FIGHTS: readonly number[] = [
  ...[FightCMD.ADVENTURE, FightCMD.TOWER, FightCMD.TOWER2, FightCMD.TOWER3, FightCMD.TOWER4, FightCMD.TOWER5],
  ...[FightCMD.TOWER6, FightCMD.SECRET, FightCMD.DAYCOPY, FightCMD.QIMENDUNJIA, FightCMD.HEROES_TRIED],
  ...[FightCMD.MAIN_EVENT, FightCMD.ME_FIGHT, FightCMD.SHURA_FIGHT, FightCMD.LIANYUTRIAL, FightCMD.XIANGONG_FIGHT],
  ...[FightCMD.LIANYUTRIAL_CAMP, FightCMD.ARENA, FightCMD.KUAFUJINGJI, FightCMD.OFFICEPOST],
];

const allGifts = () => Table.getAll('activityLimitGiftConfig');
const featureOf = ({ need }: GiftRow): number | undefined => ParseData1(need, ':')[1];

/** Packs for money that are offered for a short time when the player has reached a milestone. */
export class LimitGiftService extends BaseControl<LimitGiftUi> {
  readonly #state = playerData(() => ({
    userHeroGift: [] as UserHeroGiftInfo[],
    selectGiftId: 0,
  }));

  constructor() {
    super('LimitGiftUi', FEATURE);
  }

  getMsgCall({ userHeroGift }: Replies[1000221]): void {
    this.#setEntries(userHeroGift);
  }
  #setEntries(entries: UserHeroGiftInfo[]): void {
    this.#state.userHeroGift = entries;
    TimeUtil.removeTimer(this);
    if (this.setOpenFun()) TimeUtil.addTimer(this, TICK_SECONDS);
    Message.send(MsgCMD.RUSH_MAOXIAN_BTNSHOW);
  }
  upDate(): void {
    if (this.setOpenFun()) return;
    TimeUtil.removeTimer(this);
    Message.send(MsgCMD.RUSH_MAOXIAN_BTNSHOW);
  }
  override setOpenFun(): boolean {
    return this.#buyable().length > 0;
  }

  // ---- popping up

  /** Something has happened after which gifts may pop up. `value` is the checkpoint, the floor or the fight type. */
  isReachConditions(kind: number, value = 0): void {
    if (!this.isCanOpen()) return;
    const { vipExp } = getInstance('UserDataModel');
    const isDue = (row: GiftRow) => isVipExpSection(row.topUpNum, vipExp) && this.#isReached(row, value);
    const due = allGifts().filter(
      (row) => row.type === kind && !isChongfu(this.#state.userHeroGift, row) && isDue(row),
    );
    if (kind === giftKind.feature) this.openFun(due);
    else this.setLimitGifts(due);
  }
  #isReached(row: GiftRow, value: number): boolean {
    // A lost fight doesn't offer a gift again that is still on offer.
    if (row.type === giftKind.lostFight) return POP_UP_FIGHTS.includes(value) && !this.isExpiredByGiftId(row.id);
    if (row.type !== giftKind.feature) return Number(row.need) === value;
    const feature = featureOf(row);
    return feature !== undefined && getInstance('OpenService').isCanOpen(feature, false);
  }
  /** Tells the server that the gifts of an opened feature are offered now. A request names one feature. */
  openFun(due: readonly GiftRow[]): void {
    const openId = due[0] && featureOf(due[0]);
    const rows = due.filter((row) => featureOf(row) === openId);
    if (openId) SocketControl.send(KAIFANG, { openId }, () => this.setLimitGifts(rows), this);
  }

  setLimitGifts(rows: readonly GiftRow[]): void {
    const before = this.#state.userHeroGift;
    const fresh = rows.filter((row) => !isChongfu(before, row));
    if (!fresh.length) return;
    this.#setEntries(fresh.reduce((entries, row) => withShowing(entries, row, TimeUtil.now()), before));
    getInstance('ViewControl').addInTurn(() => this.showView(fresh));
  }
  /** The pop-up with these gifts; undefined if they have run out meanwhile. */
  showView(gifts: readonly GiftRow[]): LimitGiftUi | undefined {
    const first = gifts.find(({ id }) => this.isBuyByGiftId(id));
    if (!first) return undefined;
    this.#state.selectGiftId = first.id;
    return this.getView();
  }

  // ---- what is on offer

  getBuyInfoByGiftId(id: number): UserHeroGiftInfo | undefined {
    return this.#state.userHeroGift.find(({ giftId }) => giftId === id);
  }
  /** Whether a gift has NOT expired, in spite of the name. */
  isExpiredByGiftId(id: number): boolean {
    const entry = this.getBuyInfoByGiftId(id);
    return entry !== undefined && entry.startTime <= TimeUtil.now() && TimeUtil.now() < entry.endTime;
  }
  getBuysLeft(id: number): number {
    const limit = Table.get('activityLimitGiftConfig', id)?.num ?? 0;
    return Math.max(0, limit - (this.getBuyInfoByGiftId(id)?.buyNum ?? 0));
  }
  isBuyByGiftId(id: number): boolean {
    return this.isExpiredByGiftId(id) && this.getBuysLeft(id) > 0;
  }
  getOverTimeByGiftId(id: number): number {
    return this.getBuyInfoByGiftId(id)?.endTime ?? 0;
  }
  #buyable(): GiftRow[] {
    return allGifts().filter(({ id }) => this.isBuyByGiftId(id));
  }
  /** The first buyable gift of each group. */
  getGiftArr(): GiftRow[] {
    return this.#buyable().filter((row, i, rows) => rows.findIndex(({ groupId }) => groupId === row.groupId) === i);
  }
  /** The buyable gifts of a group, which differ in their price. */
  getGiftArrByGroupId(groupId: number, kind: number): GiftRow[] {
    return this.#buyable().filter((row) => row.groupId === groupId && row.type === kind);
  }
  /** The soonest end among the buyable gifts; 0 without any. */
  getMinTime(): number {
    const ends = this.#buyable().map(({ id }) => this.getOverTimeByGiftId(id));
    return ends.length ? Math.min(...ends) : 0;
  }
  /** Puts a clock under an entrance. The caller has to destroy it. */
  showMinTime(entrance: Node): Node {
    return entrance.addChild(new EntranceClock(() => this.getMinTime()));
  }

  /** The chosen gift. If that isn't on sale any more, another one of its group, or else the first gift of all. */
  getSelected(): GiftRow | undefined {
    const chosen = Table.get('activityLimitGiftConfig', this.#state.selectGiftId);
    if (chosen && this.isBuyByGiftId(chosen.id)) return chosen;
    return (chosen && this.getGiftArrByGroupId(chosen.groupId, chosen.type)[0]) ?? this.getGiftArr()[0];
  }
  setSelectGiftId(id: number): void {
    this.#state.selectGiftId = id;
    Message.send(MsgCMD.LIMITGIFT_SELECT, id);
  }
  /** The first gift of the next group, or with -1 of the one before. After the last group comes the first. */
  getNext({ groupId }: GiftRow, step: 1 | -1): GiftRow | undefined {
    const groups = this.getGiftArr();
    const place = groups.findIndex((row) => row.groupId === groupId);
    return groups.at((place + step) % groups.length);
  }

  // ---- buying

  buyGift({ id, topUp }: GiftRow): void {
    if (this.isBuyByGiftId(id)) getInstance('Pay').recharge(id, OrderType.limitGift, topUp);
    else TipsControl.show(this.getBuysLeft(id) > 0 ? T.LIMITGIFT_OVER : T.YIGOUMAILIBAO);
  }
  buyOkHandler(id: number): void {
    const counted = (entry: UserHeroGiftInfo) => (entry.giftId === id ? { ...entry, buyNum: entry.buyNum + 1 } : entry);
    this.#setEntries(this.#state.userHeroGift.map(counted));
    Message.send(MsgCMD.LIMIT_GIFT_BUY);
  }
}
register('LimitGiftService', LimitGiftService);
