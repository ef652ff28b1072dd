/*
 * Maps the id of each bought gift pack to its bought value, leaving out packs where that is falsy.
 */
import { getInstance2 } from '../../src/core/registry.ts';
import { Table } from '../../src/core/Table.ts';
import type { ClientBooks } from '../support/books.ts';

export const books: ClientBooks = {
  materialGifts() {
    const gifts = getInstance2('MaterialGiftService');
    // The set makes each group be asked for once, even if several tabs share it.
    const groups = new Set(Table.getAll('materialTabConfig').map(({ awardGroup }) => awardGroup));
    const packs = [...groups].flatMap((group) => gifts.getAwardArrByAwardGroup(group));
    return Object.fromEntries(packs.filter(({ bought }) => bought).map(({ id, bought }) => [id, bought]));
  },
};
