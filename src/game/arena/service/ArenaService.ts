import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { ParseData3 } from '../../../core/parse.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { numberSetting } from '../../../core/settings.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { ArenaFightRecordInfo, Replies, Requests } from '../../../schema/types.ts';
import { fillIn, TipsControl } from '../../../ui/TipsControl.ts';
import { MaterilDataManager, SILENT } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import { TaskDataMsg } from '../../common/conditions.ts';
import { checkCost } from '../../common/cost.ts';
import { HeroDmblCMD } from '../../common/HeroDmblCMD.ts';
import { refuse } from '../../common/refuse.ts';
import { trigger } from '../../guide/GuideCMD.ts';
import { announce } from '../../social/notice/announce.ts';
import { ArenaEmenyInfo } from '../rival/ArenaEmenyInfo.ts';
import { isNpcRival } from '../rival/npcRivals.ts';
import { ArenaRanking } from './ArenaRanking.ts';

declare module '../../../core/Message.ts' {
  interface EventData {
    ARENA_ADMIRE: number;
    ARENA_GAME_RECORD: ArenaFightRecordInfo[];
  }
}

const GET_RECORDS = 20702;
const GET_REPLAY = 20703;
const RUSH_ENEMY = 20706;
const GET_ENEMY_MSG = 20708;
const CHALLENGE_EMENY = 20709;

/** The skip id of the link in a streak's announcement. */
export const STREAK_LINK = 1002;
const tip = { noTicket: 21, playerBusy: 40, settling: 234, npcBusy: 265 } as const;
/** The words with which the server refuses a fight. */
const refusal = { busy: '战斗目标忙碌中', outdated: '目标已更换' } as const;
const paidWith = { freeFight: 0, ticket: 1 } as const;

const fights = () => getInstance('FightControl');

/**
 * Fights against the defences of other players on the server. This layer of the service has the rivals, the fights and
 * their records; the others are `ArenaSeason` and `ArenaRanking`.
 */
