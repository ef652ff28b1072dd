import { isSameDay, weekday } from '../../../core/calendar.ts';
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, makeView, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { numberSetting } from '../../../core/settings.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { timer } from '../../../engine/timer.ts';
import type { DeployInfo, EquipInfo, HeroInfo, Replies, Requests } from '../../../schema/types.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import type { ArenaEmenyInfo1 } from '../../arena/rival/ArenaEmenyInfo1.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import type { FightReport } from '../../battle/fightTypes.ts';
import { type ClaimState, claimState } from '../../common/claimState.ts';
import { TaskDataMsg } from '../../common/conditions.ts';
import { HeroDmblCMD } from '../../common/HeroDmblCMD.ts';
import { bandOf } from '../../common/rankRow.ts';
import { borrowedSlot } from '../../lineup/modes/trials.ts';
import { seatsOf } from '../../lineup/record.ts';
import { SupportList } from '../shared/SupportList.ts';
import { TrialBoard } from '../shared/TrialBoard.ts';
import { tip } from '../tips.ts';
import {
  ALL_PASSED,
  firstClearLevels,
  gatheredAward,
  type LianYuTrialLevelInfo,
  levelAfter,
  levelOf,
  levelsIn,
  rankBands,
  slotCount,
} from './levels.ts';
import { infernalLineup } from './lineup.ts';

declare module '../../../core/registry.ts' {
  interface Instances {
    LianYuTrialService: LianYuTrialService;
  }
}

const FRIEND_HERO = 33362;
const FIGHT = 33368;
const GET_AWARD = 33369;
const STATE = 33370;
const MY_HERO = 33371;
const RANK = 33372;
const SUPPORT = 33373;

/** The kind of award that has to be claimed: that for the first clear of a level. */
const FIRST_CLEAR = 2;
/** For so long after a quit, the end of the fight that was left isn't reported. */
const EXIT_MS = 1000;
const LEFT = { randomSeed: 0, fightMap: '1', winUserId: 1, passId: 1, isQuit: 1 } as const;

/** A hero of another player that is to be shown once his owner's record is there. */
export interface HeroArg {
  hero: HeroInfo;
  equip: readonly EquipInfo[];
}

/** How a run has ended, for its pop-up. */
export interface RunResult {
  todayPassLevel: number;
  historyPassLevel: number;
  /** 0: not ranked. */
  rankNumber: number;
  /** No level is left. */
  isFinal: boolean;
  /** The player has left, or was too late: whatever the last fight was, this is no victory. */
  isLeft: boolean;
}

const buffs = () => getInstance('LianYuTrialBuffService');
const fights = () => getInstance('FightControl');
const fightService = () => fights().getFightService(FightCMD.LIANYUTRIAL);

const fresh = () => ({
  /** The level that a new run fights next; -1 when none is left. */
  nowLevel: 0,
  /** Where the runs of this week begin. */
  startLevel: 0,
  /** Where a run stands that isn't over; 0: there is none. */
  recordNowLevel: 0,
  /** The highest level that was ever passed. */
  historyLevel: 0,
  /** The same for this week. */
  todayPassLevel: 0,
  /** Levels that have brought their pass award this week. */
  openPassNum: 0,
  claimed: new Set<number>(),
  passed: new Set<number>(),
  deployModel: undefined as DeployInfo | undefined,
  /** "position:heroId" of the borrowed hero in it. */
  battleArray: '',
  /** What the current run has brought. */
  fightAward: '',
  isInExit: false,
  /** The lists of lent heroes were requested after the login. */
  isTuiSong: false,
  lianYuArg: undefined as HeroArg | undefined,
});

/**
 * The infernal trial: in each run the player climbs level after level with the same team, until he loses or leaves.
 * `buffs` brings each fight, `support` the heroes of friends.
 */
export class LianYuTrialService extends BaseControl {
  readonly #state = playerData(fresh);

  readonly board = new TrialBoard({
    scoreHead: T.LIANYUTRIAL14,
    scoreOf: (level) => `${level}${T.GUAN}`,
    ask: (pageNum) => SocketControl.send(RANK, { pageNum }, this.detailGetRankMsg, this, this.getRankMsgError),
    event: MsgCMD.LIANYUTRIAL_GETRANKMSG,
  });
  readonly support = new SupportList({
    guardKey: HeroDmblCMD.HEROFJYJSLZY,
    fielded: () => this.#seats().own,
    load: () => SocketControl.send(SUPPORT, {}, this.detailGetSupportMsg, this),
    borrow: (targetUserId, targetHeroId) =>
      SocketControl.send(FRIEND_HERO, { targetUserId, targetHeroId }, this.friendSupportMsgCall, this),
    lend: (type, heroId) => SocketControl.send(MY_HERO, { type, heroId }, this.mySupportMsgCall, this),
  });

