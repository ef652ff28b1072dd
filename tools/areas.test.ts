/*
 * Checks how event names are numbered and how texts of several areas are merged.
 */
import { expect, test, vi } from 'vitest';
import { joinTexts, numberEvents } from './areas.ts';

test('an event that two areas list has one number', () => {
  // Names are sorted before they are numbered, so LOST gets 1000 though WON is listed first.
  expect(numberEvents([['WON', 'LOST'], ['WON']])).toEqual({ LOST: 1000, WON: 1001 });
});

test('a text may stand in two areas, but not with other words', () => {
  const report = vi.fn();
  const tables = new Map([
    ['bag', { YES: '确定', NO: '取消' }],
    ['hero', { YES: '确定', NO: '算了' }],
  ]);
  expect(joinTexts(tables, report)).toEqual({ YES: '确定', NO: '取消' });
  expect(report.mock.calls).toEqual([['hero', expect.stringContaining('NO reads "取消" in bag')]]);
});
