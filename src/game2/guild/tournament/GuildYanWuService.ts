import { dateOf } from '../../../core/calendar.ts';
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, getInstance2, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { stageWatch } from '../../../game/common/phases.ts';
import type { ShownPhase } from '../../../game/common/timeBox.ts';
import { duty } from '../../../game/guild/hall/duty.ts';
import { setFunByName } from '../../../login/second/PublicGame2Fun.ts';
import type { MapStringInfo, Replies, Requests, Row } from '../../../schema/types.ts';
import { addViewMsg, ViewCMD } from '../../../ui/viewIds.ts';
import { GuildTeams } from './GuildTeams.ts';
import { type RankedGuild, readRanking } from './guilds.ts';
import { isBetting, phaseAt, stageOf, state } from './schedule.ts';
import { TournamentScreen } from './TournamentScreen.ts';

declare module '../../../core/Message.ts' {
  interface EventData {
    GUILD_YANWU_MSG: readonly RankedGuild[];
  }
}

const SAIQUMSG = 33817;

/** The feature that opens all of the tournament. */
const FEATURE = 71;
const FIRST_ZONE = 1;
/** The members' `type` in the table of awards. */
const awardOf = { leader: 1, deputy: 2, member: 3 } as const;

const bets = () => getInstance2('GuildYanWuJingCaiService');

export type RankAward = Row<'factionyanwuRankConfig'>;

