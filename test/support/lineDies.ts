import { LoginAgain } from '../../src/login/LoginAgain.ts';
import type { Game } from './Game.ts';

/** Ends the line after a request was lost. A push comes first, so the client gives up the request before the line. */
export async function lineDies(game: Game): Promise<void> {
  await game.passTime(3000);
  game.player.push(600603, { list: [] });
  await game.passTime(100);
  game.network.isSilent = true;
  await game.until(() => LoginAgain.isAdd, 'Nobody notices it', 100_000);
}
