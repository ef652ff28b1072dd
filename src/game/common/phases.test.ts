/*
 * Checks the clock arithmetic behind schedules in zones with and without daylight saving. Each row
 * sets a zone, then compares the clock's text, the midnight, the hour 21 and the week's start as
 * UTC instants. The zone is shared state, so it is put back after each test.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { setTimeZone, startOfDay } from '../../core/calendar.ts';
import { alltime } from '../../core/timeFormats.ts';
import { hoursAfter, startOfWeek } from './phases.ts';

const HYPHENS = 1;

afterEach(() => {
  setTimeZone('');
  vi.restoreAllMocks();
});

// In Havana, clocks are set ahead in the first moment of 9 March, a Sunday, and back to the midnight of 2 November.
test.each([
  ['Asia/Shanghai', '06-11T16:30', '06-12  00:30', '06-11T16:00', '06-12T13:00', '06-08T16:00'],
  ['Europe/Berlin', '06-11T16:30', '06-11  18:30', '06-10T22:00', '06-11T19:00', '06-08T22:00'],
  ['Asia/Kolkata', '06-08T18:29', '06-08  23:59', '06-07T18:30', '06-08T15:30', '06-01T18:30'],
  ['America/Havana', '03-09T16:00', '03-09  12:00', '03-09T05:00', '03-10T01:00', '03-03T05:00'],
  ['America/Havana', '03-10T16:00', '03-10  12:00', '03-10T04:00', '03-11T01:00', '03-10T04:00'],
  ['America/Havana', '11-02T05:30', '11-02  00:30', '11-02T04:00', '11-03T02:00', '10-27T04:00'],
])('in %s, at %s UTC clocks show %s', (zone, utc, shown, day, evening, week) => {
  setTimeZone(zone);
  const time = Date.parse(`2025-${utc}Z`);
  const midnight = startOfDay(time);
  // The 21 is what the clock shows, not time passed: on Havana's 9 March, 23 hours long, it comes
  // 20 hours after 05:00Z, at 01:00Z.
  const times = [midnight, hoursAfter(midnight, 21), startOfWeek(time)];
  expect(alltime(time, false, HYPHENS)).toBe(`2025-${shown}:00`);
  expect(times.map((it) => new Date(it).toISOString().slice(5, 16))).toEqual([day, evening, week]);
});

test('with an unknown time zone the game starts in that of the device', () => {
  const complain = vi.spyOn(console, 'error').mockImplementation(() => {});
  // Built from local parts, so this is noon in whatever zone the device has.
  const noon = new Date(2025, 5, 11, 12).getTime();
  setTimeZone('Asia/Atlantis');
  expect(alltime(noon, false, HYPHENS)).toBe('2025-06-11  12:00:00');
  expect(complain).toHaveBeenCalled();
});
