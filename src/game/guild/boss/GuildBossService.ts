import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { idsIn, swichParm } from '../../../core/parse.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { numberSetting, textSetting } from '../../../core/settings.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { acrossLogins } from '../../../engine/background.ts';
import type { BackFightHeroInfo, RankBossInfo, Replies, Requests } from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { MaterilDataManager, SILENT } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import type { FightReport } from '../../battle/fightTypes.ts';
import { damageOf, heroesOf } from '../../battlestage/results/parts.ts';
import { type ClaimState, claimState } from '../../common/claimState.ts';
import { TaskDataMsg } from '../../common/conditions.ts';
import { refuse } from '../../common/refuse.ts';
import { targetType } from '../../task/sevenDays/targets.ts';
import { isMember } from '../hall/membership.ts';
import { bossOfLevel, type DamageAwardRow, getByNpc } from './tables.ts';

const MSG = 31723;
const BEFORE_FIGHT_MSG = 31724;
const FIGHT_BOSS = 31725;
const BOSS_HITRANK = 31726;
const CHALL_AWARD = 31728;
const TREASURE_AWARD = 31729;

/** A boss that falls within so many rounds is followed by the next one at once. */
const QUICK_WIN = 15;

const fights = () => getInstance('FightControl');

/** The boss that the members of the guild wear down together. */
export class GuildBossService {
  bosslv = 1;
  /** The hit points that the boss's units have left, by their ids. */
  bosshp: Readonly<Record<string, string>> = {};
  /** When the next round begins. */
  overTime = 0;
  /** Challenges used today. */
  challengeNum = 0;
  /** Claimed awards for damage. */
  taskAwardArr: number[] = [];
  /** Draws that the player has left. */
  treasureNum = 0;
  userHarm = 0;
  /** The names of those who fight the boss now, the latest last. */
  challengeBossUser: string[] = [];
  rankArr: RankBossInfo[] = [];
  /** The units of the last fight. */
  fightHero: readonly BackFightHeroInfo[] = [];
  /** The boss's level in the last fight. By the fight's end, other members may have beaten that boss. */
  #foughtLv = 0;
  /** Damage of the last challenge since the login. */
  lastHarm = 0;
  isGuildBossView = false;
  readonly association_boss_num = numberSetting('association_boss_num');
  /** What the boss screen says there is to win. */
  readonly association_boss_show = textSetting('association_boss_show');

  constructor() {
    TimeUtil.pushZeroPointFunction(this.zeroRefresh, this);
  }

  // ---- the boss's state

  getMsg(): void {
    if (isMember()) SocketControl.fetch(MSG, this.getMsgCall, this);
  }
  getMsgCall(state: Replies[typeof MSG]): void {
    this.overTime = state.time;
    this.bosslv = state.bossLv || this.bosslv;
    this.bosshp = swichParm(state.bossHp);
    this.challengeNum = state.challengeNum;
    this.taskAwardArr = idsIn(state.awardMsg);
    this.treasureNum = state.userBoxNum;
    this.userHarm = state.userHarm;
    this.challengeBossUser = state.challengeBossUser.map(({ arrays }) => arrays);
    Message.send(MsgCMD.GUILD_BOSS_MSG);
  }
  zeroRefresh(): void {
    this.challengeNum = 0;
    Message.send(MsgCMD.GUILD_BOSS_MSG);
    if (isMember()) SocketControl.fetch(MSG, this.getMsgCall, this);
  }

  /** The hit points that a unit has left; undefined if the server hasn't told of it. */
  bossHpById(id: number): number | undefined {
    const hp = this.bosshp[id];
    return hp === undefined ? undefined : Number(hp);
  }
  /** The hit points of all the boss's units together; null until the server has told them. */
  bossHp(lv = this.bosslv): { currBossHp: number; bossHpAll: number } | null {
    const boss = Object.keys(this.bosshp).length ? Table.get('associationBossConfig', lv) : null;
    if (!boss) return null;
    const units = Object.values(getByNpc(boss.npc));
    const bossHpAll = units.reduce((sum, { hp }) => sum + hp, 0);
    const left = units.reduce((sum, { id }) => sum + (this.bossHpById(id) ?? 0), 0);
    return { currBossHp: Math.min(left, bossHpAll), bossHpAll };
  }

