/*
 * Connects the task features with the rest of the game when the module loads. For each feature it
 * states which pushes, login data and payments feed it, where its screen is offered and when its
 * data is loaded. The services are fetched inside the callbacks or passed by name, so none of them
 * is looked up while these lines run.
 */
import { getInstance, makeView } from '../../core/registry.ts';
import { TimeUtil } from '../../core/TimeUtil.ts';
import { takeLogin, takePush } from '../../login/loginPushes.ts';
import { ActivityCMD } from '../../ui/activity/ActivityCMD.ts';
import { offerActivityPage, offerSmallActivity } from '../../ui/offers.ts';
import { keepActivityState } from '../activity/states.ts';
import { leadTo } from '../city/places.ts';
import { TaskDataMsg } from '../common/conditions.ts';
import { loadOnceOpen } from '../common/loadOnceOpen.ts';
import { OrderType, onOrderDone, onPaid } from '../common/orders.ts';
import { followTaskFeed, readTaskState } from './feed.ts';
import { targetType } from './sevenDays/targets.ts';

// ---- tasks

takePush(1000214, 'TaskService');
// The third argument names the method that takes the push. Push 1000214 above has none and belongs
// to `getMsgCall`, whose parameter has the type of that reply.
takePush(1000282, 'TaskService', 'refreshMain');
takePush(1000283, 'TaskService', 'socketCall2');
takePush(1000284, 'TaskService', 'socketCall3');
// This loads the activeness and the claimed chests only. The task lists come with the pushes and
// with `initTask`.
takeLogin(() => getInstance('TaskService').loginTask());
leadTo(
  'tasks',
  () => getInstance('ViewControl').addSmallPanel(makeView('TaskUi')),
  () => getInstance('TaskService').allRed(),
);

onPaid('rechargeTask', ({ price }) => getInstance('TaskDataManger').isSucceed(TaskDataMsg.CHONGZHI_NUM, price));
onPaid('totalRechargeTask', ({ price }) => getInstance('TaskDataManger').isSucceed(TaskDataMsg.LEIJICHONGZHI, price));

// Both activities hear of each step of progress, whatever its condition; nothing is filtered here.
followTaskFeed((condition, num) => {
  getInstance('QianLongLiyingService').setTaskMsg(condition, num);
  getInstance('TravelsLvService').setTaskMsg(condition, num);
});

// ---- the states that tasks ask about

/** What `taskMsg` of `HeroService` and `EquipService` compares, by its third argument. */
const heroTest = { level: 1, stars: 3, quality: 4 } as const;
const EQUIPMENT_BY_QUALITY = 1;

/**
 * Fixes the third argument and leaves the two that a task supplies: `heroes(heroTest.stars)` calls
 * `taskMsg(least, target, 3)`.
 */
const heroes = (test: number) => (least: number, target: number) =>
  getInstance('HeroService').taskMsg(least, target, test);

// A negative result of `getCleared` counts as no progress.
readTaskState(TaskDataMsg.MAOXIAN_LEVEL, () => Math.max(getInstance('AdService').getCleared(), 0));
readTaskState(TaskDataMsg.USER_LV, () => getInstance('UserDataModel').userLv);
// The clock alone moves this number on, so `zeroInit` of `TaskService` reports the condition at
// midnight.
readTaskState(TaskDataMsg.CHUANGJUESHIJIAN, () => TimeUtil.getDayByTime(getInstance('UserDataModel').userAddTime));
readTaskState(TaskDataMsg.POWER_USER, () => getInstance('PowerUtil').getPlayerPower());
readTaskState(TaskDataMsg.HERO_LV, heroes(heroTest.level));
readTaskState(TaskDataMsg.HERO_STAR, heroes(heroTest.stars));
readTaskState(TaskDataMsg.HEROQUALITY_NUM, heroes(heroTest.quality));
readTaskState(TaskDataMsg.HERO_NUMUP, () => getInstance('HeroService').getBattleHeroInfo(false, false).length);
// Only the target matters here; the first argument is ignored.
readTaskState(TaskDataMsg.EQUIP_DRESS, (_, target) => getInstance('EquipService').getEquipNum(target));
readTaskState(TaskDataMsg.SHENBING_NUM, (quality, target) =>
  getInstance('EquipService').taskMsg(quality, target, EQUIPMENT_BY_QUALITY),
);

// ---- activities

offerActivityPage(ActivityCMD.QIRIMUBIAO, 'TargetSevenDayService');
keepActivityState(ActivityCMD.QIRIMUBIAO, 31826, {
  sevendayBuyNumMap1: [],
  sevendayBuyNumMap2: [],
  sevendaySpeedNum: 0,
  sevendayGetTaskSet: [],
  sevendaySpeedBagSet: [],
  sevendayTaskNumMap: [],
});
// A payment counts with its price, not as one payment: a price of 30 adds 30 under
// `targetType.paid`.
onPaid('sevenDayTargets', ({ price }) => getInstance('TargetSevenDayService').setTaskMsg(targetType.paid, price));
onOrderDone(OrderType.sevenDayGift, ({ activityId }) => getInstance('TargetSevenDayService').getMsg1(activityId));

offerSmallActivity(ActivityCMD.YAOQINGHAOYOU, 'InvitationFriendService');
loadOnceOpen(
  () => getInstance('InvitationFriendService').isCanOpen(),
  () => getInstance('InvitationFriendService').getMsg(),
);
onOrderDone(OrderType.firstInvite, () => getInstance('InvitationFriendService').getMsg());

offerSmallActivity(ActivityCMD.QIANLONGLIYING, 'QianLongLiyingService');
keepActivityState(ActivityCMD.QIANLONGLIYING, 33174, {
  dragonRaiderMsg: [],
  card: 0,
  count: 0,
  sign: '',
  dragonRaiderAwardMsg: '',
  mxtz: 0,
});

offerActivityPage(ActivityCMD.YIJIEYOUJI, 'TravelsLvService');
keepActivityState(ActivityCMD.YIJIEYOUJI, 33178, { awardMsg: '', taskMsg: '', num: 0, taskMap: [] });

// ---- welfare

offerActivityPage(ActivityCMD.QIAN_DAO, 'MonthSignService', 'MonthSign/sign_tab');
takeLogin((_, login) => getInstance('MonthSignService').init(login.monthSignMsg));

offerSmallActivity(ActivityCMD.SHITIANDENGLU, 'TenDayLoginService');
// The login brings the claimed awards but not the number of days. Until `getMsg` is answered that
// number is 0, so awards for day 1 and later can't be claimable yet.
takeLogin((_, login) => getInstance('TenDayLoginService').init(login.tenDaysLoginAward));
// Here "open" means that at least one award is unclaimed, which the ids from the login already
// decide.
loadOnceOpen(
  () => getInstance('TenDayLoginService').setOpenFun(),
  () => getInstance('TenDayLoginService').getMsg(),
);

takeLogin((_, login) => getInstance('OnlineRewardsService').init(login.totalOnlineAwardMsg, login.totalOnlineTime));
leadTo(
  'onlineRewards',
  () => getInstance('ViewControl').addSmallPanel(makeView('OnlineRewardsUi')),
  () => getInstance('OnlineRewardsService').canReceive(),
);

takePush(1000254, 'RetrieveService');
// Unlike the tasks and the online rewards above, this place is given no function for a red dot.
leadTo('retrieval', () => getInstance('ViewControl').addSmallPanel(makeView('RetrieveUi')));
