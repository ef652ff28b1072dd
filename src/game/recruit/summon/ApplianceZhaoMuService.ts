import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { idsIn } from '../../../core/parse.ts';
import { getInstance, makeView, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { numberSetting } from '../../../core/settings.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Replies, Requests, SoulPrizeInfo } from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { PropParsingTools } from '../../bag/items/PropParsingTools.ts';
import { TaskDataMsg } from '../../common/conditions.ts';
import { checkCost } from '../../common/cost.ts';
import type { Win, Wins } from '../../common/DrawLog.ts';
import { Told } from '../../common/Told.ts';
import { settleDraw } from '../draw/awards.ts';
import { payDraw } from '../draw/pay.ts';
import { batchOf } from '../draw/prices.ts';
import { type CountAward, countAwards, isClaimable } from './countAwards.ts';
import { FreeDraw } from './FreeDraw.ts';
import { costType, isSummonOpen, type Summon, summonKind } from './kinds.ts';

const RECRUIT_MSG = 31019;
const RECRUIT = 31020;
const RECRUIT_AWARD = 31021;
const TIP_TOO_FEW_INGOTS = 29;

type Counts = Pick<Replies[typeof RECRUIT_MSG], 'freeTime' | 'luckyCount' | 'studyCount' | 'count'>;

/** The draw of machine parts, which the screens call research. */
export class ApplianceZhaoMuService implements Summon {
  free_time = 0;
  readonly free = new FreeDraw(() => this.free_time);
  /** Draws that count towards the guaranteed prize, and below, towards the count awards. */
  luckyCount = 0;
  studyCount = 0;
  /** Draws for ingots today. */
  count = 0;
  /** The count awards that are claimed. */
  awardRecord: number[] = [];
  #wins: readonly Win[] = [];
  loginTip = true;
  readonly told = new Told(() => this.getMsg());

  constructor() {
    TimeUtil.pushZeroPointFunction(this.#newDay, this);
  }

  /** Asks only if the state isn't known, because the replies to draws and claims keep it up to date. */
  getMsg(): void {
    if (!this.told.isFresh && isSummonOpen(summonKind.appliance)) this.#fetch();
  }
  #newDay(): void {
    if (this.told.isKnown) this.#fetch();
  }
  #fetch(): void {
    SocketControl.fetch(RECRUIT_MSG, this.getMsgCall, this, null, () => this.told.forget());
  }
  /** The server may have carried out the request all the same, so the state has to be asked for again. */
  #failed(reason: string): void {
    this.told.forget();
    TipsControl.show(reason, true);
  }
  getMsgCall(reply: Replies[typeof RECRUIT_MSG]): void {
    this.told.renew();
    this.awardRecord = idsIn(reply.awardRecord);
    this.#wins = reply.recruitRecord.flatMap(winOf);
    this.#takeCounts(reply);
  }
  /** Asks for the wins each time that the player looks at them, because others draw as well. */
  loadWins(): void {
    this.#fetch();
  }
  get wins(): Wins {
    const { petName } = getInstance('UserDataModel');
    return { all: this.#wins, own: this.#wins.filter(({ userName }) => userName === petName) };
  }
  #takeCounts({ freeTime, luckyCount, studyCount, count }: Counts): void {
    Object.assign(this, { free_time: freeTime, luckyCount, studyCount, count });
    Message.send(MsgCMD.RECRUIT_MSG);
  }

  freeRed(): boolean {
    return this.free.isThere;
  }
  integralRed(): boolean {
    return this.getCountAwards().some(isClaimable);
  }
  getRed(): boolean {
    if (!this.told.isKnown || !isSummonOpen(summonKind.appliance)) return false;
    if (this.free.hasCome()) this.#fetch();
    return this.freeRed() || this.integralRed();
  }

  // ---- drawing

  getIngotDrawsLeft(): number {
    return Math.max(0, numberSetting('appliance_recruit_day_num') - this.count);
  }
  getDrawsToPrize(): number {
    return Math.max(1, numberSetting('appliance_recruit_luckily_num') - this.luckyCount);
  }
  /** What can be drawn, as one award. */
  getPrizes(): string {
    const shown = Table.getAll('applianceRecruitConfig').filter(({ isShow }) => isShow > 0);
    return shown.map(({ award }) => award).join('#');
  }

  recruit(recruitNum: 1 | 10): void {
    const mayPay = (cost: string) => this.#mayPayIngots(cost, recruitNum);
    const isFree = () => this.freeRed();
    payDraw({ draw: 'appliance', batch: batchOf(recruitNum), isFree, payer: this, mayPay }, (means) =>
      SocketControl.send(RECRUIT, { recruitNum, costType: costType[means] }, this.recruitCall, this, this.#failed),
    );
  }
  #mayPayIngots(cost: string, draws: number): boolean {
    if (this.getIngotDrawsLeft() >= draws) return checkCost(cost, { tip: TIP_TOO_FEW_INGOTS });
    TipsControl.show(T.APPLIANCERECRUIT1);
    return false;
  }
  recruitCall(reply: Replies[typeof RECRUIT], { recruitNum }: Requests[typeof RECRUIT]): void {
    const { cost, award } = reply;
    if (!award) return;
    settleDraw(cost, award);
    this.#takeCounts(reply);
    const result = { kind: summonKind.appliance, batch: batchOf(recruitNum), award };
    getInstance('ViewControl').addSmallPanel(makeView('RecruitMountOneUI', result));
    getInstance('TaskDataManger').isSucceed(TaskDataMsg.WUXINGZHAOMU_COUNT, recruitNum);
  }

  // ---- awards for the number of draws

  getCountAwards(): CountAward[] {
    return countAwards(Table.getAll('applianceRecruitAwardConfig'), this.studyCount, this.awardRecord);
  }
  getAward(configId: number): void {
    const step = this.getCountAwards().find(({ id }) => id === configId);
    if (!step) return;
    if (isClaimable(step)) SocketControl.send(RECRUIT_AWARD, { configId }, this.getAwardCall, this, this.#failed);
    else new PropParsingTools(step.award).addTip();
  }
  getAwardCall({ awardRecord, studyCount, award }: Replies[typeof RECRUIT_AWARD]): void {
    if (!award) return;
    this.awardRecord = idsIn(awardRecord);
    this.studyCount = studyCount;
    MaterilDataManager.add(award, USEIngotMsg.RECRUIT_ADD);
    Message.send(MsgCMD.RECRUIT_MSG);
  }
}
register('ApplianceZhaoMuService', ApplianceZhaoMuService);

/** A record as a win; an empty list if neither the server nor the table names the prize. */
function winOf({ name, awardId, award }: SoulPrizeInfo): Win[] {
  const prize = award || Table.get('applianceRecruitConfig', awardId)?.award;
  return prize ? [{ userName: name, award: prize }] : [];
}