  constructor() {
    super('LianYuTrial', 48);
    TimeUtil.pushZeroPointFunction(this.zoreInit, this);
    Message.add(MsgCMD.INIT_POWEROVER, this);
  }

  /** The player's power is known, by which friends' heroes are measured. */
  recvMsg(): void {
    if (this.#state.isTuiSong || !this.isCanOpen()) return;
    this.#state.isTuiSong = true;
    SocketControl.fetch(SUPPORT, this.detailGetSupportMsg, this);
  }

  // ---- how the player stands

  get nowLevel(): number {
    return this.#state.nowLevel;
  }
  get startLevel(): number {
    return this.#state.startLevel;
  }
  get historyLevel(): number {
    return this.#state.historyLevel;
  }
  getTodayPassLevel(): number {
    return this.#state.todayPassLevel;
  }
  /** The level that is asked for next: that of a run which isn't over, or that of a new one. */
  get levelToFight(): number {
    return this.#state.recordNowLevel || this.#state.nowLevel;
  }
  get isRunOpen(): boolean {
    return this.#state.recordNowLevel > 0;
  }
  /** No level is left. */
  getPassedBoo(): boolean {
    return this.#state.nowLevel === ALL_PASSED;
  }
  /** A level can still bring its pass award this week. */
  getChallengeRed(): boolean {
    return this.#state.openPassNum < slotCount() && !this.getPassedBoo();
  }

  override redHandler(): boolean {
    if (!this.isCanOpen()) return false;
    const { support } = this;
    return (
      this.getFirstAwardRed() || support.getFriendSupportRed() || support.getMySupportRed() || this.getChallengeRed()
    );
  }

  getAllMsg(): void {
    SocketControl.send(STATE, {});
    this.board.getRankMsg();
    this.support.load();
  }
  /** The state follows as a push. */
  getZeroMsg(): void {
    SocketControl.fetch(STATE, () => {}, this);
  }
  /** What is zero or empty stays as it is: the server leaves it out. */
  detailGetMsg(state: Replies[1000272]): void {
    const own = this.#state;
    own.nowLevel = state.startPass || own.nowLevel;
    own.startLevel = state.startPass || own.startLevel;
    own.deployModel = state.deployModel ?? own.deployModel;
    own.battleArray = state.battleArray || own.battleArray;
    own.openPassNum = state.openPassNum || own.openPassNum;
    own.recordNowLevel = state.nowPass || own.recordNowLevel;
    own.todayPassLevel = state.openPassDayNum || own.todayPassLevel;
    this.#setAwardInfo(state.firstOpenPass, state.firstOpenPassAward);
    Message.send(MsgCMD.LIANYUTRIAL_REFRESH_VIEW);
  }
  #setAwardInfo(passed: string, claimed = ''): void {
    for (const level of levelsIn(passed)) this.#state.passed.add(level);
    for (const level of levelsIn(claimed)) this.#state.claimed.add(level);
    this.#state.historyLevel = Math.max(this.#state.historyLevel, ...this.#state.passed);
  }

  /** The server begins anew with each week, and so does the client, before it asks. */
  zoreInit(now: number): void {
    if (weekday(now) === 1) {
      const start = Math.max(this.#state.historyLevel - numberSetting('infernal_level_begin_num'), 1);
      Object.assign(this.#state, {
        nowLevel: start,
        startLevel: start,
        recordNowLevel: 0,
        todayPassLevel: 0,
        openPassNum: 0,
      });
    }
    this.getZeroMsg();
  }

  // ---- the line-up

