/*
 * Checks the data that the area files bring along, and how `joinTables` settles rows that collide.
 * The first two tests share one load, since `loadAreas` keeps its promise.
 */
import { expect, test } from 'vitest';
import { OWN_THINGS } from '../art/draw/ownThings.ts';
import { readOutlines } from '../art/draw/shapes.ts';
import { PLACES } from '../art/draw/views.ts';
import { loadAreas } from './load.ts';
import { joinTables } from './tables.ts';

test('no row is given twice', async () => {
  expect((await loadAreas()).problems).toEqual([]);
});

test('what a picture is said to show can be drawn', async () => {
  const signs = (await loadAreas()).pictures.flatMap((of) => Object.values(of).flatMap(({ sign }) => sign || []));
  const known = { ...readOutlines(), ...OWN_THINGS, ...PLACES };
  // Only the part before the first colon must be a known name; what follows isn't checked.
  expect(signs.filter((sign) => !(sign.split(':')[0]! in known))).toEqual([]);
});

test('of a row that two files give, the first holds, and rows without an id get free ones', () => {
  const problems: string[] = [];
  const one = { tipsConfig: [{ id: 5, text: 'a' }], gameConfig: [{ name: 'a' }, { name: 'b', id: 1 }] };
  // In `gameConfig`, id 1 is taken by `b`, so `a` gets 2 and `c` gets 3, while the second `a` is
  // reported and dropped.
  const two = { tipsConfig: [{ id: 5, text: 'b' }, { id: 6 }], gameConfig: [{ name: 'a' }, { name: 'c' }] };
  expect(joinTables({ one, two }, (problem) => problems.push(problem))).toEqual({
    tipsConfig: [{ id: 5, text: 'a' }, { id: 6 }],
    gameConfig: [
      { id: 2, name: 'a' },
      { id: 1, name: 'b' },
      { id: 3, name: 'c' },
    ],
  });
  expect(problems).toEqual([
    expect.stringContaining('tipsConfig 5 stands in one and in two'),
    expect.stringContaining('gameConfig "a"'),
  ]);
});
