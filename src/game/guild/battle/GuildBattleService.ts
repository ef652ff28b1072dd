import { MsgCMD } from '../../../core/events.ts';
import { Freshness } from '../../../core/Freshness.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { numberSetting } from '../../../core/settings.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { AssociationWarLogInfo, MapIntInfo, Replies, Row } from '../../../schema/types.ts';
import { CITY } from '../../../ui/mainViews.ts';
import { postAttack } from './attackLine.ts';
import { type GradeProgress, gradeAt, progressAt, type Tier, tiersOf } from './grades.ts';
import { ATTACKS_A_DAY, battleHours, phaseAt } from './schedule.ts';
import {
  cityOf,
  fightInfoOf,
  type GuildBattleEnemyInfo,
  type GuildBattleFightInfo,
  rowsOfMap,
  type Slot,
} from './sides.ts';

declare module '../../../core/Message.ts' {
  interface EventData {
    /** Whether the player's guild has won. */
    BATTLE_FIGHT_OVER: boolean;
  }
}

const GET_SEASON = 21601;
/** What one attack on a ruin adds to the bonus of the whole guild, in percent. */
const attribute = 1;

/** Two guilds that meet. Without a second one, the first has a bye. */
export interface Pairing {
  teamData1: GuildBattleFightInfo;
  teamData2: GuildBattleFightInfo | undefined;
}

const newSeason = () => ({
  /** In ms; 0: no season is planned. */
  openTime: 0,
  overTime: 0,
  /** The player's guild takes part. */
  isHaveTerm: false,
  /** The longest streak of victories. */
  continuity: 0,
  winning: T.GUILDBATTLE37 as string,
  /** The guild's bonus in percent. */
  buffAdd: 0,
  rank: T.NO_RANK as string,
  mvp: T.ZANWU as string,
  enemyName: T.LUN_KONG as string,
  /** Attacks that the player has made today. */
  changeNum: 0,
  /** The guild's points. */
  integral: 0,
});

const starsOf = (entries: readonly MapIntInfo[]): Map<number, number> =>
  new Map(entries.map(({ key, value }) => [Number(key), value]));
const ownGuildId = (): number => getInstance('UserDataModel').association;

/**
 * The battle of the guilds: the season, who meets whom, and the cities of both sides. The player's own attacks are with
 * `GuildBattleAttacks`, the chests with `GuildBattleBoxes`, the rankings and logs with `GuildBattleRecords`.
 */
export class GuildBattleService {
  #planInfo = newSeason();
  #byeAssociation: readonly number[] = [];
  /** Which guilds meet, by their ids. */
  #opponentMap: Replies[typeof GET_SEASON]['opponentMap'] = [];
  /** The stars that the player's guild has taken, by the enemy's city, and those that the enemy has taken, by ours. */
  #guardStarMap = new Map<number, number>();
  #opponentGuardStarMap = new Map<number, number>();
  #fightMsg: readonly GuildBattleFightInfo[] = [];
  #ownCityInfo: readonly GuildBattleEnemyInfo[] = [];
  #enemyCityInfo: readonly GuildBattleEnemyInfo[] = [];
  #integralMap: readonly MapIntInfo[] = [];

  #phase = phaseAt(TimeUtil.now());

  /** The side that the map shows, and how far it is scrolled: it opens again where it was left. */
  showsEnemy = true;
  scrollVal = 0;
  /** The player has come back from the map, or from the preparation, so the season's screen doesn't open that again. */
  isReOpen = false;
  planViewCost = false;

