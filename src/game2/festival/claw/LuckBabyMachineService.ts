import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { idsIn, ParseData } from '../../../core/parse.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { textSetting } from '../../../core/settings.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { ActivityService } from '../../../game/activity/ActivityService.ts';
import { MaterilDataManager, SILENT } from '../../../game/bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../../game/bag/gains/USEIngotMsg.ts';
import { PropParsingTools } from '../../../game/bag/items/PropParsingTools.ts';
import { checkCost, costItems } from '../../../game/common/cost.ts';
import type { Win, Wins } from '../../../game/common/DrawLog.ts';
import { type CountAward, countAwards, isClaimable } from '../../../game/recruit/summon/countAwards.ts';
import type { MapStringInfo, Replies, Requests, Row } from '../../../schema/types.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';

const FEATURE = 271;
const GET_RECRUIT = 33591;
const GET_AWARD = 33592;
const GET_RECORD_MSG = 33593;
const payment = { free: 1, badges: 2 } as const;
const records = { all: 1, own: 2 } as const;
/** The `type` of a grand prize. */
const GRAND = 2;

type Prize = Readonly<Row<'activityCraneConfig'>>;

/** The cost of one play. */
export const playCost = (): string => textSetting('activity_crane_cost');

/** A claw machine with a free play now and then, and with awards for the number of plays. */
export class LuckBabyMachineService extends ActivityService<Omit<Replies[33590], 'activityId'>> {
  readonly #seen = playerData(() => ({
    /** By activity, the time of the free play that was announced last. */
    toldOf: {} as Record<number, number>,
    wins: {} as Record<number, Wins>,
  }));

  constructor() {
    super(ActivityCMD.LUCKBABYMACHINE, 'LuckBabyMachine', FEATURE);
    TimeUtil.addTimer(this);
  }

  /** From when on the next single play is free, in ms; 0 if it is free now. */
  getFreeTime(activityId = this.activityId): number {
    return this.stateOf(activityId)?.freeTime ?? 0;
  }
  isCanFree(activityId = this.activityId): boolean {
    return this.getFreeTime(activityId) <= TimeUtil.now();
  }
  getLuckyValue(): number {
    return this.stateOf()?.luckyValue ?? 0;
  }
  getRecruitNum(): number {
    return this.stateOf()?.number ?? 0;
  }
  /** The luck that makes a grand prize certain; 0 if the setting has none for this run. */
  getMostLuck(): number {
    const pairs = ParseData(textSetting('activity_crane_num'));
    const most = pairs.find(([, version]) => version === this.getVersion())?.[0] ?? 0;
    if (!most) console.warn('activity_crane_num is 0');
    return most;
  }

  /** Called once a second. Sends an event once when a play has become free. */
  upDate(): void {
    for (const activityId of this.openIds()) {
      const time = this.getFreeTime(activityId);
      if (time <= 0 || time > TimeUtil.now() || this.#seen.toldOf[activityId] === time) continue;
      this.#seen.toldOf[activityId] = time;
      this.refreshRed(activityId);
      Message.send(MsgCMD.LUCKBABYMACHINE_GETMSG);
    }
  }
  override redHandler(activityId = this.activityId): boolean {
    if (!this.runOf(activityId)) return false;
    return this.isCanFree(activityId) || this.getCountAwards(activityId).some(isClaimable);
  }

  // ---- playing

  /** Whether the player can pay for `count` plays. If not, he is told why. */
  isCanRecruit(count: 1 | 10): boolean {
    if (this.hasEnded()) return false;
    if (count === 1 && this.isCanFree()) return true;
    if (!costItems(playCost())[0]?.num) {
      console.warn('activity_crane_cost is missing');
      return false;
    }
    return checkCost(playCost(), { times: count });
  }
  /** Asks for plays. The event that lets the claw go back is sent even if that fails. */
  recruit(count: 1 | 10): void {
    const type = count === 1 && this.isCanFree() ? payment.free : payment.badges;
    const request = { activityNum: this.activityId ?? 0, type, number: count };
    SocketControl.send(GET_RECRUIT, request, this.recruitCall, this, (reason) => {
      TipsControl.show(reason, true);
      Message.send(MsgCMD.LUCKBABYMACHINE_RECRUIT);
    });
  }
  recruitCall(reply: Replies[typeof GET_RECRUIT], { activityNum }: Requests[typeof GET_RECRUIT]): void {
    const { award, cost, freeTime, luckyValue, number } = reply;
    this.setState(activityNum, { luckyValue, ...(freeTime && { freeTime }), ...(number && { number }) });
    this.#gain(idsIn(award), activityNum);
    MaterilDataManager.sub(cost, USEIngotMsg.LUCKBABYMACHINE_SUB);
    Message.send(MsgCMD.LUCKBABYMACHINE_RECRUIT);
  }
  #gain(prizeIds: readonly number[], activityId: number): void {
    const prizes = prizeIds.flatMap((id) => this.#prizeOf(id, activityId) ?? []);
    if (!prizes.length) return;
    const award = prizes.map((prize) => prize.award).join('#');
    MaterilDataManager.add(award, USEIngotMsg.LUCKBABYMACHINE_ADD, SILENT);
    MaterilDataManager.show(
      prizes.map((prize) => Object.assign(new PropParsingTools(prize.award), { isGrand: prize.type === GRAND })),
    );
  }

  // ---- awards for the number of plays

  getCountAwards(activityId = this.activityId): CountAward[] {
    const { number = 0, awardRecord = '' } = this.stateOf(activityId) ?? {};
    return countAwards(this.rowsOf('activityCraneAwardConfig', activityId), number, idsIn(awardRecord));
  }
  getAward(awardId: number): void {
    const step = this.getCountAwards().find(({ id }) => id === awardId);
    if (!step) console.warn(`activityCraneAwardConfig has no award ${awardId}`);
    else if (isClaimable(step)) {
      SocketControl.send(GET_AWARD, { activityNum: this.activityId ?? 0, awardId }, this.getAwardCall, this);
    } else new PropParsingTools(step.award).addSource();
  }
  getAwardCall(reply: Replies[typeof GET_AWARD], { activityNum, awardId }: Requests[typeof GET_AWARD]): void {
    const { awardRecord, number } = reply;
    const row = this.rowsOf('activityCraneAwardConfig', activityNum).find(({ id }) => id === awardId);
    this.setState(activityNum, { awardRecord, number });
    MaterilDataManager.add(row?.award, USEIngotMsg.LUCKBABYMACHINE_ADD, 1, false);
    Message.send(MsgCMD.LUCKBABYMACHINE_GETAWARD);
  }

  // ---- prizes

  #prizeOf(prizeId: number, activityId = this.activityId): Prize | undefined {
    return this.rowsOf('activityCraneConfig', activityId).find(({ id }) => id === prizeId);
  }
  /** The grand prizes as one award. */
  getGrandPrizes(): string {
    const grand = this.rowsOf('activityCraneConfig').filter(({ type }) => type === GRAND);
    return grand.map(({ award }) => award).join('#');
  }
  /** Prizes with a published chance, the best quality first, and of the same quality the rarest. */
  getShowArr(): { award: string; num: number }[] {
    const quality = (award: string): number => costItems(award)[0]?.quality ?? 0;
    return this.rowsOf('activityCraneConfig')
      .filter(({ showRecruit }) => showRecruit > 0)
      .map(({ award, showRecruit }) => ({ award, num: showRecruit, quality: quality(award) }))
      .sort((one, other) => other.quality - one.quality || one.num - other.num);
  }

  // ---- who has won what

  getRecordMsg(activityId = this.activityId): Wins {
    return this.#seen.wins[activityId ?? 0] ?? { all: [], own: [] };
  }
  getBigAwardMsg(activityId = this.activityId): void {
    for (const list of ['all', 'own'] as const) {
      const take = ({ recordMap }: Replies[typeof GET_RECORD_MSG]) => this.#takeWins(list, recordMap, activityId ?? 0);
      SocketControl.fetch(GET_RECORD_MSG, take, this, { type: records[list] });
    }
  }
  #takeWins(list: keyof Wins, recordMap: readonly MapStringInfo[], activityId: number): void {
    const newestFirst = [...recordMap].sort((one, other) => Number(other.key) - Number(one.key));
    const wins = newestFirst.flatMap(({ value }): Win[] => {
      // Other players' records are "name#prize". The name may have the separator in it.
      const [, name = '', id = value] = /^(.*)\D(\d+)$/.exec(value) ?? [];
      const prize = this.#prizeOf(Number(id), activityId);
      const userName = list === 'own' ? getInstance('UserDataModel').petName : name;
      return prize ? [{ userName, award: prize.award }] : [];
    });
    this.#seen.wins[activityId] = { ...this.getRecordMsg(activityId), [list]: wins };
    Message.send(MsgCMD.LUCKBABYMACHINE_GETRECORDMSG);
  }
}
register('LuckBabyMachineService', LuckBabyMachineService);
