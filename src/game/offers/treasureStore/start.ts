/*
 * Makes the store's page, state and currency known to the game when it starts.
 */
import { getInstance } from '../../../core/registry.ts';
import { takeLogin } from '../../../login/loginPushes.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { offerActivityPage } from '../../../ui/offers.ts';
import { countInState } from '../../activity/stateItems.ts';
import { keepActivityState } from '../../activity/states.ts';
import { storeCoins } from './TreasureStoreService.ts';

const fresh = { num: 0, costNum: 0, storeBuyMsg: [], addBuyMsg: '' };

offerActivityPage(ActivityCMD.TREASURE_STORE, 'TreasureStoreService');
keepActivityState(ActivityCMD.TREASURE_STORE, 33092, fresh);
// Called for its effect alone: the constructor subscribes the service to announced runs, for which
// it then fetches the vault's claims.
takeLogin(() => void getInstance('TreasureStoreService'));
// Passed as a function, so the goods table is read when the coins are needed, not while this
// module loads.
countInState(ActivityCMD.TREASURE_STORE, 'num', storeCoins);
