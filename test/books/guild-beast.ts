/*
 * Lists id, level and exp of the guild's beasts, or an empty array while the player has no
 * association.
 */
import { getInstance } from '../../src/core/registry.ts';
import type { ClientBooks } from '../support/books.ts';

export const books: ClientBooks = {
  guildBeasts: () =>
    getInstance('UserDataModel').association
      ? getInstance('GuildDogzService').dogzsInfo.map(({ bossId, bossLv, bossExp }) => [bossId, bossLv, bossExp])
      : [],
};
