import { DAY, startOfDay, weekday } from '../../../core/calendar.ts';
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, getInstance2, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { numberSetting } from '../../../core/settings.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { activityTime, alltime0, delimiterConvert } from '../../../core/timeFormats.ts';
import { contestDotsChanged } from '../../../game/arena/hub/contests.ts';
import type { ArenaEmenyInfo1 } from '../../../game/arena/rival/ArenaEmenyInfo1.ts';
import { FightCMD } from '../../../game/battle/FightCMD.ts';
import { HeroDmblCMD } from '../../../game/common/HeroDmblCMD.ts';
import { stageWatch } from '../../../game/common/phases.ts';
import { Told } from '../../../game/common/Told.ts';
import type { ShownPhase } from '../../../game/common/timeBox.ts';
import { lineupString } from '../../../game/lineup/record.ts';
import type { DeployInfo, Replies, Requests, ZhengBaStateInfo } from '../../../schema/types.ts';
import { fillIn, TipsControl } from '../../../ui/TipsControl.ts';
import { type Contender, readCandidate, readRanking, readTopEight } from './contenders.ts';
import { Reminders } from './Reminders.ts';
import { Rounds } from './Rounds.ts';
import { GROUP_STAGE, NO_STAGE, partAt, type StageLengths, type StagePart, stageAt, startOn } from './schedule.ts';
import { playerOn, ZhengBaBets } from './ZhengBaBets.ts';

const GET_MSG = 201801;
const REPLAY = 201803;
const PLAYER = 201804;

/** The feature that opens all of the championship. */
export const CHAMPIONSHIP = 35;
/** So many of the arena's ranking between servers take part. */
export const ENTRANTS = 128;

const serverState = { closed: 0, tooFew: 1, running: 2 } as const;
/** Of the bracket's tabs, the one with the last four. */
export const FINAL_TAB = 5;
/** From where a replay was asked for; 0 is the bracket. */
export const replayFrom = { bracket: 0, fights: 1 } as const;

const partNames: Record<StagePart, () => string> = {
  prepare: () => T.ZHENBEIJIEDUAN,
  bets: () => T.JINGCAIJIEDUAN,
  fights: () => T.BISAIJIESUAN,
};

