import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { idsIn } from '../../../core/parse.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, getInstance2, makeView, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { numberSetting, textSetting } from '../../../core/settings.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { activityTime } from '../../../core/timeFormats.ts';
import { inBackground } from '../../../engine/background.ts';
import { contestDotsChanged, openFromHub } from '../../../game/arena/hub/contests.ts';
import { MaterilDataManager } from '../../../game/bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../../game/bag/gains/USEIngotMsg.ts';
import { type ClaimState, claimState } from '../../../game/common/claimState.ts';
import { checkCost } from '../../../game/common/cost.ts';
import { RankPages } from '../../../game/common/RankPages.ts';
import { Told } from '../../../game/common/Told.ts';
import { buyTries } from '../../../game/common/tries.ts';
import { NO_TEAM } from '../../../game/lineup/modes/teamSet.ts';
import { setFunByName } from '../../../login/second/PublicGame2Fun.ts';
import type { RankGeneralInfo, Replies, Requests, ThroneReportMsgInfo } from '../../../schema/types.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import type { Grade } from '../grades.ts';
import type { WangZuoWar } from './WangZuoWar.ts';
import { WarFights } from './WarFights.ts';

const MSG = 33501;
const REPORTS = 33508;
const ZHANBAO_XIANGQING = 33509;
const BUY = 33510;
const SJDW_AWARD = 33519;
const RANKING = 33520;

const TIP_SHORT = 21;

/** The feature that opens all of the throne war. */
export const WAR = 53;

