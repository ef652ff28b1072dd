/*
 * Reports the player's arena team and season progress, with keys that come and go with the
 * situation.
 */
import { idsIn } from '../../src/core/parse.ts';
import { getInstance } from '../../src/core/registry.ts';
import { TimeUtil } from '../../src/core/TimeUtil.ts';
import type { ClientBooks } from '../support/books.ts';

export const books: ClientBooks = {
  teamArena() {
    const { hasTeam, myTeam, teammateCanFight, duty, fightCount: started, overTime } = getInstance('TeamArenaService');
    const { teamName, member, integral } = myTeam;
    const claimed = idsIn(getInstance('TeamArenaAwardAndRankService').awardIdMsg);
    // Spreading false adds nothing, so the team keys are absent without a team, and integral,
    // claimed and started are absent from overTime on.
    return {
      ...(hasTeam && { teamName, member: idsIn(member).join('#'), jurisdiction: teammateCanFight ? 2 : 1 }),
      duty,
      ...(TimeUtil.now() < overTime && { integral: hasTeam ? integral : 0, claimed, started }),
    };
  },
};
