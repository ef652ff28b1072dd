import { deploy } from '../../core/deploy.ts';
import { getStorage, setStorage } from '../../core/edition.ts';
import { MsgCMD } from '../../core/events.ts';
import { Message } from '../../core/Message.ts';
import { ParseData3 } from '../../core/parse.ts';
import { getInstance, makeView, register } from '../../core/registry.ts';
import { SocketControl } from '../../core/SocketControl.ts';
import { Table } from '../../core/Table.ts';
import { TimeUtil } from '../../core/TimeUtil.ts';
import { TxtContents as T } from '../../core/texts.ts';
import type { Replies, Requests } from '../../schema/types.ts';
import { BATTLE } from '../../ui/mainViews.ts';
import { fillIn, TipsControl } from '../../ui/TipsControl.ts';
import { MaterilDataManager, SILENT } from '../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../bag/gains/USEIngotMsg.ts';
import { FightCMD } from '../battle/FightCMD.ts';
import { NpcConfig } from '../battle/NpcConfig.ts';
import { npcSide } from '../lineup/modes/enemies.ts';
import { mainLineup } from '../lineup/modes/owned.ts';
import { AUTO_WAIT } from './AdService.ts';
import { ALL_CLEARED, type Checkpoint, checkpointKind, IN_CHAPTER, questionOf } from './checkpoints.ts';
import { risenIncome } from './idle/rates.ts';
import type { AdLane } from './lane/AdLane.ts';

declare module '../../core/Message.ts' {
  interface EventData {
    /** Seconds until the next challenge. */
    AD_TIME: number;
    /** Whether a new chapter begins. */
    AD_NEXT_LEVEL: boolean;
    /** Whether the idle lane has stopped. */
    ONHOOK_PAUSE: boolean;
  }
}

const CHECKPOINT_CHALLENGE = 32000;
/** The server refuses a report for the wrong checkpoint with these words. The right one follows a colon. */
const OUT_OF_STEP = /关卡同步|挑战不足/;

const fightService = () => getInstance('FightControl').getFightService(FightCMD.ADVENTURE);
const countdownKey = (): string => `${getInstance('UserDataModel').user_id}adtime`;

/** The challenge of the next checkpoint, and when the idle lane runs. It outlives a change of server. */
export class AdManager {
  /** Seconds until the next checkpoint can be challenged by hand. */
  t = 0;
  /** The lane runs, and with it the countdown. */
  starFight = false;
  /** The line-up board or an encounter is open. */
  isClick = false;
  /** A checkpoint was cleared, and the hub has not shown the way on yet. */
  isChengeEvent = false;
  /** The player wants to go on, and a quiz or a chest is next. */
  isDaTi = false;
  isFirstTz = true;
  /** The lane of the open hub; undefined while the hub is closed. */
  #lane: AdLane | undefined;
  /** The income for each minute before it rose, until the player is told of the rise. */
  #oldIncome: string | undefined;

  /** Called at each login. */
  init(): void {
    const stored = Number.parseInt(getStorage(countdownKey()), 10);
    this.t = Number.isNaN(stored) ? this.getCdTime() : stored;
    Object.assign(this, { starFight: true, isClick: false, isChengeEvent: false, isDaTi: false, isFirstTz: true });
    this.#oldIncome = undefined;
    if (!TimeUtil.timerArray.has(this)) TimeUtil.addTimer(this);
  }

  upDate(): void {
    if (!this.starFight) return;
    if (this.t > 0) this.#setCountdown(this.t - 1);
    Message.send(MsgCMD.AD_TIME, this.t);
  }

  getCdTime(): number {
    return getInstance('AdService').getConfigByLv()?.cdTime ?? 0;
  }