  /** Whether the boss has fallen, and no other follows before the next round. */
  get isAway(): boolean {
    const left = Object.values(this.bosshp);
    return left.length > 0 && left.every((hp) => Number(hp) <= 0);
  }

  // ---- fights

  getChallengesLeft(): number {
    return Math.max(0, this.association_boss_num - this.challengeNum);
  }
  isFight(isTip = false): boolean {
    const boss = bossOfLevel(this.bosslv);
    const { guildmsg } = getInstance('GuildHallService');
    if (!boss || !guildmsg || !isMember()) return false;
    if (this.challengeNum >= this.association_boss_num) return refuse(isTip, T.GUILD_BOSS_TX1);
    return guildmsg.lv >= boss.associationLv || refuse(isTip, T.GUILD_BOSS_TX9 + boss.associationLv + T.JI);
  }
  isChallengeUser(): boolean {
    const latest = this.challengeBossUser.at(-1);
    return latest !== undefined && latest !== getInstance('UserDataModel').petName;
  }

  /** Begins a fight: the line-up has been saved, or the last boss has fallen quickly and the next one follows. */
  startFight(isNext = false): void {
    const started = (reply: Replies[typeof BEFORE_FIGHT_MSG]) => this.#startFightCall(reply, isNext);
    SocketControl.send(BEFORE_FIGHT_MSG, {}, started, this, (text) => this.#noFight(text, isNext));
  }
  /** No fight begins. If a won fight should have led on to this one, its result has to be shown now. */
  #noFight(text: string, isNext: boolean): void {
    TipsControl.show(text, true);
    if (isNext) fights().openWin(FightCMD.GUILD_BOSS);
    this.getMsg();
  }
  #startFightCall({ bossLv, fightHero, userFightHero }: Replies[typeof BEFORE_FIGHT_MSG], isNext: boolean): void {
    this.fightHero = fightHero;
    if (!bossLv || !bossOfLevel(bossLv)) {
      console.warn('没有公会首领可挑战', bossLv);
      this.#noFight(T.GUILD_BOSS_AWAY, isNext);
      return;
    }
    this.bosslv = bossLv;
    this.#foughtLv = bossLv;
    fights().beginArena(
      FightCMD.GUILD_BOSS,
      fightHero,
      undefined,
      false,
      userFightHero.length ? userFightHero : undefined,
    );
  }

  /** Reports a fight. */
  challenge({ randomSeed, fightMap, winUserId }: FightReport): void {
    this.lastHarm = damageOf(heroesOf(FightCMD.GUILD_BOSS));
    const report = { randomSeed, fightMap, winUserId, myHeroHp: 0, bossLv: this.#foughtLv, number: this.challengeNum };
    SocketControl.send(FIGHT_BOSS, report, this.challengeCall, this, this.fightLose);
  }
  challengeCall({ bossLv, challengeNum, award }: Replies[typeof FIGHT_BOSS]): void {
    if (challengeNum) this.challengeNum = challengeNum;
    if (!bossLv) {
      console.warn('The result of the guild boss fight names no boss');
      this.fightLose();
      return;
    }
    this.bosslv = bossLv;
    const fight = fights().getFightService(FightCMD.GUILD_BOSS);
    const isQuick = fight.isWin() && fight.round <= QUICK_WIN;
    if (!award && isQuick && bossOfLevel(bossLv) && this.isFight()) acrossLogins(() => this.startFight(true));
    else {
      MaterilDataManager.add(award, USEIngotMsg.GUILD_BOSS_ATK_AWARD, SILENT);
      fights().openWin(FightCMD.GUILD_BOSS, award);
    }
    this.getMsg();
    getInstance('TaskDataManger').isSucceed(TaskDataMsg.GANGSBOOS_COUNT, 1);
    getInstance('TargetSevenDayService').setTaskMsg(targetType.guildBoss, 1);
    getInstance('PanelControl').refreshRed();
  }
  /** The server has refused the fight, or hasn't answered. */
  fightLose(text = ''): void {
    if (text) TipsControl.show(text, true);
    fights().openLose(FightCMD.GUILD_BOSS);
    this.getMsg();
  }

  // ---- the damage ranking

  getRankMsg(): void {
    SocketControl.fetch(BOSS_HITRANK, this.rankMsgCall, this);
  }
  rankMsgCall({ userRankMsg, userHarm }: Replies[typeof BOSS_HITRANK]): void {
    this.userHarm = userHarm;
    this.rankArr = this.setRank(userRankMsg);
    Message.send(MsgCMD.GUILD_BOSS_RANKMSG);
  }
  /** Puts the player into the ranking with his present damage, because the server ranks only from time to time. */
  setRank(rows: readonly RankBossInfo[]): RankBossInfo[] {
    if (this.userHarm <= 0 || !rows.length) return [...rows];
    const user = getInstance('UserDataModel');
    const own: RankBossInfo = {
      userId: user.user_id,
      name: user.petName,
      rank: 0,
      rankNum: this.userHarm,
      fightNum: getInstance('PowerUtil').getPlayerPower(),
      serverId: user.serverId,
      frameId: user.dressHeadFrame,
      fashion: getInstance('LeadActorService').getFashionId(),
      sex: user.sexId,
      mount: 0,
      mountStage: 0,
      title: 0,
    };
    return [...rows.filter(({ userId }) => userId !== own.userId), own]
      .sort((one, other) => other.rankNum - one.rankNum)
      .map((row, i) => ({ ...row, rank: i + 1 }));
  }
  getMyInfo(): RankBossInfo | undefined {
    return this.rankArr.find(({ userId }) => userId === getInstance('UserDataModel').user_id);
  }

  // ---- awards for damage

  stateOf({ id, needNum }: DamageAwardRow): ClaimState {
    return claimState(this.userHarm >= needNum, this.taskAwardArr.includes(id));
  }
  /** All awards for damage, the claimed ones last. */
  getTaskAward(): DamageAwardRow[] {
    const rows = Table.getAll('associationBossTaskConfig');
    const isClaimed = ({ id }: DamageAwardRow) => this.taskAwardArr.includes(id);
    return [...rows.filter((row) => !isClaimed(row)), ...rows.filter(isClaimed)];
  }
  allAwardRed(): boolean {
    return Table.getAll('associationBossTaskConfig').some((row) => this.stateOf(row) === 'claimable');
  }
  receiveAward(row: DamageAwardRow): void {
    if (this.stateOf(row) !== 'claimable') return;
    SocketControl.send(CHALL_AWARD, { associationTaskAwardId: row.id }, this.receiveAwardCall, this);
  }
  receiveAwardCall(
    { award }: Replies[typeof CHALL_AWARD],
    { associationTaskAwardId }: Requests[typeof CHALL_AWARD],
  ): void {
    MaterilDataManager.add(award, USEIngotMsg.GUILD_BOSS_TASK_AWARD);
    this.taskAwardArr.push(associationTaskAwardId);
    Message.send(MsgCMD.GUILD_BOSS_TASK);
    getInstance('PanelControl').refreshRed();
  }

  // ---- the treasure

  drawTreasure(): void {
    if (this.treasureNum > 0) SocketControl.send(TREASURE_AWARD, {}, this.treasureCall, this);
    else TipsControl.show(T.GUILD_BOSS_NO_DRAW);
  }
  treasureCall({ award, UserBoxNum }: Replies[typeof TREASURE_AWARD]): void {
    this.treasureNum = UserBoxNum;
    if (!award) {
      console.warn('公会宝藏没有奖励');
      return;
    }
    MaterilDataManager.add(award, USEIngotMsg.GUILD_BOSS_TREA_AWARD, 1, false);
    Message.send(MsgCMD.GUILD_BOSS_TREA);
    getInstance('PanelControl').refreshRed();
  }

  canFight(): boolean {
    return !this.isAway && this.isFight();
  }
  /** Something waits for the player: a challenge, an award or a draw. */
  red(): boolean {
    return isMember() && (this.canFight() || this.allAwardRed() || this.treasureNum > 0);
  }
}
register('GuildBossService', GuildBossService);
