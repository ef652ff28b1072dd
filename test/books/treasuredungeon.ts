import { getInstance } from '../../src/core/registry.ts';
import { getOpenZone } from '../../src/game/treasuredungeon/map.ts';
import type { ClientBooks } from '../support/books.ts';

export const books: ClientBooks = {
  palace() {
    const { round, party } = getInstance('AsgardIndianaService');
    // Lists of 2 and 3 entries make `done` 5. Awards are sorted in a copy, so their order can't
    // count as a difference. Without heroes, spreading the 0 adds nothing, and only these two
    // remain.
    return {
      done: [...round.locationMap.values()].flat().length,
      claimed: [...round.guardAward].sort((a, b) => a - b),
      ...(party.heros.length && {
        place: [round.currLayer, round.startLayer, getOpenZone(round.location)],
        held: [round.yaoNum, round.fuNum, round.yaoUseNum, round.fuUseNum, round.merchantNum],
        isSwept: round.isSaoDang,
        buffs: round.addUpBuff,
        party: party.heros.map((hero) => [hero.heroId, party.damageOf(hero) ?? 0]),
      }),
    };
  },
};
