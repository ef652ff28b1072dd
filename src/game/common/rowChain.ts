/** Tables of levels, stars and the like: each row has the values of its step and the cost of the next. */
import { ParseData } from '../../core/parse.ts';
import { Table } from '../../core/Table.ts';
import type { Row, TableName } from '../../schema/types.ts';

interface Link {
  readonly lv: number;
  readonly nextId: number;
}
type ChainTable = { [Name in TableName]: Row<Name> extends Link ? Name : never }[TableName];

export const isTopRow = (row: Pick<Link, 'nextId'>): boolean => row.nextId === -1;

/** The rows of one thing or quality, in the order of the table. */
export class RowChain<Step extends Link> {
  readonly rows: readonly Step[];

  constructor(rows: readonly Step[]) {
    this.rows = rows;
  }

  at(lv: number): Step | null {
    return this.rows.find((row) => row.lv === lv) ?? null;
  }
  /** The row of a level that can still rise; null for the highest one. */
  step(lv: number): Step | null {
    const row = this.at(lv);
    return row && !isTopRow(row) ? row : null;
  }
  from(lv: number): Step[] {
    return this.rows.filter((row) => row.lv >= lv);
  }
  get top(): Step | null {
    return this.rows.find(isTopRow) ?? null;
  }
  get maxLv(): number {
    return Math.max(0, ...this.rows.map((row) => row.lv));
  }
}

/** `rowChain('mountLvConfig', { quality }).at(lv)` */
export const rowChain = <Name extends ChainTable>(
  name: Name,
  values: Parameters<typeof Table.findArrByObj<Name>>[1],
): RowChain<Readonly<Row<Name>> & Link> =>
  new RowChain(Table.findArrByObj(name, values) as (Readonly<Row<Name>> & Link)[]);

/** Of threshold:id pairs, the ids that a level or a star has reached. */
export const unlockedAt = (pairs: string | undefined, reached: number): number[] =>
  ParseData(pairs ?? '').flatMap(([threshold = 0, id]) => (id && threshold <= reached ? [id] : []));
