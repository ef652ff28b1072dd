import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { ParseData } from '../../../core/parse.ts';
import { getInstance } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import type { AttackIncomeAwardInfo, Replies } from '../../../schema/types.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { isMember } from '../hall/membership.ts';
import type { CityRow } from './records.ts';
import { longestIncome } from './settings.ts';

const GET_ICOME = 33317;
const SYNC = 33318;

const NEVER = -1;

const war = () => getInstance('DefenseService');
const amountOf = ({ cityRevenue }: CityRow): number => ParseData(cityRevenue)[0]?.[2] ?? 0;

/** What the cities of the guild bring the player, until he collects it. */
export class CityIncome {
  /** When the server last counted the income, and when the player last collected it, in ms; -1: never. */
  lastTime = NEVER;
  getAwardTime = NEVER;
  /** The income that waits to be collected. */
  award = '';

  take(record?: AttackIncomeAwardInfo): void {
    this.lastTime = record?.lastActiveTime || NEVER;
    this.getAwardTime = record?.lastGetAwardTime || NEVER;
    this.award = record?.idleAward ?? '';
  }
  /** Takes the income of a state reply. Times that it leaves out stay, or begin now if the guild has its first city. */
  renew(record: AttackIncomeAwardInfo | undefined, hasCities: boolean): void {
    const { lastTime, getAwardTime } = this;
    this.take(record);
    if (!hasCities) return;
    const now = TimeUtil.now();
    if (this.lastTime === NEVER) this.lastTime = lastTime === NEVER ? now : lastTime;
    if (this.getAwardTime === NEVER) this.getAwardTime = getAwardTime === NEVER ? now : getAwardTime;
  }

  /** Seconds of income since the player last collected it. */
  get income_time(): number {
    if (!war().cityMap.length || this.getAwardTime === NEVER) return 0;
    return Math.min(longestIncome(), Math.max(0, Math.floor((TimeUtil.now() - this.getAwardTime) / 1000)));
  }
  /** Called once a second. When the income has reached its most, the server is asked how much it is. */
  upDate(now: number): void {
    const full = this.getAwardTime + longestIncome() * 1000;
    if (this.lastTime < full && now >= full && this.income_time > 0) this.sync();
  }
  sync(): void {
    if (!isMember() || !war().cityMap.length) return;
    this.lastTime = TimeUtil.now();
    SocketControl.fetch(SYNC, this.#syncCall, this);
  }
  #syncCall({ idleAward }: Replies[typeof SYNC]): void {
    this.award = idleAward;
    if (this.income_time < longestIncome()) {
      Message.send(MsgCMD.DEFENSE_AWARD_TONGBU);
      return;
    }
    Message.send(MsgCMD.DEFENSE_AWARD);
    if (war().isInView) getInstance('PanelControl').refreshRed();
  }

  getIcome(): void {
    if (isMember()) SocketControl.send(GET_ICOME, {}, this.#collected, this);
  }
  #collected({ award }: Replies[typeof GET_ICOME]): void {
    if (!award) return;
    MaterilDataManager.add(award, USEIngotMsg.DEFENSE_ADD);
    this.getAwardTime = TimeUtil.now();
    this.award = '';
    Message.send(MsgCMD.DEFENSE_AWARD);
    getInstance('PanelControl').refreshRed();
  }
  incomeRed(): boolean {
    return this.award !== '';
  }

  /** The city that pays the income: the one with the largest revenue of those that the guild holds. */
  getShowIncomeCity(): CityRow | undefined {
    const held = Table.getAll('cityConfig').filter(({ id }) => war().cityMap.includes(id));
    return held.reduce<CityRow | undefined>(
      (best, city) => (best && amountOf(best) >= amountOf(city) ? best : city),
      undefined,
    );
  }
}
