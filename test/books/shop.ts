/*
 * Lists what was bought of the store rows with the limit kind ever. Rows with nothing bought are
 * left out.
 */
import { getInstance } from '../../src/core/registry.ts';
import { Table } from '../../src/core/Table.ts';
import { limitKind } from '../../src/game/shop/hub/shops.ts';
import type { ClientBooks } from '../support/books.ts';

export const books: ClientBooks = {
  'item store, for good': () =>
    Table.findArrByObj('propStoreConfig', { limitationType: limitKind.ever })
      .map(({ id }) => ({ id, num: getInstance('PropStoreService').boughtOf(id) }))
      .filter(({ num }) => num > 0),
};
