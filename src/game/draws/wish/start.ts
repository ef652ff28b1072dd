/*
 * Offers the wish page under `WISHHERO` and sets up that activity's state, with count, choice and
 * awards empty.
 */
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { offerActivityPage } from '../../../ui/offers.ts';
import { keepActivityState } from '../../activity/states.ts';

offerActivityPage(ActivityCMD.WISHHERO, 'WishHeroService');
keepActivityState(ActivityCMD.WISHHERO, 31940, { wishCount: 0, optionalId: 0, awardSet: [] });
