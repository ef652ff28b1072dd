/*
 * Reports infernal trial progress, all taken from one progress object, with the first-clear rows
 * already claimed.
 */
import { getInstance } from '../../src/core/registry.ts';
import { firstClearLevels } from '../../src/game/purgatory/infernal/levels.ts';
import type { ClientBooks } from '../support/books.ts';

export const books: ClientBooks = {
  infernal() {
    const { progress } = getInstance('LianYuTrialService');
    // A run of 0 means that no run is open; levelToFight counts only while isRunOpen holds.
    return {
      history: progress.historyLevel,
      claimed: firstClearLevels()
        .filter((row) => progress.firstClearState(row) === 'claimed')
        .map(({ id }) => id),
      start: progress.startLevel,
      top: progress.todayPassLevel,
      slots: progress.openPassNum,
      run: progress.isRunOpen ? progress.levelToFight : 0,
    };
  },
};
