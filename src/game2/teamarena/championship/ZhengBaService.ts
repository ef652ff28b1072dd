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
/** Wednesday, Saturday, and the next week's Wednesday. */
const championshipDays = [3, 6, 10];
/** How many players take part: the best of the arena's ranking between servers. */
export const ENTRANTS = 128;

const serverState = { closed: 0, tooFew: 1, running: 2 } as const;
/** The bracket's tab with the last four players. */
export const FINAL_TAB = 5;
/** The screen from which a replay was started, by its number in requests: the bracket, or the player's fights. */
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
  /** Whether the screen with the bets is open. */
  isjcView = false;
  /** Whether everything about the running championship was told. */
  readonly #told = new Told(() => this.getMsg());
  readonly #state = playerData(() => ({
    serverState: serverState.closed as number,
    /** The midnight at which the day of the next championship begins, in ms; -1: the season has no further one. */
    seasonTime: -1,
    threeRank: [] as readonly Contender[],
    maxRank: 0,
    deployModel: undefined as DeployInfo | undefined,
    myUser: undefined as ArenaEmenyInfo1 | undefined,
    enemyUser: undefined as ArenaEmenyInfo1 | undefined,
    /** The bracket's tab: a group from 1 to 4, or `FINAL_TAB`. */
    selTab: 1,
    /** The midnight at which the day of the known rounds has begun, in ms. */
    day: 0,
  }));
  readonly #hasNewStage = stageWatch(NO_STAGE, () => this.getStageNum());

  constructor() {
    TimeUtil.addTimer(this);
    TimeUtil.pushZeroPointFunction(() => this.#dayChanged(), this);
  }
  upDate(): void {
    // The push of a stage may come a moment before the clock reaches it, so everything redraws once it does.
    if (this.#hasNewStage()) this.#changed();
    this.reminders.getEndShow();
  }
  #dayChanged(): void {
    this.reminders.announce();
    this.#changed();
  }

  // ---- what the server tells

  /** Called once a second by open screens: asks for a championship that has begun since the last time it was told. */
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
  /** Tells the day of the next championship, or that today's has too few players. */
  stageCall({ seasonTime, serverState: state }: Replies[1100001]): void {
    Object.assign(this.#state, { seasonTime, serverState: state });
    this.reminders.announce();
    this.#changed();
  }
  /** A stage begins. If only eight players are left, the push tells who they are. */
  nextStageCall({ raceNum, battleFight, battleFightMap }: Replies[1100002]): void {
    if (!this.isRunning || !TimeUtil.isSameDay(this.#state.day)) this.#begin();
    if (battleFightMap.length) this.reminders.getIsTopEightShow(readTopEight(battleFightMap));
    this.rounds.addFights(raceNum, battleFight);
    this.#changed();
    if (!this.isjcView) return;
    this.bets.stakeMsg();
    this.bets.stakeUser(raceNum);
  }
  /** A new championship begins: forgets the last one. */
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
    // If the player hasn't opened the championship yet, he learns his place when he does.
    if (this.#told.isFresh && this.getMyStage() === 'entrant') SocketControl.fetch(GET_MSG, this.#placeCall, this);
    this.#state.serverState = serverState.closed;
    if (rankMsg) this.#state.threeRank = readRanking(rankMsg);
    this.#changed();
  }
  /** Takes only the player's place. The known rounds stay, because the server no longer tells all of them. */
  #placeCall({ state }: Replies[typeof GET_MSG]): void {
    if (state) this.#state.maxRank = state.maxRank;
    this.#changed();
  }
  #changed(): void {
    Message.send(MsgCMD.ZHENGBA_MSG);
    contestDotsChanged();
  }

  // ---- the day and the stages of the championship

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
  /** The running stage, from 1 to 11; -1: none. */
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
  /** What the time box shows. */
  getTopTimeLab(): ShownPhase | undefined {
    const now = this.getStageState();
    return now && { round: this.stageName, phase: partNames[now.part](), end: now.end };
  }

  /** When the next championship starts, in ms; 0: it has begun, or the season has no further one. */
  get #startsAt(): number {
    const { seasonTime } = this.#state;
    const start = seasonTime > 0 ? startOn(seasonTime) : 0;
    return start > TimeUtil.now() ? start : 0;
  }
  /** The date of the next championship, and how long it is until then. */
  getStarTimeText(): { words: string; left: string } {
    const { seasonTime } = this.#state;
    if (seasonTime < 0) return { words: T.BENSAIJIYIJIESHU, left: '' };
    const start = this.#startsAt;
    if (!start && this.getMyStage() === 'tooFew') return { words: T.ZHENGBASAIKAIQI, left: '' };
    return { words: alltime0(seasonTime), left: start ? activityTime(start - TimeUtil.now()) : '' };
  }
  /** Milliseconds until the next championship starts; 0: it has begun, or there is none. */
  get timeToStart(): number {
    return Math.max(this.#startsAt - TimeUtil.now(), 0);
  }
  /** The championship's line in the contest hub. */
  getStarTimeText2(): string {
    if (this.#state.seasonTime < 0) return T.BENSAIJIYIJIESHU;
    if (this.#startsAt) return `${T.KAIQIDAOJISHI}:${activityTime(this.timeToStart)}`;
    return this.getStageNum() === NO_STAGE ? '' : `${T.DANGQIANSAICHENG}:${this.stageName}`;
  }
  /** The date of the next championship. Until the server tells it, the next Wednesday or Saturday is shown. */
  getStarDay(): string {
    const now = TimeUtil.now();
    const today = weekday(now);
    const day = championshipDays.find((it) => it > today)!;
    return delimiterConvert(new Date(this.#startsAt || now + (day - today) * DAY), 1);
  }

  // ---- the player

  getMyStage(): 'closed' | 'tooFew' | 'entrant' | 'onlooker' {
    const state = this.#state.serverState;
    if (state !== serverState.running) return state === serverState.tooFew ? 'tooFew' : 'closed';
    return this.rounds.getByUserIdData(getInstance('UserDataModel').user_id) ? 'entrant' : 'onlooker';
  }
  /** How far the player has come in the running championship. */
  getRankText(): string {
    const stage = this.getStageNum();
    if (this.getMyStage() !== 'entrant') return T.ZANWEISHANGBANG;
    const last = this.rounds.getUserIdMaxData(stage)?.stage ?? stage;
    // Nobody goes out before the knockout.
    const isIn = last === stage || stage < GROUP_STAGE;
    return isIn ? T.ZHENGBA_STILL_IN : fillIn(T.ZHENGBA_OUT, [T.ZHENGBASAIJIEDUAN[last]!]);
  }
  getMaxRank(): string {
    const { maxRank } = this.#state;
    return fillIn(T.ZHENGBA_BEST_RANK, [maxRank ? fillIn(T.TEAMZBS_PLACE, [maxRank]) : T.NO_RANK]);
  }
  /** The best three players of the last championship. */
  get threeRank(): readonly Contender[] {
    return this.#state.threeRank;
  }

  get deployModel(): DeployInfo | undefined {
    return this.#state.deployModel;
  }
  /** Keeps the line-up, and marks its heroes as defenders, so that they can't be turned into shards. */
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
    // The next stage has brought another opponent meanwhile.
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

  /** Whether, during a stage, the player has likes left or can claim an award for bets. */
  allRed(): boolean {
    if (!this.isOpen || this.getStageNum() === NO_STAGE) return false;
    return getInstance2('ZhengBaRankService').admireLeft > 0 || this.bets.jingCaiRed();
  }
}
register('ZhengBaService', ZhengBaService);
