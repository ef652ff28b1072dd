import { getInstance2 } from '../../src/core/registry.ts';
import { heldCount } from '../../src/game/bag/items/holdings.ts';
import { itemType } from '../../src/game/bag/items/itemType.ts';
import type { ClientBooks } from '../support/books.ts';

const passes = {
  [itemType.dailyPass]: 'UnifyWarMakesService',
  [itemType.trialPass]: 'PenglaiWarMakesService',
  // The item type of the throne war's pass, which is a setting.
  264: 'WangZuoOrderService',
} as const;

/** The points of each pass. The client doesn't ask the server about a pass that is still closed. */
export const books: ClientBooks = Object.fromEntries(
  Object.entries(passes).map(([type, name]) => [
    `item 1:${type}`,
    () => (getInstance2(name).isCanOpen() ? heldCount(1, Number(type)) : undefined),
  ]),
);
