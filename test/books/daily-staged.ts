/*
 * Gives three trial figures in a fixed order, or an empty array when getGameObj finds no service.
 */
import { getGameObj } from '../../src/core/registry.ts';
import type { ClientBooks } from '../support/books.ts';

export const books: ClientBooks = {
  stagedTrial() {
    const trial = getGameObj('DunJiaService');
    if (!trial) return [];
    const { difficulty, count, shopOpen } = trial;
    return [difficulty, count, shopOpen];
  },
};
