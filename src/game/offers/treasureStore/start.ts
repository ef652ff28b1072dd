import { getInstance } from '../../../core/registry.ts';
import { takeLogin } from '../../../login/loginPushes.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { offerActivityPage } from '../../../ui/offers.ts';
import { keepActivityState } from '../../activity/states.ts';
import { countItem } from '../../bag/items/holdings.ts';

const fresh = { num: 0, costNum: 0, storeBuyMsg: [], addBuyMsg: '' };

offerActivityPage(ActivityCMD.TREASURE_STORE, 'TreasureStoreService');
keepActivityState(ActivityCMD.TREASURE_STORE, 33092, fresh);
takeLogin(() => void getInstance('TreasureStoreService'));
countItem(() => getInstance('TreasureStoreService').getPropInfo(), {
  count: () => getInstance('TreasureStoreService').coins,
  change: (_, by) => getInstance('TreasureStoreService').addCoins(by),
});
