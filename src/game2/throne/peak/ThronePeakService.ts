import { getStorage, setStorage } from '../../../core/edition.ts';
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { idsIn } from '../../../core/parse.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, getInstance2, makeView, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { activityTime, getKeyByTime } from '../../../core/timeFormats.ts';
import { contestDotsChanged, seasonStatus } from '../../../game/arena/hub/contests.ts';
import { FightCMD } from '../../../game/battle/FightCMD.ts';
import { stageWatch } from '../../../game/common/phases.ts';
import { RankPages } from '../../../game/common/RankPages.ts';
import { bandOf, type RankBand } from '../../../game/common/rankRow.ts';
import type { ShownPhase } from '../../../game/common/timeBox.ts';
import type { MapStringInfo, RankGeneralInfo, Replies, Requests, ThroneInfo } from '../../../schema/types.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { DuelDetails } from './DuelDetails.ts';
import {
  isRunning,
  mayChangeTeams,
  type PeakPhase,
  phaseOf,
  SETTLING,
  type Season,
  seasonDay,
  stageOn,
} from './season.ts';
import type { ThronePeakView } from './ThronePeakView.ts';

const REPLAY = 33829;
const RANKING = 33830;

/** The feature that opens all of the throne peak. */
export const PEAK = 73;

const pages = {
  main: 'ThronePeakService',
  duel: 'ThronePeakContestService',
  bets: 'ThronePeakCaiService',
  bracket: 'ThronePeakCourseService',
} as const;
type Page = keyof typeof pages;

const phaseNames: Record<PeakPhase, () => string> = {
  rest: () => T.WZDFS_LAB13,
  bets: () => T.JINGCAIJIEDUAN,
  fights: () => T.BISAIJIESUAN,
  settlement: () => T.JIESUANDAOJISHI,
};

const START_NOTICE = { id: -2, title: '82' } as const;
const NOT_TODAY = 'ThronePeakNotToday';

