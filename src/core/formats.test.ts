/*
 * Pins down how amounts, prices, durations and dates are written for the player. Each table pairs
 * a call or its arguments with the exact text expected, and most rows sit at a threshold where the
 * form changes. The amounts also fix the direction of rounding: down for holdings, up for prices.
 */
import { expect, test } from 'vitest';
import { digitalConversion, numberFixed, priceNumber } from './numberFormats.ts';
import * as times from './timeFormats.ts';

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;
/**
 * Without a zone the text is read as local time, so 06:07:08 is expected wherever the tests run.
 * Month, day and hour have one digit each, which shows where a layout pads.
 */
const MOMENT = new Date('2024-03-05T06:07:08').getTime();

// Shortening starts at 100,000 and cuts rather than rounds. 123,456,789 gives 1亿, and the
// remaining 23,456,789 goes through the same function to give 2345万; a remainder below 100,000,
// such as 12,345, is written out. 1.15 becomes 1.14 because 1.15 * 100 is slightly below 115 in
// floating point.
test.each<[Parameters<typeof digitalConversion>, string]>([
  [[undefined], '0'],
  [[Number.NaN], '0'],
  [[-200_000], '-200000'],
  [[0.4], '0'],
  [[1.15, false, true], '1.14'],
  [[99_999], '99999'],
  [[100_000], '10万'],
  [[123_456], '12万'],
  [[123_456, false, true], '12.34万'],
  [[111_500, false, true], '11.15万'],
  [[123_456, true], '12w'],
  [[100_000_000], '1亿'],
  [[123_456_789], '1亿2345万'],
  [[100_012_345], '1亿12345'],
  [[123_456_789, true], '1y2345w'],
  [[150_000_000, false, false, 2], '1亿'],
  [[150_000_000, false, true], '1.5亿'],
])('%j in short is %s', (given, text) => {
  expect(digitalConversion(...given)).toBe(text);
});

// Prices round up to the next 10,000, so 2,340,001 reads 235万. Below a million an uneven price is
// written out instead: 199,999 stays as it is.
test.each([
  [undefined, '0'],
  [99_999, '99999'],
  [100_000, '10万'],
  [199_999, '199999'],
  [999_999, '999999'],
  [2_340_001, '235万'],
  [100_000_001, '1亿10000'],
])('a price of %d reads %s', (amount, text) => expect(priceNumber(amount)).toBe(text));

// 0.005 is below the last decimal and becomes 0 before any rounding. 1.005 gives 1 because 1.005 *
// 100 comes out just under 100.5.
test.each([
  [0.004, 2, 0],
  [0.005, 2, 0],
  [0.01, 2, 0.01],
  [0.125, 2, 0.13],
  [12.345, 2, 12.35],
  [1.005, 2, 1],
  [-3, 2, 0],
  [2.5, 0, 3],
])('%d to %d places is %d', (number, places, fixed) => {
  expect(numberFixed(number, places)).toBe(fixed);
});

// The calls run while the table is built, so a row holds finished text and the title can name it
// only by its index.
test.each<[string, string]>([
  [times.time(), '00:00:00'],
  [times.time(-5000), '00:00:00'],
  [times.time(100 * HOUR + 5 * MINUTE + 9000), '100:05:09'],
  [times.time(1000, true), '00m00m01'],
  [times.alltime_day(30_000), '00分30秒'],
  [times.alltime_day(5000, false), '00分5秒'],
  [times.alltime_day(5000, false, true), '5秒'],
  [times.alltime_day(90_000), '01分30秒'],
  [times.alltime_day(2 * HOUR + 5 * MINUTE), '2小时05分'],
  [times.alltime_day(DAY + 5 * MINUTE + 3000), '1天0小时05分03秒'],
  [times.alltime_day(DAY + 5 * MINUTE + 3000, false, true), '1天0小时5分'],
  [times.alltime_day1(5 * MINUTE), '05分'],
  [times.alltime_day1(5 * HOUR + MINUTE), '5小时'],
  [times.alltime_day1(DAY), '1天0小时'],
  [times.activityTime(-DAY), '0秒'],
  [times.activityTime(0), '0秒'],
  [times.activityTime(5 * MINUTE + 3000), '5分3秒'],
  [times.activityTime(2 * HOUR), '2小时0分'],
  [times.activityTime(3 * DAY + 4 * HOUR + 10 * MINUTE), '3天4小时'],
  [times.alltime1(3_661_000), '1小时1分钟1秒'],
  [times.alltime1(DAY), '1天'],
  [times.alltime1(999), ''],
  [times.alltime_space(59_999), '59秒前'],
  [times.alltime_space(0), '0秒前'],
  [times.alltime_space(3 * HOUR + MINUTE), '3小时前'],
])('duration %#: %s', (text, expected) => {
  expect(text).toBe(expected);
});

// The same moment in each layout; the two spaces between date and time are part of the expected
// text.
test.each<[string, string]>([
  [times.alltime(MOMENT), '2024年03月05日  06:07:08'],
  [times.alltime(MOMENT, true), '日 05 月 03 年 2024  06:07:08'],
  [times.alltime(MOMENT, false, 1), '2024-03-05  06:07:08'],
  [times.alltime(MOMENT, false, 2), '2024年03月05日'],
  [times.alltime(MOMENT, false, 3), '2024.03.05  06:07:08'],
  [times.alltime(MOMENT, false, 4), '03月05日 06:07'],
  [times.alltime0(MOMENT), '3月05日'],
  [times.delimiterConvert(new Date(MOMENT)), '2024/3/5'],
  [times.delimiterConvert(new Date(MOMENT), 1), '2024-3-5'],
  [times.delimiterConvert(new Date(MOMENT), 2), '2024.3.5'],
  [times.delimiterConvert(new Date(MOMENT), 3), '3.5'],
])('moment %#: %s', (text, expected) => {
  expect(text).toBe(expected);
});

test('a day has one key, from a moment and from the server’s text', () => {
  // The key is the date read as one number: 2024 * 10,000 + 3 * 100 + 5.
  expect(times.getKeyByTime(MOMENT)).toBe(20240305);
  expect(times.getKeyByServiceKey('2024-03-05')).toBe(20240305);
  // The 31st also comes out right when the present month has only 30 days.
  for (const key of [20240331, 20240229, 20231231]) expect(times.getKeyByTime(times.getTimeByKey(key))).toBe(key);
});
