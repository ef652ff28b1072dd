/*
 * Reports championship bets. Here levels is how many are claimed, and bets adds two task counts,
 * so 2 and 3 give 5.
 */
import { getInstance2 } from '../../src/core/registry.ts';
import type { ClientBooks } from '../support/books.ts';

export const books: ClientBooks = {
  championship() {
    const { tasks, levels } = getInstance2('ZhengBaService').bets;
    return {
      tasks: tasks.claimed,
      level: levels.exp,
      levels: levels.claimed.length,
      bets: tasks.countOf(72) + tasks.countOf(73),
    };
  },
};
