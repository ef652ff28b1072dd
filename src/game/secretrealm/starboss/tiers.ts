import { ParseData } from '../../../core/parse.ts';
import type { Replies } from '../../../schema/types.ts';

export type StarState = Required<Omit<Replies[33380], 'activityId'>>;
/** The state with which a run begins, until the server tells another. */
export const newRun: StarState = { tier: 0, challengeNum: 0, buyCount: 0, npcHpMap: [], userRank: 0 };

type Worn = Pick<StarState, 'tier' | 'npcHpMap'>;

/** The health of the player's tier, as [npcId, position, hp]; empty as long as no NPC was hit. */
const wornTeam = ({ tier, npcHpMap }: Worn): number[][] =>
  npcHpMap.flatMap(({ key, value }) => (Number(key) === tier ? ParseData(value) : []));

export interface Keeper {
  id: number;
  position: number;
  /** Undefined for an NPC who hasn't been hit. */
  hp: number | undefined;
}
/** A tier's team, from its "npcId:position" pairs. The same NPC may stand in it twice. */
export function keepersOf(npc: string | undefined, state: Worn | null): Keeper[] {
  const worn = state ? wornTeam(state) : [];
  return ParseData(npc).map(([id = 0, position = 0], i, team) => {
    const twinsBefore = team.slice(0, i).filter((it) => it[0] === id).length;
    return { id, position, hp: worn.filter((it) => it[0] === id)[twinsBefore]?.[2] };
  });
}

/** How much of its `total` health the team has left, in whole percent. It is 0 only when all have fallen. */
export function percentLeft(total: number, state: Worn | null): number {
  const worn = state ? wornTeam(state) : [];
  const left = worn.length ? worn.reduce((sum, [, , hp = 0]) => sum + hp, 0) : total;
  return total ? Math.ceil((left * 100) / total) : 100;
}
