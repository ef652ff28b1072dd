import { canPay, checkCost } from '../common/cost.ts';

/** Whether the player can pay; with `isTip` he is shown the tip, and where to get what he lacks. */
export const isPaid = (cost: string, isTip: boolean, tip: number): boolean =>
  isTip ? checkCost(cost, { tip }) : canPay(cost);
