import { getInstance } from '../../core/registry.ts';
import { TipsControl } from '../../ui/TipsControl.ts';

const tip = { npc: 38, oneself: 58 } as const;

const byArena = (userId: number): void => getInstance('ArenaService').lookEmenyMsg(userId);

/**
 * Answers a tap on a head in a ranking or a contest. The id 0 stands for nobody, and ids below 0 for computer players.
 * `show` is for modes whose players the arena doesn't know.
 */
export function lookAtPlayer(userId: number | undefined, show = byArena): void {
  if (!userId) return;
  if (userId === getInstance('UserDataModel').user_id) TipsControl.showById(tip.oneself);
  else if (userId < 0) TipsControl.showById(tip.npc);
  else show(userId);
}
