import { ParseData } from '../../core/parse.ts';
import { heldCount } from '../bag/items/holdings.ts';
import { isTopRow } from './rowChain.ts';

export interface PricedRow {
  readonly nextId: number;
  readonly cost: string;
}

/**
 * How many levels the player can pay for one after the other, and what they cost together. `rows` begin with the
 * present level; `most` 0 is no limit.
 */
export function payableLevels(rows: readonly PricedRow[], most = 0, held = heldCount): { lv: number; cost: string } {
  let paid = new Map<string, number>();
  let lv = 0;
  for (const row of rows) {
    if (isTopRow(row) || (most && lv >= most)) break;
    const totals = new Map(paid);
    let isCovered = true;
    for (const [id = 0, type = 0, num = 0] of ParseData(row.cost)) {
      if (!num) continue;
      const total = (totals.get(`${id}:${type}`) ?? 0) + num;
      totals.set(`${id}:${type}`, total);
      isCovered &&= total <= held(id, type);
    }
    if (!isCovered) break;
    paid = totals;
    lv++;
  }
  return { lv, cost: [...paid].map(([thing, num]) => `${thing}:${num}`).join('#') };
}