  get deployModel(): DeployInfo | undefined {
    return this.#state.deployModel;
  }
  get battleArray(): string {
    return this.#state.battleArray;
  }
  setDefenseMsg(record: DeployInfo): void {
    this.#state.deployModel = record;
  }
  setJieYongMsg(battleArray: string): void {
    this.#state.battleArray = battleArray;
  }
  /** Everybody who will fight. */
  heroIds(): readonly number[] {
    const { own, hasBorrowed } = this.#seats();
    const { loan } = this.support;
    return hasBorrowed && loan ? [...own, loan.hero.heroId] : own;
  }
  #seats(): { own: number[]; hasBorrowed: boolean } {
    const borrowed = borrowedSlot(this.#state.battleArray);
    const seats = seatsOf(this.#state.deployModel ?? {});
    return {
      own: seats.filter(([slot]) => slot !== borrowed).map(([, heroId]) => heroId),
      hasBorrowed: seats.some(([slot]) => slot === borrowed),
    };
  }

  // ---- runs

  /** Shows the run that is being fought, goes on with one that was interrupted, or leads to the line-up of a new one. */
  challenge(): void {
    const views = getInstance('ViewControl');
    if (fightService().isFighting) fights().openFight(FightCMD.LIANYUTRIAL);
    else if (this.getPassedBoo()) TipsControl.showById(tip.allPassed);
    else if (this.isRunOpen) buffs().getBuffAndFightMsg();
    else if (this.#state.openPassNum < slotCount()) this.#openLineup();
    else views.addSmallPanel(makeView('CpProfitShowUi', { text: T.LIANYUTRIAL1, yes: () => this.#openLineup() }));
  }
  #openLineup(): void {
    getInstance('ViewControl').addPanel('AdChallengeControl', infernalLineup);
  }

  #hpMsg(): string {
    const { heroManager } = fightService();
    heroManager.refreshHpInfo();
    return heroManager.hpInfo1[0];
  }

  /** Reports the fight of a level. One that began yesterday doesn't count: the run is over. */
  fight(report: FightReport, passId: number): void {
    if (this.#state.isInExit) return;
    if (isSameDay(buffs().getBuffTime, TimeUtil.now())) {
      const result = { ...report, passId, isQuit: 0, hpMsg: this.#hpMsg() };
      SocketControl.send(FIGHT, result, this.fightCall, this, this.fightError);
    } else {
      TipsControl.showById(tip.dayHasPassed);
      this.#sendQuit();
    }
  }
  fightCall(reply: Replies[typeof FIGHT], { passId, winUserId }: Requests[typeof FIGHT]): void {
    const state = this.#state;
    MaterilDataManager.add(reply.award, USEIngotMsg.LIANYUTRIAL_ADD, -1);
    state.fightAward = [state.fightAward, reply.award].filter(Boolean).join('#');
    state.openPassNum = reply.openPassNum || state.openPassNum;
    state.recordNowLevel = 0;
    const isWin = winUserId === getInstance('UserDataModel').user_id;
    if (isWin) {
      state.nowLevel = levelAfter(passId);
      state.todayPassLevel = Math.max(state.todayPassLevel, passId);
      state.passed.add(passId);
    }
    this.#setAwardInfo(reply.firstOpenPass);
    state.historyLevel = Math.max(state.historyLevel, reply.historyPass);
    this.board.setRank(reply.userRank || this.board.rank, state.historyLevel);
    this.#tellProgress();
    if (isWin && !this.getPassedBoo()) {
      state.recordNowLevel = state.nowLevel;
      buffs().getBuffAndFightMsg(true);
    } else this.#endRun();
  }
  fightError(reason: string): void {
    TipsControl.show(reason, true);
    this.#state.isInExit = false;
    if (!fightService().isWin()) {
      this.quit();
      return;
    }
    // Nobody knows whether the server has counted the victory.
    this.#state.recordNowLevel = 0;
    this.#showResult();
    this.getZeroMsg();
  }

  /** Also between two fights of the run, but not once it is over. */
  leave(): void {
    if (buffs().isInRun) this.quit();
  }
  /** The player leaves the run, or has waited too long. */
  quit(): void {
    this.#state.isInExit = true;
    timer.once(EXIT_MS, this, this.#exitIsOver);
    this.#sendQuit();
  }
  #exitIsOver(): void {
    this.#state.isInExit = false;
  }
  #sendQuit(): void {
    SocketControl.send(FIGHT, { ...LEFT, hpMsg: this.#hpMsg() }, this.fightExit, this, this.#exitRefused);
  }
  fightExit(): void {
    fightService().quit();
    this.#endRun(true);
  }
  #exitRefused(reason: string): void {
    TipsControl.show(reason, true);
    buffs().leaveField();
    this.getZeroMsg();
  }

  #endRun(isLeft = false): void {
    const state = this.#state;
    state.recordNowLevel = 0;
    if (!this.getPassedBoo()) state.nowLevel = state.startLevel;
    this.#tellProgress();
    this.#showResult(isLeft);
  }
  /** Its awards have been credited already. */
  #showResult(isLeft = false): void {
    const state = this.#state;
    state.todayPassLevel = Math.max(state.todayPassLevel, state.nowLevel - 1);
    const result: RunResult = {
      todayPassLevel: state.todayPassLevel,
      historyPassLevel: state.historyLevel,
      rankNumber: this.board.rank,
      isFinal: this.getPassedBoo(),
      isLeft,
    };
    const award = state.fightAward;
    state.fightAward = '';
    buffs().runEnded();
    fights().openWin(FightCMD.LIANYUTRIAL, award, result);
    Message.send(MsgCMD.LIANYUTRIAL_REFRESH_VIEW);
  }
  #tellProgress(): void {
    const { historyLevel } = this.#state;
    getInstance('TaskDataManger').isSucceed(TaskDataMsg.YUJIEPASS, historyLevel);
    getInstance('LeadRealmService').setTaskSpeed(TaskDataMsg.YUJIEPASS, historyLevel);
    getInstance('LimitShopInfernalService').setSpeedNum(historyLevel);
  }

  // ---- awards

  /** All pass awards of this week. */
  getViewBuildAward(): string {
    const { openPassNum, startLevel, nowLevel, todayPassLevel } = this.#state;
    return gatheredAward({ openPassNum, startLevel, topLevel: Math.max(nowLevel - 1, todayPassLevel) });
  }
  /** Levels that have brought their pass award this week. */
  get slotsUsed(): number {
    return this.#state.openPassNum;
  }
  firstClearState({ id }: LianYuTrialLevelInfo): ClaimState {
    return claimState(this.#state.passed.has(id), this.#state.claimed.has(id));
  }
  getFirstAwardRed(): boolean {
    return firstClearLevels().some((row) => this.firstClearState(row) === 'claimable');
  }
  /** The next first-clear award. */
  getViewMyRankAward1(): { award: string; level: number } {
    const row = firstClearLevels().find(({ id }) => id >= this.#state.historyLevel);
    return { award: row?.firstAward ?? '', level: row?.id ?? 1 };
  }
  /** That of the player's place. */
  getViewMyRankAward2(): { award: string; myRank: number } {
    const { rank: myRank } = this.board;
    return { award: bandOf(rankBands(), myRank)?.award ?? '', myRank };
  }

  claim(passId: number): void {
    const row = levelOf(passId);
    if (!row || this.firstClearState(row) !== 'claimable') return;
    SocketControl.send(GET_AWARD, { passId, type: FIRST_CLEAR }, this.getAwardCall, this);
  }
  getAwardCall({ award }: Replies[typeof GET_AWARD], { passId }: Requests[typeof GET_AWARD]): void {
    MaterilDataManager.add(award, USEIngotMsg.LIANYUTRIAL_ADD);
    this.#state.claimed.add(passId);
    Message.send(MsgCMD.LIANYUTRIAL_REFRESH_VIEW);
  }

  // ---- the ranking and the friends' heroes

  detailGetRankMsg(reply: Replies[typeof RANK], { pageNum }: Requests[typeof RANK]): void {
    this.board.take(reply, pageNum);
  }
  getRankMsgError(reason: string): void {
    this.board.fail(reason);
  }
  detailGetSupportMsg(reply: Replies[typeof SUPPORT]): void {
    this.support.take(reply);
  }
  friendSupportMsgCall({ hero }: Replies[typeof FRIEND_HERO], request: Requests[typeof FRIEND_HERO]): void {
    this.support.hasBorrowed(hero, request.targetUserId, request.targetHeroId);
  }
  mySupportMsgCall(_reply: object, { type, heroId }: Requests[typeof MY_HERO]): void {
    this.support.hasLent(type, heroId);
  }

  // ---- another player's hero, close up

  setLianYuArg(arg: HeroArg | undefined): void {
    this.#state.lianYuArg = arg;
  }
  /** Shows the waiting hero with the attributes in his owner's record. */
  addArenaOneHeroUi(owner: ArenaEmenyInfo1): void {
    const { lianYuArg: arg } = this.#state;
    this.#state.lianYuArg = undefined;
    if (!arg) return;
    const shown = { ...arg, heroAtt: owner.getHeroArr(arg.hero.heroId) };
    getInstance('ViewControl').addSmallPanel(makeView('ArenaOneHeroUi', shown));
  }
}
register('LianYuTrialService', LianYuTrialService);
