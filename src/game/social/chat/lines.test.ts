/*
 * Checks how records from other players turn into chat lines, how a private line is matched to its
 * two players, and where time markers go. The cases pass plain values straight to the functions.
 */
import { expect, test } from 'vitest';
import { channel } from './channels.ts';
import { getJSONType } from './json.ts';
import { addTimeShow, isBetween, spokenLine } from './lines.ts';

test.each([
  [' {"a":1} ', true],
  ['[]', true],
  ['{"a":1]', false],
  ['', false],
  [12, false],
])('%j looks like JSON: %s', (text, isJson) => expect(getJSONType(text)).toBe(isJson));

test("a sender's line breaks become spaces", () => {
  const line = spokenLine(channel.world, { name: '小\n满', text: '装备#\r\n\n剑#21:6:1#' });
  expect(line).toMatchObject({ name: '小 满', text: '装备# 剑#21:6:1#' });
});

test('a flood of words is cut, and so is an endless name', () => {
  const { name, text } = spokenLine(channel.world, { name: '名'.repeat(5000), text: '话'.repeat(20_000) });
  expect([name.length, text.length]).toEqual([30, 300]);
});

test('a line takes only known fields from its sender, each in its own type', () => {
  // The sender's `cmd` loses to the argument, '1500' becomes a number, and an object or 'many'
  // falls back to the default.
  const line = spokenLine(channel.world, { cmd: 4, sectWar: 'ff0000:x', time: '1500', name: { a: 1 }, vip: 'many' });
  expect(line).toMatchObject({ cmd: channel.world, time: 1500, name: '', vip: 0 });
  expect(line).not.toHaveProperty('sectWar');
});

test('the addressee of a private line is known by the low 32 bits of his id', () => {
  // The low 32 bits of this, read as signed, are -(2 ** 31) + 5, the `targetUserId` below.
  const me = 2 ** 40 + 2 ** 31 + 5;
  const line = spokenLine(channel.private, { userId: 7, targetUserId: -(2 ** 31) + 5 });
  expect([isBetween(line, me, 7), isBetween(line, me + 1, 7)]).toEqual([true, false]);
});

test.each([
  { seconds: [1, 31, 101], marked: [101] },
  { seconds: [1, 61], marked: [] },
  { seconds: [1, 0, 0, 90], marked: [90] },
  { seconds: [1, 121, 150], record: 121, marked: [] },
])('lines at $seconds s get markers at $marked', ({ seconds, record, marked }) => {
  // A gap of exactly 60 s gets no marker. A time of 0 keeps the last one, so 90 is measured from
  // 1; a `sectWar` line gets none but still counts, so 150 is measured from 121.
  const lines = seconds.map((it) => ({ cmd: 1, time: it * 1000, ...(it === record && { sectWar: 'x' }) }));
  const markers = addTimeShow(lines).filter((it) => !('cmd' in it));
  expect(markers.map(({ time }) => time / 1000)).toEqual(marked);
});
