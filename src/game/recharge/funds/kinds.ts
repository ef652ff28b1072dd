/*
 * Describes two funds as plain constants, so that `StageFund` and the pages can serve both by
 * reading a description: its table, price, order type, texts and events.
 */
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { OrderType } from '../../common/orders.ts';

export const stageFund = {
  type: 1,
  activity: ActivityCMD.LEVEL_FUND,
  table: 'activityFundCpConfig',
  orderType: OrderType.stageFund,
  priceSetting: 'activity_fund_checkpoint_tupup',
  multipleSetting: 'activity_fund_cphigh_num',
  totalSetting: 'activity_fund_cphigh_num1',
  stateEvent: 'LEVEL_GET_MSG',
  claimEvent: 'LEVEL_DRAW',
  rowTitle: 'TONGGUAN',
} as const;

export const highStageFund = {
  type: 2,
  activity: ActivityCMD.LEVEL_FUND_HIGHT,
  table: 'activityFundCphighConfig',
  orderType: OrderType.highStageFund,
  priceSetting: 'activity_fund_checkpointhigh_tupup',
  multipleSetting: 'activity_fund_cphigh_num2',
  totalSetting: 'activity_fund_cphigh_num3',
  stateEvent: 'HIGHT_LEVEL_GET_MSG',
  claimEvent: 'HIGHT_LEVEL_DRAW',
  rowTitle: 'TONGGUANDI',
} as const;

/**
 * A union of literals, so `MsgCMD[kind.stateEvent]` is checked by type. `type` goes to the server
 * with each claim.
 */
export type FundKind = typeof stageFund | typeof highStageFund;
