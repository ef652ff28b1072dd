import { getInstance } from '../../src/core/registry.ts';
import { firstClearLevels } from '../../src/game/purgatory/infernal/levels.ts';
import type { ClientBooks } from '../support/books.ts';

export const books: ClientBooks = {
  infernal() {
    const trial = getInstance('LianYuTrialService');
    return {
      history: trial.historyLevel,
      claimed: firstClearLevels()
        .filter((row) => trial.firstClearState(row) === 'claimed')
        .map(({ id }) => id),
      start: trial.startLevel,
      top: trial.getTodayPassLevel(),
      slots: trial.slotsUsed,
      run: trial.isRunOpen ? trial.levelToFight : 0,
    };
  },
};
