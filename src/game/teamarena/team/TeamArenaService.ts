import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { numberSetting, textSetting } from '../../../core/settings.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { activityTime } from '../../../core/timeFormats.ts';
import type {
  DeployInfo,
  MapStringInfo,
  Replies,
  Requests,
  TeamArenaInfo,
  TeamArenaMemberInfo,
} from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { HeroDmblCMD } from '../../common/HeroDmblCMD.ts';
import { stageWatch } from '../../common/phases.ts';
import { CAPTAIN } from '../../common/playerTeam.ts';
import { ownLooks } from '../../common/podium.ts';
import { buyTries } from '../../common/tries.ts';
import { lineupString } from '../../lineup/record.ts';
import { TeamMatch } from '../match/TeamMatch.ts';
import { endOfMatchDay, firstMatch, isLast3Days, type Period, period, periodAt, weekOf } from '../season.ts';
import { type Dan, danAfter, danOf } from './dans.ts';
import { emptyTeam, filledUp, membersOf, sortMember, type TeamMember, type TeamModel } from './model.ts';

const INFO = 33610;
const BUY = 33611;
const CREATE = 33612;
const TEAMTIAOZHENG = 33613;

const change = { name: 1, whoFights: 2, dissolve: 3, leave: 4, moveOut: 5 } as const;
/** The server's numbers for who may start a match. */
const starters = { captain: 1, everybody: 2 } as const;
/** The type of the push that tells that the player is in no team any more. */
const TEAM_GONE = 3;
const RENAME_PAUSE = 60_000;

const standings = () => getInstance('TeamArenaAwardAndRankService');
const chat = () => getInstance('TeamArenaChatService');
const hall = () => getInstance('TeamArenaHallService');

/** The team arena: its season, the player's team and his challenges. `match` has the fights. */
export class TeamArenaService {
  readonly match = new TeamMatch();

  /** The season, in ms. */
  startTime = 0;
  overTime = 0;
  /** Challenges that the player still has today, free and bought ones. */
  usableCount = 0;
  /** Challenges that he has bought today. */
  buyfightCount = 0;
  /** Matches that the player has started in this season. */
  fightCount = 0;
  duty = 0;
  myTeam: TeamModel;
  /** Whether all members may start a match, and not only the captain. */
  teammateCanFight = false;
  /** Whether a match was drawn that isn't over yet. */
  is_can = false;
  /** The team's rank; 0: none. */
  teamRank = 0;
  deployModel: DeployInfo | undefined;
  /** The time, in ms, from which on the team may be renamed. */
  teamNameTime = 0;
  readonly #hasNewPeriod = stageWatch<Period>(period.none, () => this.getPeriodByTime());

  constructor() {
    this.myTeam = this.getMyTeamInit();
    TimeUtil.pushZeroPointFunction(this.zeroRefresh, this);
  }

  // ---- settings

  get setUpPoints(): number {
    return numberSetting('team_arena_set_up');
  }
  /** Free challenges on a match day. Ours: the setting. */
  get fightFree(): number {
    return numberSetting('team_arena_free_num');
  }
  /** Why the player can't enter; "" if he can. Ours: the setting with the level. */
  getLock(): string {
    const level = numberSetting('team_arena_open_level');
    return getInstance('UserDataModel').userLv < level ? `${T.NEEDPLAYERLV}${level}` : '';
  }

  // ---- the state

