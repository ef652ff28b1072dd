import { type Begun, DAY } from '../../../core/calendar.ts';
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Replies, Row, UserPrivilegeInfo } from '../../../schema/types.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { goTo } from '../../city/places.ts';
import { checkCost } from '../../common/cost.ts';
import { type Period, renewals } from '../../common/limit.ts';
import { OrderType } from '../../common/orders.ts';
import { isSoldOut, type Pack, packPrice, takePack } from '../../common/packs.ts';
import type { PrivilegedStoreUi } from './PrivilegedStoreUi.ts';

export type PrivilegeRow = Readonly<Row<'storePrivilegeConfig'>>;

export const privilegeType = {
  quickIdle: 1,
  seniorDispatch: 2,
  luxuryDispatch: 3,
  offering: 4,
  supremeOffering: 5,
  starTemple: 6,
} as const;

/** Stands for "for good" as a start, an end or a number of days. */
export const FOR_GOOD = -1;

const FEATURE = 218;
const YB_BUY = 33021;
const OFFERINGS: readonly number[] = [privilegeType.offering, privilegeType.supremeOffering];
const periods: Record<number, Period> = { 1: 'week', 2: 'month', 3: 'ever' };

const periodOf = (row: PrivilegeRow): Period => periods[row.type] ?? 'day';

/** Sells privileges that last for days or for good, and tells other features which ones the player has. */
export class PrivilegedStoreService extends BaseControl<PrivilegedStoreUi> {
  readonly #state = playerData(() => ({
    /** When each type of privilege began. */
    starts: new Map<number, number>(),
    bought: new Map<number, number>(),
  }));

  constructor() {
    super('PrivilegedStoreUi', FEATURE);
    TimeUtil.pushZeroPointFunction(this.updateStore, this);
  }

  getMsgCall({ userPrivilege, storeData }: Replies[1000222]): void {
    this.#state.starts = new Map(userPrivilege.map(({ id, num }) => [id, num]));
    this.#state.bought = new Map(storeData.map(({ id, num }) => [id, num]));
    this.addTimer();
    Message.send(MsgCMD.PRIVILESTORE_MSG);
  }
  /** Leads back to the gold offering if the player came from there, unless he opens another window. */
  override cost(): void {
    const wanted = getInstance('PanelControl').selectControl === this && this.view?.data;
    super.cost();
    if (wanted && OFFERINGS.includes(wanted)) goTo('offering');
  }

  /** When a privilege ends, in ms; `FOR_GOOD`: never; 0: the player doesn't have it. */
  getOverTime(type: number): number {
    const start = this.#state.starts.get(type);
    const [row] = Table.findArrByObj('storePrivilegeConfig', { type1: type });
    if (start === undefined || !row) return 0;
    if (start === FOR_GOOD) return FOR_GOOD;
    return row.day === FOR_GOOD ? 0 : start + row.day * DAY;
  }
  isActivation(type: number): boolean {
    const end = this.getOverTime(type);
    return end === FOR_GOOD || TimeUtil.now() < end;
  }
  getById(id: number): number {
    return this.#state.bought.get(id) ?? 0;
  }
  packOf(row: PrivilegeRow): Pack {
    const { id, name, award, cost, topUp, num } = row;
    const price = packPrice(cost, topUp);
    // A privilege is sold again once it has run out, whatever its period: "每日限购" would promise another one tomorrow.
    const period = row.type1 ? 'ever' : periodOf(row);
    return { id, name, award, price, limit: num, period, bought: this.getById(id), discount: 0 };
  }
  /** The place in the list of the first row that sells a privilege. */
  goto(type: number): number {
    return Math.max(
      0,
      Table.getAll('storePrivilegeConfig').findIndex(({ type1 }) => type1 === type),
    );
  }

  // ---- buying

  /** Buys for money or for things, as the row says. */
  buyGift(id: number): void {
    const row = Table.get('storePrivilegeConfig', id);
    if (!row || isSoldOut(this.packOf(row))) {
      TipsControl.show((row && periodOf(row) === 'month' ? T.BENYUE : '') + T.BUYNUM_BUZU);
    } else if (this.packOf(row).price.kind === 'money') {
      getInstance('Pay').recharge(id, OrderType.privilege, row.topUp, ActivityCMD.PRIVILEGSTORE);
    } else if (checkCost(row.cost)) SocketControl.send(YB_BUY, { commodityId: id }, this.receiveAwardCall, this);
  }
  receiveAwardCall(reply: Replies[typeof YB_BUY]): void {
    this.#state.bought = new Map(reply.storeData.map(({ key, value }) => [Number(key), value]));
    takePack(reply, USEIngotMsg.PRIVILEG_STORE_BUY, USEIngotMsg.PRIVILEG_STORE_BUY);
    if (reply.userPrivilege) this.addInfo(reply.userPrivilege);
    Message.send(MsgCMD.PRIVILESTORE_RSH);
  }
  buyOkHandler(id: number): void {
    const row = Table.get('storePrivilegeConfig', id);
    if (!row) return;
    this.#state.bought.set(id, this.getById(id) + 1);
    const startTime = row.day === FOR_GOOD ? FOR_GOOD : TimeUtil.now();
    if (row.type1) this.addInfo({ privilegeType: row.type1, startTime });
    Message.send(MsgCMD.PRIVILESTORE_RSH);
  }
  /** A privilege was bought. If the player still had it, it begins anew, and the time that was left is lost. */
  addInfo({ privilegeType: type, startTime }: UserPrivilegeInfo): void {
    this.#state.starts.set(type, startTime);
    this.addTimer();
    if (type === privilegeType.starTemple) getInstance('PublicGame2Fun').zwsdBuyTqCount();
  }

  // ---- time

  #limited(): number[] {
    return [...this.#state.starts].filter(([, start]) => start !== FOR_GOOD).map(([type]) => type);
  }
  addTimer(): void {
    TimeUtil.removeTimer(this);
    if (this.#limited().length) TimeUtil.addTimer(this);
  }
  /** Called once a second. Announces one privilege that has ended. */
  upDate(): void {
    const ended = this.#limited().find((type) => !this.isActivation(type));
    if (ended !== undefined) {
      this.#state.starts.delete(ended);
      Message.send(MsgCMD.PRIVILESTORE_OVERTIME, ended);
      const isCounted = ended === privilegeType.quickIdle || OFFERINGS.includes(ended);
      if (isCounted) getInstance('QuanMinAwardService').teQuanFresh();
    }
    if (!this.#limited().length) TimeUtil.removeTimer(this);
  }
  /** Each new period allows one more purchase of a row, unless its privilege is running. */
  updateStore(begun: Begun): void {
    for (const row of Table.getAll('storePrivilegeConfig')) {
      if (this.isActivation(row.type1)) continue;
      this.#state.bought.set(row.id, Math.max(0, this.getById(row.id) - renewals(periodOf(row), begun)));
    }
    Message.send(MsgCMD.PRIVILESTORE_RSH);
  }
}
register('PrivilegedStoreService', PrivilegedStoreService);
