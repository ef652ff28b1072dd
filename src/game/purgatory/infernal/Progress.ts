import { playerData } from '../../../core/playerData.ts';
import { numberSetting } from '../../../core/settings.ts';
import type { Replies } from '../../../schema/types.ts';
import { type ClaimState, claimState } from '../../common/claimState.ts';
import {
  ALL_PASSED,
  firstClearLevels,
  gatheredAward,
  type LianYuTrialLevelInfo,
  levelAfter,
  levelsIn,
  slotCount,
} from './levels.ts';

/** How far the player has come in the infernal trial, and which awards that has brought him. */
export class Progress {
  readonly #state = playerData(() => ({
    /** The first level of a new run, or the next one of the current run; -1 if no level is left. */
    nowLevel: 1,
    /** The level with which this week's runs begin. */
    startLevel: 1,
    /** The level at which the current run is; 0 if there is no run. */
    recordNowLevel: 0,
    /** The highest level that was ever passed. */
    historyLevel: 0,
    /** The highest level passed this week. Once a run is over, levels below `startLevel` count as passed, too. */
    todayPassLevel: 0,
    /** How many levels have brought a pass award this week. */
    openPassNum: 0,
    /** The levels whose first-clear award is claimed, and those that were ever passed. */
    claimed: new Set<number>(),
    passed: new Set<number>(),
  }));

  get startLevel(): number {
    return this.#state.startLevel;
  }
  get historyLevel(): number {
    return this.#state.historyLevel;
  }
  get todayPassLevel(): number {
    return this.#state.todayPassLevel;
  }
  get openPassNum(): number {
    return this.#state.openPassNum;
  }
  get isRunOpen(): boolean {
    return this.#state.recordNowLevel > 0;
  }
  get levelToFight(): number {
    return this.#state.recordNowLevel || this.#state.nowLevel;
  }
  /** Whether no level is left this week. */
  getPassedBoo(): boolean {
    return this.#state.nowLevel === ALL_PASSED;
  }
  hasFreeSlots(): boolean {
    return this.#state.openPassNum < slotCount();
  }

  /** Takes the server's state. Fields that are 0 or "" haven't changed, except `nowPass`: there, 0 means no run. */
  take(push: Replies[1000272]): void {
    const state = this.#state;
    state.nowLevel = push.startPass || state.nowLevel;
    state.startLevel = push.startPass || state.startLevel;
    state.openPassNum = push.openPassNum || state.openPassNum;
    state.recordNowLevel = push.nowPass;
    state.todayPassLevel = push.openPassDayNum || state.todayPassLevel;
    for (const level of levelsIn(push.firstOpenPassAward)) state.claimed.add(level);
    this.#addPassed(push.firstOpenPass);
  }
  #addPassed(levels: string): void {
    for (const level of levelsIn(levels)) this.#state.passed.add(level);
    this.#state.historyLevel = Math.max(this.#state.historyLevel, ...this.#state.passed);
  }

  /** Levels and pass awards begin anew with each week. */
  renewWeek(): void {
    const start = Math.max(this.#state.historyLevel - numberSetting('infernal_level_begin_num'), 1);
    const levels = { nowLevel: start, startLevel: start, recordNowLevel: 0 };
    Object.assign(this.#state, { ...levels, todayPassLevel: 0, openPassNum: 0 });
  }

  // ---- a run

  /** The server has handed over the fight of a level. */
  fighting(level: number): void {
    this.#state.recordNowLevel = level;
  }
  won(level: number): void {
    const state = this.#state;
    state.nowLevel = levelAfter(level);
    if (this.getPassedBoo()) state.startLevel = ALL_PASSED;
    state.recordNowLevel = Math.max(state.nowLevel, 0);
    state.todayPassLevel = Math.max(state.todayPassLevel, level);
    state.passed.add(level);
  }
  /** Takes the server's reply to a fight, whether won or lost. */
  counted({ openPassNum, historyPass, firstOpenPass }: Replies[33368]): void {
    this.#state.openPassNum = openPassNum || this.#state.openPassNum;
    this.#addPassed(firstOpenPass);
    this.#state.historyLevel = Math.max(this.#state.historyLevel, historyPass);
  }
  runOver(): void {
    const state = this.#state;
    state.recordNowLevel = 0;
    state.nowLevel = state.startLevel;
    state.todayPassLevel = Math.max(state.todayPassLevel, state.nowLevel - 1);
  }

  // ---- awards

  /** All pass awards of this week so far. */
  getViewBuildAward(): string {
    const { openPassNum, startLevel, nowLevel, todayPassLevel } = this.#state;
    return gatheredAward({ openPassNum, startLevel, topLevel: Math.max(nowLevel - 1, todayPassLevel) });
  }
  firstClearState({ id }: LianYuTrialLevelInfo): ClaimState {
    return claimState(this.#state.passed.has(id), this.#state.claimed.has(id));
  }
  claimed(level: number): void {
    this.#state.claimed.add(level);
  }
  getFirstAwardRed(): boolean {
    return firstClearLevels().some((row) => this.firstClearState(row) === 'claimable');
  }
  /** The first-clear award of the highest level ever passed, or else the next one above it. */
  getViewMyRankAward1(): { award: string; level: number } {
    const row = firstClearLevels().find(({ id }) => id >= this.#state.historyLevel);
    return { award: row?.firstAward ?? '', level: row?.id ?? 1 };
  }
}
