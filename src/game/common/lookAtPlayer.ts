import { getInstance } from '../../core/registry.ts';
import { TipsControl } from '../../ui/TipsControl.ts';

const tip = { npc: 38, oneself: 58 } as const;

const byArena = (userId: number): void => getInstance('ArenaService').lookEmenyMsg(userId);

/**
 * A tap on a head in a ranking or a contest. Nobody has the id 0, and players of the computer are below it. `show` is for
 * modes whose players the arena doesn't know.
 */
export function lookAtPlayer(userId: number | undefined, show = byArena): void {
  if (!userId) return;
  if (userId === getInstance('UserDataModel').user_id) TipsControl.showById(tip.oneself);
  else if (userId < 0) TipsControl.showById(tip.npc);
  else show(userId);
}
