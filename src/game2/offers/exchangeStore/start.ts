/*
 * Offers the exchange store as an activity page, gives its state two empty lists to start from,
 * and lets the bag count and change the coins through the service, which is looked up at each
 * call.
 */
import { getInstance2 } from '../../../core/registry.ts';
import { keepActivityState } from '../../../game/activity/states.ts';
import { countItem } from '../../../game/bag/items/holdings.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { offerActivityPage } from '../../../ui/offers.ts';
import { exchangeCoins } from './ExchargeStoreService.ts';

offerActivityPage(ActivityCMD.EXCHANGE_STORE, 'ExchargeStoreService');
keepActivityState(ActivityCMD.EXCHANGE_STORE, 1000387, { recordMap: [], propMap: [] });
countItem(exchangeCoins, {
  count: (id) => getInstance2('ExchargeStoreService').getPropNumByExcharge(id),
  change: (id, by) => getInstance2('ExchargeStoreService').addProp(id, by),
});
