/*
 * Flattens the state of the first open activity into one array, where a value is known only by its
 * position.
 */
import { getInstance2 } from '../../src/core/registry.ts';
import type { ClientBooks } from '../support/books.ts';

export const books: ClientBooks = {
  draftRelay() {
    const service = getInstance2('TXBWService');
    const [activityId] = service.openIds();
    const state = activityId && service.stateOf(activityId);
    // With no open id, activityId and state are both undefined, so this covers a closed activity
    // as well as a missing state.
    if (!state) return [];
    const { heroIdList, victoryNum, failNum, matchingCount, buyCount, integralNum, tallWinField, standingsMap } = state;
    const teams = service.teamsOf(activityId).map(({ formationMsg }) => formationMsg);
    const runs = standingsMap.length;
    return [
      heroIdList.map(Number),
      victoryNum,
      failNum,
      teams,
      matchingCount,
      buyCount,
      integralNum,
      tallWinField,
      runs,
    ];
  },
};
