/*
 * Reports the player's standing in three arenas, renaming the services' fields to short common
 * names such as rank, fights and streak.
 */
import { idsIn } from '../../src/core/parse.ts';
import { getInstance, getInstance2 } from '../../src/core/registry.ts';
import type { ClientBooks } from '../support/books.ts';

export const books: ClientBooks = {
  ladder() {
    const { surplusCount: left, buyCount: bought } = getInstance2('KfSportsService');
    // The rank is looked up by the player's own user id, which comes from another service.
    return { left, bought, rank: getInstance2('KfSportsService').getRank(getInstance('UserDataModel').user_id) };
  },
  peakArena() {
    const { isApply: isIn, rank, fightCount: fights, evenWin: streak } = getInstance2('DroiyanService');
    return { isIn, rank, fights, streak };
  },
  sixRings() {
    const { myRank: rank, myJiFen: points, dzMsg, boxMsg, fightCount: fights } = getInstance2('LDLTService');
    // Only the number of ids is kept, and the names on the left depend on dzMsg coming first.
    const [liked, boxes] = [dzMsg, boxMsg].map((it) => idsIn(it).length);
    return { rank, points, hidden: getInstance2('LDLTFightService').ycTeamNum, liked, fights, boxes };
  },
};
