/*
 * Hands out a few idle and clearance figures, each read from its service at the moment the entry
 * is called.
 */
import { getInstance } from '../../src/core/registry.ts';
import type { ClientBooks } from '../support/books.ts';

export const books: ClientBooks = {
  checkpoint: () => getInstance('AdService').level,
  quickIdles: () => ({ free: getInstance('AdService').freeNum, paid: getInstance('AdService').costNum }),
  clearance: () => getInstance('AdClearanceService').receiveId,
};