/** The season of the throne war: points and grades, tries, ranking and reports. The matches are its `fights`. */
export class WangZuoWarService extends BaseControl<WangZuoWar> {
  readonly fights = new WarFights();
  /** Whether the season and the tries were told. */
  readonly told = new Told(() => this.getMsg());
  readonly #state = playerData(() => ({
    /** When the season ends, in ms; 0: not known yet. */
    endTime: 0,
    throneIntegral: 0,
    maxThroneIntegral: 0,
    frequency: 0,
    buyCount: 0,
    /** A player who opens the main view without three full teams is led to his line-ups, but only once. */
    isEnter: false,
    wasAsked: false,
    /** Grades whose award was claimed; none until the season is known. */
    claimed: undefined as readonly number[] | undefined,
    rankMsg: new RankPages<RankGeneralInfo>(),
    myRank: 0,
    zhanBaoArr: [] as readonly ThroneReportMsgInfo[],
  }));

  constructor() {
    super('WangZuoWar', WAR);
    setFunByName('PublicGame2Fun', 'getWZallRed', this);
    TimeUtil.pushZeroPointFunction(this.load, this);
  }

  // ---- the season

  get endTime(): number {
    return this.#state.endTime;
  }
  get throneIntegral(): number {
    return this.#state.throneIntegral;
  }
  get frequency(): number {
    return this.#state.frequency;
  }
  get buyCount(): number {
    return this.#state.buyCount;
  }

  /** Asks for what the red dots and the hub show, after the login and at midnight. */
  load(): void {
    if (this.isCanOpen()) this.getMsg();
  }
  /** Called when the screen of the throne war opens. */
  enter(): void {
    this.#state.isEnter = !this.#state.wasAsked;
    this.getMsg();
  }
  getMsg(): void {
    SocketControl.fetch(MSG, this.getMsgCall, this);
  }
  /** Asks for the points before a series' result is shown. `then` is called in any case, if need be without them. */
  askPoints(then: (isKnown: boolean) => void): void {
    const take = (data: Replies[typeof MSG]): void => {
      this.getMsgCall(data);
      then(true);
    };
    const goOn = (): void => {
      then(false);
      if (!SocketControl.isClose) inBackground(() => this.getMsg());
    };
    if (SocketControl.isWaiting(MSG)) then(false);
    else SocketControl.send(MSG, {}, take, this, goOn);
  }
  getMsgCall(data: Replies[typeof MSG]): void {
    const { endTime, throneIntegral, maxThroneIntegral, frequency, buyCount, awardIdMsg, isMatched } = data;
    const claimed = idsIn(awardIdMsg);
    this.told.renew();
    Object.assign(this.#state, { endTime, throneIntegral, maxThroneIntegral, frequency, buyCount, claimed });
    this.fights.setWaiting(isMatched);
    const teams = [data.deployModel1, data.deployModel2, data.deployModel3];
    getInstance2('WZDmblService').set.store(teams.map((team) => team ?? NO_TEAM));
    this.#changed();
    this.#askForTeams();
  }
  #askForTeams(): void {
    const state = this.#state;
    const isAsked = state.isEnter && !getInstance2('WZDmblService').set.isReady;
    state.isEnter = false;
    state.wasAsked ||= isAsked;
    if (isAsked) this.fights.openBuZhen();
  }
  /** Takes the teams that the login pushes. One that the push lacks stays as it was. */
  enterBackDmbl({ deployModel1, deployModel2, deployModel3 }: Replies[1000354]): void {
    getInstance2('WZDmblService').set.store([deployModel1, deployModel2, deployModel3]);
  }
  setPoints(points: number): void {
    this.#state.throneIntegral = points;
    this.#state.maxThroneIntegral = Math.max(this.#state.maxThroneIntegral, points);
    this.#changed();
  }
  setFrequency(frequency: number): void {
    this.#state.frequency = frequency;
    Message.send(MsgCMD.WANGZUO_BUY_NUM);
  }
  #changed(): void {
    Message.send(MsgCMD.WANGZUO_MSG);
    contestDotsChanged();
  }

  /** The throne war's line in the contest hub; empty until the season is known. */
  getTimeNum(): string {
    const { endTime } = this;
    return endTime ? T.ARENA_OVERLAB + activityTime(Math.max(0, endTime - TimeUtil.now())) : '';
  }
  /** Opens the main view over the contest hub, or the fight that the player has left. */
  open(): void {
    if (!this.fights.openRunning()) openFromHub('WangZuoWarService');
  }

  // ---- tries

  get triesADay(): number {
    return numberSetting('throne_war_numMax');
  }
  get buysLeft(): number {
    return Math.max(0, numberSetting('throne_buy_war_num') - this.buyCount);
  }
  addBuyLingPanel(): void {
    if (!this.buysLeft) {
      TipsControl.show(`${T.KEGOUMAICISHUBUZU}！`);
      return;
    }
    const price = textSetting('throne_war_cost');
    if (!checkCost(price, { tip: TIP_SHORT })) return;
    buyTries({
      left: this.frequency,
      bought: this.buyCount,
      limit: numberSetting('throne_buy_war_num'),
      price,
      buy: (buyNum) => SocketControl.send(BUY, { buyNum }, this.buyNumCall, this),
    });
  }
  buyNumCall({ cost, frequency, buyCount }: Replies[typeof BUY]): void {
    Object.assign(this.#state, { frequency, buyCount });
    MaterilDataManager.sub(cost, USEIngotMsg.WANGZUO_BUY_NUM);
    Message.send(MsgCMD.WANGZUO_BUY_NUM);
  }

  // ---- awards of the grades

  /** All grades, the lowest first. */
  get grades(): readonly Grade[] {
    return Table.getAll('throneGradingConfig');
  }
  /** How many grades' awards were claimed. */
  get claimedGrades(): number {
    return this.#state.claimed?.length ?? 0;
  }
  /** The award of a grade can also be claimed after the player has fallen below that grade. */
  stateOf({ id, integral }: Grade): ClaimState {
    const { claimed, maxThroneIntegral } = this.#state;
    return claimState(claimed !== undefined && integral <= maxThroneIntegral, claimed?.includes(id) ?? false);
  }
  receiveAward(grade: Grade): void {
    const state = this.stateOf(grade);
    if (state === 'claimed') TipsControl.show(T.WANGZUOZHANZHENG4);
    else if (state === 'unreached') TipsControl.show(T.WANGZUOZHANZHENG5);
    else SocketControl.send(SJDW_AWARD, { awardId: grade.id }, this.receiveAwardCall, this);
  }
  receiveAwardCall({ award, finalAward }: Replies[typeof SJDW_AWARD]): void {
    MaterilDataManager.add(award, USEIngotMsg.WZ_DW_ADD);
    if (finalAward) this.#state.claimed = idsIn(finalAward);
    Message.send(MsgCMD.WZDW_AWARDREC);
    contestDotsChanged();
  }

  getRed(): boolean {
    return this.grades.some((grade) => grade.gradingAward.includes(':') && this.stateOf(grade) === 'claimable');
  }
  getWZallRed(): boolean {
    const hasRed = () => getInstance2('WZWJingCaiService').allRed() || getInstance('WangZuoOrderService').allRed();
    return this.isCanOpen() && (this.getRed() || hasRed());
  }
  override redHandler(): boolean {
    return this.isCanOpen() && (this.getRed() || getInstance('WangZuoOrderService').allRed());
  }

  // ---- the ranking

  get rankMsg(): RankPages<RankGeneralInfo> {
    return this.#state.rankMsg;
  }
  /** The player's rank; 0: none. */
  get myRank(): number {
    return this.#state.myRank;
  }
  getRank(pageNum = 1): void {
    SocketControl.send(RANKING, { pageNum }, this.getRankCall, this);
  }
  getRankCall(reply: Replies[typeof RANKING], { pageNum }: Requests[typeof RANKING]): void {
    const { userRankMsg, userRank, throneIntegral } = reply;
    Object.assign(this.#state, { myRank: userRank, rankMsg: this.rankMsg.with(pageNum, userRankMsg) });
    getInstance2('ThronePeakService').setWZZZRank(userRank);
    this.setPoints(throneIntegral);
    Message.send(MsgCMD.WZ_RANK_MSG);
  }

  // ---- reports

  /** The newest first. */
  get zhanBaoArr(): readonly ThroneReportMsgInfo[] {
    return this.#state.zhanBaoArr;
  }
  getZhanBao(): void {
    SocketControl.send(REPORTS, {}, this.getZhanBaoCall, this);
  }
  getZhanBaoCall({ list }: Replies[typeof REPORTS]): void {
    this.#state.zhanBaoArr = list.toSorted((a, b) => b.time - a.time);
    Message.send(MsgCMD.WZ_ZHANBAO);
  }
  /** Shows the teams of a report's fights. */
  zhanBaoXiangQing(report: ThroneReportMsgInfo): void {
    const { time, userId: targetUserId } = report;
    const show = (reply: Replies[typeof ZHANBAO_XIANGQING]) => this.#showReport(report, reply);
    SocketControl.send(ZHANBAO_XIANGQING, { time, targetUserId }, show, this);
  }
  #showReport(report: ThroneReportMsgInfo, { list }: Replies[typeof ZHANBAO_XIANGQING]): void {
    const {
      user_id: userId,
      userLv: lv,
      dressFashion: fashion,
      dressHeadFrame: frameId,
      ...own
    } = getInstance('UserDataModel');
    const { petName, sexId, serverId } = own;
    const fights = list.map(({ type: fight, isVictory: winUserId, userTroop: left, targetTroop: right }) => ({
      fight,
      winUserId,
      left,
      right,
    }));
    const detail = {
      left: { userId, petName, lv, sexId, fashion, frameId, serverId, integral: this.throneIntegral, title: 0 },
      right: { ...report, petName: report.name },
      fights,
    };
    getInstance('ViewControl').addSmallPanel(makeView('TPRecordDetailPanel', detail));
  }
}
register('WangZuoWarService', WangZuoWarService);
