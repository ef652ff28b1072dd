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
/** The `type` of a member's post in the table of awards. */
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
    /** The zone of each guild, then all zones, then the one whose ranking or bracket is shown. */
    transMap: [] as readonly MapStringInfo[],
    saiQuArr: [] as readonly number[],
    selectSaiqu: FIRST_ZONE,
    /** The player's guild, its place in its zone (0: none yet), and the ranking of that zone. */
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
  /** Takes a new ranking of the player's zone, and finds the place of his guild in it, which isn't told apart. */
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
  /** The player has another guild, maybe in another zone. If he had none before, the bets weren't asked for yet. */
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
  /** The tournament opens, with `number` guilds. Another push tells its times. */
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
  /** Makes the red dots in the guild's grounds, on their tabs and in the city redraw. */
  redChanged(): void {
    getInstance('PanelControl').refreshRed();
    Message.send(MsgCMD.GUILD_BATTLE_RED);
    Message.send(MsgCMD.ARENA_SHOP_RED);
  }

  // ---- the course of the tournament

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
  /** The stage that is bet on or fought, from 1 to 6; 0: none. */
  get stage(): number {
    return stageOf(this.getState());
  }
  getScheduleNum(stage: number): string {
    return T.YANWU_STAGES[stage] ?? '';
  }
  /** What the time box shows. */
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
  /** The days of the tournament, as in "06.03-06.05"; empty while none is planned. */
  get dateStr(): string {
    const { startTime, endTime } = this.#state;
    if (!startTime || !endTime) return '';
    const day = (time: number): string => {
      const date = dateOf(time);
      return [date.month, date.day].map((it) => String(it).padStart(2, '0')).join('.');
    };
    return `${day(startTime)}-${day(endTime)}`;
  }
  /** The picture of the button in the city. It shows during the stages, also to players without a guild; "": none. */
  getGZBSBtnSkin(): string {
    return getInstance('OpenService').isCanOpen(FEATURE, false) && this.stage ? 'MainCity/mianGuildZBSImg.png' : '';
  }
  /** Whether the player may bet and hasn't done so yet. */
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
  /** Set by a screen that opens, with the zone that it shows. */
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

  /** The awards that the player's post in the guild brings, for each range of places. */
  getRankAwardArr(): RankAward[] {
    const post = getInstance('GuildHallService').duty;
    const own = post === duty.leader ? awardOf.leader : post === duty.deputy ? awardOf.deputy : awardOf.member;
    return Table.getAll('factionyanwuRankConfig').filter(({ type }) => type === own);
  }
  /** The awards of each post for the range of places that begins with `min`. */
  getXiangXiAwardArr(min: number): RankAward[] {
    return Table.getAll('factionyanwuRankConfig').filter((row) => row.min === min);
  }
}
register('GuildYanWuService', GuildYanWuService);
