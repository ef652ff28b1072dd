/*
 * Reports the first open fire city activity as a positional array.
 */
import { idsIn } from '../../src/core/parse.ts';
import { getInstance2 } from '../../src/core/registry.ts';
import type { ClientBooks } from '../support/books.ts';

export const books: ClientBooks = {
  fireCity() {
    const service = getInstance2('FireCityService');
    const state = service.stateOf(service.openIds()[0]);
    // The state is looked up even when no id is open, so the length check makes that case empty
    // whatever stateOf returned.
    if (!state || !service.openIds().length) return [];
    const { executionNumber, cityHpMap, cityMap, awardRecord, resultMap, userAttackCity } = state;
    const hasCollected = (userAttackCity?.lastGetAwardTime ?? 0) > 0;
    return [executionNumber, cityHpMap, cityMap.map(({ key }) => key), idsIn(awardRecord), resultMap, hasCollected];
  },
};
