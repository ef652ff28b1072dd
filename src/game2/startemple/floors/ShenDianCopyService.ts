import type { Begun } from '../../../core/calendar.ts';
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { ParseData } from '../../../core/parse.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { textSetting } from '../../../core/settings.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { MaterilDataManager, SILENT } from '../../../game/bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../../game/bag/gains/USEIngotMsg.ts';
import { FightCMD } from '../../../game/battle/FightCMD.ts';
import type { FightReport } from '../../../game/battle/fightTypes.ts';
import { awardOfGroups } from '../../../game/common/awardGroups.ts';
import { FightSeries } from '../../../game/common/FightSeries.ts';
import { setFunByName } from '../../../login/second/PublicGame2Fun.ts';
import type { MapStringInfo, RankGeneralInfo, Replies, Requests } from '../../../schema/types.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { addViewMsg, ViewCMD } from '../../../ui/viewIds.ts';
import { Attempts, attemptKind } from '../Attempts.ts';
import { templeLineup } from '../lineup.ts';
import { type Floor, gradeOf, gradeOfRounds, groupsFor, isOpenFloor } from '../rules.ts';
import { floorTitle, templeName } from '../temples.ts';
import { TEMPLE_FEATURE } from '../ZiWeiShenDianService.ts';
import type { ShenDianCopy } from './ShenDianCopy.ts';

declare module '../../../core/Message.ts' {
  interface EventData {
    ZWSD_BOXMSG: readonly MapStringInfo[];
  }
}

const GET_MSG = 33860;
const TONGBU = 33861;
const FIGHT = 33862;
const SPEEDFIGHT = 33868;
const BOXMSG = 33872;

const TYPE = FightCMD.ZIWEISEHNDIAN;

/** Whether the line-up is opened for a floor or for a boss. */
export const challenge = { floor: 1, boss: 2 } as const;
type Challenge = (typeof challenge)[keyof typeof challenge];

/** A blessing, and how many floors have to be cleared well for it. */
export interface Blessing {
  floors: number;
  talentId: number;
}

/** What the result of a floor's fight shows. */
export interface FloorResult {
  /** The grade; 0: none. */
  score: number;
  name: string;
  fightBout: number;
  award: string;
}

/** The request keeps its floor, because the player may have chosen another one before a late reply comes. */
type ReportedFloor = Requests[typeof FIGHT] & { floorId: number; costType: number };

const fights = () => getInstance('FightControl');

