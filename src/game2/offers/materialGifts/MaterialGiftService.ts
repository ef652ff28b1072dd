import type { Begun } from '../../../core/calendar.ts';
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { MaterilDataManager } from '../../../game/bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../../game/bag/gains/USEIngotMsg.ts';
import { type Period, renewals } from '../../../game/common/limit.ts';
import { OrderType } from '../../../game/common/orders.ts';
import { buyPack, type Pack, packPrice, soldOutLast } from '../../../game/common/packs.ts';
import type { Replies, Requests, Row } from '../../../schema/types.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';

const FEATURE = 268;
const BUY_FREE = 33577;
/** The last day of a tab that never closes. */
const FOR_EVER = -1;

export type MaterialTab = Readonly<Row<'materialTabConfig'>>;
type GiftRow = Readonly<Row<'materialGiftConfig'>>;

const periods: Readonly<Record<number, Period>> = { 1: 'day', 2: 'week' };
/** How long a pack's limit holds. Without a type of its own, it holds as long as the tab is open. */
const periodOf = ({ limitationType }: GiftRow): Period => periods[limitationType] ?? 'ever';

function isOpenToday({ firstDay, lastDay }: MaterialTab): boolean {
  const day = TimeUtil.getDayByTime(getInstance('UserService').server_open_time);
  return day >= firstDay && (lastDay === FOR_EVER || day <= lastDay);
}

/** Packs of materials. Their tabs open and close with the age of the server. */
export class MaterialGiftService extends BaseControl {
  readonly #state = playerData(() => ({
    page: 0,
    bought: new Map<number, number>(),
  }));

  constructor() {
    super('MaterialGift', FEATURE);
    TimeUtil.pushZeroPointFunction(this.zeroInit, this);
  }

  // ---- tabs

  get tabs(): MaterialTab[] {
    return Table.getAll('materialTabConfig').filter(isOpenToday);
  }
  /** The chosen tab, or the first one if the chosen one has closed. */
  get tab(): MaterialTab | undefined {
    return this.tabs.find(({ id }) => id === this.#state.page) ?? this.tabs[0];
  }
  setPage(id: number): void {
    this.#state.page = id;
    Message.send(MsgCMD.MATERIALGIFT_SELECT);
  }
  override setOpenFun(): boolean {
    return this.tabs.length > 0;
  }

  // ---- packs

  #packOf(row: GiftRow): Pack {
    const { id, name, award, topUpId, buyNum: limit } = row;
    const bought = this.#state.bought.get(id) ?? 0;
    return { id, name, award, price: packPrice('', topUpId), limit, period: periodOf(row), bought, discount: 0 };
  }
  /** The packs of a group, the sold-out ones last. */
  getAwardArrByAwardGroup(awardGroup: number): Pack[] {
    return soldOutLast(Table.findArrByObj('materialGiftConfig', { awardGroup }).map((row) => this.#packOf(row)));
  }
  buy(pack: Pack): void {
    const { awardGroup } = Table.get('materialGiftConfig', pack.id) ?? {};
    if (!this.tabs.some((tab) => tab.awardGroup === awardGroup)) return;
    buyPack(pack, OrderType.materialPack, () =>
      SocketControl.send(BUY_FREE, { awardId: pack.id, count: 1 }, this.freeCall, this),
    );
  }
  freeCall(_reply: object, { awardId }: Requests[typeof BUY_FREE]): void {
    this.#count(awardId);
    MaterilDataManager.add(Table.get('materialGiftConfig', awardId)?.award, USEIngotMsg.MATERIALGIFT_ADD);
    Message.send(MsgCMD.MATERIALGIFT_BUYFREE);
    this.#refreshRed();
  }
  /** Called when a pack was paid for. */
  materialBuyOkHandler(id: number): void {
    this.#count(id);
    Message.send(MsgCMD.MATERIALGIFT_GETMSG);
  }
  #count(id: number): void {
    const most = Table.get('materialGiftConfig', id)?.buyNum ?? 0;
    this.#state.bought.set(id, Math.min((this.#state.bought.get(id) ?? 0) + 1, most));
  }

  // ---- the server's counts

  getMsgCall({ giftMap }: Replies[1000325]): void {
    for (const { key, value } of giftMap) this.#state.bought.set(Number(key), value);
    this.#changed();
  }
  zeroInit(begun: Begun): void {
    const { tabs } = this;
    for (const id of this.#state.bought.keys()) {
      const row = Table.get('materialGiftConfig', id);
      const isOpen = tabs.some(({ awardGroup }) => awardGroup === row?.awardGroup);
      if (!row || !isOpen || renewals(periodOf(row), begun)) this.#state.bought.delete(id);
    }
    this.#changed();
  }
  #changed(): void {
    this.#refreshRed();
    Message.send(this.tabs.length ? MsgCMD.MATERIALGIFT_GETMSG : MsgCMD.MATERRIALGIFT_REMOVE);
    // Closes the page here, because it hears no event while another window covers it.
    if (!this.tabs.length) this.cost();
  }

  // ---- red dots

  /** A tab has a red dot only while one of its free packs was never taken. */
  isTabRed({ awardGroup }: MaterialTab): boolean {
    return this.getAwardArrByAwardGroup(awardGroup).some(
      ({ price, bought, limit }) => price.kind === 'free' && bought === 0 && limit > 0,
    );
  }
  override redHandler(): boolean {
    return this.isCanOpen() && this.tabs.some((tab) => this.isTabRed(tab));
  }
  #refreshRed(): void {
    getInstance('ActivityControl').refreshRed(ActivityCMD.MATERIALGIFT);
  }
}
register('MaterialGiftService', MaterialGiftService);
