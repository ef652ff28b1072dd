/*
 * Checks `progressOf` on a table of two grades: below the first, on both thresholds, one point
 * short of the second, and beyond the highest.
 */
import { expect, test } from 'vitest';
import { Table } from '../../core/Table.ts';
import { progressOf } from './grades.ts';

test.each([
  [99, undefined],
  [100, ['青铜', 0, 200, false]],
  [299, ['青铜', 199, 200, false]],
  [300, ['王座', 200, 200, true]],
  [450, ['王座', 350, 200, true]],
])('with %d points the progress is %j', (points, expected) => {
  const row = (id: number, name: string, integral: number) => ({ id, name, integral, nextId: 0 });
  Table.setConfig({ throneGradingConfig: [row(1, '青铜', 100), row(2, '王座', 300)] } as never);
  const progress = progressOf(points);
  // The `&&` passes an undefined progress through, to match the first case.
  expect(progress && [progress.grade.name, progress.have, progress.need, progress.isHighest]).toEqual(expected);
});
