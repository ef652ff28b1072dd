/*
 * Connects the three passes to the rest of the game when this module is loaded: first loading,
 * activity pages, finished orders and the things that count as points. The services are looked up
 * inside callbacks or passed by name, so none is fetched while these lines run.
 */
import { getInstance } from '../../core/registry.ts';
import { textSetting } from '../../core/settings.ts';
import { ActivityCMD as A } from '../../ui/activity/ActivityCMD.ts';
import { offerActivityPage } from '../../ui/offers.ts';
import { countItem, countItems } from '../bag/items/holdings.ts';
import { itemType } from '../bag/items/itemType.ts';
import { addWay } from '../bag/pack/ways.ts';
import { goTo } from '../city/places.ts';
import { loadOnceOpen } from '../common/loadOnceOpen.ts';
import { OrderType, onOrderDone } from '../common/orders.ts';
import { DECREE } from './thronePass/WangZuoOrderService.ts';

// ---- passes

for (const name of ['UnifyWarMakesService', 'WangZuoOrderService', 'HeavenWarTokenService'] as const) {
  loadOnceOpen(
    () => getInstance(name).isCanOpen(),
    () => getInstance(name).getMsg(),
  );
}

addWay(4101, () => goTo('tasks'));
offerActivityPage(A.DAILY_WAR, 'UnifyWarMakesService', 'WarMakes/page', 'WarMakes/pageTitle.png');
onOrderDone(OrderType.dailyPass, ({ order }) => getInstance('UnifyWarMakesService').buyOkHandler(order));
// Things of this type are kept as the service's own number, so gaining or spending one goes
// through addPoints.
countItems(itemType.dailyPass, {
  count: () => getInstance('UnifyWarMakesService').exp,
  change: (_, by) => getInstance('UnifyWarMakesService').addPoints(by),
});

offerActivityPage(A.WANGZUOORDER, 'WangZuoOrderService', 'WangZuoOrder/page', 'WangZuoOrder/pageTitle.png');
// The bought flag comes only with the server's reply, so the state is fetched again.
onOrderDone(OrderType.thronePass, () => getInstance('WangZuoOrderService').getMsg());
countItem(() => textSetting(DECREE), {
  count: () => getInstance('WangZuoOrderService').exp,
  change: (_, by) => getInstance('WangZuoOrderService').addExp(by),
});

offerActivityPage(A.HEAVENWARTOKEN, 'HeavenWarTokenService', 'HeavenWarToken/page', 'HeavenWarToken/pageTitle.png');
// Both tracks share one handler, which needs no order type.
for (const type of [OrderType.towerPass, OrderType.highTowerPass]) {
  onOrderDone(type, () => getInstance('HeavenWarTokenService').buyOkHandler());
}
