import { getInstance } from '../../core/registry.ts';
import { TipsControl } from '../../ui/TipsControl.ts';

const tip = { npc: 38, oneself: 58 } as const;

/** A tap on a head in a ranking or a contest. Nobody has the id 0, and players of the computer are below it. */
export function lookAtPlayer(userId: number | undefined): void {
  if (!userId) return;
  if (userId === getInstance('UserDataModel').user_id) TipsControl.showById(tip.oneself);
  else if (userId < 0) TipsControl.showById(tip.npc);
  else getInstance('ArenaService').lookEmenyMsg(userId);
}
