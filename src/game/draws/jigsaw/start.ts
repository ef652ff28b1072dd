/*
 * Connects the jigsaw to the rest of the game when the module loads: its page, its kept state, its
 * coins and its login step. The service is looked up inside callbacks, so loading this module
 * doesn't ask for it yet.
 */
import { getInstance } from '../../../core/registry.ts';
import { takeLogin } from '../../../login/loginPushes.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { offerActivityPage } from '../../../ui/offers.ts';
import { countInState } from '../../activity/stateItems.ts';
import { keepActivityState } from '../../activity/states.ts';
import { addWay } from '../../bag/pack/ways.ts';
import { openFirstOf } from '../../city/places.ts';
import { afterOrder } from '../../common/orders.ts';
import { jigsawCoins } from './LeXiangPinTuService.ts';

const fresh = { optionalAward: '', pintuRecord: '', pintuAwardRecord: [], pintuNum: 0, taskMap: [], taskAward: '' };

offerActivityPage(ActivityCMD.LEXIANGPINTU, 'LeXiangPinTuService');
addWay(4201, () => openFirstOf(ActivityCMD.LEXIANGPINTU));
keepActivityState(ActivityCMD.LEXIANGPINTU, 33114, fresh);
// The coins are held as pintuNum in each run's state, so two runs don't share them.
countInState(ActivityCMD.LEXIANGPINTU, 'pintuNum', jigsawCoins);
takeLogin(() => void getInstance('LeXiangPinTuService'));
afterOrder('jigsaw', () => getInstance('LeXiangPinTuService').askAfterOrder());
