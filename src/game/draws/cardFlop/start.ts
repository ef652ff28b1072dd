/*
 * Sets up the card flop and its gifts as two separate activities when imported, each with a page
 * and the blank state of a run.
 */
import { getInstance } from '../../../core/registry.ts';
import { takeLogin } from '../../../login/loginPushes.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { offerActivityPage, offerSmallActivity } from '../../../ui/offers.ts';
import { countInState } from '../../activity/stateItems.ts';
import { keepActivityState } from '../../activity/states.ts';
import { flipCost } from './LuckyCardService.ts';

offerActivityPage(ActivityCMD.LUCKYCARD, 'LuckyCardService');
keepActivityState(ActivityCMD.LUCKYCARD, 33125, {
  number: 1,
  ultimateAward: '0',
  locationAward: [],
  ultimateAwardRecord: '',
  discount: 0,
  count: 0,
  boutNum: 1,
  luckyCardNum: 0,
});
// Getting the service at login runs its constructor, which registers the midnight reset of the
// flips even if the page is never opened.
takeLogin(() => void getInstance('LuckyCardService'));
countInState(ActivityCMD.LUCKYCARD, 'luckyCardNum', flipCost);

offerSmallActivity(ActivityCMD.LUCKYCARDGIFT, 'LuckyCardGiftService');
keepActivityState(ActivityCMD.LUCKYCARDGIFT, 33123, { num: 0, awardMsg: '' });
