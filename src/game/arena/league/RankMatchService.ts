import type { Begun } from '../../../core/calendar.ts';
import { MsgCMD } from '../../../core/events.ts';
import { Freshness } from '../../../core/Freshness.ts';
import { TxtCoreContents } from '../../../core/frameTexts.ts';
import { Message } from '../../../core/Message.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { alltime_day1, time } from '../../../core/timeFormats.ts';
import type {
  ArenaFightMsgInfo,
  DeployInfo,
  RankingRankInfo,
  RankingRankMsgInfo,
  Replies,
  Requests,
  Row,
} from '../../../schema/types.ts';
import { fillIn, TipsControl } from '../../../ui/TipsControl.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import { EarlyTap } from '../../common/EarlyTap.ts';
import { HeroDmblCMD } from '../../common/HeroDmblCMD.ts';
import { Told } from '../../common/Told.ts';
import { lineupString } from '../../lineup/record.ts';
import { MONDAY, SUNDAY, weekLeft } from '../week.ts';
import { getLS, isFought, MATCH_HOURS, MATCHES, matchResult, nextMatch, opponentIn, type Slot } from './schedule.ts';

const SIGN_UP = 21301;
const GET_FIGHTS = 21304;
const GET_AWARD = 21305;
const GET_RANK = 21306;
const GET_MSG = 21308;
const GET_INFO = 21309;

const TIP_ONLY_ON_MONDAY = 113;

export interface Match extends Slot {
  /** The opponent; undefined for a bye. */
  targetUser: RankingRankMsgInfo | undefined;
}

const now = (): Slot => ({ day: TimeUtil.getWeek(), h: TimeUtil.getHour() });
/** The server keeps the fights of today and of yesterday (days ago). */
const KEPT_DAYS = [0, 1];
const daysSince = ({ day }: Slot): number => TimeUtil.getWeek() - day;
const isKept = (match: Slot): boolean => KEPT_DAYS.includes(daysSince(match));
const ownId = (): number => getInstance('UserDataModel').user_id;

const newWeek = () => ({
  isSign: false,
  applyNum: 0,
  teamNum: 0,
  /** The group's user ids, in the order of the pairing table. */
  teamUser: [] as readonly number[],
  teamUserInfos: [] as readonly RankingRankMsgInfo[],
  /** The player's results by the number of the match. */
  results: new Map<number, number>(),
  claimed: new Set<number>(),
  rankInfo: [] as readonly RankingRankInfo[],
  /** How many matches were fought when the group was last asked for. */
  askedAfter: -1,
});

/** A weekly league in groups of ten. The server settles the matches; the player watches them and claims awards. */
export class RankMatchService {
  /** The division and the weekday that the screens show. */
  selectType = 1;
  selectWeek = TimeUtil.getWeek();

