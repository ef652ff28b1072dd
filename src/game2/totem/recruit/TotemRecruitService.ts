import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { playerData } from '../../../core/playerData.ts';
import { register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { numberSetting } from '../../../core/settings.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { MaterilDataManager, SILENT } from '../../../game/bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../../game/bag/gains/USEIngotMsg.ts';
import { SelfOpenId } from '../../../game/city/SelfOpenId.ts';
import { type Prize, revealAward } from '../../../game/common/prize.ts';
import { Told } from '../../../game/common/Told.ts';
import { refreshRedDots } from '../../../game/hero/redDots.ts';
import { payDraw } from '../../../game/recruit/draw/pay.ts';
import { batchOf, type DrawName, isDue, type Means } from '../../../game/recruit/draw/prices.ts';
import type { Replies, Requests, SoulPrizeInfo } from '../../../schema/types.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { type Pool, pool } from './pools.ts';

declare module '../../../core/Message.ts' {
  interface EventData {
    /** What a draw has won, and from which pool. */
    TOTEMRECRUIT_RECR: { award: string; type: Pool; prize: Prize };
  }
}

const RECRUIT = 31024;
const MSG = 31025;

/** The numbers by which a request says how a draw is paid. */
const recruitCost: Record<Means, number> = { free: 1, ingots: 2, item: 3 };
/** The name under which `payDraw` knows the price of each pool. */
export const drawOf: Record<Pool, DrawName> = { 1: 'lowTotem', 2: 'highTotem' };

type Entries = readonly { key: string; value: string }[];
const numbersOf = (entries: Entries): Map<number, number> =>
  new Map(entries.map(({ key, value }) => [Number(key), Number(value) || 0]));

/** The draws of the recruit board. */
export class TotemRecruitService extends BaseControl {
  readonly told = new Told(() => this.getMsg());
  readonly #state = playerData(() => ({
    /** Whether the player is asked before ingots are spent. He can switch that off. */
    loginTip: true,
    /** When each pool's next draw is free. This map and the next two have the pool as their key. */
    freeTimes: new Map<number, number>(),
    luckyValues: new Map<number, number>(),
    /** Draws that were paid in ingots today. */
    goldCounts: new Map<number, number>(),
    records: { [pool.low]: [], [pool.high]: [] } as Record<Pool, readonly SoulPrizeInfo[]>,
  }));

  constructor() {
    super('TotemRecruit', SelfOpenId.TTZL);
    TimeUtil.pushZeroPointFunction(() => this.isCanOpen() && this.getMsg(), this);
  }

  /** Called after the login, and at midnight, when the count of paid draws begins anew. */
  getMsg(): void {
    SocketControl.fetch(MSG, this.getMsgCall, this);
  }
  getMsgCall(reply: Replies[typeof MSG]): void {
    this.told.renew();
    Object.assign(this.#state, {
      freeTimes: numbersOf(reply.freeTimeMap),
      luckyValues: numbersOf(reply.luckyValueMap),
      goldCounts: numbersOf(reply.goldCountMap),
      records: { [pool.low]: reply.lowRecruitRecord, [pool.high]: reply.highRecruitRecord },
    });
    Message.send(MsgCMD.TOTEMRECRUIT_MSG);
    refreshRedDots();
  }

  // ---- state

  getFreeTimeByType(type: Pool): number {
    return this.#state.freeTimes.get(type) ?? 0;
  }
  /** Only the high pool has free draws. */
  isFree(type: Pool): boolean {
    return type === pool.high && this.told.isKnown && isDue(this.getFreeTimeByType(type));
  }
  getLuckyValue(type: Pool): number {
    return this.#state.luckyValues.get(type) ?? 0;
  }
  /** Ours: the draw that makes the luck full brings a whole totem for certain, and the luck begins anew. */
  get fullLuck(): number {
    return numberSetting('totem_recruit_luck');
  }
  getGoldCount(type: Pool): number {
    return this.#state.goldCounts.get(type) ?? 0;
  }
  getDrawRecord(type: Pool): readonly SoulPrizeInfo[] {
    return this.#state.records[type];
  }

  // ---- drawing

  get loginTip(): boolean {
    return this.#state.loginTip;
  }
  set loginTip(isAsked: boolean) {
    this.#state.loginTip = isAsked;
  }

  recruit(recruitType: Pool, recruitNum: 1 | 10): void {
    const purchase = { draw: drawOf[recruitType], batch: batchOf(recruitNum), isFree: () => this.isFree(recruitType) };
    payDraw({ ...purchase, payer: this }, (means) => {
      const request = { recruitType, recruitNum, recruitCost: recruitCost[means] };
      SocketControl.send(RECRUIT, request, this.recruitCall, this);
    });
  }
  /** The award is credited at once. The board shows it when the frame has stopped. */
  recruitCall(reply: Replies[typeof RECRUIT], request: Requests[typeof RECRUIT]): void {
    const { cost, award, freeTime, recruitRecord } = reply;
    const { recruitNum, recruitCost: paidBy } = request;
    const recruitType = request.recruitType as Pool;
    const { freeTimes, luckyValues, goldCounts, records } = this.#state;
    if (paidBy === recruitCost.free) freeTimes.set(recruitType, freeTime);
    if (paidBy === recruitCost.ingots) goldCounts.set(recruitType, this.getGoldCount(recruitType) + recruitNum);
    luckyValues.set(recruitType, (this.getLuckyValue(recruitType) + recruitNum) % (this.fullLuck || Infinity));
    records[recruitType] = [...records[recruitType], ...recruitRecord];
    MaterilDataManager.sub(cost, USEIngotMsg.TOTEMRECRUIT_SUB);
    MaterilDataManager.add(award, USEIngotMsg.TOTEMRECRUIT_ADD, SILENT);
    revealAward(award, (prize) => Message.send(MsgCMD.TOTEMRECRUIT_RECR, { award, type: recruitType, prize }));
    refreshRedDots();
  }

  override redHandler(): boolean {
    return this.isFree(pool.high);
  }
}
register('TotemRecruitService', TotemRecruitService);
