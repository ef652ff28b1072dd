/*
 * Wires the recharge features into the game at startup. It ties pages and tabs to their services,
 * routes server pushes, and says what runs at login, on a payment or after an order. Services are
 * named by string or fetched inside callbacks, so they are looked up when something happens and
 * not while this code loads. It also feeds task states and refreshes red dots when the player
 * advances.
 */
import { getInstance } from '../../core/registry.ts';
import { TxtContents as T } from '../../core/texts.ts';
import { takeLogin, takePush } from '../../login/loginPushes.ts';
import { ActivityCMD as A } from '../../ui/activity/ActivityCMD.ts';
import { type ControlName, offerActivityPage, offerSmallActivity, offerSubTab } from '../../ui/offers.ts';
import { keepActivityState } from '../activity/states.ts';
import { TaskDataMsg } from '../common/conditions.ts';
import { afterOrder, OrderType, onOrderDone, onPaid } from '../common/orders.ts';
import { followTaskFeed, readTaskState } from '../task/feed.ts';
import { cardType } from './cards/cardType.ts';
import { realmTiers, realmTierTypes } from './realmPass/tiers.ts';

/**
 * The picture names share a prefix: `Recharge/vip` gives `Recharge/vipTab` and
 * `Recharge/vipTitle.png`.
 */
const offerPage = (activity: number, control: ControlName, pictures: string): void =>
  offerActivityPage(activity, control, `${pictures}Tab`, `${pictures}Title.png`);

// ---- paying

takePush(888888, 'Pay', 'succeededCall');
takePush(88888888, 'Pay', 'dijinquanCall');
takePush(1000388, 'Pay', 'call1000388');
takePush(1000389, 'Pay', 'call1000389');
takePush(1000390, 'Pay', 'getPaySum');
takePush(1100133, 'Pay', 'takeFirstCharge');

onPaid('dailyRecord', ({ price }) => getInstance('Pay').addPaidToday(price));
afterOrder('avatarFrames', () => getInstance('SelfAvaterBorderService').getMsg());

// ---- ingots, VIP, vouchers and month cards

offerPage(A.RECHARGE, 'RechargeService', 'Recharge/recharge');
offerPage(A.VIP, 'VipService', 'Recharge/vip');
takeLogin(() => getInstance('VipService').getMsg());

offerPage(A.DIJINQUAN, 'DiJinQuanService', 'DiJinQuan/page');
offerSmallActivity(A.WUXIANCHOU, 'WuXianChouKaService');
takePush(33717, 'WuXianChouKaService');

offerPage(A.MONTHCARD, 'MonthCardService', 'MonthCard/page');
takePush(1000220, 'MonthCardService');
onPaid('monthCards', ({ price }) => getInstance('MonthCardService').setPayOk(price));
// Task states are numbers, so the yes or no becomes 1 or 0.
readTaskState(TaskDataMsg.JIHUOZHAOJIYUEKA, () => Number(getInstance('MonthCardService').isActivate(cardType.supreme)));

// ---- packs

offerPage(A.RILIBAO, 'DailyGiftService', 'ActivityGift/page');
// The daily, weekly and monthly packs each get a sub-tab, but only the daily one is offered as a
// page, just above.
offerSubTab(A.RILIBAO, 'DailyGiftService', T.RILIBAO);
offerSubTab(A.ZHOULIBAO, 'WeekGiftService', T.ZHOULIBAO);
offerSubTab(A.YUELIBAO, 'MonthGiftService', T.YUELIBAO);
takeLogin(() => getInstance('DailyGiftService').init());
onOrderDone(OrderType.dailyGift, ({ id }) => getInstance('DailyGiftService').buyOkHandler(id));
// The order for all daily packs at once has its own type and handler, since no single pack id
// applies.
onOrderDone(OrderType.allDailyGifts, () => getInstance('DailyGiftService').oneKeyBuyCall());
onOrderDone(OrderType.weekGift, ({ id }) => getInstance('WeekGiftService').buyOkHandler(id));
onOrderDone(OrderType.monthGift, ({ id }) => getInstance('MonthGiftService').buyOkHandler(id));

offerActivityPage(A.DAY_GIFT, 'DayLimitService');
keepActivityState(A.DAY_GIFT, 34409, { msg: [] });
// The handler needs the activity's id as well as the pack's, so both are taken from the order.
onOrderDone(OrderType.dayLimitGift, ({ activityId, id }) =>
  getInstance('DayLimitService').buyOkHandler(activityId, id),
);

