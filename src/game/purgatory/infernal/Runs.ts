import { isSameDay } from '../../../core/calendar.ts';
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { timer } from '../../../engine/timer.ts';
import type { Replies, Requests } from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import type { FightReport } from '../../battle/fightTypes.ts';
import { TaskDataMsg } from '../../common/conditions.ts';
import type { TrialBoard } from '../shared/TrialBoard.ts';
import { tip } from '../tips.ts';
import type { Progress } from './Progress.ts';

const FIGHT = 33368;
/** For so long after a quit, the end of the fight that was left isn't reported. */
const EXIT_MS = 1000;
const LEFT = { randomSeed: 0, fightMap: '1', winUserId: 1, passId: 1, isQuit: 1 } as const;

/** How a run has ended, for its pop-up. */
export interface RunResult {
  todayPassLevel: number;
  historyPassLevel: number;
  /** 0: not ranked. */
  rankNumber: number;
  /** No level is left. */
  isFinal: boolean;
  /** The player has left, or was too late: whatever the last fight was, this is no victory. */
  isLeft: boolean;
}

interface Trial {
  progress: Progress;
  board: TrialBoard;
  /** Asks for the state anew. */
  getZeroMsg(): void;
}

const buffs = () => getInstance('LianYuTrialBuffService');
const fights = () => getInstance('FightControl');
const fightService = () => fights().getFightService(FightCMD.LIANYUTRIAL);

/** The runs of the infernal trial, from the end of one fight to the next, and to the result. */
export class Runs {
  readonly #trial: Trial;
  readonly #state = playerData(() => ({
    /** What the current run has brought. It is credited already. */
    fightAward: '',
    /** There is a run whose result hasn't been shown. */
    isGoing: false,
    isInExit: false,
    /** The player has left while the report of a fight was on its way. */
    isLeaving: false,
    /** The player has left, but had no answer. */
    isExitOpen: false,
  }));

  constructor(trial: Trial) {
    this.#trial = trial;
  }

  /** The server has handed over a fight. */
  begun(): void {
    this.#state.isGoing = true;
  }

  /** Reports the fight of a level. One that began yesterday doesn't count: the run is over. */
  fight(report: FightReport, passId: number): void {
    if (this.#state.isInExit) return;
    if (isSameDay(buffs().getBuffTime, TimeUtil.now())) {
      const result = { ...report, passId, isQuit: 0, hpMsg: this.#hpMsg() };
      SocketControl.send(FIGHT, result, this.fightCall, this, this.fightError);
    } else {
      TipsControl.showById(tip.dayHasPassed);
      this.#sendQuit();
    }
  }
  #hpMsg(): string {
    const { heroManager } = fightService();
    heroManager.refreshHpInfo();
    return heroManager.hpInfo1[0];
  }

  fightCall(reply: Replies[typeof FIGHT], { passId, winUserId }: Requests[typeof FIGHT]): void {
    const { progress, board } = this.#trial;
    const isWin = winUserId === getInstance('UserDataModel').user_id;
    MaterilDataManager.add(reply.award, USEIngotMsg.LIANYUTRIAL_ADD, -1);
    this.#state.fightAward = [this.#state.fightAward, reply.award].filter(Boolean).join('#');
    if (isWin) progress.won(passId);
    progress.counted(reply);
    board.setRank(reply.userRank || board.rank, progress.historyLevel);
    this.#tellProgress();
    const { isGoing, isLeaving } = this.#state;
    // An overdue reply finds the player with his result. He goes on when he likes.
    if (!isGoing) return;
    if (!isWin || progress.getPassedBoo()) this.#end();
    else if (isLeaving) this.quit();
    else buffs().getBuffAndFightMsg(true);
  }
  /** After a victory nobody knows whether the server has counted it, so the state is asked for. */
  fightError(reason: string): void {
    TipsControl.show(reason, true);
    this.#state.isInExit = false;
    if (fightService().isWin()) {
      this.#end();
      this.#trial.getZeroMsg();
    } else this.quit();
  }

  /** The player wants to leave the run. It may be over by now. */
  leave(): void {
    if (this.#trial.progress.isRunOpen || fightService().isFighting) this.quit();
  }
  quit(): void {
    this.#state.isLeaving = SocketControl.isWaiting(FIGHT);
    this.#state.isInExit = true;
    timer.once(EXIT_MS, this, this.#exitIsOver);
    this.#sendQuit();
  }
  #exitIsOver(): void {
    this.#state.isInExit = false;
  }
  #sendQuit(): void {
    SocketControl.send(FIGHT, { ...LEFT, hpMsg: this.#hpMsg() }, this.fightExit, this, this.#exitRefused);
  }
  fightExit(): void {
    // Its result shows already.
    if (!this.#state.isGoing) return;
    fightService().quit();
    this.#end(true);
  }
  /** A fight that is still going on goes on, unless the run turns out to be over. */
  #exitRefused(reason: string): void {
    TipsControl.show(reason, true);
    Object.assign(this.#state, { isInExit: false, isExitOpen: true });
    buffs().leaveField();
    this.#trial.getZeroMsg();
  }

  /** The server has told how the player stands. */
  stateCame(): void {
    const { isExitOpen } = this.#state;
    this.#state.isExitOpen = false;
    if (isExitOpen && !this.#trial.progress.isRunOpen) this.fightExit();
  }

  /** Shows the result, once. */
  #end(isLeft = false): void {
    if (!this.#state.isGoing) return;
    const { progress, board } = this.#trial;
    progress.runOver();
    buffs().runEnded();
    const { todayPassLevel, historyLevel: historyPassLevel } = progress;
    const isFinal = progress.getPassedBoo();
    const result: RunResult = { todayPassLevel, historyPassLevel, rankNumber: board.rank, isFinal, isLeft };
    const { fightAward } = this.#state;
    Object.assign(this.#state, { fightAward: '', isGoing: false, isLeaving: false });
    fights().openWin(FightCMD.LIANYUTRIAL, fightAward, result);
    Message.send(MsgCMD.LIANYUTRIAL_REFRESH_VIEW);
  }
  #tellProgress(): void {
    const { historyLevel } = this.#trial.progress;
    getInstance('TaskDataManger').isSucceed(TaskDataMsg.YUJIEPASS, historyLevel);
    getInstance('LeadRealmService').setTaskSpeed(TaskDataMsg.YUJIEPASS, historyLevel);
    getInstance('LimitShopInfernalService').setSpeedNum(historyLevel);
    Message.send(MsgCMD.LIANYUTRIAL_REFRESH_VIEW);
  }
}
