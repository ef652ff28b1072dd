import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import type { GainGoldMsgInfo, Replies, Row } from '../../../schema/types.ts';
import { countOf } from '../../activity/tallies.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { TaskDataMsg } from '../../common/conditions.ts';
import { checkCost } from '../../common/cost.ts';
import { privilegeType } from '../../shop/privileges/PrivilegedStoreService.ts';

const GOLDOFFERING_RECEIVE = 33001;
const TIP_TOO_FEW = 21;
/** The type of the event that counts gold offerings. */
const EVENT_TYPE = 1;
/** The kind of offering that the red dot goes by. */
const FIRST_TYPE = 1;

/** A kind of offering: what one brings, and how many were made since the last reset. */
export interface Offering extends GainGoldMsgInfo {
  config: Readonly<Row<'gainGoldConfig'>>;
}

const isActive = (privilege: number): boolean => getInstance('PrivilegedStoreService').isActivation(privilege);

/** Offerings that bring copper. Some are free, the others cost more and more until the counts begin anew. */
export class GoldOfferingService {
  arr: Offering[] = [];
  /** When the counts begin anew, in ms. */
  finishTime = 0;

  getMsgCall({ gainGoldMsg, time }: Replies[1000262]): void {
    this.finishTime = time;
    this.refreshArr(gainGoldMsg);
  }
  refreshArr(offerings: readonly GainGoldMsgInfo[]): void {
    this.arr = offerings.flatMap((it) => {
      const config = Table.find('gainGoldConfig', 'type', it.type);
      return config ? { ...it, config } : [];
    });
    this.#changed();
  }
  #changed(): void {
    Message.send(MsgCMD.GOLDOFFERING_REFRESH);
  }
  /** The counts begin anew. */
  recvScoketMsg({ resetTime }: Replies[1000350]): void {
    for (const offering of this.arr) offering.count = 0;
    this.finishTime = resetTime;
    this.#changed();
  }

  getInfoByType(type: number): Offering | null {
    return this.arr.find((it) => it.type === type) ?? null;
  }
  getTotalNumByType(type: number): number {
    const config = this.getInfoByType(type)?.config;
    if (!config) return 0;
    const ofPrivileges =
      (isActive(privilegeType.offering) ? config.privilegeNum : 0) +
      (isActive(privilegeType.supremeOffering) ? config.privilegeBestNum : 0);
    return config.num + this.getAcNumByType(type) + ofPrivileges;
  }
  /** The offerings that a running event allows beyond the usual ones. */
  getAcNumByType(type: number): number {
    const isEvent = getInstance('SacrificeNumService').getTypeIsHave(EVENT_TYPE);
    return (isEvent && this.getInfoByType(type)?.config.activityNum) || 0;
  }
  getLeft(type: number): number {
    return Math.max(0, this.getTotalNumByType(type) - (this.getInfoByType(type)?.count ?? 0));
  }
  /** The cost of the next offering; empty when it is free, or when the table lacks it. */
  priceOf(type: number): string {
    const rows = Table.findArrByObj('gainGoldPriceConfig', { type });
    const [count, total] = [this.getInfoByType(type)?.count ?? 0, this.getTotalNumByType(type)];
    const number = count < total ? Math.min(count + 1, rows.at(-1)?.num ?? 0) : total;
    const price = rows.find(({ num }) => num === number)?.price ?? '';
    return price.includes(':') ? price : '';
  }

  receive(type: number): void {
    if (!this.getInfoByType(type) || !checkCost(this.priceOf(type), { tip: TIP_TOO_FEW })) return;
    SocketControl.send(GOLDOFFERING_RECEIVE, { type, count: 1 }, this.receiveCall, this);
  }
  receiveCall({ award, cost, typeCount }: Replies[typeof GOLDOFFERING_RECEIVE]): void {
    MaterilDataManager.add(award, USEIngotMsg.GOILOFFERING_ADD);
    MaterilDataManager.sub(cost, USEIngotMsg.GOILOFFERING_SUB);
    for (const { key } of typeCount) {
      const offering = this.getInfoByType(Number(key));
      if (offering) offering.count = countOf(typeCount, offering.type);
    }
    getInstance('SacrificeNumService').setSpeed(EVENT_TYPE, 1);
    getInstance('TaskDataManger').isSucceed(TaskDataMsg.ZHAOCAIJINBAO_COUNT, 1);
    getInstance('LeadRealmService').setTaskSpeed(TaskDataMsg.ZHAOCAIJINBAO_COUNT, 1);
    this.#changed();
  }

  getRed(): boolean {
    return this.getLeft(FIRST_TYPE) > 0 || getInstance('QuanMinAwardService2').redHandler();
  }
}
register('GoldOfferingService', GoldOfferingService);