/** The sect tournament: its course and the ranking of each zone. */
export class GuildYanWuService extends TournamentScreen {
  readonly teams = new GuildTeams();
  readonly #state = playerData(() => ({
    startTime: undefined as number | undefined,
    endTime: undefined as number | undefined,
    /** How many guilds take part. */
    csNum: 0,
    /** The zone of each guild, all that there are, and the one whose ranking or bracket shows. */
    transMap: [] as readonly MapStringInfo[],
    saiQuArr: [] as readonly number[],
    selectSaiqu: FIRST_ZONE,
    /** The player's guild, its place in its zone (0: none yet), and the ranking there. */
    guild: undefined as number | undefined,
    rank: 0,
    rankMap: [] as readonly RankedGuild[],
  }));
  readonly #hasNewStage = stageWatch(0, () => this.getState());

  constructor() {
    super('GuildYanWu', FEATURE);
    addViewMsg(ViewCMD.GUILD_YANWU, this);
    setFunByName('PublicGame2Fun', 'getGZBSBtnSkin', this);
    setFunByName('PublicGame2Fun', 'yanWuRed', this);
    TimeUtil.addTimer(this);
    Message.add(MsgCMD.GUILD_MSGALL, this);
  }
  /** Bets open and close by the clock. */
  upDate(): void {
    if (this.#hasNewStage()) this.redChanged();
  }

  // ---- what the server tells of the tournament

  getMsgCall({ timeMap, rankMap, transMap, rank, number }: Replies[33801]): void {
    const timeOf = (key: string) => Number(timeMap.findLast((it) => it.key === key)?.value) || 0;
    const zones = transMap.map(({ value }) => Number(value));
    const { startTime: before } = this.#state;
    Object.assign(this.#state, {
      startTime: timeOf('1'),
      endTime: timeOf('2'),
      guild: getInstance('UserDataModel').association,
      csNum: number,
      saiQuArr: [...new Set([...this.#state.saiQuArr, ...zones])],
      transMap,
    });
    this.#keepRanking(readRanking(rankMap), rank);
    this.#loadBets();
    if (before !== undefined && before !== this.#state.startTime)
      for (const name of ['GuildYanWu64Service', 'GuildYanWu8Service'] as const) getInstance2(name).begin();
  }
  #loadBets(): void {
    if (this.isCanOpen() && this.isBetting) bets().getMsg();
  }
  /** The ranking of the player's zone. Without the rest of the news, the guild's own place is read from it. */
  rankRefresh(rankMap: readonly MapStringInfo[]): void {
    const ranking = readRanking(rankMap);
    const own = getInstance('GuildHallService').guildmsg;
    const place = ranking.find(({ name, serverId }) => name === own?.name && serverId === own.serverId);
    this.#keepRanking(ranking, place?.rank ?? 0);
  }
  #keepRanking(rankMap: readonly RankedGuild[], rank: number): void {
    Object.assign(this.#state, { rankMap, rank });
    this.#changed();
  }
  /** Another guild may be in another zone. Whoever had none hasn't heard of the bets. */
  recvMsg(): void {
    const { association: guild } = getInstance('UserDataModel');
    if (this.#state.guild === undefined || guild === this.#state.guild) return;
    this.#state.guild = guild;
    this.#keepRanking([], 0);
    if (!guild) return;
    SocketControl.fetch(
      SAIQUMSG,
      ({ rankMap }) => this.rankRefresh(rankMap),
      this,
      () => ({ areaId: this.saiQu }),
    );
    this.#loadBets();
  }
  /** It opens, with so many guilds. Its times come by themselves. */
  openCall({ number }: Replies[1000348]): void {
    this.#state.csNum = number;
    this.#changed();
  }
  endCall(): void {
    Message.send(MsgCMD.GUILDYANWU_END);
    this.redChanged();
  }
  #changed(): void {
    Message.send(MsgCMD.GUILD_YANWU_REFRESH);
    this.redChanged();
  }
  /** The guild's grounds, their tabs and the city ask anew. */
  redChanged(): void {
    getInstance('PanelControl').refreshRed();
    Message.send(MsgCMD.GUILD_BATTLE_RED);
    Message.send(MsgCMD.ARENA_SHOP_RED);
  }

  // ---- its course

  get #phase() {
    const { startTime, endTime, csNum: guilds } = this.#state;
    return phaseAt({ startTime, endTime, guilds }, TimeUtil.now());
  }
  getState(): number {
    return this.#phase.state;
  }
  get isBetting(): boolean {
    return isBetting(this.getState());
  }
  /** Of the six stages, the one that is bet on or fought; 0: none. */
  get stage(): number {
    return stageOf(this.getState());
  }
  getScheduleNum(stage: number): string {
    return T.YANWU_STAGES[stage] ?? '';
  }
  /** For the time box. */
  getTopTimeLab(): ShownPhase | undefined {
    const { state: now, end } = this.#phase;
    if (!end) return undefined;
    const stage = stageOf(now);
    if (stage)
      return { round: this.getScheduleNum(stage), phase: isBetting(now) ? T.JINGCAIJIEDUAN : T.BISAIJIESUAN, end };
    const [round, phase] = {
      [state.none]: [T.MENPAIZHENGBASAI, T.YANWU_BEGINS],
      [state.rest]: [T.YANWU_READY, T.YANWU_OPENS],
      [state.firstDayOver]: [T.YANWU_EIGHT, T.YANWU_OPENS],
      [state.tooFew]: [T.YANWU_TOO_FEW, T.YANWU_ENDS],
    }[now] ?? [T.YANWU_OVER, T.YANWU_ENDS];
    return { round: round!, phase: phase!, end };
  }
  /** "06.03-06.05"; empty while none is planned. */
  get dateStr(): string {
    const { startTime, endTime } = this.#state;
    if (!startTime || !endTime) return '';
    const day = (time: number): string => {
      const date = dateOf(time);
      return [date.month, date.day].map((it) => String(it).padStart(2, '0')).join('.');
    };
    return `${day(startTime)}-${day(endTime)}`;
  }
  /** The picture of its entrance in the city: it shows while there are matches, also to who has no guild yet. */
  getGZBSBtnSkin(): string {
    return getInstance('OpenService').isCanOpen(FEATURE, false) && this.stage ? 'MainCity/mianGuildZBSImg.png' : '';
  }
  /** The player may bet, and has not. */
  yanWuRed(): boolean {
    return this.isCanOpen() && this.isBetting && bets().schools.length > 0 && !bets().backed;
  }

  // ---- zones and rankings

  /** The zone of the player's guild. */
  get saiQu(): number {
    const { association } = getInstance('UserDataModel');
    return Number(this.#state.transMap.findLast(({ key }) => Number(key) === association)?.value ?? FIRST_ZONE);
  }
  get saiQuArr(): readonly number[] {
    return this.#state.saiQuArr;
  }
  get selectSaiqu(): number {
    return this.#state.selectSaiqu;
  }
  get rank(): number {
    return this.#state.rank;
  }
  get rankMap(): readonly RankedGuild[] {
    return this.#state.rankMap;
  }
  /** Of a screen that opens. */
  set selectSaiqu(zone: number) {
    this.#state.selectSaiqu = zone;
  }
  saiQuMsg(areaId: number): void {
    SocketControl.sendChoice(SAIQUMSG, { areaId }, this.saiQuMsgCall, this);
  }
  saiQuMsgCall({ rankMap }: Replies[typeof SAIQUMSG], { areaId }: Requests[typeof SAIQUMSG]): void {
    this.#state.selectSaiqu = areaId;
    Message.send(MsgCMD.GUILD_YANWU_MSG, readRanking(rankMap));
  }

  // ---- awards

  /** For each range of places what the player would get, by his post in the guild. */
  getRankAwardArr(): RankAward[] {
    const post = getInstance('GuildHallService').duty;
    const own = post === duty.leader ? awardOf.leader : post === duty.deputy ? awardOf.deputy : awardOf.member;
    return Table.getAll('factionyanwuRankConfig').filter(({ type }) => type === own);
  }
  /** What each post gets in the range that begins with a place. */
  getXiangXiAwardArr(min: number): RankAward[] {
    return Table.getAll('factionyanwuRankConfig').filter((row) => row.min === min);
  }
}
register('GuildYanWuService', GuildYanWuService);
