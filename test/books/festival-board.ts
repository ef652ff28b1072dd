/*
 * Reports the player's place, round and claimed awards on the dice board, with the level of each
 * place.
 */
import { getInstance2 } from '../../src/core/registry.ts';
import { idsUnder } from '../../src/game/activity/tallies.ts';
import { DICE_BOARD } from '../../standin/areas/activity/ids.ts';
import type { ClientBooks } from '../support/books.ts';

export const books: ClientBooks = {
  diceBoard() {
    const board = getInstance2('BigRiskService');
    const { place, round, awardRecordMap = [] } = board.stateOf(DICE_BOARD) ?? {};
    // Places count from 1, so index 0 of levels belongs to place 1 and index 15 to place 16.
    return {
      place,
      levels: Array.from({ length: 16 }, (_, i) => board.getPlaceLvByPlace(i + 1, DICE_BOARD)),
      round,
      claimed: awardRecordMap.flatMap(({ key }) => idsUnder(awardRecordMap, Number(key))),
    };
  },
};
