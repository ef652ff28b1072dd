import { ParseData1 } from '../../core/parse.ts';
import { Table } from '../../core/Table.ts';
import type { Row } from '../../schema/types.ts';

type ShowRow = Readonly<Row<'activityShowConfig'>>;

/** An icon beside the city that leads to one or more activities. */
export type EntranceRow = readonly [
  /** 1: in the rows at the top, 2: in the column on the right. */
  column: 1 | 2,
  entrance: number,
  /** 0: not shown over the idle map. */
  checkpointId: number,
  /** 0: the entrance has none. */
  firstActivity: number,
  icon: string,
  unused: 0,
  condition: string,
];

export function activitiesOf({ entranceId }: ShowRow): number[] {
  const groups = Table.getAll('activityShowIdConfig');
  return ParseData1(entranceId).flatMap((group) => ParseData1(groups.find(({ id }) => id === group)?.activityId));
}

export function entranceRow(row: ShowRow, activities: readonly number[]): EntranceRow {
  if (row.type !== 1 && row.type !== 2) console.error('activityShowConfig 错误的type：', row);
  return [row.type === 2 ? 2 : 1, row.id, row.checkpointId, activities[0] ?? 0, row.image, 0, row.conditionNum];
}
