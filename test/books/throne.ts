import { getInstance2 } from '../../src/core/registry.ts';
import { lineupString } from '../../src/game/lineup/record.ts';
import type { ClientBooks } from '../support/books.ts';

export const books: ClientBooks = {
  thronePeak() {
    const bets = getInstance2('ThronePeakCaiService');
    return {
      bet: bets.getCaiDaydInfo().userGuessing,
      tasks: bets.tasks.claimed,
      levels: getInstance2('BetLevelService').claimed,
      teams: getInstance2('TPDmblService').set.records.map(lineupString).filter(Boolean).join('#'),
    };
  },
};