export class ArenaService extends ArenaRanking {
  readonly #state = playerData(() => ({
    rivals: [] as ArenaEmenyInfo[],
    rushEnemyTime: 0,
    /** The rival of the next fight. */
    challengeInfo: undefined as ArenaEmenyInfo | undefined,
    /** A fight was requested, and its result hasn't come yet. */
    isFight: false,
    skips: false,
    recordRed: false,
  }));

  /** Opens the arena. */
  addPanel(): void {
    getInstance('ViewControl').addPanel('ArenaControl');
  }

  getRedPoint(): boolean {
    if (!this.isCanOpen()) return false;
    const hasChest = Table.getAll('arenaTimesAwardConfig').some((chest) => this.chestState(chest) === 'claimable');
    return this.getFreeFightNum() > 0 || hasChest || this.getRecordPoint() || this.getLimitShopRed();
  }
  getLimitShopRed(): boolean {
    return getInstance('LimitShopControl').isCanOpen() && getInstance('LimitShopArenaService').getRedPoint();
  }

  // ---- rivals

  /** The rivals, the one with the most points first. */
  getEmenyArr(): readonly ArenaEmenyInfo[] {
    return this.#state.rivals;
  }
  /** Milliseconds until the player may ask for other rivals. */
  getRushLeft(): number {
    return this.#state.rushEnemyTime + numberSetting('arena_refresh_interval') * 1000 - TimeUtil.now();
  }
  rushEnemy(isForced = false): void {
    if (!isForced && this.getRushLeft() >= 0) return;
    this.#state.rushEnemyTime = TimeUtil.now();
    SocketControl.send(RUSH_ENEMY, {}, this.enemyMsgCall, this);
  }
  enemyMsgCall({ enemyList }: Replies[typeof RUSH_ENEMY]): void {
    this.#state.rivals = enemyList.map((it) => new ArenaEmenyInfo(it)).sort((a, b) => b.integral - a.integral);
    this.#state.rushEnemyTime = TimeUtil.now();
    Message.send(MsgCMD.ARENA_ENEMY_MSG);
  }

  // ---- skipping

  /** Whether the player's level allows him to skip fights. Ours: the setting. */
  getPrivilegeSatge(isTip = false): boolean {
    const level = numberSetting('arena_skip_level');
    return getInstance('UserDataModel').userLv >= level || refuse(isTip, fillIn(T.ARENA_SKIP_LOCKED, [level]));
  }
  getSkipStage(): boolean {
    return this.#state.skips;
  }
  setSkipStage(skips: boolean): void {
    this.#state.skips = skips;
    Message.send(MsgCMD.ARENA_RUSH_CHECK);
  }

  // ---- a fight

  /** Opens the line-up for a fight, or fights at once if the player skips fights. Shows a fight that still runs. */
  chooseRival(rival: ArenaEmenyInfo): void {
    if (fights().getFightService(FightCMD.ARENA).isFighting) {
      fights().openFight(FightCMD.ARENA);
      return;
    }
    this.#state.challengeInfo = rival;
    if (this.getSkipStage()) getInstance('FightDmblService').whenTold(() => this.fightAgain());
    else if (this.judgeIsFight()) getInstance('FightDmblService').openDmblView(HeroDmblCMD.JJCATTACK);
  }
  /** Starts the fight against the chosen rival. */
  fightAgain(): void {
    const rival = this.#state.challengeInfo;
    if (!rival || !this.judgeIsFight()) return;
    if (this.#state.isFight && this.getSkipStage()) {
      TipsControl.showById(tip.settling);
      return;
    }
    this.#state.isFight = true;
    SocketControl.send(
      GET_ENEMY_MSG,
      { targetUserId: rival.userId, rival },
      this.emenyMsgCall,
      this,
      this.emenyErrCall,
    );
  }
  /** Whether the player has a free fight or a ticket. If not, he is shown where tickets come from. */
  judgeIsFight(): boolean {
    if (this.getFreeFightNum() > 0 || checkCost(this.getChallengeProp(), { tip: tip.noTicket })) return true;
    getInstance('PlotGuideService').changeTrigger(trigger.checkpointFight);
    return false;
  }

  emenyMsgCall(reply: Replies[typeof GET_ENEMY_MSG], { rival }: { rival: ArenaEmenyInfo }): void {
    const isNpc = isNpcRival(rival.userId);
    if (isNpc ? !this.judgeIsFight() : !reply.fightHero.length) this.removeIsFight();
    else if (isNpc) fights().beginCheck(FightCMD.ARENA, rival.userId, this.getSkipStage());
    else {
      rival.mountSkinId = reply.mountSkinId;
      rival.rushMount(reply);
      fights().beginArena(FightCMD.ARENA, reply.fightHero, rival, this.getSkipStage());
    }
  }
  /** The server has refused the fight, or hasn't answered. The line-up closes, and the rivals show again. */
  emenyErrCall(text: string, { rival }: { rival: ArenaEmenyInfo }): void {
    this.removeIsFight();
    getInstance('ViewControl').removePanel('HeroDmblControl');
    if (text === refusal.outdated) this.rushEnemy(true);
    else if (text === refusal.busy) TipsControl.showById(isNpcRival(rival.userId) ? tip.npcBusy : tip.playerBusy);
    else TipsControl.show(text, true);
  }
  removeIsFight(): void {
    this.#state.isFight = false;
  }

  /** Reports a fight. Only now it is decided what pays for it, because midnight may have brought free fights. */
  challenge(randomSeed: number, fightMap: string, winUserId: number, targetUserId: number): void {
    const type = this.getFreeFightNum() > 0 ? paidWith.freeFight : paidWith.ticket;
    const report = { randomSeed, fightMap, winUserId, targetUserId, type };
    SocketControl.send(CHALLENGE_EMENY, report, this.challengeCall, this, this.openLose);
  }
  challengeCall(result: Replies[typeof CHALLENGE_EMENY], { type }: Requests[typeof CHALLENGE_EMENY]): void {
    this.removeIsFight();
    if (type === paidWith.freeFight) this.info.challengeNum++;
    this.info.seasonNum = result.fightCount;
    getInstance('LimitShopArenaService').setSpeedNum(1);
    getInstance('LeadRealmService').setTaskSpeed(TaskDataMsg.ARENA_COUNT, 1);
    getInstance('LeadRealmService').setTaskSpeed(TaskDataMsg.ARENAALLNUM, 1);
    MaterilDataManager.sub(result.cost, USEIngotMsg.ARENA_FIGHT_SUB);
    MaterilDataManager.add(result.award, USEIngotMsg.ARENA_FIGHT_ADD, SILENT);
    fights().openWin(FightCMD.ARENA, result.award, result);
    this.changed();
    this.getRankMsg(1, true);
    this.rushEnemy(true);
  }
  openLose(text: string): void {
    this.removeIsFight();
    TipsControl.show(text, true);
    fights().openLose(FightCMD.ARENA);
  }

  /** `text` is "userId:name:wins". */
  winningStreakCall({ text }: Replies[200020]): void {
    const [, name, wins] = ParseData3(text, ':');
    if (name === undefined || wins === undefined) return;
    announce([T.NOTICE_LAB1, { player: name }, T.ZAI, { place: T.ARENA }, `${T.ARENA_LAB33}${wins}${T.ARENA_LAB34}`], {
      words: T.NOTICE_LAB2,
      jumpType: STREAK_LINK,
    });
  }

  // ---- records

  getRecordPoint(): boolean {
    return this.#state.recordRed;
  }
  setRecordPoint(isRed: boolean): void {
    this.#state.recordRed = isRed;
    Message.send(MsgCMD.RUSH_ARENA_RECORD_RED);
    Message.send(MsgCMD.RUSH_ARENA_RED);
  }
  /** Somebody has fought the player's defence. */
  newRecordCall({ model }: Replies[200002]): void {
    if (model && model.userId !== getInstance('UserDataModel').user_id) this.setRecordPoint(true);
  }
  getGameRecord(): void {
    SocketControl.send(GET_RECORDS, {}, this.gameRecordCall, this);
  }
  gameRecordCall({ fightRecord }: Replies[typeof GET_RECORDS]): void {
    Message.send(
      MsgCMD.ARENA_GAME_RECORD,
      fightRecord.toSorted((a, b) => b.addTime - a.addTime),
    );
  }
  playRecord({ sign }: ArenaFightRecordInfo): void {
    SocketControl.send(GET_REPLAY, { sign }, this.fightRecordCall, this);
  }
  fightRecordCall({ fightMsg }: Replies[typeof GET_REPLAY]): void {
    if (fightMsg) fights().playback(fightMsg, FightCMD.PLAY_BACK_ARENA);
  }
}
register('ArenaService', ArenaService);
