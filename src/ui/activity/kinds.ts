import { ActivityCMD as A } from './ActivityCMD.ts';

/**
 * Their areas enter them with `offerSubTab`, and they stand in this order. The one that an entrance names is offered
 * as a page too, which then holds them all.
 */
export const subTabActivities: readonly number[] = [
  A.SEVEN_FUND,
  A.LEVEL_FUND,
  A.LEVEL_FUND_HIGHT,
  A.RILIBAO,
  A.ZHOULIBAO,
  A.YUELIBAO,
  A.OTE_FUND,
  A.TTE_FUND,
];
