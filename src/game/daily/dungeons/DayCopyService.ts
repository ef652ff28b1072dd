import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { ParseData1 } from '../../../core/parse.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, makeView, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { numberSetting, textSetting } from '../../../core/settings.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { EverydayInfo, Replies, Requests, Row } from '../../../schema/types.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { MaterilDataManager, SILENT } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import type { FightReport } from '../../battle/fightTypes.ts';
import { TaskDataMsg } from '../../common/conditions.ts';
import { canPay, checkCost, costItems, totalOf } from '../../common/cost.ts';
import { HeroDmblCMD } from '../../common/HeroDmblCMD.ts';
import { refuse } from '../../common/refuse.ts';
import { isUnsettled } from '../../common/tries.ts';
import { GuideCMD } from '../../guide/GuideCMD.ts';
import { affairType } from '../../task/assistant/affairs.ts';
import { targetType } from '../../task/sevenDays/targets.ts';
import type { DayCopyUI } from './DayCopyUI.ts';
import { copyType } from './kinds.ts';
import { OnceSweep, type Share } from './OnceSweep.ts';

export type Level = Readonly<Row<'everydayConfig'>>;

const CHALLENGE = 30702;
const MOPUP = 30703;
const ONCEMOPUP = 30704;

const FEATURE = 7;
const ALL_CLEARED = -1;
const TIP = { tooFewIngots: 43, noTries: 45, noTriesHere: 46 } as const;
/** `taskCondition` of a level. */
const condition = { towerFloor: 1, playerLevel: 2 } as const;
const MORE_TRIES = 9;
/** After a win within so many rounds, the next fight begins without opening the line-up. */
const QUICK_WIN = 3;
const SLOW = QUICK_WIN + 1;
const GUIDE_TO_FORGE = 1;

interface Progress {
  /** The level to fight next, or `ALL_CLEARED`. */
  level: number;
  /** Tries used today. */
  freeNumber: number;
  vipNumber: number;
  /** How many rounds the last fight took, or `SLOW` if it was lost. */
  fightRounds: number;
}
const AT_FIRST: Progress = { level: 1, freeNumber: 0, vipNumber: 0, fightRounds: SLOW };

