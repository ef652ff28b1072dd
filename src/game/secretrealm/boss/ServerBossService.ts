import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { ParseData1 } from '../../../core/parse.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { numberSetting } from '../../../core/settings.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import type { RankBossInfo, Replies, Requests, Row, SecretInfo } from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { MaterilDataManager, SILENT } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import type { FightReport } from '../../battle/fightTypes.ts';
import { damageOf, heroesOf } from '../../battlestage/results/parts.ts';
import type { BossResult } from '../../battlestage/results/ServerBossWinUi.ts';
import { TaskDataMsg } from '../../common/conditions.ts';
import { ownLooks } from '../../common/podium.ts';
import { RankPages } from '../../common/RankPages.ts';
import { bandOf } from '../../common/rankRow.ts';

declare module '../../../core/Message.ts' {
  interface EventData {
    SERVER_BOSS_HURT: { num: number; userId: number };
    SERVER_BOSS_DEAD: number;
  }
}

const MSG = 31300;
const ENTER_MSG = 31301;
const GET_MSG = 31302;
const CHALLENGE = 31303;
const RANK_MSG = 31305;

const FEATURE = 11;
const TOTEM_COUNTER = 22;
/** How many other players are drawn beside the boss. */
export const ONLOOKERS = 6;

export type CrossBoss = Readonly<Row<'crossBossConfig'>>;
/** What is needed to draw a player at the boss. */
export type Hunter = Pick<
  SecretInfo,
  'userId' | 'userName' | 'sex' | 'fashion' | 'mount' | 'mountStage' | 'mountSkinId'
>;

const fights = () => getInstance('FightControl');

/** The boss that the players of all servers hunt together, until it is settled in the evening. */
export class ServerBossService {
  bossId = 1;
  bossLv = 0;
  /** The boss's hit points, as the server last told them. The next fight begins with these. */
  bossHp = 0;
  /** Attacks used today. */
  attackNum = 0;
  /** When the day's hunt ends, in ms. */
  time = 0;
  /** Yesterday's boss; zeros if there was none. */
  lastBossInfo = { id: 0, lv: 0 };
  /** The other players at the boss. */
  userMsg: readonly SecretInfo[] = [];
  rankArr = new RankPages<RankBossInfo>();
  /** The player's own rank, or 0 if he has none, and his damage. */
  myInfo = { rank: 0, rankNum: 0 };

  /** The boss of the running fight. Meanwhile he may be killed and come back stronger, or the next day's may come. */
  #fought = { bossId: 0, bossLv: 0 };
  #wasOver = false;

  constructor() {
    TimeUtil.pushZeroPointFunction(this.zeroRefresh, this);
  }

  // ---- its state

  getMsgCall({ time, attackNum, bossId, yesterday }: Replies[typeof MSG]): void {
    Object.assign(this, { time, attackNum, bossId });
    const [id, lv] = (yesterday || '0#0').split('#');
    if (id && lv) this.lastBossInfo = { id: Number(id), lv: Number(lv) };
    this.#wasOver = this.isOver;
    if (!TimeUtil.timerArray.has(this)) TimeUtil.addTimer(this);
    Message.send(MsgCMD.SERVERBOSS_MSG);
  }
  /** Tells the open screens when the day's hunt ends. The server sends nothing then. */
  upDate(): void {
    if (this.isOver === this.#wasOver) return;
    this.#wasOver = this.isOver;
    Message.send(MsgCMD.SERVERBOSS_MSG);
  }
  /** At midnight there is a new boss. */
  zeroRefresh(): void {
    SocketControl.fetch(MSG, this.getMsgCall, this);
  }
  get #isOpen(): boolean {
    return getInstance('OpenService').isCanOpen(FEATURE, false);
  }

  getEnterMsg(): void {
    SocketControl.send(ENTER_MSG, {}, this.getEnterMsgCall, this);
  }
  getEnterMsgCall({ crossBoss, userMsg }: Replies[typeof ENTER_MSG]): void {
    if (crossBoss) Object.assign(this, crossBoss);
    this.userMsg = userMsg;
    Message.send(MsgCMD.SERVERBOSS_ENTER_MSG);
  }

  /** Another player has hit the boss. The boss's hit points are told with the scene and with each fight, not here. */
  bossHurt({ hurt }: Replies[31309]): void {
    const [num = 0, userId = 0] = ParseData1(hurt);
    if (userId !== getInstance('UserDataModel').user_id) Message.send(MsgCMD.SERVER_BOSS_HURT, { num, userId });
  }
  bossDead({ bossLv }: Replies[31310]): void {
    if (!bossLv) return;
    this.bossLv = bossLv;
    Message.send(MsgCMD.SERVER_BOSS_DEAD, bossLv);
  }

  // ---- who is there

