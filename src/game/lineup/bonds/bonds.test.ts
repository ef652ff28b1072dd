/*
 * Checks on a table of six small steps which bonds a team activates, and what the button, the list
 * and the total text make of them. The table is set once before the tests, and each test builds
 * its team from two-digit numbers.
 */
import { beforeAll, expect, test } from 'vitest';
import { lineupHero } from '../../../../test/support/lineupHero.ts';
import { Table } from '../../../core/Table.ts';
import { HeroRaceService } from './HeroRaceService.ts';

const step = (id: number, race: string, classes: string, bonus = {}) => ({
  id,
  groupId: Math.floor(id / 10),
  race,
  classes,
  icon: `icon${id}`,
  hpPercent: 0,
  atkPercent: 0,
  defPercent: 0,
  spPercent: 0,
  ...bonus,
});
// Steps 21 and 22 share bond 2, as the tens of an id give the group. Step 41 has both conditions;
// step 51 names no counts, so it is never met.
beforeAll(() =>
  Table.setConfig({
    heroRaceEffectConfig: [
      step(11, '-1', '1:1#4:1', { hpPercent: 0.1 }),
      step(21, '2:3', '-1', { hpPercent: 0.2, spPercent: 3 }),
      step(22, '2:5', ''),
      step(31, '0:5', '-1'),
      step(41, '3:2', '5:1'),
      step(51, '2', '3'),
    ],
  }),
);

const bonds = new HeroRaceService();
/** Each hero is a race and a class: 21 is a tank of race 2. */
const team = (...heroes: number[]) =>
  heroes.map((it, i) => lineupHero(i, { race: Math.floor(it / 10), kind: it % 10 }));

// With [32, 15], step 41 lacks a second hero of race 3, and that skips its class check although 15
// has class 5. [32, 35] meets both conditions, so 41 counts twice.
test.each([
  [[], []],
  [[11], []],
  [[11, 14], [11]],
  [[22, 22, 22, 23], [21]],
  [[22, 22, 22, 22, 22], [22]],
  [[12, 22, 32, 42, 52], [31]],
  [[12, 22, 32, 42, 42], []],
  [[32, 15], []],
  [
    [32, 35],
    [41, 41],
  ],
])('the heroes %j activate %j', (heroes, ids) => {
  expect(bonds.getMeetConfigArr(team(...heroes)).map((row) => row.id)).toEqual(ids);
});

test('the button shows the bond that asks for the most heroes, and of equal ones the later', () => {
  expect(bonds.getDmblBtnData(team(21, 24, 22))).toMatchObject({ icon: 'icon21', trammelsNum: 2 });
  expect(bonds.getDmblBtnData(team(31, 34))).toMatchObject({ icon: 'icon41' });
  expect(bonds.getDmblBtnData([])).toEqual({ icon: '', iconBg: 'image/formation/race.png', trammelsNum: 0 });
});

test('the list has every bond once, the active ones first', () => {
  // Step 21 asks for 3 heroes, 11 and 41 for 2 each, so bonds 2, 1, 4 lead; the double 41 is
  // listed once.
  const groups = bonds.getRaceListArr(team(21, 24, 22, 35, 32)).map(({ configArr }) => configArr[0]?.groupId);
  expect(groups).toEqual([2, 1, 4, 3, 5]);
});

test('the total leaves out what is 0', () => {
  expect(bonds.getRaceAttStr(team(21, 24, 22))).toBe('394456:全队加成：#009b04:生命+0.3%:&nbsp;&nbsp;#009b04:速度+3%');
  expect(bonds.getRaceAttStr(team(22, 22, 22, 22, 22))).toBe('394456:当前阵容没有激活羁绊');
});
