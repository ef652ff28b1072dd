/** The beginner's tasks send him into the tower as soon as it opens, so its first floors must fall to his first heroes. */
import { expect, test } from 'vitest';
import { rowOf } from '../standin/area.ts';
import { playFight } from '../standin/areas/battle/fights.ts';
import { npcFighters } from '../standin/areas/battle/foes.ts';
import { fighterOf } from '../standin/areas/hero/others.ts';
import { newHero } from '../standin/areas/hero/roster.ts';
import { loadAreas } from '../standin/server/load.ts';

// The areas must be loaded before the tests look up rows or build heroes.
await loadAreas();

const FIRST_HEROES = [
  [101, 2],
  [202, 4],
  [203, 9],
] as const;
const SEEDS = [1, 2, 3, 4, 5];

/**
 * Counts how many of the five seeds the team wins, so a result of 5 means that luck did not
 * decide.
 */
function wins(heroLv: number, floor: number): number {
  const guards = npcFighters(rowOf('babelConfig', floor)!.npc, (id) => rowOf('babelNpcConfig', id));
  const team = FIRST_HEROES.map(([heroId, position]) => fighterOf(newHero(heroId, heroLv), position));
  // Seed 1 becomes 7919 and seed 2 becomes 15838. Fixed seeds make the fights repeatable, and side
  // 0 is the heroes' team.
  return SEEDS.filter((seed) => playFight(team, guards, seed * 7919).winner === 0).length;
}

test.each([
  [6, [1, 2, 3]],
  [10, [5, 6]],
])('three bare heroes of level %d win the floors %j', (heroLv, floors) => {
  // For level 10 and floors 5 and 6 this expects [5, 5], so a single lost seed fails the test and
  // shows the floor.
  expect(floors.map((floor) => wins(heroLv, floor))).toEqual(floors.map(() => SEEDS.length));
});

test('they have to grow for the floors further up', () => {
  // Guards the upper end: floor 15 must beat level 10 with all the seeds.
  expect(wins(10, 15)).toBe(0);
});
