/** The draws that payments earn: those of each row once, and beyond the last row, its draws again with every step. */
import type { Row } from '../../../schema/types.ts';

/** In ascending order of `charge`, in yuan. */
export type TreeRow = Readonly<Pick<Row<'goldRecruitConfig'>, 'charge' | 'times'>>;

/** The yuan between the last two rows; 0 if nothing is earned beyond the last. */
function stepOf(rows: readonly TreeRow[]): number {
  const [before, last] = rows.slice(-2);
  return before && last ? Math.max(0, last.charge - before.charge) : 0;
}

export function drawsFor(paid: number, rows: readonly TreeRow[]): number {
  const reached = rows.reduce((sum, { charge, times }) => (charge <= paid ? sum + times : sum), 0);
  const last = rows.at(-1);
  const step = stepOf(rows);
  if (!last || !step || paid <= last.charge) return reached;
  return reached + Math.floor((paid - last.charge) / step) * last.times;
}

/** What is still to pay for the next draws, and how many they are; nothing when no more can be earned. */
export function nextDraws(paid: number, rows: readonly TreeRow[]): { num: number; count: number } | undefined {
  const next = rows.find(({ charge }) => charge > paid);
  if (next) return { num: next.charge - paid, count: next.times };
  const last = rows.at(-1);
  const step = stepOf(rows);
  return last && step ? { num: step - ((paid - last.charge) % step), count: last.times } : undefined;
}

/** The row whose draws are being used. */
export function stageAt<R extends TreeRow>(used: number, rows: readonly R[]): R | undefined {
  let left = used;
  for (const row of rows) {
    left -= row.times;
    if (left < 0) return row;
  }
  return rows.at(-1);
}
