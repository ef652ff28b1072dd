/*
 * Offers the dream-bond shop as an activity page through its service.
 */
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { offerActivityPage } from '../../../ui/offers.ts';

offerActivityPage(ActivityCMD.DREAM_BOND_SHOP, 'DreamSourceService');
