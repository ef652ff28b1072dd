/*
 * Reports the star temple's attempts, grades, boss levels and team, drawn from three services.
 */
import { getInstance2 } from '../../src/core/registry.ts';
import { BOSSES } from '../../src/game2/startemple/rules.ts';
import type { ClientBooks } from '../support/books.ts';

export const books: ClientBooks = {
  starTemple() {
    const { attempts, templeMap } = getInstance2('ShenDianCopyService');
    // The const assertion keeps each pair a tuple, so the level has its own type in the filter
    // below.
    const levels = BOSSES.map((boss) => [boss, getInstance2('WjSdBossService').recordOf(boss)] as const);
    // Bosses with a record of 0 are left out of levels, so a missing key means none beaten.
    return {
      attempts: [attempts.basicsNumber, attempts.privilegeNumber],
      grades: Object.fromEntries(templeMap.map(({ key, value }) => [key, Number(value)])),
      levels: Object.fromEntries(levels.filter(([, level]) => level > 0)),
      team: getInstance2('ZiWeiShenDianService').deployModel.formationMsg,
    };
  },
};