/** The floors of the three temples, and the attempts that the temple's bosses share. */
export class ShenDianCopyService extends BaseControl<ShenDianCopy> {
  readonly attempts = new Attempts();
  readonly #state = playerData(() => ({
    /** By floor, the grade reached. */
    templeMap: [] as readonly MapStringInfo[],
    /** The leader of the temple on view. */
    record: undefined as RankGeneralInfo | undefined,
    isRecordTold: false,
    /** The temple on view. */
    copyType: 1,
    /** The floor that is fought. */
    selectId: 0,
    challengId: challenge.floor as Challenge,
    costType: 0,
  }));
  readonly series: FightSeries = new FightSeries({
    fightType: TYPE,
    length: () => 1,
    ask: () => {
      const { selectId: passId, costType } = this.#state;
      SocketControl.send(TONGBU, { passId, costType }, this.startZWSDFightCall, this, this.series.fail);
    },
    report: (result) => this.ZWSDfight(result),
  });

  constructor() {
    super('ShenDianCopy', TEMPLE_FEATURE);
    addViewMsg(ViewCMD.ZWSDCOPY, this);
    setFunByName('PublicGame2Fun', 'zwsdBuyTqCount', this);
    TimeUtil.pushZeroPointFunction(this.zeroRefresh, this);
  }

  /** Called after the login. */
  msgInit(basicsNumber: number, privilegeNumber: number, templeMap: readonly MapStringInfo[]): void {
    this.#state.templeMap = templeMap;
    this.attempts.init(basicsNumber, privilegeNumber);
  }
  zeroRefresh({ days }: Begun): void {
    this.attempts.newDay(days);
  }
  /** The privilege was bought. */
  zwsdBuyTqCount(): void {
    this.attempts.addPrivileged();
  }

  /** The attempts that the door in the trial hub shows. */
  getZwSdCount(): number {
    return this.attempts.basicsNumber + this.attempts.privilegeNumber;
  }

  // ---- the temple on view

  get templeMap(): readonly MapStringInfo[] {
    return this.#state.templeMap;
  }
  get record(): RankGeneralInfo | undefined {
    return this.#state.record;
  }
  get isRecordTold(): boolean {
    return this.#state.isRecordTold;
  }
  get copyType(): number {
    return this.#state.copyType;
  }
  set copyType(type: number) {
    if (type === this.copyType) return;
    Object.assign(this.#state, { copyType: type, record: undefined, isRecordTold: false });
  }

  getMsg(): void {
    const templeId = this.copyType;
    SocketControl.fetch(GET_MSG, (reply) => this.getMsgCall(reply, templeId), this, { templeId });
  }
  getMsgCall({ templeMap, record }: Replies[typeof GET_MSG], templeId: number): void {
    this.#state.templeMap = templeMap;
    // The player may have gone on to another temple meanwhile.
    if (templeId === this.copyType) Object.assign(this.#state, { record, isRecordTold: true });
    else this.getMsg();
    Message.send(MsgCMD.ZWSD_MSG);
  }

  getArr(type = this.copyType): readonly Floor[] {
    return Table.findArrByObj('zwsdCheckpointConfig', { type });
  }
  gradeOf(floorId: number): number | undefined {
    return gradeOf(this.templeMap, floorId);
  }
  /** Whether a floor is open, whatever the name says. */
  isLock(openCondition: string): boolean {
    return isOpenFloor(openCondition, this.templeMap);
  }
  /** The last open floor, as its place in the list and its id. */
  getMaxCeng(): [index: number, floorId: number] {
    const floors = this.getArr();
    const index = floors.findLastIndex(({ openCondition }) => this.isLock(openCondition));
    return index < 0 ? [0, 0] : [index, floors[index]!.id];
  }

  get blessings(): Blessing[] {
    return ParseData(textSetting('zwsd_talent_id')).map(([floors = 0, talentId = 0]) => ({ floors, talentId }));
  }
  /** The last blessing that the leader has reached. */
  getMaxBy(): [index: number, floors: number, talentId: number] {
    const { record, blessings } = this;
    const index = record ? blessings.findLastIndex(({ floors }) => record.rankData >= floors) : -1;
    const reached = blessings[index];
    return reached ? [index, reached.floors, reached.talentId] : [0, 0, 0];
  }

  // ---- the floor that is fought

  /** The kind of attempt that a running fight will take; 0: none runs. */
  get attemptKept(): number {
    return this.series.isRunning ? this.#state.costType : 0;
  }

  get challengId(): Challenge {
    return this.#state.challengId;
  }
  set challengId(id: Challenge) {
    this.#state.challengId = id;
  }
  getZWSDConfigById(): Floor | null {
    return Table.get('zwsdCheckpointConfig', this.#state.selectId);
  }
  getZWSDNpcConfigName(): string {
    const floor = this.getZWSDConfigById();
    return floor ? templeName(floor.type) + floor.name : '';
  }
  /** The grade that the fight would bring if it ended now. */
  get fightPingFen(): number {
    return gradeOfRounds(fights().getFightService(TYPE).round);
  }
  zwsdGetCopyAward(): string {
    const floor = this.getZWSDConfigById();
    return floor ? awardOfGroups(groupsFor(floor, this.fightPingFen)) : '';
  }

  /** Leads to the line-up, and from there into the fight. */
  enter({ id, openCondition }: Floor): void {
    if (fights().getFightService(TYPE).isFighting) fights().openFight(TYPE);
    else if (this.#mayFight(openCondition) && !this.series.isRunning && this.attempts.choose()) {
      Object.assign(this.#state, { selectId: id, challengId: challenge.floor });
      getInstance('ViewControl').addPanel('AdChallengeControl', templeLineup);
    }
  }
  #mayFight(openCondition: string): boolean {
    const isOpen = this.isLock(openCondition);
    if (!isOpen) TipsControl.show(T.ZWSD_FLOOR_CLOSED);
    return isOpen;
  }
  /** Begins the fight, once the line-up is saved. */
  startZWSDFight(): void {
    const costType = this.series.isRunning ? undefined : this.attempts.choose();
    if (!costType) return;
    this.#state.costType = costType;
    this.series.start();
  }
  startZWSDFightCall(reply: Replies[typeof TONGBU], { passId: lv }: Requests[typeof TONGBU]): void {
    this.series.begin({ own: reply.userFightHero, guards: reply.npcFightHero, lv });
  }

  ZWSDfight(result: FightReport): void {
    const { selectId: floorId, costType } = this.#state;
    const { round: fightBout } = fights().getFightService(TYPE);
    const report = { ...result, fightBout, floorId, costType };
    SocketControl.send(FIGHT, report, this.fightCall, this, this.series.fail);
  }
  fightCall({ score, award, cost }: Replies[typeof FIGHT], report: ReportedFloor): void {
    const { winUserId, fightBout, floorId, costType } = report;
    const isWin = winUserId === getInstance('UserDataModel').user_id;
    this.#setGrade(floorId, score);
    MaterilDataManager.sub(cost, USEIngotMsg.ZIWEISHENDIAN_CHALLENGE_SUB);
    MaterilDataManager.add(award, USEIngotMsg.ZIWEISHENDIAN_CHALLENGE, SILENT);
    if (isWin) this.#spend(costType, cost);
    const result: FloorResult = { score: Number.parseInt(score, 10) || 0, name: floorTitle(floorId), fightBout, award };
    this.series.end(isWin, award, result);
  }
  /** The server's grade counts, also when it is worse. An empty one changes nothing. */
  #setGrade(floorId: number, value: string): void {
    if (!value) return;
    const others = this.templeMap.filter(({ key }) => Number.parseInt(key, 10) !== floorId);
    this.#state.templeMap = [...others, { key: String(floorId), value }];
    // The list of floors redraws, because it may be open while the fight ends in the background.
    Message.send(MsgCMD.ZWSD_MSG);
  }
  /** Takes the attempt of a won fight. The item isn't taken twice if the server's `cost` names it already. */
  #spend(kind: number, cost: string): void {
    const { item } = this.attempts;
    const isPaid = ParseData(cost).some(([id, type]) => item.startsWith(`${id}:${type}:`));
    if (kind === attemptKind.item && !isPaid) MaterilDataManager.sub(item, USEIngotMsg.ZIWEISHENDIAN_CHALLENGE_SUB);
    this.attempts.spend(kind);
  }

  /** Takes a floor's award without a fight. */
  speedFight({ id: passId, openCondition }: Floor): void {
    if (!this.#mayFight(openCondition)) return;
    if (!this.gradeOf(passId)) {
      TipsControl.show(T.ZWSD_SWEEP_LATER);
      return;
    }
    const costType = this.attempts.choose();
    if (costType) SocketControl.send(SPEEDFIGHT, { passId, costType }, this.speedFightCall, this);
  }
  speedFightCall({ award, cost }: Replies[typeof SPEEDFIGHT], { costType }: Requests[typeof SPEEDFIGHT]): void {
    MaterilDataManager.add(award, USEIngotMsg.ZIWEISHENDIAN_CHALLENGE);
    MaterilDataManager.sub(cost, USEIngotMsg.ZIWEISHENDIAN_CHALLENGE);
    this.attempts.spend(costType);
    Message.send(MsgCMD.ZWSD_CHALLENGE);
  }

  /** Asks for the chests that the player has won today. */
  getBoxMsg(): void {
    SocketControl.send(BOXMSG, {}, ({ boxMap }) => Message.send(MsgCMD.ZWSD_BOXMSG, boxMap), this);
  }
}
register('ShenDianCopyService', ShenDianCopyService);