  /** Whether the server has told if the player is signed up. */
  readonly told = new Told(() => this.#load());
  /** Whether the group was requested since the last login. */
  readonly #groupAsked = new Freshness();
  /** Whether the group has come. Before that, a match without an opponent needn't be a bye. */
  readonly groupTold = new Told(() => this.getInfo());
  readonly #opening = new EarlyTap(this, () => this.told);
  readonly #claim = new EarlyTap(this, () => this.groupTold);
  readonly #week = playerData(newWeek);
  readonly #state = playerData(() => ({
    userRankingDw: 0,
    deployModel: undefined as DeployInfo | undefined,
    /** The recorded fights of today and of yesterday. */
    fightMsg: [] as (readonly ArenaFightMsgInfo[])[],
    replayed: undefined as ArenaFightMsgInfo | undefined,
  }));

  constructor() {
    TimeUtil.pushZeroPointFunction(this.#newDay, this);
  }
  #newDay({ weeks }: Begun): void {
    this.#state.fightMsg.unshift([]);
    this.#state.fightMsg.splice(2);
    if (weeks) Object.assign(this.#week, newWeek());
    this.groupTold.forget();
    this.selectWeek = TimeUtil.getWeek();
    Message.send(MsgCMD.RANK_MATCH_GET_MY_MSG);
    getInstance('RankMatchControl').renew();
    this.fetchLineup();
  }

  // ---- the division, and signing up

  /** Waits for the server's state, because the screen depends on whether the player is signed up. */
  open(): void {
    this.told.forgetDoubtful();
    this.#opening.take(() => getInstance('ViewControl').addPanel('RankMatchControl'));
  }
  /** Asks for the player's state, and then for the recorded fights. */
  getMsg(): void {
    const take = (reply: Replies[typeof GET_MSG]): void => {
      this.getMsgCall(reply);
      if (this.isPlaying) this.getFightMsg();
    };
    SocketControl.fetch(GET_MSG, take, this);
  }
  /** After the login and at midnight, because heroes of the league's line-up can't be turned into shards. */
  fetchLineup(): void {
    if (getInstance('RankMatchControl').isCanOpen()) this.#load();
  }
  #load(): void {
    SocketControl.fetch(GET_MSG, this.getMsgCall, this);
  }
  getMsgCall(reply: Replies[typeof GET_MSG]): void {
    this.told.renew();
    this.#state.userRankingDw = reply.userRankingDw;
    Object.assign(this.#week, { isSign: reply.rankingApplySign, applyNum: reply.applyNum });
    if (reply.deployModel) this.setDefenseMsg(reply.deployModel);
    Message.send(MsgCMD.RANK_MATCH_GET_MSG);
  }
  /** The player's division; 0 until it has come. */
  get userRankingDw(): number {
    return this.#state.userRankingDw;
  }
  get promotionConfig(): Readonly<Row<'rankingPromotionConfig'>> | undefined {
    return Table.getAll('rankingPromotionConfig').find(({ type }) => type === this.userRankingDw);
  }
  getRankName(division = this.userRankingDw): string {
    return Table.getAll('rankingPromotionConfig').find(({ type }) => type === division)?.name ?? '';
  }
  get isSign(): boolean {
    return this.#week.isSign;
  }
  /** The player takes part, and the matches have begun. */
  get isPlaying(): boolean {
    return this.isSign && TimeUtil.getWeek() !== MONDAY;
  }
  get applyNum(): number {
    return this.#week.applyNum;
  }
  signUp(): void {
    if (this.isSign) TipsControl.show(T.RankMatch0);
    else if (TimeUtil.getWeek() !== MONDAY) TipsControl.showById(TIP_ONLY_ON_MONDAY);
    else SocketControl.send(SIGN_UP, {}, this.signUpCall, this);
  }
  signUpCall({ deployModel }: Replies[typeof SIGN_UP]): void {
    this.#week.isSign = true;
    this.#week.applyNum++;
    if (deployModel) this.setDefenseMsg(deployModel);
    Message.send(MsgCMD.RANK_MATCH_GET_MSG);
  }

  get deployModel(): DeployInfo | undefined {
    return this.#state.deployModel;
  }
  /** `HeroService` hears of the line-up, too, because its heroes can't be turned into shards. */
  setDefenseMsg(record: DeployInfo): void {
    this.#state.deployModel = record;
    getInstance('HeroService').setDefendDmbl(HeroDmblCMD.HEROFJPWLS, lineupString(record));
  }

  /** The time until the matches begin, or until the week ends. */
  getTimeShow(): string {
    const day = TimeUtil.getWeek();
    const days = day === MONDAY || day === SUNDAY ? '' : `${SUNDAY - day}${TxtCoreContents.DAY}`;
    return days + time(TimeUtil.getTimeToZeroPoint());
  }
  getOpenTxt(): string {
    if (TimeUtil.getWeek() !== MONDAY) return T.ARENA_OVERLAB + alltime_day1(weekLeft());
    return `${T.KAIQIDAOJISHI}:${alltime_day1(TimeUtil.getTimeToZeroPoint())}`;
  }

  // ---- the group

  getInfo(): void {
    SocketControl.fetch(GET_INFO, this.getInfoCall, this);
  }
  getInfoCall({ teamNum, teamUser, teamUserCyMsg, userFightMap, getAwardMsg }: Replies[typeof GET_INFO]): void {
    this.groupTold.renew();
    const results = new Map(userFightMap.map(({ ls, wfp }) => [ls, wfp]));
    // Another match was fought. If records were read before, this match's is needed, too, for its replay.
    if (results.size > this.#week.results.size && this.#state.fightMsg.length) this.getFightMsg();
    Object.assign(this.#week, {
      teamNum,
      teamUser,
      teamUserInfos: teamUserCyMsg,
      results,
      claimed: new Set(getAwardMsg),
    });
    Message.send(MsgCMD.RANK_MATCH_GET_MY_MSG);
  }
  get teamNum(): number {
    return this.#week.teamNum;
  }
  /** The name of the player's division, and his group in it. */
  get groupName(): string {
    return this.teamNum ? fillIn(T.LEAGUE_GROUP, [this.getRankName(), this.teamNum]) : this.getRankName();
  }
  getTeamUserInfo(userId: number | undefined): RankingRankMsgInfo | undefined {
    return this.#week.teamUserInfos.find((member) => member.userId === userId);
  }
  /** The player's wins, losses and draws: "2/0/1". */
  get wfp(): string {
    const results = [...this.#week.results.values()];
    const count = (result: number) => results.filter((it) => it === result).length;
    return [matchResult.win, matchResult.loss, matchResult.draw].map(count).join('/');
  }
  getRank(): void {
    SocketControl.fetch(GET_RANK, this.getRankCall, this);
  }
  getRankCall({ list }: Replies[typeof GET_RANK]): void {
    this.#week.rankInfo = list;
    Message.send(MsgCMD.RANK_MATCH_GET_RANK_MSG);
  }
  get rankInfo(): readonly RankingRankInfo[] {
    return this.#week.rankInfo;
  }

  // ---- the player's matches

  #matchAt(slot: Slot): Match {
    return { ...slot, targetUser: this.getTeamUserInfo(opponentIn(this.#week.teamUser, ownId(), slot)) };
  }
  getInfoList(day: number): Match[] {
    return MATCH_HOURS.map((h) => this.#matchAt({ day, h }));
  }
  /** The player's next match; undefined after the week's last one. */
  getNextFightInfo(): Match | undefined {
    const slot = nextMatch(now());
    return slot && this.#matchAt(slot);
  }
  /** Whether a match has been fought. */
  isKaiDa(match: Slot, isTip = true): boolean {
    const isOver = getLS(match) > 0 && isFought(match, now());
    if (!isOver && isTip) TipsControl.show(T.RankMatch3);
    return isOver;
  }
  resultOf(ls: number): number | undefined {
    return this.#week.results.get(ls);
  }
  isClaimed(ls: number): boolean {
    return this.#week.claimed.has(ls);
  }
  isCanGetAward(ls: number): boolean {
    return this.#week.results.has(ls) && !this.isClaimed(ls);
  }
  hasAward(match: Slot): boolean {
    return this.isKaiDa(match, false) && this.isCanGetAward(getLS(match));
  }
  getAward(ls: number): void {
    this.#claim.take(() => {
      if (this.isCanGetAward(ls)) SocketControl.send(GET_AWARD, { ls }, this.getAwardCall, this);
    });
  }
  getAwardCall({ award }: Replies[typeof GET_AWARD], { ls }: Requests[typeof GET_AWARD]): void {
    this.#week.claimed.add(ls);
    MaterilDataManager.add(award, USEIngotMsg.RANK_MATCH_AWARD_ADD);
    Message.send(MsgCMD.RANK_MATCH_GET_AWARD);
  }
  /** Asks for the group after the login and after each match. */
  followMatches(): void {
    const fought = MATCHES.filter((match) => this.isKaiDa(match, false)).length;
    if (fought > 0 && !(this.#groupAsked.isKnown && fought === this.#week.askedAfter)) this.getInfo();
    this.#week.askedAfter = fought;
    this.#groupAsked.renew();
  }
  /** Whether an award can be claimed. Asks for the group if need be; the hub calls again when that has come. */
  red(): boolean {
    this.followMatches();
    return MATCHES.some((match) => this.hasAward(match));
  }

  // ---- replays

  getFightMsg(): void {
    for (const daysAgo of KEPT_DAYS)
      SocketControl.fetch(GET_FIGHTS, (reply) => this.getFightMsgCall(reply, { daysAgo }), this, { daysAgo });
  }
  getFightMsgCall({ returnList }: Replies[typeof GET_FIGHTS], { daysAgo }: Requests[typeof GET_FIGHTS]): void {
    this.#state.fightMsg[daysAgo] = returnList;
  }
  /** Whether the match was fought, was no bye, and is still kept by the server. */
  hasReplay(match: Match): boolean {
    return match.targetUser !== undefined && this.isKaiDa(match, false) && isKept(match);
  }
  /** Replays a match, with the player on the left. */
  goToFight(match: Match): void {
    const { targetUser } = match;
    if (!isKept(match)) TipsControl.show(T.SHI_XIAO);
    else if (!targetUser) TipsControl.show(T.LUN_KONG);
    else this.#replay(this.#state.fightMsg[daysSince(match)] ?? [], targetUser.userId);
  }
  #replay(records: readonly ArenaFightMsgInfo[], opponentId: number): void {
    const battles = getInstance('FightControl');
    const record = records.find(
      ({ userId, beUserId }) =>
        (userId === ownId() && beUserId === opponentId) || (beUserId === ownId() && userId === opponentId),
    );
    if (!record) {
      TipsControl.show(`${T.SHI_XIAO}-`);
      return;
    }
    if (!battles.getFightService(FightCMD.PAI_WEI_LIAN_SAI).isFighting) this.#state.replayed = record;
    battles.playback(record, FightCMD.PAI_WEI_LIAN_SAI);
  }
  /** The record of the last replay. */
  get replayed(): Readonly<ArenaFightMsgInfo> | undefined {
    return this.#state.replayed;
  }
}
register('RankMatchService', RankMatchService);
