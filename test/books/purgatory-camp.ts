/*
 * Reports the player's camp, its levels and the ids of claimed awards.
 */
import { getInstance2 } from '../../src/core/registry.ts';
import { awardsOf, CAMPS } from '../../src/game2/purgatory/camps.ts';
import type { ClientBooks } from '../support/books.ts';

export const books: ClientBooks = {
  campTrial() {
    const trial = getInstance2('LianYuTrialCampService');
    // Without a campInfo the first three values are undefined, but claimed still goes through the
    // awards of CAMPS.
    return {
      camp: trial.campInfo?.id,
      now: trial.campInfo?.getNowLevelId(),
      passed: trial.campInfo?.getEndPassId(),
      claimed: CAMPS.flatMap(awardsOf)
        .filter((award) => trial.awardState(award) === 'claimed')
        .map(({ id }) => id),
    };
  },
};
