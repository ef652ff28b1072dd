import { getInstance2 } from '../../../core/registry.ts';
import { keepActivityState } from '../../../game/activity/states.ts';
import { countItems } from '../../../game/bag/items/holdings.ts';
import { itemType } from '../../../game/bag/items/itemType.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { offerActivityPage } from '../../../ui/offers.ts';

offerActivityPage(ActivityCMD.EXCHANGE_STORE, 'ExchargeStoreService');
keepActivityState(ActivityCMD.EXCHANGE_STORE, 1000387, { recordMap: [], propMap: [] });
countItems(itemType.exchangeToken, {
  count: (id) => getInstance2('ExchargeStoreService').getPropNumByExcharge(id),
  change: (id, by) => getInstance2('ExchargeStoreService').addProp(id, by),
});
