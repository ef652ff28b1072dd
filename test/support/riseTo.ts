import { getInstance } from '../../src/core/registry.ts';
import { MaterilDataManager } from '../../src/game/bag/gains/MaterilDataManager.ts';
import { grant } from '../../standin/area.ts';
import { experienceFor } from '../../standin/areas/player/levels.ts';
import type { Game } from './Game.ts';

/** The player gains the experience that he lacks for a level. */
export async function riseTo(game: Game, level: number): Promise<void> {
  const exp = experienceFor(level) - getInstance('UserDataModel').userExp;
  MaterilDataManager.add(grant(game.player, `1:2:${exp}`), 0, -1);
  await game.settle();
}
