/** Chains of rows: levels, stars and the like. */
import { refuse } from '../../area.ts';

/** The rows of the levels `from` to `to`, numbered from `firstId` on; the last one leads nowhere. */
export const ladder = <Columns extends object>(
  firstId: number,
  from: number,
  to: number,
  columns: (lv: number) => Columns,
): (Columns & { id: number; lv: number; nextId: number })[] =>
  Array.from({ length: to - from + 1 }, (_, i) => ({
    id: firstId + i,
    lv: from + i,
    nextId: from + i < to ? firstId + i + 1 : -1,
    ...columns(from + i),
  }));

/** The row from which a thing of a quality rises; refuses at the top. */
export const stepOf = <Row extends { quality: number; lv: number; nextId: number }>(
  chain: readonly Row[],
  quality: number,
  lv: number,
): Row => chain.find((row) => row.quality === quality && row.lv === lv && row.nextId !== -1) ?? refuse('已达上限');
