/*
 * Reports lineups, bets and claimed tasks for the throne contests and the team cup, each from its
 * own services.
 */
import { getInstance2 } from '../../src/core/registry.ts';
import { lineupString } from '../../src/game/lineup/record.ts';
import type { ClientBooks } from '../support/books.ts';

export const books: ClientBooks = {
  // Empty lineups are removed before joining, so 'a', '' and 'b' give a#b and the position of a
  // gap is lost.
  thronePeak: () => getInstance2('TPDmblService').set.records.map(lineupString).filter(Boolean).join('#'),
  thronePeakBets() {
    const bets = getInstance2('ThronePeakCaiService');
    const levels = getInstance2('BetLevelService').claimed;
    return { bet: bets.getCaiDaydInfo().userGuessing, tasks: bets.tasks.claimed, levels };
  },
  teamCup() {
    const bets = getInstance2('TeamZBjingCaiService');
    return { bet: bets.offer.supportRate, coins: bets.guessingCoin, tasks: bets.tasks.claimed };
  },
  throneWar() {
    const war = getInstance2('WangZuoWarService');
    // Without an end time there is no war to report, so the lineups aren't read.
    if (!war.endTime) return {};
    // Unlike in thronePeak, empty lineups stay and show up as extra spaces.
    const teams = getInstance2('WZDmblService').set.records.map(lineupString).join(' ');
    return { teams, points: war.throneIntegral, tries: war.frequency, claimed: war.claimedGrades };
  },
  throneWarBets: () => getInstance2('WZWJingCaiService').tasks.claimed,
};