  get boss(): CrossBoss | null {
    return Table.get('crossBossConfig', this.bossId);
  }
  /** The current boss, the one before it and the one after it; the last is followed by the first. */
  getShowBossArr(): CrossBoss[] {
    const rows = Table.getAll('crossBossConfig');
    const of = (id: number) => rows.find((row) => row.id === id);
    return [this.boss, of(this.bossId - 1) ?? rows.at(-1), of(this.bossId + 1) ?? rows[0]].flatMap((row) => row ?? []);
  }
  get npc(): string {
    return Table.findByObj('crossBossLvConfig', { bossId: this.bossId, lv: this.bossLv })?.npc ?? '';
  }
  getPlayer(): Hunter {
    const { user_id: userId, petName: userName } = getInstance('UserDataModel');
    const { sexId: sex, mount, mountHxStage: mountStage, mountSkinId } = ownLooks();
    const fashion = getInstance('LeadActorService').getFashionId();
    return { userId, userName, sex, fashion, mount, mountStage, mountSkinId };
  }
  getPlayerArr(): (Hunter | undefined)[] {
    const others = this.userMsg.filter(({ userId }) => userId !== getInstance('UserDataModel').user_id);
    return Array.from({ length: ONLOOKERS }, (_, slot) => others[slot]);
  }

  // ---- attacks

  getChallengeNum(): number {
    return Math.max(0, numberSetting('cross_boss_num') - this.attackNum);
  }
  get isOver(): boolean {
    return this.time <= TimeUtil.now();
  }
  getRed(): boolean {
    return this.#isOpen && !this.isOver && this.getChallengeNum() > 0;
  }

  /** Begins a fight, once the line-up is saved. */
  startFight(): void {
    SocketControl.send(GET_MSG, {}, this.startFightCall, this);
  }
  startFightCall({ fightHero, bossLv, bosId }: Replies[typeof GET_MSG]): void {
    const unit = fightHero.at(-1);
    if (!unit) return;
    Object.assign(this, { bossId: bosId, bossLv, bossHp: unit.nowHp });
    this.#fought = { bossId: bosId, bossLv };
    fights().beginCheck(FightCMD.SERVER_BOSS);
  }

  /** Reports a fight. */
  challenge({ randomSeed, fightMap, winUserId }: FightReport): void {
    const harm = String(damageOf(heroesOf(FightCMD.SERVER_BOSS)));
    const report = { ...this.#fought, bossNum: this.attackNum, randomSeed, fightMap, winUserId, harm };
    SocketControl.send(CHALLENGE, report, this.challengeCall, this, this.openLose);
  }
  challengeCall(reply: Replies[typeof CHALLENGE], request: Requests[typeof CHALLENGE]): void {
    const { award, num, rank, harm, changeRank } = reply;
    MaterilDataManager.add(award, USEIngotMsg.DAYCOPY_CHALLENGE, SILENT);
    const result: BossResult = { rank, changeRank, harm, userBossHpHarm: Number(request.harm) };
    // Without `num`, the reply is empty and tells no rank either.
    if (num) this.attackNum = num;
    fights().openWin(FightCMD.SERVER_BOSS, award, num ? result : undefined);
    getInstance('LeadRealmService').setTaskSpeed(TaskDataMsg.KUAFU_BOSS, 1);
    getInstance('TaskDataManger').isSucceed(TaskDataMsg.KUAFU_BOSS, 1);
    getInstance('PublicGame2Fun').refreshTotem(TOTEM_COUNTER, 1);
    Message.send(MsgCMD.SERVERBOSS_ENTER_MSG);
    Message.send(MsgCMD.SERVERBOSS_MSG);
  }
  /** The server has refused the fight, or hasn't answered. */
  openLose(text: string): void {
    TipsControl.show(text, true);
    fights().openLose(FightCMD.SERVER_BOSS);
    SocketControl.fetch(MSG, this.getMsgCall, this);
  }

  // ---- the ranking

  getRankMsg(pageNum = 1): void {
    SocketControl.fetch(RANK_MSG, this.getRankMsgCall, this, { pageNum });
  }
  getRankMsgCall(
    { userRankMsg, userRank: rank, userHarm: rankNum }: Replies[typeof RANK_MSG],
    { pageNum }: Requests[typeof RANK_MSG],
  ): void {
    this.rankArr = this.rankArr.with(pageNum, userRankMsg);
    this.myInfo = { rank, rankNum };
    Message.send(MsgCMD.SERVERBOSS_RANKMSG);
  }
  getThreeRank(): (RankBossInfo | undefined)[] {
    return [1, 2, 3].map((rank) => this.rankArr.rows.findLast((row) => row.rank === rank));
  }
  getAwardArr(): { from: number; to: number; award: string }[] {
    const rows = Table.findArrByObj('crossBossRankConfig', { bossId: this.bossId });
    return rows.map(({ min: from, max: to, award }) => ({ from, to, award }));
  }
  getMyAward(): string {
    return bandOf(this.getAwardArr(), this.myInfo.rank)?.award ?? '';
  }

  /** The award for one attack on yesterday's boss, which the player can still retrieve if he missed it. */
  getLastDayAtkAward(): string {
    const { id: bossId, lv } = this.lastBossInfo;
    return (bossId && lv && Table.findByObj('crossBossLvConfig', { bossId, lv })?.award) || '';
  }
}
register('ServerBossService', ServerBossService);
