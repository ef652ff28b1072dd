import { getInstance } from '../../src/core/registry.ts';
import type { ClientBooks } from '../support/books.ts';

export const books: ClientBooks = {
  talismans: () =>
    Object.fromEntries(
      getInstance('TalismanService').talismanArr.map((it) => [
        it.talisman_id,
        [it.talisman_lv, it.talisman_star, it.talisman_talent_lv],
      ]),
    ),
};
