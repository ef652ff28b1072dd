/** Decides what the merchant's automatic purchase buys. */
import { ParseData } from '../../../core/parse.ts';
import { itemType } from '../../bag/items/itemType.ts';

export const INGOT = 1;
export const COPPER = 2;

export interface Wanted {
  /** The slot of the goods in the offer. */
  buyId: number;
  cost: string;
}

/** The currency of a cost; 0 for other things. */
export function currencyOf(cost: string): number {
  const [id = 0, type] = ParseData(cost)[0] ?? [];
  return type === itemType.currency ? id : 0;
}

/** Chooses goods in their order, as far as ingots and copper last. Goods for anything else aren't bought. */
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