  getMsg(): void {
    this.#hasNewPeriod();
    SocketControl.fetch(INFO, this.getMsgCall, this);
    hall().fetchApplications();
  }
  /** Called once a second while a screen shows the season, because a match day brings new challenges. */
  followPeriod(): void {
    if (this.#hasNewPeriod()) this.getMsg();
  }
  getMsgCall(reply: Replies[typeof INFO]): void {
    const hadTeam = this.hasTeam;
    const wasCaptain = this.isCaptain();
    const { duty = 0, team, teamMember = [], isCan = 0 } = reply.userTeam ?? {};
    this.#setSeason(reply.teamArenaPeriod);
    this.buyfightCount = reply.buyCount;
    this.usableCount = reply.usableCount;
    this.fightCount = reply.fightCount;
    this.teamRank = reply.userRank;
    if (duty) this.duty = duty;
    standings().setAwardMsg(reply.awardMsg);
    if (team) {
      this.teammateCanFight = team.jurisdiction === starters.everybody;
      this.setCreateTeamInfo(team.teamName, teamMember, team.member, team.integral);
    } else {
      this.duty = 0;
      this.myTeam = this.getMyTeamInit();
      // The team may have been dissolved while the player was away.
      chat().removeLocalChat();
    }
    if (hadTeam && !wasCaptain && !team) TipsControl.show(T.TEAMARENA_17);
    this.is_can = isCan === 1;
    this.match.follow(this.is_can);
    standings().changed();
    Message.send(MsgCMD.TEAMARENA_MSG);
  }
  /** Called at the login. */
  msgCall({ team, ...push }: Replies[1000319]): void {
    this.#setSeason(push.teamArenaPeriod);
    this.fightCount = push.fightCount;
    this.duty = push.duty;
    standings().setAwardMsg(push.awardMsg);
    if (team?.teamName) {
      this.teammateCanFight = team.jurisdiction === starters.everybody;
      this.setCreateTeamInfo(team.teamName, push.teamMember, team.member, team.integral);
    } else this.myTeam = this.getMyTeamInit();
    if (push.deployModel) this.setDefenseMsg(push.deployModel);
  }
  #setSeason(entries: readonly MapStringInfo[]): void {
    for (const { key, value } of entries) {
      if (key === '1') this.startTime = Number(value);
      else if (key === '2') this.overTime = Number(value);
    }
  }
  /** `HeroService` hears of the line-up, too, because its heroes can't be turned into shards. */
  setDefenseMsg(record: DeployInfo): void {
    this.deployModel = record;
    getInstance('HeroService').setDefendDmbl(HeroDmblCMD.HEROFJZDJJC, lineupString(record));
  }

  // ---- the season

  getWeek(): number {
    return weekOf(this.startTime, TimeUtil.now());
  }
  getPeriodByTime(): Period {
    return periodAt(this.startTime, TimeUtil.now());
  }
  /** The time until the matches of this day end. */
  competitionTime(): string {
    return activityTime(endOfMatchDay(this.startTime, TimeUtil.now()) - TimeUtil.now());
  }
  /** The time until the season's first matches. */
  openCompetition(): string {
    return activityTime(firstMatch(this.startTime) - TimeUtil.now());
  }
  islast3Day(): boolean {
    return isLast3Days(this.overTime, TimeUtil.now());
  }
  zeroRefresh(): void {
    // The season has ended. The red dot for its awards goes once the state of the new one has come.
    if (TimeUtil.now() >= this.overTime && !this.getLock()) {
      this.getMsg();
      return;
    }
    if (this.getPeriodByTime() === period.match) Object.assign(this, { usableCount: this.fightFree, buyfightCount: 0 });
    Message.send(MsgCMD.TEAMARENA_MSG);
  }

  // ---- challenges. They can be bought only when no free one is left, so free ones are always used first.