  #setCountdown(seconds: number): void {
    this.t = seconds;
    setStorage(countdownKey(), String(seconds));
  }

  // ---- the challenge

  isFighting(): boolean {
    return fightService().isFighting;
  }

  /** Takes the player to the adventure's fight. False when none runs. */
  #showRunningFight(): boolean {
    if (!this.isFighting()) return false;
    getInstance('FightControl').openFight(FightCMD.ADVENTURE);
    return true;
  }

  /** The challenge button. */
  clickChallengeTip(): void {
    if (this.#showRunningFight()) return;
    const service = getInstance('AdService');
    const row = service.getConfigByLv();
    if (!row) TipsControl.show(T.HEROESTRIED5);
    else if (!service.isCanChallenge()) TipsControl.show(fillIn(T.AD_NEEDS_LEVEL, [row.lv]));
    else if (this.t > 0) TipsControl.show(this.t + T.MIAOHOUKETIAOZHAN);
    else if (!this.isClick) getInstance('BountyService').warnOfFullTickets(() => this.clickChallenge());
  }

  clickChallenge(): void {
    const service = getInstance('AdService');
    const row = service.getConfigByLv();
    if (this.#showRunningFight() || !row || this.isClick || SocketControl.isWaiting(CHECKPOINT_CHALLENGE)) return;
    if (service.isAuto) this.#challengeAtOnce(row);
    else if (row.type === checkpointKind.fight) this.#openLineup(row);
    else this.openEncounter(row);
  }

  #challengeAtOnce(row: Checkpoint): void {
    if (row.type === checkpointKind.fight) this.challngeEvent();
    else if (row.type === checkpointKind.chest) this.finishEvent(row.type);
    else {
      const question = questionOf(row);
      if (question) this.finishEvent(row.type, question.correctAnswer);
    }
  }

  #openLineup({ name, npc }: Checkpoint): void {
    this.isClick = true;
    getInstance('ViewControl').addPanel('AdChallengeControl', {
      ...mainLineup,
      title: () => name,
      enemy: () => npcSide(npc, (id) => NpcConfig.getById(FightCMD.ADVENTURE, id)),
      afterSave: () => this.challngeEvent(),
      closed: () => {
        this.isClick = false;
      },
    });
  }

  /** Opens the meeting with a stranger, who has a question or chests for the player. */
  openEncounter(row: Checkpoint): void {
    this.isClick = true;
    getInstance('ViewControl').addSmallPanel(makeView('AdLiuBuView', row.type));
  }

  /** Starts the fight for the next checkpoint. In auto mode only the first one takes the screen. */
  challngeEvent(): void {
    const { level, isAuto } = getInstance('AdService');
    if (this.#showRunningFight() || level === ALL_CLEARED) return;
    getInstance('PlotGuideService').checkpointBegins();
    const isQieChu = isAuto && getInstance('ViewControl').viewType !== BATTLE && !this.isFirstTz;
    getInstance('FightControl').beginCheck(FightCMD.ADVENTURE, level, false, undefined, isQieChu);
    this.isFirstTz = false;
    Message.send(MsgCMD.MAOXIAN_AUTO_SWITCH);
  }

  /** The "next" of the win pop-up. False when no fight follows: the hub then opens a quiz or a chest. */
  nextFight(): boolean {
    const service = getInstance('AdService');
    if (!service.isCanChallenge()) return false;
    this.isDaTi = service.getConfigByLv()?.type !== checkpointKind.fight;
    if (!this.isDaTi) this.challngeEvent();
    return !this.isDaTi;
  }

  // ---- the report of a challenge

  /** A quiz was answered, or a chest opened. */
  finishEvent(type: number, answer = 0): void {
    const report = { type, answer, fightMap: '0', fightType: FightCMD.ADVENTURE };
    const maxRound = fightService().getMaxRound();
    SocketControl.send(CHECKPOINT_CHALLENGE, { ...report, maxRound }, this.finishEventCall, this, this.failCall);
  }

  /** A fight has ended. */
  finishEvent1(randomSeed: number, fightMap: string, winUserId: number, fightType: number): void {
    const report = {
      type: checkpointKind.fight,
      randomSeed,
      fightMap,
      winUserId,
      fightType,
      maxRound: deploy.maxRound,
    };
    SocketControl.send(CHECKPOINT_CHALLENGE, report, this.finishEventCall, this, this.openLose);
  }

  finishEventCall(reply: Replies[32000], { type }: Pick<Requests[32000], 'type'>): void {
    const service = getInstance('AdService');
    const isCleared = reply.pass !== service.level;
    if (isCleared) {
      this.#oldIncome ??= service.getIdleConfig()?.idleAward;
      service.level = reply.pass;
    } else service.setAuto(false);
    MaterilDataManager.add(reply.award, USEIngotMsg.CHECKPOINT_AWARD, SILENT);
    if (isCleared) service.refreshTask();
    if (type === checkpointKind.fight) getInstance('FightControl').openWin(FightCMD.ADVENTURE, reply.award, reply);
    else this.showGongXi(reply.award);
    if (isCleared) this.nextLevel();
  }

  /** The server has refused a report. */
  failCall(text: string): void {
    const service = getInstance('AdService');
    service.setAuto(false);
    if (!OUT_OF_STEP.test(text)) {
      TipsControl.show(text, true);
      return;
    }
    const level = Number.parseInt(ParseData3(text, ':')[1] ?? '', 10);
    if (level === ALL_CLEARED || Table.getAll('checkpointConfig').some(({ id }) => id === level)) service.level = level;
    console.warn(text);
    Message.send(MsgCMD.AD_REFRESH);
  }

  openLose(text: string): void {
    this.failCall(text);
    getInstance('FightControl').openLose(FightCMD.ADVENTURE);
  }

  nextLevel(): void {
    const service = getInstance('AdService');
    this.isChengeEvent = true;
    this.#setCountdown(this.getCdTime());
    if (service.isAuto) service.autoT = AUTO_WAIT;
    Message.send(MsgCMD.AD_NEXT_LEVEL, service.level % IN_CHAPTER === 1);
  }

  showGongXi(award: string): void {
    const guide = getInstance('PlotGuideService');
    if (guide.getGuidForce() && !guide.getShowObtain()) this.gongXiClosed(true);
    else getInstance('ViewControl').addSmallPanel(makeView('AdGongXiUi', award, true), -1, false, true);
    Message.send(MsgCMD.ADPANEL_BTN_VIS);
  }

  /** The player has seen an award, or the guide has held it back. */
  gongXiClosed(isAdventure: boolean): void {
    if (isAdventure) this.showProfitTip();
    Message.send(MsgCMD.GONGXI_CLOSE);
    getInstance('AdService').autoT = AUTO_WAIT;
  }

  /** Tells once by how much the income has risen. */
  showProfitTip(): void {
    const risen = this.#oldIncome && risenIncome(this.#oldIncome, getInstance('AdService').getIdleConfig()?.idleAward);
    this.#oldIncome = undefined;
    if (risen) TipsControl.show(fillIn(T.AD_INCOME_UP, [risen]));
  }

  // ---- the lane

  /** The hub has opened. */
  setParent(lane: AdLane): void {
    this.removeAll();
    this.#lane = lane;
  }

  /** Lets the lane run, if the hub is open. */
  refreshData(): void {
    if (!this.#lane) return;
    this.starFight = true;
    this.#lane.start(getInstance('AdService').getIdleConfig());
    Message.send(MsgCMD.ONHOOK_PAUSE, false);
  }

  /** The hub has shown the way to the new checkpoint. */
  dataRefresh(): void {
    this.isChengeEvent = false;
    this.refreshData();
  }

  /** The lead is back from a cleared checkpoint. */
  challengeBack(): void {
    this.pauseGame();
    this.showProfitTip();
  }

  pauseGame(): void {
    this.starFight = false;
    this.#lane?.stop();
    Message.send(MsgCMD.ONHOOK_PAUSE, true);
  }

  /** The hub closes. */
  removeAll(): void {
    this.starFight = false;
    this.#lane?.stop();
    this.#lane = undefined;
  }

  /** The player's figure looks different now. */
  changePlayer(): void {
    this.#lane?.lead.dress();
  }
}
register('AdManager', AdManager);
