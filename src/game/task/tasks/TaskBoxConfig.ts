/*
 * Reads the chests of one period from `taskDayConfig`, for the red dots, for the bar and chests of
 * the task screen, and for the preview of their awards.
 */
import { Table } from '../../../core/Table.ts';
import type { Row } from '../../../schema/types.ts';

export type BoxRow = Readonly<Row<'taskDayConfig'>>;

/** `type` of `taskDayConfig`. */
export const boxType = { daily: 1, weekly: 2 } as const;
export type BoxType = (typeof boxType)[keyof typeof boxType];

/** The chests that activeness opens. */
export const TaskBoxConfig = {
  getByType: (type: BoxType): readonly BoxRow[] => Table.findArrByObj('taskDayConfig', { type }),
  // The leading 0 is the result for a type without rows, where `Math.max` would otherwise give
  // -Infinity.
  getMaxActive: (type: BoxType): number => Math.max(0, ...TaskBoxConfig.getByType(type).map((box) => box.activeness)),
  /** All that a chest holds. */
  awardOf: ({ award, awardWar }: BoxRow): string => (awardWar && awardWar !== '0' ? `${award}#${awardWar}` : award),
};
