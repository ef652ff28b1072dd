import { playerData } from '../../../core/playerData.ts';
import { getInstance } from '../../../core/registry.ts';
import { acrossLogins } from '../../../engine/background.ts';
import { timer } from '../../../engine/timer.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import type { FightService } from '../../battle/FightService.ts';
import type { FightReport } from '../../battle/fightTypes.ts';
import { forgetExit } from '../../common/fightExit.ts';
import type { BuffStep } from './BuffStep.ts';

/** Ms after a quit in which the end of the fight that was left isn't reported. */
const EXIT_MS = 1000;
/** The fields of a fight's report that mean that the player quits the run. */
export const LEFT = { randomSeed: 0, fightMap: '1', winUserId: 1, passId: 1, isQuit: 1 } as const;

/**
 * The runs of a purgatory trial, from the end of one fight to the next, and to the result, which shows once. A trial
 * extends it with its requests. Their replies go to `counted` and `hasLeft`, the refusal of a quit to `exitRefused`.
 */
export abstract class TrialRuns {
  readonly #fightType: number;
  readonly #state = playerData(() => ({
    /** Whether there is a run whose result hasn't been shown, and whether the player wants to leave it. */
    run: 'none' as 'none' | 'going' | 'leaving',
    isInExit: false,
  }));

  constructor(fightType: number) {
    this.#fightType = fightType;
  }

  protected abstract get buffs(): BuffStep;
  protected abstract report(report: FightReport, level: number): void;
  protected abstract requestQuit(): void;
  /** Asks the server for the trial's state. */
  protected abstract getState(): void;
  /** With `isLeft`, the run doesn't count as a victory, even if the last fight was won. */
  protected abstract showResult(isLeft: boolean): void;

  protected get fightService(): FightService {
    return getInstance('FightControl').getFightService(this.#fightType);
  }
  protected get isOver(): boolean {
    return this.#state.run === 'none';
  }

  /** Called when the server has sent the next fight. */
  begun(): void {
    if (this.isOver) forgetExit();
    this.#state.run = 'going';
  }
  /** Called when a fight has ended. */
  fight(report: FightReport, level: number): void {
    if (!this.#state.isInExit) this.report(report, level);
  }

  /** The server has counted a fight. The run goes on by itself, unless it was lost or the player has left meanwhile. */
  protected counted(level: number, isLost: boolean): void {
    const { run } = this.#state;
    // The reply came after the run's result has shown, and may be older than the state that is known.
    if (run === 'none') this.getState();
    else if (isLost) this.end();
    // If the player is leaving, the reply to that request ends the run.
    else if (run === 'going') this.goOn(level);
  }
  /** After a failed report: true if a new login has told that the victory was counted. The run then goes on. */
  protected goesOnAfter(level: number, next: number): boolean {
    const isCounted = this.fightService.isWin() && next > level;
    if (isCounted) this.counted(level, false);
    return isCounted;
  }
  protected goOn(_level: number): void {
    acrossLogins(() => this.buffs.getBuffAndFightMsg(true));
  }
  /** Called if no fight follows, though the last one was won. The state tells whether the run can go on later. */
  stopped(): void {
    this.end();
    this.getState();
  }

  /** Leaves the run. Its result shows once the server has answered. */
  quit(): void {
    this.startExit();
    this.requestQuit();
  }
  protected startExit(): void {
    Object.assign(this.#state, { run: 'leaving', isInExit: true });
    timer.once(EXIT_MS, this, this.#exitIsOver);
  }
  #exitIsOver(): void {
    this.#state.isInExit = false;
  }
  protected hasLeft(): void {
    // A late reply to a report may have shown the result already. To end the fight now would close it.
    if (this.isOver) return;
    this.fightService.quit();
    this.end(true);
  }
  /** The request to leave has failed. A fight that still runs goes on. */
  exitRefused(reason: string): void {
    if (this.isOver) return;
    TipsControl.show(reason, true);
    Object.assign(this.#state, { run: 'going', isInExit: false });
    this.buffs.leaveField();
    this.getState();
  }

  protected end(isLeft = false): void {
    if (this.isOver) return;
    this.runOver();
    this.showResult(isLeft);
  }
  protected runOver(): void {
    this.#state.run = 'none';
    this.buffs.runEnded();
  }
}
