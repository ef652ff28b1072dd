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
  /** The numbers of all chosen options, for affairs that allow several. */
  options: readonly number[];
  /** The `taskOn` of the option's row, which may hold parameters. */
  taskOn: string;
}

export interface Affair {
  /** False while the player can't do the affair at all, as without a guild. Then it isn't listed. */
  isOffered?(): boolean;
  /** The state that `steps` needs. It is fetched when the affair's turn comes. While it is unknown, nothing is done. */
  told?(): LateState;
  /** How many steps are left to do, the free ones first. */
  steps(choice: Choice): number;
  /** The cost of each step that isn't free. A run pays only the costs that the player has seen when he began it. */
  prices?(choice: Choice): string[];
  /**
   * Sends the requests of one step, without telling the player. A reply may send the next request, and the last reply
   * sends `MAID_TRANS_JKOK`. If the connection falls idle without that event, the affair ends there.
   */
  step(choice: Choice): void;
}

const affairs = new Map<number, Affair>();

export function offerAffair(type: number, affair: Affair): void {
  if (affairs.has(type)) throw new Error(`Two areas offer the affair ${type}`);
  affairs.set(type, affair);
}

export const affairOf = (type: number): Affair | undefined => affairs.get(type);
