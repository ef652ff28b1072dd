/**
 * What the daily assistant can do. An area offers its affairs in its `start.ts`; only those are listed:
 *
 *     offerAffair(affairType.love, { steps: () => Number(love().giveRed()), step: () => love().giveAndGetLove(false) });
 *
 * Its shops are those that have an `assistant` number in `offerShop`.
 */
import type { LateState } from '../../common/Told.ts';

/** `type` of `maidTaskConfig`. */
export const affairType = {
  love: 1,
  treasureDungeon: 2,
  championshipLike: 3,
  arenaLike: 4,
  postLike: 5,
  secretRealm: 6,
  shura: 7,
  mountDraw: 9,
  talismanDraw: 10,
  relicDraw: 11,
  childDraw: 12,
  guildAffairs: 13,
  guildHall: 14,
  quickIdle: 15,
  towerSweep: 16,
  dailyDungeon: 17,
} as const;

/** How the player wants an affair done. */
export interface Choice {
  /** The number of the chosen option; 1 for an affair without options. */
  option: number;
  /** All chosen ones, where several can be. */
  options: readonly number[];
  /** Of the option's row; it may hold parameters. */
  taskOn: string;
}

export interface Affair {
  /** False while the player can't do it at all, without a guild or a cleared level: then it isn't listed. */
  isOffered?(): boolean;
  /** What `steps` needs. It is asked for when it is the affair's turn. While nobody knows it, nothing is done. */
  told?(): LateState;
  /** How many are left to do, the free ones first. */
  steps(choice: Choice): number;
  /** What each of them costs that isn't free. A run pays only what the player has seen when he began it. */
  prices?(choice: Choice): string[];
  /**
   * Sends the requests of one step, without a word to the player; a reply may send the next. The last reply raises
   * `MAID_TRANS_JKOK`. When the connection falls idle without that event, the affair ends there.
   */
  step(choice: Choice): void;
}

const affairs = new Map<number, Affair>();

export function offerAffair(type: number, affair: Affair): void {
  if (affairs.has(type)) throw new Error(`Two areas offer the affair ${type}`);
  affairs.set(type, affair);
}

export const affairOf = (type: number): Affair | undefined => affairs.get(type);
