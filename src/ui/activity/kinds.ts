/** How activities show. Those that stand in neither list are pages: tabs of their entrance's window. */
import { ActivityCMD as A } from './ActivityCMD.ts';

/** Their areas enter them with `offerSmallActivity`. */
export const popUpActivities: readonly number[] = [
  A.SHITIANDENGLU,
  A.SHOU_CHONG,
  A.DAILYFIRSTCHARGE,
  A.RECHARGE328,
  A.LIMIT_GIFT,
  A.WEEKSCARD,
  A.YAOQINGHAOYOU,
  A.QIANLONGLIYING,
  A.LUCKYCARDGIFT,
  A.QUANMINAWARD,
  A.YIJIANFANKUI,
  A.POWERGIFT,
  A.GONGLUE,
  A.WUXIANCHOU,
  A.LIFELONG,
];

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