  getBuyCanFightCount(): number {
    return Math.min(this.usableCount, this.buyfightCount);
  }
  getSyFreeCount(): number {
    return this.usableCount - this.getBuyCanFightCount();
  }
  numView(): void {
    const now = this.getPeriodByTime();
    if (!this.#isInTeam()) return;
    if (now === period.forming) TipsControl.show(T.TEAMARENA_18);
    else if (now !== period.match) TipsControl.show(T.TEAMARENA_19);
    else if (this.getSyFreeCount() > 0) TipsControl.show(T.ME0);
    else {
      // Ours: the settings with how many challenges can be bought in a day, and with their price.
      buyTries({
        left: this.usableCount,
        bought: this.buyfightCount,
        limit: numberSetting('team_arena_buy_max'),
        price: textSetting('team_arena_buy_cost'),
        buy: (buyNum) => SocketControl.send(BUY, { buyNum }, this.buyNumCall, this),
      });
    }
  }
  buyNumCall({ cost, buyCount }: Replies[typeof BUY], { buyNum }: Requests[typeof BUY]): void {
    MaterilDataManager.sub(cost, USEIngotMsg.TEAMARENA_BUYCOUNT_SUB);
    if (buyCount > 0) this.buyfightCount = buyCount;
    this.usableCount += buyNum;
    const isOwn = ({ userId }: TeamMember) => userId === getInstance('UserDataModel').user_id;
    const teamMember = this.myTeam.teamMember.map((it) => (isOwn(it) ? { ...it, buyNum: this.buyfightCount } : it));
    this.myTeam = { ...this.myTeam, teamMember };
    Message.send(MsgCMD.TEAMARENA_BUYFIGHTCOUNT);
  }

  // ---- ranks

  getDuanWeiByJiFen(points: number): Dan | undefined {
    return danOf(points);
  }
  getNextInfo(points: number): Dan | undefined {
    const dan = danOf(points);
    return dan && danAfter(dan);
  }
  /** The first rank in which a defeat costs points; with `isThis` the last one in which it doesn't. */
  getLosePoints(isThis = false): Dan | undefined {
    const safe = Table.getAll('teamArenaDanConfig').find(({ lostIntegral }) => lostIntegral === 0);
    return safe && (isThis ? safe : (Table.get('teamArenaDanConfig', safe.id + 1) ?? undefined));
  }

  // ---- the team

  get hasTeam(): boolean {
    return this.myTeam.type === 1;
  }
  isCaptain(): boolean {
    return this.duty === CAPTAIN;
  }
  /** Whether the player may start a match for his team. */
  get mayFight(): boolean {
    return this.teammateCanFight || this.isCaptain();
  }
  getMyTeamPlayerNum(): number {
    return this.myTeam.teamMember.filter(({ type }) => type === 1).length;
  }
  getMyTeamPlayer(userId: number): TeamMember | undefined {
    return this.myTeam.teamMember.find((it) => it.userId === userId);
  }
  getMyTeamInit(): TeamModel {
    return emptyTeam(this.#self(), this.setUpPoints);
  }
  setCreateTeamInfo(teamName: string, records: readonly TeamArenaMemberInfo[], member: string, points: number): void {
    const teamMember = filledUp(sortMember(membersOf(this.#self(), records), member));
    this.myTeam = { type: 1, teamName, member, teamMember, integral: points || this.setUpPoints };
  }
  /** Takes another order of the members. Members who aren't named in it are gone. */
  setMyTeamPlayer(order: string): void {
    const present = this.myTeam.teamMember.filter(({ type }) => type === 1);
    const members = sortMember(present, order);
    const member = members.map(({ userId }) => userId).join('#');
    this.myTeam = { ...this.myTeam, member, teamMember: filledUp(members) };
  }
  #self(): TeamMember {
    const { user_id: userId, petName: name, dressHeadFrame: frameId, serverId } = getInstance('UserDataModel');
    const { sexId: sex, mount: mountId, mountHxStage: mountStage, ...others } = ownLooks();
    const { duty, buyfightCount: buyNum } = this;
    const fightNum = getInstance('PowerUtil').getPlayerPower();
    const looks = { ...others, sex, frameId, mountId, mountStage, number: 0 };
    return { userId, name, serverId: Number(serverId), fightNum, duty, buyNum, ...looks, type: 1 };
  }

  /** Whether the player is in a team. If not, a toast says so. */
  #isInTeam(): boolean {
    if (!this.hasTeam) TipsControl.show(T.TEAMARENA_9);
    return this.hasTeam;
  }
  #isInChangeableTeam(refusal: string): boolean {
    if (!this.#isInTeam()) return false;
    const isLate = this.islast3Day();
    if (isLate) TipsControl.show(refusal);
    return !isLate;
  }

  createTeam(teamName: string): void {
    SocketControl.send(CREATE, { teamName }, this.createTeamCall, this);
  }
  createTeamCall({ team, duty }: Replies[typeof CREATE]): void {
    if (!team) return;
    this.duty = duty;
    this.is_can = false;
    this.teammateCanFight = team.jurisdiction === starters.everybody;
    if (!this.usableCount && !this.buyfightCount) this.usableCount = this.fightFree;
    this.setCreateTeamInfo(team.teamName, [], team.member, team.integral);
    this.getMsg();
    Message.send(MsgCMD.TEAMARENA_CREATETEAM);
  }

  /** Whether the player may rename the team now. If not, a toast says why. */
  mayRename(): boolean {
    const wait = this.teamNameTime - TimeUtil.now();
    if (!this.#isInTeam()) return false;
    if (!this.isCaptain()) TipsControl.show(T.TEAMARENA_23);
    else if (wait >= 0) TipsControl.show(T.TEAMARENA_24 + Math.ceil(wait / 1000) + T.SECOND);
    else return true;
    return false;
  }
  teamModifyName(name: string): void {
    if (this.mayRename()) this.#change(change.name, name, this.teamModifyNameCall);
  }
  teamModifyNameCall({ team }: Replies[typeof TEAMTIAOZHENG]): void {
    if (!team) return;
    this.myTeam = { ...this.myTeam, teamName: team.teamName };
    this.teamNameTime = TimeUtil.now() + RENAME_PAUSE;
    Message.send(MsgCMD.TEAMARENA_NAME);
  }

  teamPlayerFight(): void {
    if (!this.#isInTeam()) return;
    const next = this.teammateCanFight ? starters.captain : starters.everybody;
    if (!this.isCaptain()) TipsControl.show(T.TEAMARENA_12);
    else this.#change(change.whoFights, String(next), this.teamPlayerFightCall);
  }
  teamPlayerFightCall({ team }: Replies[typeof TEAMTIAOZHENG]): void {
    const isKnown = Object.values(starters).some((it) => it === team?.jurisdiction);
    if (!isKnown) return;
    this.teammateCanFight = team?.jurisdiction === starters.everybody;
    Message.send(MsgCMD.TEAMARENA_PLAYERFIGHT);
  }

  dissolveTeam(): void {
    if (!this.#isInTeam()) return;
    if (this.is_can) TipsControl.show(T.TEAMARENA_73);
    else if (this.#isInChangeableTeam(T.TEAMARENA_20)) this.#change(change.dissolve, '', this.dissolveTeamCall);
  }
  dissolveTeamCall(): void {
    this.#loseTeam();
    Message.send(MsgCMD.TEAMARENA_DISTEAM);
  }
  exitTeam(): void {
    if (this.#isInChangeableTeam(T.TEAMARENA_21)) this.#change(change.leave, '', this.#left);
  }
  #left(): void {
    this.#loseTeam();
    Message.send(MsgCMD.TEAMARENA_EXITTEAM);
  }
  #loseTeam(): void {
    chat().removeLocalChat();
    this.match.forget();
    Object.assign(this, { duty: 0, is_can: false, teamRank: 0 });
    this.myTeam = this.getMyTeamInit();
    standings().changed();
    // Without a team, the player can accept invitations of others.
    hall().fetchApplications();
  }

  moveoutPlayer(userId: number): void {
    if (this.#isInChangeableTeam(T.TEAMARENA_22)) this.#change(change.moveOut, String(userId), this.moveoutPlayerCall);
  }
  moveoutPlayerCall({ team }: Replies[typeof TEAMTIAOZHENG]): void {
    if (!team) return;
    this.setMyTeamPlayer(team.member);
    Message.send(MsgCMD.TEAMARENA_RSH);
  }

  #change(type: number, param: string, done: (this: this, reply: Replies[typeof TEAMTIAOZHENG]) => void): void {
    SocketControl.send(TEAMTIAOZHENG, { type, param }, done, this);
  }

  /** Called when a match was fought to its end. */
  matchOver({ teamName, member, integral, jurisdiction }: TeamArenaInfo, rank: number): void {
    const present = this.myTeam.teamMember.filter(({ type }) => type === 1);
    this.is_can = false;
    this.teamRank = rank;
    this.teammateCanFight = jurisdiction === starters.everybody;
    this.setCreateTeamInfo(teamName, present, member, integral);
    standings().changed();
    Message.send(MsgCMD.TEAMARENA_MSG);
  }

  /** Takes the push that the team has changed. */
  exitTteamCall({ type }: Replies[33631]): void {
    if (type === TEAM_GONE) {
      this.#loseTeam();
      TipsControl.show(T.TEAMARENA_70);
      Message.send(MsgCMD.TEAMARENA_DISTEAM);
    } else if ([1, 2, 4, 5].includes(type)) this.getMsg();
  }
}
register('TeamArenaService', TeamArenaService);
