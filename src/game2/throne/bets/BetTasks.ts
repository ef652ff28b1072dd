import { fromTables } from '../../../core/fromTables.ts';
import { idsIn, ParseData1 } from '../../../core/parse.ts';
import { playerData } from '../../../core/playerData.ts';
import { Table } from '../../../core/Table.ts';
import type { Claim } from '../../../game/common/claimRow.ts';
import { type ClaimState, claimState } from '../../../game/common/claimState.ts';
import type { MapIntInfo } from '../../../schema/types.ts';

/** A task such as betting five times. */
export interface BetTask {
  id: number;
  title: string;
  /** What the task counts, and how often that has to happen. */
  key: number;
  need: number;
  award: string;
}

/** The tasks of a contest that keeps them in the general `taskConfig`, under a type of its own. */
export const tasksOfType = fromTables((type: number): readonly BetTask[] =>
  Table.findArrByObj('taskConfig', { type }).map(({ id, name, taskCondition, conditionNum, award }) => ({
    id,
    title: name,
    key: taskCondition,
    need: ParseData1(conditionNum, ':')[1] ?? Infinity,
    award,
  })),
);

/** How far a contest's betting tasks are, and which were claimed. */
export class BetTasks {
  readonly #tasks: () => readonly BetTask[];
  readonly #state = playerData(() => ({ counts: {} as Record<string, number>, claimed: [] as readonly number[] }));

  constructor(tasks: () => readonly BetTask[]) {
    this.#tasks = tasks;
  }

  /** Takes the counts and the claimed tasks in the form in which replies and pushes carry them. */
  store({ taskPlan, taskAwardRecord }: { taskPlan: readonly MapIntInfo[]; taskAwardRecord: string }): void {
    this.#state.counts = Object.fromEntries(taskPlan.map(({ key, value }) => [key, value]));
    this.storeClaimed(taskAwardRecord);
  }
  storeClaimed(taskAwardRecord: string): void {
    this.#state.claimed = idsIn(taskAwardRecord);
  }
  /** For a reply that doesn't list all claimed tasks. */
  addClaimed(id: number): void {
    this.#state.claimed = [...this.#state.claimed, id];
  }
  /** Adds what the player has done since the server last told the counts. */
  count(key: number, by = 1): void {
    this.#state.counts[key] = this.countOf(key) + by;
  }
  countOf(key: number): number {
    return this.#state.counts[key] ?? 0;
  }

  /** How many awards were claimed. */
  get claimed(): number {
    return this.#state.claimed.length;
  }

  stateOf({ id, key, need }: BetTask): ClaimState {
    return claimState(this.countOf(key) >= need, this.#state.claimed.includes(id));
  }
  get hasClaimable(): boolean {
    return this.#tasks().some((task) => this.stateOf(task) === 'claimable');
  }

  /** The rows of a page of `BetAwards`. `go` leads to where a task can be done. */
  claims(claim: (task: BetTask) => void, go?: (task: BetTask) => (() => void) | undefined): Claim[] {
    return this.#tasks().map((task) => ({
      title: task.title,
      award: task.award,
      ...(task.need < Infinity && { progress: [this.countOf(task.key), task.need] as const }),
      state: this.stateOf(task),
      claim: () => claim(task),
      go: go?.(task),
    }));
  }
}
