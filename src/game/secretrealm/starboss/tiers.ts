import { ParseData } from '../../../core/parse.ts';
import type { Replies } from '../../../schema/types.ts';

export type StarState = Required<Omit<Replies[33380], 'activityId'>>;
/** What a run begins with, until the server tells. */
export const newRun: StarState = { tier: 0, challengeNum: 0, buyCount: 0, npcHpMap: [], userRank: 0 };

/** What an NPC of the player's tier has left; undefined for one who hasn't been hit. */
export function remainingHp(state: Pick<StarState, 'tier' | 'npcHpMap'> | null, npcId: number): number | undefined {
  const team = state?.npcHpMap.findLast(({ key }) => Number(key) === state.tier);
  return ParseData(team?.value).find(([id]) => id === npcId)?.[2];
}
