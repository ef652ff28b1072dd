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
  /** The player's rank; 0 for none. */
  rankNumber: number;
  /** Whether no level is left. */
  isFinal: boolean;
  /** Whether the player has left or was too late. Then the pop-up shows no victory, even if the last fight was won. */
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
    /** The awards of the current run, for its result. They are credited already. */
    fightAward: '',
    /** The player wanted to leave, but the request has failed. */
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

  /** Reports a fight. If it began yesterday, it doesn't count, and the run is over. */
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
  /** The report has failed. Only a new login can tell whether the server has counted a victory. */
  fightError(reason: string, { passId }: Pick<Requests[typeof FIGHT], 'passId'>): void {
    const { isRunOpen, levelToFight } = this.#trial.progress;
    TipsControl.show(reason, true);
    if (isRunOpen && this.goesOnAfter(passId, levelToFight)) return;
    if (this.fightService.isWin()) this.stopped();
    else this.quit();
  }

  /** The player wants to leave the run, which may be over by now. */
  leave(): void {
    if (this.#trial.progress.isRunOpen || this.fightService.isFighting) this.quit();
  }
  protected requestQuit(): void {
    SocketControl.send(FIGHT, { ...LEFT, hpMsg: this.#hpMsg() }, this.hasLeft, this, this.exitRefused);
  }
  /** The request to leave has failed. The state, which is asked for now, tells whether the run is over all the same. */
  override exitRefused(reason: string): void {
    this.#state.isExitOpen = true;
    super.exitRefused(reason);
  }
  /** Called when the server's state has come. */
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
