import { Table } from '../../core/Table.ts';
import type { Row } from '../../schema/types.ts';

/** The grade in the throne war that a player has with so many points; none below the first. */
export const gradeOf = (points: number): Readonly<Row<'throneGradingConfig'>> | undefined =>
  Table.getAll('throneGradingConfig').findLast(({ integral }) => integral <= points);
