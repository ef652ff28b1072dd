/*
 * Sums up missions and dungeons as short strings of fields separated by spaces.
 */
import { getInstance } from '../../src/core/registry.ts';
import { heroIdsOf } from '../../src/game/daily/dispatch/missions.ts';
import type { ClientBooks } from '../support/books.ts';

const TYPES = [1, 2, 3, 4, 5, 6];

export const books: ClientBooks = {
  dispatch() {
    const { bountyArr, refreshes } = getInstance('BountyService');
    // Sorting the strings makes the result independent of the order in bountyArr. Hero ids are
    // joined by colons, in the order heroIdsOf gives.
    return { missions: bountyArr.map((it) => `${it.id} ${it.bountyId} ${heroIdsOf(it).join(':')}`).sort(), refreshes };
  },
  dailyDungeons: () =>
    TYPES.map((type) => {
      const { level, freeNumber, vipNumber } = getInstance('DayCopyService').getMapByType(type);
      return `${type} ${level} ${freeNumber} ${vipNumber}`;
    }),
};
