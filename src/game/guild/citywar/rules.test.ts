/*
 * Checks where a guild may attack, and how strong or protected a city is, against small tables and
 * a clock that stands still. The cases sit on the edges of the rules: the last millisecond of a
 * war, neighbours named by one side only, and guards without a row.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import '../../../core/GameConfigControl.ts';
import { getAtkZhou1, getAttCity1 } from './reach.ts';
import { DefenseCityModel, DefenseNpcModel } from './records.ts';

/**
 * Also the length of war and truce here: `gameConfig` is empty, so both settings fall back to 3600
 * seconds.
 */
const HOUR = 3_600_000;
const NOW = 10 * HOUR;

beforeEach(() => {
  // The clock must stand still, or the cases that differ by 1 ms would depend on the speed of the
  // test.
  vi.useFakeTimers();
  TimeUtil.setServiceTime(NOW);
  // Neighbours are one-sided on purpose: state 4 names 2, but 2 doesn't name 4. State 5 has the
  // lowest level and isn't open, so it must never count as a start.
  Table.setConfig({
    stateConfig: [
      { id: 1, lv: 1, openingTime: 1, lastStateId: '2' },
      { id: 2, lv: 2, openingTime: 1, lastStateId: '1#3' },
      { id: 3, lv: 2, openingTime: 1, lastStateId: '0' },
      { id: 4, lv: 2, openingTime: 1, lastStateId: '2' },
      { id: 5, lv: 0, openingTime: 0, lastStateId: '0' },
    ],
    cityConfig: [
      { id: 11, stateBelongs: 1, lv: 1, lastId: '12' },
      { id: 12, stateBelongs: 1, lv: 2, lastId: '13' },
      { id: 13, stateBelongs: 1, lv: 2, lastId: '0' },
      { id: 14, stateBelongs: 1, lv: 2, lastId: '11' },
      { id: 31, stateBelongs: 3, lv: 1, lastId: '0' },
    ],
    qunxiongNpcConfig: [{ id: 7, hp: 300 }],
    gameConfig: [],
  });
});
afterEach(() => vi.useRealTimers());

test.each([
  ['without a city only the open state of the lowest level', [], [], [1]],
  ['with a city its state too', [31], [], [1, 3]],
  ['with a state its neighbours, also those that only name it', [], [2], [1, 2, 3, 4]],
  ['a listed state brings only those that name it', [], [1], [1, 2]],
])('a guild may attack in these states: %s', (_, cities, states, reached) => {
  // `toEqual` compares the order too, which is that in which the places were reached.
  expect(getAtkZhou1(cities, states)).toEqual(reached);
});

// In the last case, 12 adds itself and 13, which it names, and then 11, which names 12.
test.each([
  ['without a foothold the starting city', [], true, [11]],
  ['nothing in a state that is out of reach', [], false, []],
  ['a held starting city brings only those that name it', [11], true, [11, 14]],
  ['a held city brings its neighbours, also in a state that is out of reach', [12], false, [12, 13, 11]],
])('a guild may attack these cities: %s', (_, held, mayAttack, reached) => {
  expect(getAttCity1(1, held, mayAttack)).toEqual(reached);
});

/**
 * Without other fields, a city at peace whose capture is 10 hours past, so no longer protected.
 */
const city = (fields: Partial<ConstructorParameters<typeof DefenseCityModel>[0]>) =>
  new DefenseCityModel({
    cityId: 11,
    school: '1',
    schoolName: '',
    occupyTime: 0,
    warStarTime: -1,
    starTroop: -1,
    subTroop: -1,
    identification: '',
    ...fields,
  });

// Two thirds give 6666.67, rounded up to 6667, so 66.67. The 7% must come out exact: multiplying
// 0.07 by 10,000 would land just above 700 and round up to 7.01.
test.each([
  ['at peace', { starTroop: 3, subTroop: 1 }, 100],
  ['in the last moment of its war', { warStarTime: NOW - HOUR, starTroop: 3, subTroop: 1 }, 66.67],
  ['after its war', { warStarTime: NOW - HOUR - 1, starTroop: 3, subTroop: 1 }, 100],
  ['with 7% left', { warStarTime: NOW, starTroop: 100, subTroop: 93 }, 7],
  ['beaten twice over', { warStarTime: NOW, starTroop: 3, subTroop: 6 }, 0],
  ['without troops', { warStarTime: NOW, starTroop: 0, subTroop: 0 }, 0],
])('the strength of a city %s', (_, fields, hp) => {
  expect(city(fields).getHp()).toBe(hp);
});

test('a captured city is protected for exactly an hour', () => {
  // The end of the hour still belongs to it; one millisecond more doesn't.
  expect([NOW - HOUR, NOW - HOUR - 1].map((occupyTime) => city({ occupyTime }).isProtect)).toEqual([true, false]);
});

test('guards without a row add nothing to the full strength, and none are left below nothing', () => {
  // Guard 8 has no row: its 50 points count as left, but not towards the full 300, so 150 of 300
  // make 50%.
  const guards = new DefenseNpcModel({ cityId: 11, npcMsg: '7:2:100#8:4:50' });
  expect([guards.hp, guards.maxHp, guards.getHp()]).toEqual([150, 300, 50]);
  guards.setHp(-20, 300);
  expect([guards.hp, guards.getHp()]).toEqual([0, 0]);
  expect(new DefenseNpcModel({ cityId: 11, npcMsg: '' }).getHp()).toBe(0);
});
