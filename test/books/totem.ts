/*
 * Reports totem levels, counters, boost and recruit luck, reading the services afresh on each
 * call.
 */
import { getInstance2 } from '../../src/core/registry.ts';
import type { ClientBooks } from '../support/books.ts';

/**
 * The highest counter type asked for; a type above it wouldn't be reported.
 */
const COUNTERS = 25;

export const books: ClientBooks = {
  totems: () =>
    Object.fromEntries(getInstance2('TotemService').totemInfo.map((it) => [it.totemId, [it.totemLv, it.totemStar]])),
  totemCounters() {
    // Types run from 1 to COUNTERS, so the index is shifted by one.
    const types = Array.from({ length: COUNTERS }, (_, i) => i + 1);
    const counts = types.map((type) => [type, getInstance2('TotemService').getTypeNum(type)]);
    // Counters at 0 are left out: the pairs [1, 0] and [2, 4] give { 2: 4 }.
    return Object.fromEntries(counts.filter(([, num]) => num));
  },
  totemBoost() {
    const boost = getInstance2('TotemAmplifyService');
    return { totemAddLv: boost.totemAddLv, totemAddExp: boost.getTotemExp() };
  },
  totemRecruit() {
    const recruit = getInstance2('TotemRecruitService');
    return {
      lucky: { 1: recruit.getLuckyValue(1), 2: recruit.getLuckyValue(2) },
      gold: recruit.getGoldCount(2),
    };
  },
};