/** Six ladders of levels that bring materials. Each has its own tries for the day. */
export class DayCopyService extends BaseControl<DayCopyUI> {
  readonly #state = playerData(() => ({
    progress: new Map<number, Progress>(),
    /** The dungeon that the screen shows. */
    sceletType: 1,
    /** The level that is fought or swept. */
    id: 0,
    /** Tries are bought without asking, for as long as the player stays in the game. */
    isTipWindow: false,
  }));
  readonly once = new OnceSweep(this);
  /** The assistant's choice of sweeps, apart from what the player may be choosing meanwhile. */
  readonly assistantOnce = new OnceSweep(this);

  constructor() {
    super('DayCopyUI', FEATURE);
    TimeUtil.pushZeroPointFunction(this.zeroRefresh, this);
  }

  getMsgCall({ everyday }: Replies[1000265]): void {
    this.mapRefresh(everyday);
  }
  /** Dungeons that the records leave out keep their state. */
  mapRefresh(records: readonly EverydayInfo[]): void {
    for (const { type, pass, freeNumber, vipNumber, fightRounds } of records)
      this.#state.progress.set(type, { level: pass, freeNumber, vipNumber, fightRounds: fightRounds || SLOW });
    this.once.renew();
    Message.send(MsgCMD.DAYCOPY_MSG);
  }
  /** At midnight, the tries begin anew. */
  zeroRefresh(): void {
    for (const [type, progress] of this.#state.progress)
      this.#state.progress.set(type, { ...progress, freeNumber: 0, vipNumber: 0 });
    this.once.renew();
    Message.send(MsgCMD.DAYCOPY_MSG);
  }

  get sceletType(): number {
    return this.#state.sceletType;
  }
  set sceletType(type: number) {
    this.#state.sceletType = type;
    Message.send(MsgCMD.DAYCOPY_SELECTTYPE);
  }
  get isTipWindow(): boolean {
    return this.#state.isTipWindow;
  }
  set isTipWindow(isOn: boolean) {
    this.#state.isTipWindow = isOn;
  }

  // ---- levels

  getMapByType(type: number): Progress {
    return this.#state.progress.get(type) ?? AT_FIRST;
  }
  getArr(type = this.sceletType): readonly Level[] {
    return Table.findArrByObj('everydayConfig', { type });
  }
  /** The level to fight next. If all are cleared, the number after the last one. */
  getLevelByType(type = this.sceletType): number {
    const { level } = this.getMapByType(type);
    return level === ALL_CLEARED ? this.getArr(type).length + 1 : level;
  }
  isCleared({ type, typeId }: Level): boolean {
    return typeId < this.getLevelByType(type);
  }
  /** Whether all levels before this one are cleared. */
  isLastLevel({ type, typeId }: Level): boolean {
    return typeId <= this.getLevelByType(type);
  }
  /** Whether the player has the level, or has cleared the tower's floor, that this row needs. */
  getIsOpen(row: Level | undefined, isTip = false): boolean {
    const need = ParseData1(row?.num, ':')[1];
    if (!row || need === undefined) return false;
    if (row.taskCondition === condition.towerFloor) {
      return getInstance('TowerService').cleared >= need || refuse(isTip, `${T.TONGTIANTADI}${need}${T.GUANKAIQI}`);
    }
    if (row.taskCondition !== condition.playerLevel) return false;
    return getInstance('UserDataModel').userLv >= need || refuse(isTip, `${T.WANJIADENGJI}${need}${T.JIJIESUO}`);
  }
  /** Whether a dungeon is open: its first level decides. */
  isTypeOpen(type: number, isTip = false): boolean {
    return this.getIsOpen(this.getArr(type)[0], isTip);
  }
  /** The index of the level to which the list scrolls: the next one to fight, or the last cleared one. */
  getSuoYin(): number {
    const rows = this.getArr();
    const level = this.getLevelByType();
    const next = rows.findIndex(({ typeId }) => typeId === level);
    if (next < 0) return level ? Math.max(0, rows.length - 1) : 0;
    return this.getIsOpen(rows[next]) ? next : Math.max(0, next - 1);
  }

  // ---- tries

  getFreeNum(type = this.sceletType): number {
    return Math.max(0, numberSetting('everyday_challenge') - this.getMapByType(type).freeNumber);
  }
  /** Tries that can still be bought today. */
  getBuyNum(type = this.sceletType): number {
    const { vip: lv } = getInstance('UserDataModel');
    const [row] = Table.findArrByObj('vipAuthorityConfig', { lv, type: MORE_TRIES });
    return Math.max(0, (row?.num ?? 0) - this.getMapByType(type).vipNumber);
  }
  /** Whether a fight of this dungeon will take the next try. */
  #isFought(type: number): boolean {
    const { passLv } = getInstance('FightControl').getFightService(FightCMD.DAYCOPY);
    return isUnsettled(FightCMD.DAYCOPY, CHALLENGE) && Table.get('everydayConfig', passLv)?.type === type;
  }
  /**
   * Free tries, and those that can be bought, without the one that a running fight needs. If that is the last free try,
   * none can be bought meanwhile.
   */
  spareTries(type: number): Pick<Share, 'free' | 'cost'> {
    const [free, cost] = [this.getFreeNum(type), this.getBuyNum(type)];
    if (!this.#isFought(type)) return { free, cost };
    return free ? { free: free - 1, cost: 0 } : { free, cost: Math.max(0, cost - 1) };
  }
  /** Tries that were used today, in all dungeons. */
  get triesUsed(): number {
    return [...this.#state.progress.values()].reduce((sum, it) => sum + it.freeNumber + it.vipNumber, 0);
  }
  getFreeAllNum(): number {
    return copyType.reduce((sum, { type }) => sum + (this.isTypeOpen(type) ? this.getFreeNum(type) : 0), 0);
  }
  /** The price of one try. */
  get price(): string {
    return textSetting('everyday_challenge_cost');
  }

  getRed(): boolean {
    return this.isCanOpen() && copyType.some(({ type }) => this.getOneRed(type));
  }
  override redHandler(): boolean {
    return this.getRed();
  }
  getOneRed(type: number): boolean {
    return this.isTypeOpen(type) && this.getFreeNum(type) > 0;
  }
  /** Whether this is the highest level that can be fought or swept. False for all once the dungeon is cleared. */
  getOneListRed({ type, typeId }: Level): boolean {
    if (this.getMapByType(type).level === ALL_CLEARED) return false;
    return this.getArr(type).findLast((row) => this.isLastLevel(row) && this.getIsOpen(row))?.typeId === typeId;
  }

  /** Whether a sweep may still be answered. Until then, nobody knows how many tries are left. */
  get #isSweeping(): boolean {
    return [MOPUP, ONCEMOPUP].some((it) => SocketControl.mayStillAnswer(it));
  }
  /** Whether there is a free try, or one to buy. If not, the player is told why. */
  #hasTry(type: number): boolean {
    const { free, cost } = this.spareTries(type);
    return free + cost > 0 || refuse(true, this.#isFought(type) ? T.TRY_KEPT : TIP.noTriesHere);
  }
  /** Runs an action that takes a try. If no free one is left, the player is asked whether to buy one. */
  #useTry(id: number, act: () => void): void {
    const type = Table.get('everydayConfig', id)?.type ?? 0;
    this.#state.id = id;
    const buy = () => {
      if (checkCost(this.price)) act();
    };
    if (this.#isSweeping) TipsControl.show(T.DIANJIGUOKUAI);
    else if (!this.#hasTry(type)) return;
    else if (this.spareTries(type).free) act();
    else if (this.isTipWindow) buy();
    else getInstance('ViewControl').addSmallPanel(makeView('DayCopyTipUI', buy));
  }

  // ---- fights

  challengeBuZhen(id: number, type: number): void {
    this.#state.id = id;
    const [fights, lineups] = [getInstance('FightControl'), getInstance('FightDmblService')];
    if (isUnsettled(FightCMD.DAYCOPY, CHALLENGE)) fights.openFight(FightCMD.DAYCOPY);
    else if (!this.#hasTry(type)) return;
    else if (this.getMapByType(type).fightRounds <= QUICK_WIN) lineups.whenTold(() => this.challengeStart());
    else lineups.openDmblView(HeroDmblCMD.MRSLATTACK);
  }
  /** Begins the chosen level's fight, once the line-up is saved. */
  challengeStart(): void {
    const { id } = this.#state;
    this.#useTry(id, () => getInstance('FightControl').beginCheck(FightCMD.DAYCOPY, id));
  }
  challenge(report: FightReport, passId: number, round: number): void {
    const type = Table.get('everydayConfig', passId)?.type ?? 0;
    const isWin = report.winUserId === getInstance('UserDataModel').user_id;
    const fightRounds = isWin ? round : SLOW;
    this.#state.progress.set(type, { ...this.getMapByType(type), fightRounds });
    SocketControl.send(CHALLENGE, { ...report, passId, fightRounds }, this.challengeCall, this, this.openLose);
  }
  challengeCall({ cost, award, map }: Replies[typeof CHALLENGE], { winUserId }: Requests[typeof CHALLENGE]): void {
    const isWin = winUserId === getInstance('UserDataModel').user_id;
    MaterilDataManager.sub(cost, USEIngotMsg.DAYCOPY_CHALLENGE);
    if (isWin) {
      if (map) this.mapRefresh([map]);
      MaterilDataManager.add(award, USEIngotMsg.DAYCOPY_CHALLENGE, SILENT);
      this.#feed(1);
    }
    getInstance('FightControl').openWin(FightCMD.DAYCOPY, isWin ? award : '');
  }
  openLose(text: string): void {
    TipsControl.show(text, true);
    getInstance('FightControl').openLose(FightCMD.DAYCOPY);
  }
  #feed(count: number): void {
    for (const deed of [TaskDataMsg.DAILY_COPY, TaskDataMsg.MEIRIFUBEN])
      getInstance('TaskDataManger').isSucceed(deed, count);
    getInstance('TargetSevenDayService').setTaskMsg(targetType.dailyDungeon, count);
    const guide = getInstance('PlotGuideService');
    if (guide.getGuidIndex() === GuideCMD.GUID10140) guide.changeSpeed(GUIDE_TO_FORGE);
  }

  // ---- sweeps

  mopUp(id: number): void {
    this.#useTry(id, () => SocketControl.send(MOPUP, { passId: id }, this.mopUpCall, this));
  }
  mopUpCall({ cost, award, map }: Replies[typeof MOPUP]): void {
    MaterilDataManager.sub(cost, USEIngotMsg.DAYCOPY_MOPUP);
    MaterilDataManager.add(award, USEIngotMsg.DAYCOPY_MOPUP);
    if (map) this.mapRefresh([map]);
    this.#feed(1);
  }
  /** The award for sweeping a dungeon `count` times, which is that of its highest cleared level. */
  getAwardByType(type: number, count: number): string {
    const award = this.getArr(type).findLast((row) => this.isCleared(row))?.award;
    return totalOf(award, count);
  }

  /** Dungeons with a cleared level. */
  get sweepable(): number[] {
    return copyType.map(({ type }) => type).filter((type) => this.getLevelByType(type) > 1);
  }
  /** Whether there are tries for a sweep of several dungeons. */
  isOnceOpen(isTip = false): boolean {
    return this.sweepable.some((type) => this.once.mostOf(type) > 0) || refuse(isTip, TIP.noTries);
  }
  /** How many ingots the chosen sweeps cost. */
  getCostNumLab(): number {
    return costItems(this.price, this.once.bought)[0]?.num ?? 0;
  }
  /** Sweeps the chosen dungeons. */
  onecMopUp(isTips = true, once = this.once): void {
    const { passMsg, num } = once.request;
    if (this.#isSweeping) refuse(isTips, T.DIANJIGUOKUAI);
    else if (!canPay(this.price, once.bought)) refuse(isTips, TIP.tooFewIngots);
    else if (!passMsg) refuse(isTips, T.DAYCOPY4);
    else SocketControl.send(ONCEMOPUP, { passMsg, num }, this.onecMopUpCall, this);
  }
  onecMopUpCall({ cost, award, map }: Replies[typeof ONCEMOPUP], { num }: Requests[typeof ONCEMOPUP]): void {
    const isQuiet = getInstance('PublicGame2Fun').isMaidRun();
    MaterilDataManager.sub(cost, USEIngotMsg.DAYCOPY_MOPUP);
    MaterilDataManager.add(award, USEIngotMsg.DAYCOPY_ONCEMOPUP, isQuiet ? SILENT : undefined);
    this.mapRefresh(map);
    if (!isQuiet) Message.send(MsgCMD.DAYCOPY_ONCEMOPUP);
    this.#feed(num);
    Message.send(MsgCMD.MAID_TRANS_JKOK, { award, type: affairType.dailyDungeon });
  }
}
register('DayCopyService', DayCopyService);
