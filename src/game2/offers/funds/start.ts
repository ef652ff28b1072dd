/*
 * Connects the funds to pushes, to finished orders and to the pages that offer them. The services
 * are looked up when an order is done, not when this code runs.
 */
import { getInstance2 } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { keepActivityState } from '../../../game/activity/states.ts';
import { OrderType, onOrderDone } from '../../../game/common/orders.ts';
import { takePush } from '../../../login/loginPushes.ts';
import { ActivityCMD as A } from '../../../ui/activity/ActivityCMD.ts';
import { offerActivityPage, offerSubTab } from '../../../ui/offers.ts';
import { fund128, fund328 } from './kinds.ts';

takePush(31824, 'FundNews', 'fundNotice');

offerSubTab(fund128.activity, 'OTEFundService', T[fund128.name]);
takePush(1000233, 'OTEFundService');
onOrderDone(fund128.orderType, () => getInstance2('OTEFundService').buyOkHandler());

offerSubTab(fund328.activity, 'STEFundService', T[fund328.name]);
takePush(1000234, 'STEFundService');
onOrderDone(fund328.orderType, () => getInstance2('STEFundService').buyOkHandler());

offerActivityPage(A.NEW_SEVEN_FUND, 'NewSevenFundService');
keepActivityState(A.NEW_SEVEN_FUND, 33545, { weekInvestAward: '', condition: false });
// This fund keeps a state for each run, so the order has to say which run was paid. The two funds
// above have a single state each and need no number.
onOrderDone(OrderType.newSevenFund, ({ activityId }) => getInstance2('NewSevenFundService').buyOkHandler(activityId));
