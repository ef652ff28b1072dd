import { register } from '../../core/registry.ts';
import { Table } from '../../core/Table.ts';
import type { Row } from '../../schema/types.ts';

export type CurrencyRow = Readonly<Row<'currencyConfig'>>;

/** The currencies, and all else that is only a number: experience, points, activeness. */
export class CurrencyConfig {
  /** By item type, then by id. */
  readonly #rows = new Map<number, Map<number, CurrencyRow>>();

  constructor() {
    for (const row of Table.getAll('currencyConfig')) {
      const ofType = this.#rows.get(row.type) ?? new Map<number, CurrencyRow>();
      if (!ofType.has(row.currencyId)) ofType.set(row.currencyId, row);
      this.#rows.set(row.type, ofType);
    }
  }

  getCurrencyByIdType(id: number, type: number): CurrencyRow | undefined {
    return id && type ? this.#rows.get(type)?.get(id) : undefined;
  }
  /** The currencies that the bag lists. */
  getByShow(): readonly CurrencyRow[] {
    return Table.findArrByObj('currencyConfig', { showMsg: 1 });
  }
}
register('CurrencyConfig', CurrencyConfig);
