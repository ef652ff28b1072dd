/*
 * Ties the shops and the selling activities to the rest of the game. It exports nothing: importing
 * it runs the calls below once. They connect server pushes, entries in the city, shop pages,
 * activity pages and finished orders with services, which are named by their registered names. The
 * callbacks look a service up only when they run, so loading this module needs none of these
 * services to exist yet.
 */
import { MsgCMD } from '../../core/events.ts';
import { getInstance } from '../../core/registry.ts';
import { TxtContents as T } from '../../core/texts.ts';
import { takePush } from '../../login/loginPushes.ts';
import { ActivityCMD } from '../../ui/activity/ActivityCMD.ts';
import { offerActivityPage, offerSmallActivity } from '../../ui/offers.ts';
import { keepActivityState } from '../activity/states.ts';
import { addWay } from '../bag/pack/ways.ts';
import { leadTo, openFirstOf } from '../city/places.ts';
import { OrderType, onOrderDone } from '../common/orders.ts';
import { offerShop, shopGroup } from './hub/shops.ts';

takePush(1000241, 'PropStoreService');
takePush(31314, 'ShopService');
// An entry takes three things: its name, what opens it and what tells whether it has a red dot.
leadTo(
  'curioShop',
  () => getInstance('ViewControl').addPanel('PropShopControl'),
  () => getInstance('PropShopControl').redHandler(),
);

offerShop({
  type: shopGroup.contests,
  id: 1,
  name: T.ARENA_SHOP_LAB1,
  currency: '7:1:1',
  keepsCounts: true,
  // A function and not the service itself, so that the lookup waits until the shop is used.
  keeper: () => getInstance('ArenaShopService'),
  assistant: 6,
});
offerShop({
  type: shopGroup.contests,
  id: 3,
  name: T.RANKMATCH_SHOP,
  currency: '17:1:1',
  openId: 28,
  // The shop is also drawn again when `RANK_MATCH_GET_MSG` arrives, as `redrawOn` lists it.
  keeper: () => getInstance('RankMatchShopService'),
  assistant: 8,
  redrawOn: [MsgCMD.RANK_MATCH_GET_MSG],
});
offerShop({
  type: shopGroup.items,
  id: 7,
  name: T.PROPSHOP,
  currency: '1:1:1',
  place: 0,
  keeper: () => getInstance('PropStoreService'),
  assistant: 1,
  redrawOn: [MsgCMD.LEVEL_RISEN],
});
offerShop({
  type: shopGroup.items,
  id: 2,
  name: T.RACERECRUIT_SHOP_LAB1,
  currency: '11:1:1',
  hasRaceFilter: true,
  keeper: () => getInstance('RaceRecruitShopService'),
});
// Ids count within a type: `contests` has a shop 1 too, and `items` has a shop 2 as `limited`
// does. A new shop needs an id that is free in its own type.
offerShop({
  type: shopGroup.limited,
  id: 1,
  name: T.LIMITSHOPNAME1,
  currency: '1:1:1',
  openId: 2,
  keeper: () => getInstance('LimitShopArenaService'),
});
// Shares type and currency with the shop before it. The `openId` and the keeper set them apart.
offerShop({
  type: shopGroup.limited,
  id: 2,
  name: T.LIMITSHOPNAME2,
  currency: '1:1:1',
  openId: 4,
  keeper: () => getInstance('LimitShopBabelService'),
});

takePush(1000221, 'LimitGiftService');
offerSmallActivity(ActivityCMD.LIMIT_GIFT, 'LimitGiftService');
// The handler gets the id of the order's item alone. For activities whose state is kept by run,
// the callbacks below pass the activity id as well.
onOrderDone(OrderType.limitGift, ({ id }) => getInstance('LimitGiftService').buyOkHandler(id));

takePush(1000222, 'PrivilegedStoreService');
offerActivityPage(ActivityCMD.PRIVILEGSTORE, 'PrivilegedStoreService', 'PrivilegedStore/tab');
onOrderDone(OrderType.privilege, ({ id }) => getInstance('PrivilegedStoreService').buyOkHandler(id));

takePush(1000223, 'MysteryStoreService');
// The red dot of this entry comes from the service, while the panel that it opens is a separate
// control.
leadTo(
  'merchant',
  () => getInstance('ViewControl').addPanel('MysteryStoreControl'),
  () => getInstance('MysteryStoreService').getRed(),
);

offerActivityPage(ActivityCMD.LIMIT_SALE, 'LimitSaleService');
// Leads to the kind of activity and not to a certain run, so it needs no change when another run
// starts.
addWay(2101, () => openFirstOf(ActivityCMD.LIMIT_SALE));
// The starting state has the two fields that `LimitSaleService` reads as its tallies. The reply
// 33339 is also the type of that service's state, so the two have to change together.
keepActivityState(ActivityCMD.LIMIT_SALE, 33339, { skinMsg: '', freeAward: '' });
// Ends the purchase that `LimitSaleService.buy` began with the same order type. Run and id are
// both numbers, so the compiler wouldn't notice if they were swapped.
onOrderDone(OrderType.skinSale, ({ activityId, id }) => getInstance('LimitSaleService').buyOkHandler(activityId, id));

offerActivityPage(ActivityCMD.LIMIT_STORE, 'LimitStoreService');
// The lists of this activity and of the super discount begin empty, and their orders are reported
// with run and id.
keepActivityState(ActivityCMD.LIMIT_STORE, 31324, { msg: [] });
onOrderDone(OrderType.limitStore, ({ activityId, id }) =>
  getInstance('LimitStoreService').buyOkHandler(activityId, id),
);

offerActivityPage(ActivityCMD.RACE_CUSTOMIZED, 'RaceCustomizedService');
keepActivityState(ActivityCMD.RACE_CUSTOMIZED, 31856, {
  heroId: '',
  count: 0,
  freeAward: '',
  optionalAward: '',
  freeAwardNum: [],
  optionalAwardNum: [],
});
// Passes only the run to `getMsg`. Which gift was bought isn't handed on, unlike with the other
// orders by run.
onOrderDone(OrderType.raceGift, ({ activityId }) => getInstance('RaceCustomizedService').getMsg(activityId));

offerActivityPage(ActivityCMD.SUPER_DISCOUNT, 'SDiscountService');
keepActivityState(ActivityCMD.SUPER_DISCOUNT, 31325, { msg: [] });
onOrderDone(OrderType.superDiscount, ({ activityId, id }) =>
  getInstance('SDiscountService').buyOkHandler(activityId, id),
);

takePush(31320, 'MillionIngotsService');
// Has a push and a page but no order type of its own here.
offerActivityPage(ActivityCMD.BAIWANYUANBAO, 'MillionIngotsService', 'MillionIngots/tab');

takePush(31322, 'NewSerExclusiveService');
offerActivityPage(ActivityCMD.NEW_SERVER_GIFT, 'NewSerExclusiveService', 'NewSerExclusive/tab');
onOrderDone(OrderType.newServerGift, ({ id }) => getInstance('NewSerExclusiveService').buyOkHandler(id));

takePush(1000385, 'PowerGiftService');
offerSmallActivity(ActivityCMD.POWERGIFT, 'PowerGiftService');
// This handler takes nothing from the order, neither an id nor a run.
onOrderDone(OrderType.powerGift, () => getInstance('PowerGiftService').buyOkHandler());
