/** What the merchant's automatic purchase takes. */
import { ParseData } from '../../../core/parse.ts';
import { itemType } from '../../bag/items/itemType.ts';

export const INGOT = 1;
export const COPPER = 2;

export interface Wanted {
  /** Its slot in the offer. */
  buyId: number;
  cost: string;
}

/** 0 for what isn't paid with a currency. */
export function currencyOf(cost: string): number {
  const [id = 0, type] = ParseData(cost)[0] ?? [];
  return type === itemType.currency ? id : 0;
}

/** Takes the goods in their order for as long as ingots and copper last. Other prices are never paid unasked. */
export function planPurchase(wanted: readonly Wanted[], ingots: number, copper: number) {
  const plan = { slots: [] as number[], ybNum: 0, tbNum: 0 };
  for (const { buyId, cost } of wanted) {
    const price = ParseData(cost)[0]?.[2] ?? 0;
    if (currencyOf(cost) === INGOT && plan.ybNum + price <= ingots) plan.ybNum += price;
    else if (currencyOf(cost) === COPPER && plan.tbNum + price <= copper) plan.tbNum += price;
    else continue;
    plan.slots.push(buyId);
  }
  return plan;
}
