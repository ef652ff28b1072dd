import { getInstance2 } from '../../src/core/registry.ts';
import { lineupString } from '../../src/game/lineup/record.ts';
import type { ClientBooks } from '../support/books.ts';

export const books: ClientBooks = {
  thronePeak: () => getInstance2('TPDmblService').set.records.map(lineupString).filter(Boolean).join('#'),
  thronePeakBets() {
    const bets = getInstance2('ThronePeakCaiService');
    const levels = getInstance2('BetLevelService').claimed;
    return { bet: bets.getCaiDaydInfo().userGuessing, tasks: bets.tasks.claimed, levels };
  },
};
