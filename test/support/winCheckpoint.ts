import { getInstance } from '../../src/core/registry.ts';
import { FightCMD } from '../../src/game/battle/FightCMD.ts';
import type { Game } from './Game.ts';

const LONG = 600_000;

/** The player fights the next checkpoint, skips to the end, and stands before the result. */
export async function winCheckpoint(game: Game): Promise<void> {
  const fight = getInstance('FightControl').getFightService(FightCMD.ADVENTURE);
  getInstance('AdManager').challngeEvent();
  await game.until(() => getInstance('FightControl').view?.isOpened, 'No battle screen opens', LONG);
  fight.jumpOver();
  await game.until(() => !fight.isFighting, 'The fight never ends', LONG);
  await game.settle();
}
