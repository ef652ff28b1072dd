/*
 * Checks the brackets, the rounds in which all play on, and the split of a match into single
 * fights. The tests of whole contests share one draw, whose fixed seed makes every course
 * repeatable.
 */
import { expect, test } from 'vitest';
import { entrants } from '../../server/crowd.ts';
import { byVictories, fightWinners, inOneFight, knockout, placesOf, shuffled } from './knockout.ts';

const ids = entrants.map(({ userId }) => userId);
/**
 * Power falls with the place in the crowd, from 1000 for the first to 873 for the last.
 */
const powersOf = inOneFight((id: number) => 1000 - ids.indexOf(id));
/**
 * With a power of 900 he would rarely get far, but `kept` gives him rounds 0 to 2 and takes round
 * 3.
 */
const draw = { seed: 'test', powersOf, kept: { id: ids[100]!, wins: 3 } };

test('each round brings the winners of the one before together, and the one who is kept loses the fourth', () => {
  const rounds = knockout(shuffled(ids, draw.seed), draw);
  expect(rounds.map((matches) => matches.length)).toEqual([64, 32, 16, 8, 4, 2, 1]);
  for (const [i, matches] of rounds.slice(1).entries())
    expect(matches.flatMap(({ one, other }) => [one, other])).toEqual(rounds[i]!.map(({ winner }) => winner));
  const hisMatches = rounds.flat().filter(({ one, other }) => [one, other].includes(draw.kept.id));
  expect(hisMatches.map(({ winner }) => winner === draw.kept.id)).toEqual([true, true, true, false]);
  expect(knockout(shuffled(ids, draw.seed), draw)).toEqual(rounds);
  const places = placesOf(rounds);
  // The 127 losers and the last winner make 128 different places.
  expect([new Set(places).size, places[0]]).toEqual([128, rounds.at(-1)![0]!.winner]);
});

test('where all play on, nobody misses a round, and the ranking follows the victories', () => {
  const { rounds, ranked } = byVictories(ids, 6, draw);
  expect(rounds.map((matches) => new Set(matches.flatMap(({ one, other }) => [one, other])).size)).toEqual(
    Array(6).fill(128),
  );
  const victories = ranked.map((id) => rounds.flat().filter(({ winner }) => winner === id).length);
  expect(victories).toEqual(victories.toSorted((a, b) => b - a));
});

test.each([
  [
    'the stronger wins each fight',
    1,
    [
      [9, 5],
      [9, 5],
      [3, 5],
    ],
    [1, 1, 2],
  ],
  [
    'nobody loses for the look of it',
    1,
    [
      [9, 5],
      [9, 5],
      [9, 5],
    ],
    [1, 1, 1],
  ],
  [
    'a winner who is weaker wins where he is closest',
    2,
    [
      [9, 5],
      [6, 5],
      [9, 1],
    ],
    [2, 2, 1],
  ],
] as const)('%s', (_, winner, powers, winners) => {
  // In the third case the leads seen from side 2 are about -0.51, -0.15 and -1.61. The median,
  // -0.51, is the bar, so 2 wins the first two fights and loses the last.
  expect(fightWinners({ one: 1, other: 2, winner }, powers)).toEqual(winners);
});
