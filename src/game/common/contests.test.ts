/*
 * Checks the timing, knockout and betting rules of contests. Fixed moments and plain data go in,
 * so no result hangs on the current time. Moments are built and compared in the same local time
 * zone.
 */
import { expect, test } from 'vitest';
import { canReplay, isLost, matchesIn } from './bracket.ts';
import { phaseAt, startOfWeek } from './phases.ts';
import { supportersOf, supportOf } from './support.ts';

const at = (day: number, time: string): number => new Date(`2027-03-0${day}T${time}`).getTime();

/**
 * Each number is the hour at which a phase ends, counted from midnight: 21.1 is 21:06, and 36 is
 * noon of the next day.
 */
const day = [
  ['rest', 12],
  ['bets', 21],
  ['fights', 21.1],
  ['rest', 36],
] as const;

test.each([
  ['00:00:00', 'rest', '12:00'],
  ['11:59:59.999', 'rest', '12:00'],
  ['12:00:00', 'bets', '21:00'],
  ['21:05:59.999', 'fights', '21:06'],
  ['21:06:00', 'rest', '12:00'],
])('%s belongs to the phase of %s until %s', (time, phase, until) => {
  const isNextDay = time > '21:06' || time === '21:06:00';
  expect(phaseAt(day, at(2, time))).toEqual({ phase, end: at(isNextDay ? 3 : 2, until) });
});

// An end is exclusive: 3 * 24 + 22 = 94 hours after Monday's midnight is Thursday 22:00, when
// nothing is open any more.
test('a schedule can run over a week, and ends', () => {
  // The 1st is a Monday.
  const open = [['open', 3 * 24 + 22]] as const;
  const monday = startOfWeek(at(4, '13:00'));
  expect(monday).toBe(at(1, '00:00'));
  expect(phaseAt(open, at(4, '21:59'), monday)).toEqual({ phase: 'open', end: at(4, '22:00') });
  expect(phaseAt(open, at(4, '22:00'), monday)).toBeUndefined();
});

test('a knockout of four knows who met whom, who is out, and what can be seen again', () => {
  const [a, b, c, d] = [1, 2, 3, 4].map((id) => ({ id }));
  // Seven seats mean four entrants; c wins the second match without an opponent, so it can't be
  // replayed.
  const [one, two, last] = matchesIn([a, b, c, undefined, b, c, undefined]);
  expect(one).toEqual({ one: a, other: b, winner: b });
  expect(last).toEqual({ one: b, other: c, winner: undefined });
  expect([isLost(one!, a), isLost(one!, b), isLost(last!, b)]).toEqual([true, false, false]);
  expect([one, two, last].map((it) => canReplay(it!))).toEqual([true, false, false]);
  expect(matchesIn(Array.from({ length: 15 }, () => d))).toHaveLength(7);
});

// The left rate is rounded down and the right gets the rest, while widths split 504 by the exact
// share: 1 of 3 gives 33 but 168.
test.each([
  [0, 0, [0, 0], [252, 252]],
  [3, 0, [100, 0], [504, 0]],
  [1, 2, [33, 67], [168, 336]],
  [2, 1, [66, 34], [336, 168]],
])('with %d and %d bets the bar is split', (left, right, rates, widths) => {
  expect(supportOf(left, right)).toEqual({ rates, widths });
});

test('nobody backs a candidate who is missing or has an empty entry', () => {
  const map = [
    { key: '7', value: '1:2:3' },
    { key: '8', value: '' },
    { key: 'team9', value: '4' },
  ];
  // A numeric id matches its text key, but 9 doesn't match "team9".
  expect([7, 8, 9, 'team9'].map((id) => supportersOf(map, id).length)).toEqual([3, 0, 0, 1]);
});