/** The season of the throne peak: its times, the player's standing, the ranking, and the way back after a replay. */
export class ThronePeakService extends BaseControl<ThronePeakView> {
  readonly details = new DuelDetails();
  readonly #state = playerData(() => ({
    season: { start: 0, end: 0 } as Season,
    /** When the last season was settled, in ms. */
    lastTime: 0,
    roleList: [] as readonly ThroneInfo[],
    /** The player's best and present rank; 0: none. */
    ranking: 0,
    userRank: 0,
    isEntrant: false,
    /** The player's rank in the throne war, which decides who may enter the next season; 0: none. */
    warRank: 0,
    hasArrived: false,
    hasReminded: false,
    page: 'main' as Page,
    rankList: new RankPages<RankGeneralInfo>(),
    own: { rank: 0, points: 0 },
  }));
  readonly #isNewCourse = stageWatch(0, () => (this.isRunning ? stageOn(this.season, TimeUtil.now()) : 0));
  readonly #hasNewStage = stageWatch('', () => `${this.round} ${phaseOf(this.season, TimeUtil.now())?.phase}`);

  constructor() {
    super('ThronePeakView', PEAK);
    TimeUtil.addTimer(this);
  }
  /** Rounds and phases begin by the clock, also when the server has nothing to tell. */
  upDate(): void {
    if (!this.#hasNewStage()) return;
    Message.send(MsgCMD.WZDFS_GETMSG_SUCCESS);
    contestDotsChanged();
  }

  // ---- what the server tells

  getMsgCall(data: Replies[33820]): void {
    const state = this.#state;
    this.#takeTimes(data.timeMap, SETTLING);
    const { roleList, ranking, userRank, lastTime, userStatus, wzzzRank: warRank } = data;
    Object.assign(state, {
      roleList,
      ranking,
      userRank,
      lastTime,
      warRank,
      isEntrant: userStatus === 1,
      hasArrived: true,
    });
    Message.send(MsgCMD.WZDFS_GETMSG_SUCCESS);
    this.getStartShow();
    const isAhead = state.season.start > TimeUtil.now();
    if (isAhead && this.isCanOpen()) getInstance('MailService').addCodMail(START_NOTICE.id, START_NOTICE.title);
  }
  /** A time that `timeMap` lacks stays as it was. `afterwards` is how long after the season the told end is, in ms. */
  #takeTimes(timeMap: readonly MapStringInfo[], afterwards: number): void {
    const timeOf = (name: string) => Number(timeMap.findLast(({ key }) => key === name)?.value ?? 0);
    const { start, end } = this.#state.season;
    this.#state.season = { start: timeOf('1') || start, end: timeOf('2') ? timeOf('2') - afterwards : end };
  }
  /** Takes the times of the next season. Unlike the push at the login, this one names the end without settlement. */
  clearRushTimeMsg({ timeMap }: Replies[1000336]): void {
    this.#takeTimes(timeMap, 0);
    Message.send(MsgCMD.WZDFS_GETMSG_SUCCESS);
  }
  clearRushMsg({ roleList }: Replies[1000414]): void {
    this.#state.roleList = roleList;
    Message.send(MsgCMD.WZDFS_GETMSG_SUCCESS);
  }
  /** A season begins, with the ids of all who take part. */
  againKickOff({ text }: Replies[1000415]): void {
    const isEntrant = idsIn(text).includes(getInstance('UserDataModel').user_id);
    Object.assign(this.#state, { roleList: [], isEntrant, userRank: 0, rankList: new RankPages() });
    Message.send(MsgCMD.WZDFS_GETMSG_SUCCESS);
    getInstance2('ThronePeakCourseService').againKickOff();
    getInstance2('ThronePeakCaiService').againKickOff();
  }
  setWZZZRank(rank: number): void {
    this.#state.warRank = rank;
    Message.send(MsgCMD.WZDFS_GETMSG_SUCCESS);
  }

  // ---- the season

  get season(): Season {
    return this.#state.season;
  }
  get isRunning(): boolean {
    return isRunning(this.season, TimeUtil.now());
  }
  /** The last season's best three. */
  get topThree(): readonly ThroneInfo[] {
    return this.#state.roleList;
  }
  get standing() {
    const { ranking, userRank, warRank, isEntrant } = this.#state;
    return { best: ranking, rank: userRank, warRank, isEntrant: isEntrant && this.isRunning };
  }

  /** Whether the player fights in the season or only watches it, and when the countdown beside that ends; 0: none. */
  getContestStage(): { stage: 'closed' | 'onlooker' | 'entrant'; end: number } {
    const { start, end } = this.season;
    if (!this.isRunning) return { stage: 'closed', end: start > TimeUtil.now() ? start : 0 };
    return this.#state.isEntrant ? { stage: 'entrant', end: 0 } : { stage: 'onlooker', end };
  }
  /** Whether teams may be changed now. */
  getNowTimePlan(): boolean {
    return mayChangeTeams(this.season, TimeUtil.now());
  }
  /** Whether bets are taken now. */
  getCaiStage(): boolean {
    return phaseOf(this.season, TimeUtil.now())?.phase === 'bets';
  }
  /** The name of the day's round. */
  get round(): string {
    return this.isRunning ? T.WZDFS_LAB10[seasonDay(this.season, TimeUtil.now())]! : T.WZDFS_LAB17;
  }
  getTopTimeLab(): ShownPhase | undefined {
    const now = phaseOf(this.season, TimeUtil.now());
    return now && { round: this.round, phase: phaseNames[now.phase](), end: now.end, format: activityTime };
  }

  /** What the season's countdown says on the main screen. */
  getSeasonTime(): { timeLab: string; isOpen: boolean } {
    const { start, end } = this.season;
    const left = (until: number) => activityTime(until - TimeUtil.now());
    if (start > TimeUtil.now()) return { timeLab: left(start) + T.GUILD_BOSS_TX6, isOpen: false };
    if (this.isRunning) return { timeLab: left(end) + T.GUILDBATTLE11, isOpen: true };
    return { timeLab: T.WZDFS_LAB11, isOpen: false };
  }
  /** The throne peak's line in the contest hub. */
  getTHPEOpenTime(): string {
    return seasonStatus(this.season);
  }

  /** Selects the stage of the day on the page with the bracket. */
  setCourseGroup(): void {
    if (this.isRunning) getInstance2('ThronePeakCourseService').setCourseData(stageOn(this.season, TimeUtil.now()), 0);
  }
  /** Selects the stage of the day if it is a new one, and returns whether it is. Else the player's choice stays. */
  followCourse(): boolean {
    const isNew = this.#isNewCourse();
    if (isNew) this.setCourseGroup();
    return isNew;
  }

  // ---- ranks

  get rankAwards(): RankBand[] {
    return Table.getAll('thronepeakRankConfig').map(({ min: from, max: to, award }) => ({ from, to, award }));
  }
  /** The award for the player's present rank; empty if he has none. */
  getRankAward(): string {
    const { userRank } = this.#state;
    return userRank > 0 ? (bandOf(this.rankAwards, userRank)?.award ?? '') : '';
  }

  get rankList(): RankPages<RankGeneralInfo> {
    return this.#state.rankList;
  }
  get ownRank(): { rank: number; points: number } {
    return this.#state.own;
  }
  getRankMsg(pageNum = 1): void {
    SocketControl.send(RANKING, { pageNum }, this.rankMsgCall, this);
  }
  rankMsgCall(reply: Replies[typeof RANKING], { pageNum }: Requests[typeof RANKING]): void {
    const state = this.#state;
    state.own = { rank: Math.max(reply.userRank, 0), points: reply.throneIntegral };
    state.rankList = state.rankList.with(pageNum, reply.rankList);
    Message.send(MsgCMD.WZDFS_RANK_SUCCESS);
  }

  // ---- pop-ups that come by themselves

  /** Reminds of open bets, or shows the best three if a season ended yesterday. Waits for both pushes of the login. */
  getStartShow(): void {
    const state = this.#state;
    const bets = getInstance2('ThronePeakCaiService');
    if (!state.hasArrived || !bets.hasArrived || state.hasReminded || !this.isCanOpen() || this.isGouXuan) return;
    state.hasReminded = true;
    const views = getInstance('ViewControl');
    const mayBet = () => this.getCaiStage() && bets.getCaiRedPoint();
    if (this.isRunning) {
      if (mayBet()) views.addInTurn(() => (mayBet() ? makeView('ThronePeakTipsPanl') : undefined));
    } else if (state.lastTime && TimeUtil.getDayByTime(state.lastTime) === 2 && state.roleList.length) {
      views.addInTurn(() => makeView('ThronePeakTipsPanl1'));
    }
  }
  /** Whether the player wants no reminder today. The device keeps that. */
  get isGouXuan(): boolean {
    return getStorage(this.#notTodayKey) === String(getKeyByTime(TimeUtil.now()));
  }
  set isGouXuan(isOn: boolean) {
    setStorage(this.#notTodayKey, isOn ? String(getKeyByTime(TimeUtil.now())) : '');
  }
  get #notTodayKey(): string {
    return NOT_TODAY + getInstance('UserDataModel').user_id;
  }

  // ---- replays

  playFight(target1: number, target2: number, session: number): void {
    SocketControl.send(REPLAY, { target1, target2, session }, this.fightHfCall, this);
  }
  fightHfCall({ playback }: Replies[typeof REPLAY]): void {
    if (playback) getInstance('FightControl').playback(playback, FightCMD.THRONEPEAKRECORD);
    else TipsControl.show(T.WZDFS_NO_REPLAY);
  }

  /** The page to which a replay leads back. */
  setOpenType(page: Page): void {
    this.#state.page = page;
  }
  /** Back to the last page, and to the duel whose fight was shown. */
  openThronePeakView(): void {
    const views = getInstance('ViewControl');
    views.addPanel('ChallengeControl');
    views.addPanel(pages[this.#state.page]);
    this.details.show();
  }
}
register('ThronePeakService', ThronePeakService);