/** The championship: its day and its stages by the clock, what the server tells of it, and where the player stands. */
export class ZhengBaService {
  readonly rounds = new Rounds();
  readonly bets = new ZhengBaBets();
  readonly reminders = new Reminders();
  /** The bet screen is open. */
  isjcView = false;
  /** All of the running championship is known. */
  readonly #told = new Told(() => this.getMsg());
  readonly #state = playerData(() => ({
    serverState: serverState.closed as number,
    /** The midnight of its day; -1: the season has no further one. */
    seasonTime: -1,
    threeRank: [] as readonly Contender[],
    maxRank: 0,
    deployModel: undefined as DeployInfo | undefined,
    myUser: undefined as ArenaEmenyInfo1 | undefined,
    enemyUser: undefined as ArenaEmenyInfo1 | undefined,
    /** What the bracket shows: a group from 1 on, or `FINAL_TAB`. */
    selTab: 1,
    /** The midnight of the championship whose rounds are known. */
    day: 0,
  }));
  readonly #hasNewStage = stageWatch(NO_STAGE, () => this.getStageNum());

  constructor() {
    TimeUtil.addTimer(this);
    TimeUtil.pushZeroPointFunction(() => this.#dayChanged(), this);
  }
  upDate(): void {
    // The server may tell of a stage a moment before our clock gets there.
    if (this.#hasNewStage()) this.#changed();
    this.reminders.getEndShow();
  }
  #dayChanged(): void {
    this.reminders.announce();
    this.#changed();
  }

  // ---- what the server tells

  /** Once a second while a screen shows it: one that has begun since the last time is asked for, also when it is over. */
  keepUpToDate(): void {
    if (!this.#told.isFresh) this.#told.prefetch();
  }
  getMsg(): void {
    if (!this.isRunning && this.#told.isFresh) return;
    SocketControl.fetch(GET_MSG, this.getMsgCall, this);
  }
  getMsgCall({ state }: Replies[typeof GET_MSG]): void {
    if (state) this.#store(state);
  }
  socketCall({ state }: Replies[1100000]): void {
    if (!state) return;
    this.#store(state);
    this.reminders.announce();
  }
  #store(state: ZhengBaStateInfo): void {
    const { deployModel, maxRank, seasonTime } = state;
    this.#told.renew();
    Object.assign(this.#state, {
      maxRank,
      seasonTime,
      serverState: state.serverState,
      threeRank: readRanking(state.threeRank),
      day: startOfDay(TimeUtil.now()),
    });
    this.rounds.store(state);
    this.bets.store(state);
    if (deployModel) this.setDefenseMsg(deployModel);
    this.#changed();
  }
  /** The next championship's day, or today's has too few players. */
  stageCall({ seasonTime, serverState: state }: Replies[1100001]): void {
    Object.assign(this.#state, { seasonTime, serverState: state });
    this.reminders.announce();
    this.#changed();
  }
  /** A stage opens. The last eight are told with it. */
  nextStageCall({ raceNum, battleFight, battleFightMap }: Replies[1100002]): void {
    if (!this.isRunning || !TimeUtil.isSameDay(this.#state.day)) this.#begin();
    if (battleFightMap.length) this.reminders.getIsTopEightShow(readTopEight(battleFightMap));
    this.rounds.addFights(raceNum, battleFight);
    this.#changed();
    if (!this.isjcView) return;
    this.bets.stakeMsg();
    this.bets.stakeUser(raceNum);
  }
  /** Nothing of the last one stays. */
  #begin(): void {
    this.#told.forget();
    Object.assign(this.#state, { serverState: serverState.running, day: startOfDay(TimeUtil.now()) });
    this.rounds.clear();
    this.bets.clear();
  }
  startJcCall({ guessMsg1, guessMsg2 }: Replies[1100003]): void {
    const [one, other] = [readCandidate(guessMsg1), readCandidate(guessMsg2)];
    if (one && other) this.reminders.getStakeShow([one, other]);
  }
  /** A stage is over. */
  prepareCall({ raceNum, battleWinUser, guessUserNum, outGroupMap }: Replies[1100005]): void {
    this.rounds.addWinners(raceNum, battleWinUser);
    this.rounds.setGroups(outGroupMap);
    this.bets.addCounts(raceNum, guessUserNum);
    this.#changed();
  }
  caiDuiCall(push: Replies[1100007]): void {
    this.bets.caiDuiCall(push);
  }
  recvScoketMsg({ text }: Replies[1100009]): void {
    this.bets.chat.hear(text);
  }
  endCall({ rankMsg }: Replies[1100008]): void {
    // Whoever hasn't looked at the championship is told of his place when he does.
    if (this.#told.isFresh && this.getMyStage() === 'entrant') SocketControl.fetch(GET_MSG, this.#placeCall, this);
    this.#state.serverState = serverState.closed;
    if (rankMsg) this.#state.threeRank = readRanking(rankMsg);
    this.#changed();
  }
  /** Of one that is over, the server no longer tells all rounds, so those that are known stay. */
  #placeCall({ state }: Replies[typeof GET_MSG]): void {
    if (state) this.#state.maxRank = state.maxRank;
    this.#changed();
  }
  #changed(): void {
    Message.send(MsgCMD.ZHENGBA_MSG);
    contestDotsChanged();
  }

  // ---- its day and its stages

  get isOpen(): boolean {
    return getInstance('OpenService').isCanOpen(CHAMPIONSHIP, false);
  }
  get isRunning(): boolean {
    return this.#state.serverState === serverState.running;
  }
  get seasonTime(): number {
    return this.#state.seasonTime;
  }
  get lengths(): StageLengths {
    return {
      prepare: numberSetting('zhengba_setout_time') * 1000,
      bets: numberSetting('zhengba_stake_time') * 1000,
      fights: numberSetting('zhengba_combat_time') * 1000,
    };
  }
  /** From 1 to 11; -1 while none runs. */
  getStageNum(): number {
    return this.isRunning ? stageAt(TimeUtil.now(), this.lengths) : NO_STAGE;
  }
  getStageState(): { part: StagePart; end: number } | undefined {
    return this.isRunning ? partAt(TimeUtil.now(), this.lengths) : undefined;
  }
  get isBetting(): boolean {
    return this.getStageState()?.part === 'bets';
  }
  get stageName(): string {
    return T.ZHENGBASAIJIEDUAN[Math.max(this.getStageNum(), 0)]!;
  }
  /** For the time box. */
  getTopTimeLab(): ShownPhase | undefined {
    const now = this.getStageState();
    return now && { round: this.stageName, phase: partNames[now.part](), end: now.end };
  }

  /** When the next one starts; 0: it has begun, or the season has no further one. */
  get #startsAt(): number {
    const { seasonTime } = this.#state;
    const start = seasonTime > 0 ? startOn(seasonTime) : 0;
    return start > TimeUtil.now() ? start : 0;
  }
  /** The date, and how long it is until then. */
  getStarTimeText(): { words: string; left: string } {
    const { seasonTime } = this.#state;
    if (seasonTime < 0) return { words: T.BENSAIJIYIJIESHU, left: '' };
    const start = this.#startsAt;
    if (!start && this.getMyStage() === 'tooFew') return { words: T.ZHENGBASAIKAIQI, left: '' };
    return { words: alltime0(seasonTime), left: start ? activityTime(start - TimeUtil.now()) : '' };
  }
  /** Milliseconds until it starts; 0 when there is nothing to wait for. */
  get timeToStart(): number {
    return Math.max(this.#startsAt - TimeUtil.now(), 0);
  }
  /** The line in the contest hub. */
  getStarTimeText2(): string {
    if (this.#state.seasonTime < 0) return T.BENSAIJIYIJIESHU;
    if (this.#startsAt) return `${T.KAIQIDAOJISHI}:${activityTime(this.timeToStart)}`;
    return this.getStageNum() === NO_STAGE ? '' : `${T.DANGQIANSAICHENG}:${this.stageName}`;
  }
  /** The day of the next one. Until the server has told it, Wednesdays and Saturdays take turns. */
  getStarDay(): string {
    const now = TimeUtil.now();
    const next = this.#startsAt || now + (weekday(now) === 3 ? 3 : 4) * DAY;
    return delimiterConvert(new Date(next), 1);
  }

  // ---- the player

  getMyStage(): 'closed' | 'tooFew' | 'entrant' | 'onlooker' {
    const state = this.#state.serverState;
    if (state !== serverState.running) return state === serverState.tooFew ? 'tooFew' : 'closed';
    return this.rounds.getByUserIdData(getInstance('UserDataModel').user_id) ? 'entrant' : 'onlooker';
  }
  /** How far he is in the running championship. */
  getRankText(): string {
    const stage = this.getStageNum();
    if (this.getMyStage() !== 'entrant') return T.ZANWEISHANGBANG;
    const last = this.rounds.getUserIdMaxData(stage)?.stage ?? stage;
    // Everybody fights in all of the first stages.
    const isIn = last === stage || stage < GROUP_STAGE;
    return isIn ? T.ZHENGBA_STILL_IN : fillIn(T.ZHENGBA_OUT, [T.ZHENGBASAIJIEDUAN[last]!]);
  }
  getMaxRank(): string {
    const { maxRank } = this.#state;
    return fillIn(T.ZHENGBA_BEST_RANK, [maxRank ? fillIn(T.TEAMZBS_PLACE, [maxRank]) : T.NO_RANK]);
  }
  /** The best three of the last one. */
  get threeRank(): readonly Contender[] {
    return this.#state.threeRank;
  }

  get deployModel(): DeployInfo | undefined {
    return this.#state.deployModel;
  }
  /** Its heroes can't be turned into shards. */
  setDefenseMsg(record: DeployInfo): void {
    this.#state.deployModel = record;
    getInstance('HeroService').setDefendDmbl(HeroDmblCMD.HEROFJZBS, lineupString(record));
  }

  /** The player and the opponent of his last match, with their line-ups. */
  get duel(): Readonly<Record<'myUser' | 'enemyUser', ArenaEmenyInfo1 | undefined>> {
    return this.#state;
  }
  getEnemyUserId(): number {
    const pairing = this.rounds.getUserIdMaxData(this.getStageNum());
    if (!pairing) return 0;
    const { userId1, userId2 } = pairing;
    return userId1 === getInstance('UserDataModel').user_id ? userId2 : userId1;
  }
  getPlayerMsg(): void {
    const targetUserId = this.getEnemyUserId();
    if (targetUserId !== this.#state.enemyUser?.user_id) this.#state.enemyUser = undefined;
    if (targetUserId) SocketControl.fetch(PLAYER, this.getPlayerMsgCall, this, { targetUserId, isShow: 0 });
  }
  getPlayerMsgCall({ userMap, selfUserMap }: Replies[typeof PLAYER], { targetUserId }: Requests[typeof PLAYER]): void {
    // The next stage has brought another one meanwhile.
    if (targetUserId !== this.getEnemyUserId()) {
      this.getPlayerMsg();
      return;
    }
    Object.assign(this.#state, { myUser: playerOn(selfUserMap), enemyUser: playerOn(userMap) });
    Message.send(MsgCMD.ZHENGBA_MSG);
  }

  // ---- replays

  fightHf(id: number, type: number): void {
    if (id) SocketControl.send(REPLAY, { id, type }, this.fightHfCall, this);
    else TipsControl.show(T.WZDFS_NO_REPLAY);
  }
  fightHfCall({ fightMsg }: Replies[typeof REPLAY], { type }: Requests[typeof REPLAY]): void {
    const fightType = type === replayFrom.bracket ? FightCMD.ZHENGBASAI_FIGHT : FightCMD.ZHENGBASAI_FIGHT1;
    if (fightMsg) getInstance('FightControl').playback(fightMsg, fightType);
    else TipsControl.show(T.WZDFS_NO_REPLAY);
  }
  get selTab(): number {
    return this.#state.selTab;
  }
  set selTab(tab: number) {
    this.#state.selTab = tab;
  }

  // ---- red dots

  /** While a stage runs: likes are left, or bets have brought awards. */
  allRed(): boolean {
    if (!this.isOpen || this.getStageNum() === NO_STAGE) return false;
    return getInstance2('ZhengBaRankService').admireLeft > 0 || this.bets.jingCaiRed();
  }
}
register('ZhengBaService', ZhengBaService);
