/*
 * Pins down `nextTime` for words it can read and words it refuses, looking on from Wednesday the
 * 11th at 10:00.
 */
import { expect, test } from 'vitest';
import { nextTime } from './clock.ts';

/** A time in June 2025, whose 11th is a Wednesday. */
const at = (day: number, hours: number, minutes = 0) => new Date(2025, 5, day, hours, minutes).getTime();

// `wed 10:00` gives the 18th, since the starting moment itself doesn't count as next.
test.each([
  ['wed 21:31', at(11, 21, 31)],
  ['Wed 9:59', at(18, 9, 59)],
  ['wed 10:00', at(18, 10)],
  ['tue 00:00', at(17, 0)],
  ['9:00', at(12, 9)],
])('"%s" is the next such time', (words, time) => {
  expect(nextTime(words, at(11, 10))).toBe(time);
});

test.each(['someday', 'mit 9:00', '21'])('"%s" is refused', (words) => {
  expect(() => nextTime(words, at(11, 10))).toThrow('is no time');
});
