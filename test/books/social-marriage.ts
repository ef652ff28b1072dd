/*
 * Reports the partner's user id, or 0 when there is no marriage model, and copies the couple
 * dungeon's four values.
 */
import { getInstance } from '../../src/core/registry.ts';
import type { ClientBooks } from '../support/books.ts';

export const books: ClientBooks = {
  partner: () => getInstance('MarriageService').getModel()?.userId ?? 0,
  coupleDungeon() {
    const { freeCount, buyCount, consumeCount, customsPass } = getInstance('MarriageEctypeService');
    return { freeCount, buyCount, consumeCount, customsPass };
  },
};
