/*
 * Passes on the plan's changeNum and the player's drawn boxes as the two services give them.
 */
import { getInstance } from '../../src/core/registry.ts';
import type { ClientBooks } from '../support/books.ts';

export const books: ClientBooks = {
  guildAttacks: () => getInstance('GuildBattleService').getPlanInfo().changeNum,
  guildChest: () => getInstance('GuildBattleBoxes').getMyDrawBox(),
};
