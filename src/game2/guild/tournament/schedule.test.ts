/*
 * Checks the timetable at its edges: which state holds at a given time after the start, and which
 * stage, finished stages and betting follow from that state.
 */
import { expect, test } from 'vitest';
import { foughtBy, isBetting, phaseAt, stageOf } from './schedule.ts';

const [SECOND, MINUTE, HOUR] = [1000, 60_000, 3_600_000];
const START = Date.UTC(2026, 5, 3);
/**
 * The 72 hours reach beyond the last fights, which end after 47 hours and 18 minutes, so that
 * state 15 has time to hold before 17.
 */
const all = { startTime: START, endTime: START + 72 * HOUR, guilds: 64 };

// A state's end already belongs to the next one: 1 ms before 47 hours and 18 minutes is still the
// final, 14, and the full time gives 15.
test.each([
  ['before the start', -1, { state: 0, stage: 0, fought: 0, bets: false }],
  ['the first day', 0, { state: 1, stage: 0, fought: 0, bets: false }],
  ['the first bets', 23 * HOUR, { state: 2, stage: 1, fought: 0, bets: true }],
  ['the first fights', 23 * HOUR + 90 * SECOND, { state: 3, stage: 1, fought: 0, bets: false }],
  ['the second bets', 23 * HOUR + 6 * MINUTE, { state: 4, stage: 2, fought: 1, bets: true }],
  ['the second night', 23 * HOUR + 18 * MINUTE, { state: 8, stage: 0, fought: 3, bets: false }],
  ['the bets on the last eight', 47 * HOUR, { state: 9, stage: 4, fought: 3, bets: true }],
  ['the final', 47 * HOUR + 18 * MINUTE - 1, { state: 14, stage: 6, fought: 5, bets: false }],
  ['the winner', 47 * HOUR + 18 * MINUTE, { state: 15, stage: 0, fought: 6, bets: false }],
  ['the end', 72 * HOUR, { state: 17, stage: 0, fought: 6, bets: false }],
])('%s', (_, passed, expected) => {
  const { state } = phaseAt(all, START + passed);
  expect({ state, stage: stageOf(state), fought: foughtBy(state), bets: isBetting(state) }).toEqual(expected);
});

test.each([
  ['seven guilds wait', { ...all, guilds: 7 }, 22 * HOUR, 1],
  ['and have no knockout', { ...all, guilds: 7 }, 23 * HOUR, 16],
  ['eight have one', { ...all, guilds: 8 }, 23 * HOUR, 2],
  ['times of 0 are over', { startTime: 0, endTime: 0, guilds: 64 }, 0, 17],
  ['nothing is known yet', { guilds: 0 }, 0, 0],
])('%s', (_, course, passed, state) => {
  expect(phaseAt(course, START + passed).state).toBe(state);
});
