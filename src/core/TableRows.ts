type Row = Readonly<Record<string, string | number>>;

/** The rows of one table in their order, found by the value of any column without a walk through all of them. */
export class TableRows {
  readonly rows: readonly Row[];
  /** Tables that `tableFixes.ts` changes are like maps: the last row of an id counts, and the id may be a text. */
  readonly isMap: boolean;
  #columns = new Map<string, Map<string | number, Row[]>>();

  constructor(rows: readonly Row[], isMap: boolean) {
    this.rows = rows;
    this.isMap = isMap;
  }

  byId(id: string | number): Row | undefined {
    const rows = this.where('id', Number(id));
    return this.isMap ? rows.at(-1) : rows[0];
  }

  /** Rows with exactly this value. */
  where(column: string, value: string | number): readonly Row[] {
    return this.#index(column).get(value) ?? [];
  }

  /** Rows with all of these values; 5 and "5" are the same here. */
  matching(wanted: object): readonly Row[] {
    const [sample] = this.rows;
    if (!sample) return [];
    let rows = this.rows;
    for (const column in wanted) {
      const given = (wanted as Row)[column];
      const value = typeof sample[column] === 'number' ? Number(given) : String(given);
      rows = rows === this.rows ? this.where(column, value) : rows.filter((row) => row[column] === value);
    }
    return rows;
  }

  #index(column: string): Map<string | number, Row[]> {
    const there = this.#columns.get(column);
    if (there) return there;
    const index = new Map<string | number, Row[]>();
    for (const row of this.rows) {
      const value = row[column];
      if (value === undefined) continue;
      const same = index.get(value);
      if (same) same.push(row);
      else index.set(value, [row]);
    }
    this.#columns.set(column, index);
    return index;
  }
}
