import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import type { Replies, Requests } from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { MaterilDataManager, SILENT } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import type { FightReport } from '../../battle/fightTypes.ts';
import { TaskDataMsg } from '../../common/conditions.ts';
import type { BuffStep } from '../shared/BuffStep.ts';
import type { TrialBoard } from '../shared/TrialBoard.ts';
import { LEFT, TrialRuns } from '../shared/TrialRuns.ts';
import { tip } from '../tips.ts';
import type { Progress } from './Progress.ts';

const FIGHT = 33368;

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

/** The runs of the infernal trial. */
export class Runs extends TrialRuns {
  readonly #trial: Trial;
  readonly #state = playerData(() => ({
    /** What the current run has brought. It is credited already. */
    fightAward: '',
    /** The player has left, but had no answer. */
    isExitOpen: false,
  }));

  constructor(trial: Trial) {
    super(FightCMD.LIANYUTRIAL);
    this.#trial = trial;
  }
  protected get buffs(): BuffStep {
    return getInstance('LianYuTrialBuffService');
  }
  protected getState(): void {
    this.#trial.getZeroMsg();
  }

  /** A fight that began yesterday doesn't count: the run is over. */
  protected report(report: FightReport, passId: number): void {
    if (TimeUtil.isSameDay(this.buffs.getBuffTime)) {
      const result = { ...report, passId, isQuit: 0, hpMsg: this.#hpMsg() };
      SocketControl.send(FIGHT, result, this.fightCall, this, this.fightError);
    } else {
      TipsControl.showById(tip.dayHasPassed);
      this.requestQuit();
    }
  }
  #hpMsg(): string {
    const { heroManager } = this.fightService;
    heroManager.refreshHpInfo();
    return heroManager.hpInfo1[0];
  }
  fightCall(reply: Replies[typeof FIGHT], { passId, winUserId }: Requests[typeof FIGHT]): void {
    const { progress, board } = this.#trial;
    const isWin = winUserId === getInstance('UserDataModel').user_id;
    MaterilDataManager.add(reply.award, USEIngotMsg.LIANYUTRIAL_ADD, SILENT);
    this.#state.fightAward = [this.#state.fightAward, reply.award].filter(Boolean).join('#');
    if (isWin) progress.won(passId);
    progress.counted(reply);
    board.setRank(reply.userRank || board.rank, progress.historyLevel);
    this.#tellProgress();
    this.counted(passId, !isWin || progress.getPassedBoo());
  }
  /** After a victory nobody knows whether the server has counted it, unless a login has told. */
  fightError(reason: string, { passId }: Pick<Requests[typeof FIGHT], 'passId'>): void {
    const { isRunOpen, levelToFight } = this.#trial.progress;
    TipsControl.show(reason, true);
    if (isRunOpen && this.goesOnAfter(passId, levelToFight)) return;
    if (this.fightService.isWin()) this.stopped();
    else this.quit();
  }

  /** The player wants to leave the run. It may be over by now. */
  leave(): void {
    if (this.#trial.progress.isRunOpen || this.fightService.isFighting) this.quit();
  }
  protected requestQuit(): void {
    SocketControl.send(FIGHT, { ...LEFT, hpMsg: this.#hpMsg() }, this.hasLeft, this, this.exitRefused);
  }
  /** The run may turn out to be over all the same. */
  override exitRefused(reason: string): void {
    this.#state.isExitOpen = true;
    super.exitRefused(reason);
  }
  /** The server has told how the player stands. */
  stateCame(): void {
    const { isExitOpen } = this.#state;
    this.#state.isExitOpen = false;
    if (isExitOpen && !this.#trial.progress.isRunOpen) this.hasLeft();
  }

  protected showResult(isLeft: boolean): void {
    const { progress, board } = this.#trial;
    progress.runOver();
    const { todayPassLevel, historyLevel: historyPassLevel } = progress;
    const isFinal = progress.getPassedBoo();
    const result: RunResult = { todayPassLevel, historyPassLevel, rankNumber: board.rank, isFinal, isLeft };
    const { fightAward } = this.#state;
    this.#state.fightAward = '';
    getInstance('FightControl').openWin(FightCMD.LIANYUTRIAL, fightAward, result);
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
