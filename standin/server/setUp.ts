/** The player with whom a test or a tour begins. */
import { experienceFor } from '../areas/player/levels.ts';
import { role } from '../areas/player/role.ts';
import { BEGINNER_SERVER, VETERAN_SERVER } from '../servers.ts';
import { grant, held, pay } from './items.ts';
import type { Player } from './players.ts';
import { elementsOf } from './things.ts';
import type { World } from './world.ts';

export interface SetUp {
  /** For the veteran everything is open; the beginner has just been made, on a server's first day. */
  as?: 'veteran' | 'beginner';
  /** The guide leads the beginner through his first checkpoints, as it does outside tests. */
  guided?: boolean;
  /** Notices, offers and new levels pop up by themselves, as they do outside tests. So they do where he is guided. */
  greeted?: boolean;
  level?: number;
  /** Exactly so many of these things, written as an award: "1:1:500#2:5:0". All else stays as it is. */
  has?: string;
  /** Changes any area's state before the login. */
  prepare?(player: Player): void;
}

/** The login service proposes this player's server from now on. */
export function setUp(world: World, who: SetUp): Player {
  const { as = 'veteran', guided = false, greeted = guided, level, has = '', prepare } = who;
  world.proposedServer = as === 'veteran' ? VETERAN_SERVER : BEGINNER_SERVER;
  world.hasGuide = guided;
  world.isQuiet = !greeted;
  const player = world.players.on(world.proposedServer);
  if (level) Object.assign(role(player), { userLv: level, userExp: experienceFor(level) });
  player.begin();
  for (const { id, type, num } of elementsOf(has)) {
    const lacking = num - held(player, id, type);
    if (lacking) (lacking > 0 ? grant : pay)(player, `${id}:${type}:${Math.abs(lacking)}`);
  }
  prepare?.(player);
  return player;
}