  constructor() {
    TimeUtil.addTimer(this);
    TimeUtil.pushZeroPointFunction(this.#newDay, this);
  }

  upDate(now: number): void {
    const phase = phaseAt(now);
    if (phase === this.#phase) return;
    this.#phase = phase;
    Message.send(phase === 'over' ? MsgCMD.GUILDBATTLE_OVER : MsgCMD.GUILDBATTLE_GETMSG);
    Message.send(MsgCMD.GUILD_BATTLE_RED);
  }
  /** Called at midnight. The server tells the day's attacks only at the login, so the client sets them to 0 itself. */
  #newDay(): void {
    this.#planInfo.changeNum = 0;
    Message.send(MsgCMD.GUILD_BATTLE_RED);
    this.getMsg();
  }

  // ---- the season

  readonly told = new Freshness();
  getMsg(): void {
    if (ownGuildId()) SocketControl.fetch(GET_SEASON, this.msgCall, this);
  }
  msgCall(reply: Replies[typeof GET_SEASON]): void {
    this.told.renew();
    this.#opponentMap = reply.opponentMap;
    this.#guardStarMap = starsOf(reply.guardStarMap);
    this.#opponentGuardStarMap = starsOf(reply.opponentGuardStarMap);
    this.#fightMsg = reply.assShowMsg.flatMap(({ value }) => fightInfoOf(value) ?? []);
    this.#ownCityInfo = reply.myGuardList.flatMap((it) => cityOf(it, false) ?? []);
    this.#enemyCityInfo = reply.opponentGuardList.flatMap((it) => cityOf(it, true) ?? []);
    this.#integralMap = reply.gradingIntegral;
    this.setPlanInfo(reply);
    Message.send(MsgCMD.GUILDBATTLE_GETMSG);
    Message.send(MsgCMD.GUILD_BATTLE_RED);
  }
  setPlanInfo(reply: Replies[typeof GET_SEASON]): void {
    const { joinNum, winNum, myRank } = reply;
    const opponent = this.getGuildInfo(this.getEnemyAssId(ownGuildId()));
    const isHaveTerm = reply.isJoin === 1;
    Object.assign(this.#planInfo, {
      openTime: reply.beginTime,
      overTime: reply.endTime,
      isHaveTerm,
      continuity: reply.evenWinNum,
      winning: joinNum ? `${Math.floor((winNum * 100) / joinNum)}%` : T.GUILDBATTLE37,
      buffAdd: reply.actRodioCount * attribute,
      rank: myRank > 0 ? String(myRank) : T.NO_RANK,
      mvp: reply.associationBest || T.ZANWU,
      enemyName: opponent?.name ?? T.LUN_KONG,
      integral: this.getGuildIntegral(ownGuildId()),
    });
    // The login told only of that day's byes. Whether the player's guild has one now follows from its missing opponent.
    const others = this.#byeAssociation.filter((id) => id !== ownGuildId());
    this.#byeAssociation = isHaveTerm && !opponent ? [...others, ownGuildId()] : others;
  }
  /** Takes what a login tells of the battle. */
  getMsgCall({ byeAssociation, actCount, isJoin }: Replies[1000249]): void {
    this.#byeAssociation = byeAssociation;
    Object.assign(this.#planInfo, { changeNum: actCount, isHaveTerm: isJoin === 1 });
    Message.send(MsgCMD.GUILD_BATTLE_RED);
  }
  /** The player has left his guild: its season and its chests are no longer his. His attacks of the day count on. */
  setGetMsg(_isThere: false): void {
    const { changeNum } = this.#planInfo;
    this.#planInfo = { ...newSeason(), changeNum };
    this.#integralMap = [];
    this.told.forget();
    getInstance('GuildBattleBoxes').forget();
  }
  getPlanInfo(): Readonly<ReturnType<typeof newSeason>> {
    return this.#planInfo;
  }
  getMyName(): string {
    return this.getGuildInfo(ownGuildId())?.name ?? getInstance('GuildHallService').name;
  }

  // ---- the day's battle

  getIsActivity(): boolean {
    return phaseAt(TimeUtil.now()) !== 'none';
  }
  getActivityIsOpen(): boolean {
    return phaseAt(TimeUtil.now()) === 'open';
  }
  getIsOver(): boolean {
    return phaseAt(TimeUtil.now()) === 'over';
  }
  /** Milliseconds until the day's battle ends; 0 or less once it has. */
  getOverTime(): number {
    return this.getIsActivity() ? TimeUtil.getTimeToZeroPoint(TimeUtil.now(), battleHours.to) : 0;
  }
  /** Whether the player's guild fights right now. */
  isFighting(): boolean {
    return this.#planInfo.isHaveTerm && this.getActivityIsOpen();
  }
  getChangeNum(): number {
    return ATTACKS_A_DAY - this.#planInfo.changeNum;
  }
  getNumRedPoint(): boolean {
    return this.getChangeNum() > 0 && !this.getMyAssIsNull();
  }
  getRedPoint(): boolean {
    if (!getInstance('GuildBattleControl').isCanOpen() || !ownGuildId()) return false;
    return getInstance('GuildBattleBoxes').getBoxRedPoint() || (this.isFighting() && this.getNumRedPoint());
  }
  /** The picture of the battle's button in the city; "" while the player has nothing to do there. */
  getBtnSkin(): string {
    return ownGuildId() && this.isFighting() && this.getNumRedPoint() ? 'MainCity/img_buttle_btn.png' : '';
  }
  /** The fraction by which the player's heroes and his lead character are stronger in the guild battle. */
  getBuffAdd(): number {
    return Math.min(this.#planInfo.buffAdd, numberSetting('faction_attack_max')) / 100;
  }
  /** The guild's bonus has grown. */
  rushBuff({ actRodioCount }: Replies[200503]): void {
    this.#planInfo.buffAdd = actRodioCount * attribute;
    Message.send(MsgCMD.BATTLE_RUSH_BUFF);
  }
  /** The server has settled the day's battle, and tells of its chests now. */
  battleOver({ winAid }: Replies[200502]): void {
    getInstance('GuildBattleBoxes').getBoxMsg();
    Message.send(MsgCMD.BATTLE_FIGHT_OVER, winAid === ownGuildId());
  }

  // ---- grades

  getGuildIntegral(guildId: number): number {
    return this.#integralMap.find(({ key }) => key === String(guildId))?.value ?? 0;
  }
  /** The grade for a guild's points; by default for those of the player's guild. */
  getLvConfig(integral = this.getGuildIntegral(ownGuildId())): Readonly<Row<'factionGradingLvConfig'>> | undefined {
    return gradeAt(Table.getAll('factionGradingLvConfig'), integral);
  }
  getLvData(): GradeProgress {
    return progressAt(Table.getAll('factionGradingLvConfig'), this.getGuildIntegral(ownGuildId()));
  }
  tiers(): Tier[] {
    return tiersOf(Table.getAll('factionGradingLvConfig'), Table.getAll('factionAwardConfig'));
  }

  // ---- pairings

  getGuildInfo(guildId: number): GuildBattleFightInfo | undefined {
    return this.#fightMsg.find(({ id }) => id === guildId);
  }
  /** The id of the guild that another one meets; -1: it has a bye. */
  getEnemyAssId(guildId: number): number {
    const own = String(guildId);
    const pair = this.#opponentMap.find(({ key, value }) => key === own || value === own);
    if (!pair) return -1;
    return Number(pair.key === own ? pair.value : pair.key);
  }
  /** Whether the player's guild has a bye. */
  getMyAssIsNull(): boolean {
    return this.#byeAssociation.includes(ownGuildId());
  }
  /** The day's pairings. `myList` is that of the player's guild, which stands first in it; undefined if it has none. */
  getFightListArr(): { battleList: Pairing[]; myList: Pairing | undefined } {
    const own = this.getGuildInfo(ownGuildId());
    const pairings = this.#opponentMap.flatMap(({ key, value }): Pairing[] => {
      const [teamData1, teamData2] = [this.getGuildInfo(Number(key)), this.getGuildInfo(Number(value))];
      return teamData1 && teamData2 ? [{ teamData1, teamData2 }] : [];
    });
    const isOwn = ({ teamData1, teamData2 }: Pairing) => !!own && (teamData1 === own || teamData2 === own);
    const mine = pairings.find(isOwn);
    const opponent = mine?.teamData1 === own ? mine?.teamData2 : mine?.teamData1;
    const myList = own && (mine || this.getMyAssIsNull()) ? { teamData1: own, teamData2: opponent } : undefined;
    return { battleList: pairings.filter((it) => !isOwn(it)), myList };
  }

