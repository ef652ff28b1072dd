/**
 * How areas tell what tasks count. Where the client feeds an amount or a quality, the answer calls
 * `did(player, TaskDataMsg.FRIEND_SEND, 3)` with the same numbers. A level or a state is entered once, at the top of a
 * file: `measure(TaskDataMsg.TOWEER_LV, (player) => tower(player).floor)`.
 */
import { meaningOf, pairOf, TaskDataMsg } from '../../../src/game/common/conditions.ts';
import type { Player } from '../../area.ts';

export { TaskDataMsg };

/** Deeds that targets of activities count, and for which tasks have no condition. */
export const otherDeed = { towerChallenge: 1001, dispatchRefresh: 1002 } as const;

/** Counts by condition; for qualities by "condition:quality". */
export type Deeds = Record<string, number>;

export interface Counted {
  taskCondition: number;
  conditionNum: string;
}

type Measure = (player: Player, parameter: number) => number;

const tallies: ((player: Player) => Deeds)[] = [];
const listeners: ((player: Player, condition: number) => void)[] = [];
const measures = new Map<number, Measure>();

const isQuality = (condition: number): boolean => meaningOf(condition) === 'quality';
const deedKey = (condition: number, quality: number): string =>
  isQuality(condition) ? `${condition}:${quality}` : String(condition);

/** Whether the tasks of a condition count deeds, and don't ask about a state. */
export const isDeed = (condition: number): boolean => isQuality(condition) || meaningOf(condition) === 'amount';

/** The player has done something: `num` times, or once with a thing of the quality `num`. */
export function did(player: Player, condition: number, num = 1): void {
  if (!isDeed(condition)) throw new Error(`The condition ${condition} is a state: enter it with measure()`);
  const key = deedKey(condition, num);
  for (const deedsOf of tallies) {
    const deeds = deedsOf(player);
    deeds[key] = (deeds[key] ?? 0) + (isQuality(condition) ? 1 : num);
  }
  for (const listener of listeners) listener(player, condition);
}

/** Calls `listener` when a deed has been counted. */
export function onDeed(listener: (player: Player, condition: number) => void): void {
  listeners.push(listener);
}

/** How far a player is in a level or a state. `parameter` is the task's level, quality or number of stars. */
export function measure(condition: number, read: Measure): void {
  if (measures.has(condition)) throw new Error(`Two areas measure the condition ${condition}`);
  measures.set(condition, read);
}

/**
 * For a list of tasks: from now on every deed is counted in this part of the state, which says when counting begins
 * anew. Gives the way to a task's progress: `const progressOf = tally(daily('guildDeeds', () => ({})))`.
 */
export function tally(deedsOf: (player: Player) => Deeds): (player: Player, task: Counted) => number {
  tallies.push(deedsOf);
  return (player, { taskCondition, conditionNum }) => {
    const [parameter] = pairOf(conditionNum);
    if (!isDeed(taskCondition)) return measures.get(taskCondition)?.(player, parameter) ?? 0;
    return deedsOf(player)[deedKey(taskCondition, parameter)] ?? 0;
  };
}
