/*
 * Describes the two funds as plain data, so that one service class and one page class can serve
 * both. `as const` keeps the strings literal, which lets them be used as names of tables, events
 * and texts.
 */
import { OrderType } from '../../../game/common/orders.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';

export const fund128 = {
  activity: ActivityCMD.OTE_FUND,
  view: 'OTEFund',
  table: 'activityFund128Config',
  /** The `type` in the request that claims a day. */
  claimType: 1,
  orderType: OrderType.fund128,
  priceSetting: 'activity_fund_128_tupup',
  needsSupremeCard: true,
  stateEvent: 'OTE_FUND_GETMSG',
  claimEvent: 'OTE_FUND_DRAW',
  name: 'OTE_FUND',
  poster: '128Fund/fund128.jpg',
  cell: { ground: '128Fund/img_fund_01.png', nameColor: '#5b3769' },
} as const;

export const fund328 = {
  activity: ActivityCMD.TTE_FUND,
  view: 'STEFund',
  table: 'activityFund328Config',
  claimType: 2,
  orderType: OrderType.fund328,
  /** Ours: the setting. */
  priceSetting: 'activity_fund_328_tupup',
  needsSupremeCard: false,
  stateEvent: 'STE_FUND_GETMSG',
  claimEvent: 'STE_FUND_DRAW',
  name: 'TTE_FUND',
  poster: '128Fund/fund328.jpg',
  cell: { ground: '128Fund/img_fund_06.png', nameColor: '#7c5736' },
} as const;

/**
 * The page tells the funds apart by identity (`kind === fund128`), so pass these objects on and
 * don't copy them.
 */
export type FundKind = typeof fund128 | typeof fund328;
