/*
 * Lists the ids of handbook rows, not of heroes, choosing the rows whose heroId passes isReceice.
 */
import { getInstance } from '../../src/core/registry.ts';
import { Table } from '../../src/core/Table.ts';
import type { ClientBooks } from '../support/books.ts';

export const books: ClientBooks = {
  claimedStories: () =>
    Table.getAll('handbookConfig')
      .filter(({ heroId }) => getInstance('AtlasService').isReceice(heroId))
      .map(({ id }) => id),
};
