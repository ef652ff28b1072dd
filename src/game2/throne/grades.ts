import { Table } from '../../core/Table.ts';
import type { Row } from '../../schema/types.ts';

export type Grade = Readonly<Row<'throneGradingConfig'>>;

/** The grade in the throne war that a player has with so many points; none below the first. */
export const gradeOf = (points: number): Grade | undefined =>
  Table.getAll('throneGradingConfig').findLast(({ integral }) => integral <= points);

export interface GradeProgress {
  grade: Grade;
  /** Points since the grade was reached, and how many lead to the next. The highest counts from the grade below it. */
  have: number;
  need: number;
  isHighest: boolean;
}

/** How far it is to the next grade; nothing below the first. */
export function progressOf(points: number): GradeProgress | undefined {
  const grade = gradeOf(points);
  if (!grade) return undefined;
  const grades = Table.getAll('throneGradingConfig');
  const place = grades.indexOf(grade);
  const next = grades[place + 1];
  const from = next ? grade : (grades[place - 1] ?? grade);
  const to = next ?? grade;
  return {
    grade,
    have: points - from.integral,
    need: Math.max(1, to.integral - from.integral),
    isHighest: next === undefined,
  };
}
