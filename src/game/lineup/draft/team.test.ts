/*
 * Checks how a line-up moves between its saved string and a team of slots, and how heroes are then
 * placed, dragged, reseated and deployed by one key. Most tests read a team from a string such as
 * "1:101#4:202" (slot, then hero id), change it, and compare the string written back. The
 * formations must be in the table first, because they decide which slots exist and in what order
 * they fill.
 */
import { beforeAll, expect, test } from 'vitest';
import { lineupHero as hero } from '../../../../test/support/lineupHero.ts';
import { Table } from '../../../core/Table.ts';
import { isStored, lineupString } from '../record.ts';
import { deploy, firstOf, requiredFirst } from './oneKey.ts';
import { move, nextSlot, readTeam, remove, reseat, type Team, writeTeam } from './team.ts';

/**
 * Ids count from 1, so formation 3 is "9#1": only two slots, the back one listed first.
 */
const FORMATIONS = ['1#2#4#7#8', '3#5#6#8#9', '9#1', '1#2#3#4#5'];
beforeAll(() => Table.setConfig({ formationConfig: FORMATIONS.map((numId, i) => ({ id: i + 1, numId })) }));

const LOST = 999;
/**
 * The lookup gives no hero for LOST, which stands for a saved hero whom the player no longer has.
 */
const teamOf = (formationMsg: string, formationId = 1, size?: number): Team =>
  readTeam({ formationId, formationMsg }, (heroId) => (heroId === LOST ? undefined : hero(heroId)), size);
const seats = (team: Team) => writeTeam(team).formationMsg;

// The result is sorted by slot, with the support hero in slot 10 and not repeated if already
// there. Pairs with slot 0, hero 0 or no hero are dropped.
test.each([
  ['', 0, ''],
  ['', 55, '10:55'],
  ['4:202#1:101', 303, '1:101#4:202#10:303'],
  ['1:101#10:303', 303, '1:101#10:303'],
  ['0:101#2:0#3#4:202', 0, '4:202'],
])('"%s" with support hero %i is "%s"', (formationMsg, heroSupportId, whole) => {
  expect(lineupString({ formationMsg, heroSupportId })).toBe(whole);
});

test('a support hero alone does not make a record count', () => {
  expect([{ heroSupportId: 55 }, { formationId: 2 }, { formationMsg: '1:101' }].map(isStored)).toEqual([
    false,
    true,
    true,
  ]);
});

test('formation 0 reads as 1, and a lost hero leaves his slot free', () => {
  const team = teamOf(`1:${LOST}#2:102`, 0);
  expect([team.formationId, seats(team), nextSlot(team, false)]).toEqual([1, '2:102', 1]);
});

// Formation 1 has the slots 1, 2, 4, 7 and 8, so the gap at 2 comes before 7. Slot 10 is offered
// only with support and a full grid, and a team of 2 is full despite free slots.
test.each([
  ['1:1#4:2', 5, false, 2],
  ['1:1#2:2#4:3#7:4#8:5', 5, false, undefined],
  ['1:1#2:2#4:3#7:4#8:5', 5, true, 10],
  ['1:1#2:2#4:3#7:4#8:5#10:6', 5, true, undefined],
  ['1:1#2:2', 2, false, undefined],
])('after "%s", in a team of %i, with support %s, the next slot is %s', (placed, size, hasSupport, slot) => {
  expect(nextSlot(teamOf(placed, 1, size), hasSupport)).toBe(slot);
});

test('slots are filled in the order of the formation, and from the front once a hero has left his', () => {
  const left = teamOf('9:1#1:2', 3);
  for (const heroId of [2, 1]) remove(left, hero(heroId));
  const moved = teamOf('8:1#3:2', 2);
  move(moved, 8, 9);
  expect([teamOf('', 3), left, moved].map((team) => nextSlot(team, false))).toEqual([9, 1, 5]);
  // Reseating brings back the formation's own order, so 9 is next again instead of 1.
  reseat(left, 3);
  expect(nextSlot(left, false)).toBe(9);
});

// A free slot takes the hero and an occupied one swaps. Nothing changes if the target is outside
// the formation (5), is the support slot (10), or the drag starts from an empty slot (2).
test.each([
  [4, 7, '1:101#7:202'],
  [4, 1, '1:202#4:101'],
  [4, 5, '1:101#4:202'],
  [4, 10, '1:101#4:202'],
  [2, 1, '1:101#4:202'],
])('dragging from %i to %i gives "%s"', (from, to, after) => {
  const team = teamOf('1:101#4:202');
  move(team, from, to);
  expect(seats(team)).toBe(after);
});

// Formation 3 has room for two, so the third hero drops out, while the support hero keeps slot 10.
test.each([
  [2, '3:1#5:2#6:3#10:9'],
  [3, '1:2#9:1#10:9'],
])('formation %i seats the heroes in their order: "%s"', (formationId, after) => {
  const team = teamOf('1:1#2:2#4:3#10:9');
  reseat(team, formationId);
  expect(seats(team)).toBe(after);
});

/** Strongest first; their ids count from 1. */
const ranked = (classes: readonly number[]) => classes.map((kind, i) => hero(i + 1, { kind, power: 100 - i }));

// Strength chooses and class only seats: in the second case the five strongest are all class 2, so
// hero 6 becomes support and hero 7 stays out. In the last, no row wants class 9, so that hero is
// left unseated.
test.each([
  { classes: [2, 1, 5, 4, 3], formationId: 1, after: '1:2#2:1#4:4#7:3#8:5' },
  { classes: [2, 2, 2, 2, 2, 1, 1], formationId: 1, after: '1:1#2:2#4:3#7:4#8:5#10:6' },
  { classes: [2, 1, 2, 1, 2], formationId: 4, after: '1:2#2:4#3:1#4:3#5:5' },
  { classes: [9, 3], formationId: 1, after: '1:2' },
])('one key seats the classes $classes as $after', ({ classes, formationId, after }) => {
  const team = teamOf('8:77#10:78', formationId);
  deploy(team, firstOf(ranked(classes), true));
  expect(seats(team)).toBe(after);
});

// Required heroes come in order of power, not as listed, and all six stay even though a team holds
// five.
test.each([
  [
    [7, 6],
    [6, 7, 1, 2, 3],
  ],
  [
    [2, 3, 4, 5, 6, 7],
    [2, 3, 4, 5, 6, 7],
  ],
])('with %j required, the candidates are %j', (required, ids) => {
  expect(requiredFirst(ranked([1, 1, 1, 1, 1, 1, 1]), required).heroArr.map((it) => it.heroId)).toEqual(ids);
});
