/*
 * Checks that `pay` takes the whole cost or nothing, and that types without an area are counted
 * too.
 */
import { expect, test } from 'vitest';
import { grant, held, pay } from './items.ts';
import { loadAreas } from './load.ts';
import { setUp } from './setUp.ts';
import { World } from './world.ts';

await loadAreas();

// The second cost names one thing twice: 6 + 6 = 12 is more than the 10 held, though each half
// alone would pass.
test.each(['1:1:10#2:1:6', '1:1:6#1:1:6', '1:1:-1'])('the cost %s is refused, and nothing is taken', (cost) => {
  const player = setUp(new World(), { has: '1:1:10#2:1:5' });
  expect(() => pay(player, cost)).toThrow(/数量/);
  expect([held(player, 1, 1), held(player, 2, 1)]).toEqual([10, 5]);
});

test('things of a type that no area has entered are neither lost nor free', () => {
  const player = setUp(new World(), {});
  grant(player, '3:999:2');
  pay(player, '3:999:2');
  expect(() => pay(player, '3:999:1')).toThrow('数量不足');
});