offerActivityPage(A.FOSTER_GIFT, 'FosterGiftService');
keepActivityState(A.FOSTER_GIFT, 31847, { fosterBagBuyNumMap1: [], fosterBagBuyNumMap2: [] });

// ---- funds and passes

offerPage(A.LEVEL_FUND, 'LevelFundControl', 'LevelFund/page');
offerSubTab(A.LEVEL_FUND, 'LevelFundControl', T.LEVEL_FUND);
// The higher fund has only a sub-tab here, though its pushes and orders go to a service of its
// own.
offerSubTab(A.LEVEL_FUND_HIGHT, 'LevelFundHightControl', T.LEVEL_H_FUND);
takePush(1000231, 'LevelFundService');
takePush(1000232, 'LevelFundHightService');
onOrderDone(OrderType.stageFund, () => getInstance('LevelFundService').buyOkHandler());
onOrderDone(OrderType.highStageFund, () => getInstance('LevelFundHightService').buyOkHandler());
readTaskState(TaskDataMsg.MAOXIANTOUZI, () => Number(getInstance('LevelFundService').getIsBuy()));

// Only the basic tier's service is registered: its handler passes the push on to all three tiers.
takePush(1000352, 'JingJieOrderService');
// Takes names and order types from the tier table, so a tier listed there and in `realmTierTypes`
// needs no extra lines here. Tier 2, for example, gets pictures starting with
// `JingJieOrder/page2`.
for (const type of realmTierTypes) {
  const { activity, service, orderType } = realmTiers[type];
  offerPage(activity, service, `JingJieOrder/page${type}`);
  onOrderDone(orderType, () => getInstance(service).buyOkHandler());
}

/** The dots that a cleared checkpoint or a new realm may light. */
const litBy: Record<number, readonly number[]> = {
  [TaskDataMsg.MAOXIAN_LEVEL]: [A.LEVEL_FUND, A.LEVEL_FUND_HIGHT],
  [TaskDataMsg.STATE_LV]: realmTierTypes.map((type) => realmTiers[type].activity),
};
followTaskFeed((condition) => {
  // Conditions missing from `litBy` fall back to an empty list, so other task news costs nothing.
  for (const activity of litBy[condition] ?? []) getInstance('ActivityControl').refreshRed(activity);
});

offerSmallActivity(A.QUANMINAWARD, 'QuanMinAwardService3');
takePush(1000237, 'QuanMinAwardService1');
takePush(1000317, 'QuanMinAwardService2');
takePush(1000316, 'QuanMinAwardService3');
// These three name `countCall`, as they bring only a new count; the pushes above bring the whole
// record.
takePush(1000391, 'QuanMinAwardService1', 'countCall');
takePush(1000392, 'QuanMinAwardService2', 'countCall');
takePush(1000393, 'QuanMinAwardService3', 'countCall');
// An order may be the very purchase that unlocks a kind's advanced awards, so the dots and open
// pop-ups are brought up to date.
afterOrder('serverAwards', () => getInstance('QuanMinAwardService').refresh());

// ---- activities that count what is paid

offerActivityPage(A.QIRIBAOZANG, 'QiRiBzService');
keepActivityState(A.QIRIBAOZANG, 31947, { freeAward: '', signMsg: [], canNum: 0, num: 0, awardIdMsg: '' });
// The service adds the price to its own totals here, unlike the activities below, which call
// `getMsg` after an order.
onPaid('sevenDayTreasure', (tier) => getInstance('QiRiBzService').setCanBu(tier));

/**
 * The same object is passed for four activities, so it should be treated as read-only.
 */
const noProgress = { num: 0, awardMsg: '', version: 0 };

offerActivityPage(A.CUMULATIVE_RECHARGE, 'CumulativePay');
keepActivityState(A.CUMULATIVE_RECHARGE, 34401, noProgress);
afterOrder('cumulativePay', () => getInstance('CumulativePay').getMsg());

offerPage(A.CONTINUOUS, 'ActivityContinuousService', 'ActivityContinuous/page');
keepActivityState(A.CONTINUOUS, 34403, noProgress);
afterOrder('continuousRecharge', () => getInstance('ActivityContinuousService').getMsg());

offerActivityPage(A.DAY_CUMULATIVE, 'ActivityDayCumulativeService');
keepActivityState(A.DAY_CUMULATIVE, 34405, noProgress);
afterOrder('dailyCumulative', () => getInstance('ActivityDayCumulativeService').getMsg());

offerActivityPage(A.PAY_GIFT, 'ActivityPayGiftService');
keepActivityState(A.PAY_GIFT, 34407, noProgress);