  // ---- cities

  getCityInfo(rank: number, isEnemy: boolean): GuildBattleEnemyInfo | undefined {
    return this.#citiesOf(isEnemy).find((it) => it.rank === rank);
  }
  /** The city that a member of either guild defends. */
  defenderOf(userId: number): GuildBattleEnemyInfo | undefined {
    return [...this.#ownCityInfo, ...this.#enemyCityInfo].find((it) => it.userId === userId);
  }
  #citiesOf(isEnemy: boolean): readonly GuildBattleEnemyInfo[] {
    return isEnemy ? this.#enemyCityInfo : this.#ownCityInfo;
  }
  /** The rows of the map. */
  getCityDataArr(isEnemy: boolean): Slot[][] {
    return rowsOfMap(this.#citiesOf(isEnemy));
  }
  getCityStarNum(rank: number, isEnemy: boolean): number {
    return (isEnemy ? this.#guardStarMap : this.#opponentGuardStarMap).get(rank) ?? 0;
  }
  /** How many stars the cities of a side have lost together. */
  getCityStarAll(isEnemy: boolean): number {
    return this.#citiesOf(isEnemy).reduce((sum, { rank }) => sum + this.getCityStarNum(rank, isEnemy), 0);
  }

  /** The player has fought for a city, whether won or lost. */
  countAttack(): void {
    this.#planInfo.changeNum++;
    Message.send(MsgCMD.GUILD_BATTLE_RED);
  }
  /** Somebody has attacked a city of either guild. */
  fightSocket({ log }: Replies[200500]): void {
    if (log) this.#takeAttack(log);
  }
  #takeAttack(log: AssociationWarLogInfo): void {
    const isOnUs = log.defAid === ownGuildId();
    (isOnUs ? this.#opponentGuardStarMap : this.#guardStarMap).set(log.rank, log.rankStar);
    if (!isOnUs) postAttack(log);
    Message.send(MsgCMD.GUILD_BATTLE_FIGHT);
  }

  /** Leads a player who is no longer in a guild back to the city and the list of guilds. */
  showGuildList(): void {
    if (ownGuildId()) return;
    const views = getInstance('ViewControl');
    views.removeSmallPanel();
    views.setMainView(CITY);
    this.isReOpen = false;
    views.addPanel('GuildListControl');
  }
}
register('GuildBattleService', GuildBattleService);
