import { ActivityCMD as A } from './ActivityCMD.ts';

/**
 * The activities that are sub-tabs, in their order on the screen. Their areas enter them with `offerSubTab`. The one
 * to which an icon leads is also entered with `offerActivityPage`: its tab then holds all of them.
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
