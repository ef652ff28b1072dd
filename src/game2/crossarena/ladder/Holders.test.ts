/*
 * Checks that the two lookups of Holders, by rank and by player, agree after each series of
 * changes, starting with Anna on rank 1 and Ben on rank 2.
 */
import { expect, test } from 'vitest';
import { Holders } from './Holders.ts';

const [ANNA, BEN, COMPUTER] = [11, 12, 0];

test.each([
  [
    'a player and his rival change places',
    [
      [1, BEN],
      [2, ANNA],
    ],
    [BEN, ANNA],
    [2, 1],
  ],
  ['a rank that its holder leaves is the computer’s', [[3, ANNA]], [COMPUTER, BEN], [3, 2]],
  ['whoever loses his rank to a newcomer has none', [[1, BEN]], [BEN, COMPUTER], [0, 1]],
  ['the computer takes a rank back', [[1, COMPUTER]], [COMPUTER, BEN], [0, 2]],
] as const)('%s', (_, changes, holders, ranks) => {
  const ladder = new Holders();
  ladder.give(1, ANNA);
  ladder.give(2, BEN);
  // Order counts: in the first case, giving Ben rank 1 leaves Anna without a rank until the next
  // change gives her rank 2.
  for (const [rank, userId] of changes) ladder.give(rank, userId);
  expect([1, 2].map((rank) => ladder.holderOf(rank))).toEqual(holders);
  expect([ANNA, BEN].map((userId) => ladder.rankOf(userId))).toEqual(ranks);
});
