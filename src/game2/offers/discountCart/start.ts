/*
 * Offers the discount cart as an activity page and gives its state two empty lists to start with.
 */
import { keepActivityState } from '../../../game/activity/states.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { offerActivityPage } from '../../../ui/offers.ts';

offerActivityPage(ActivityCMD.SUBTRACTION_DISCOUNTS, 'ActivitySubtractionDiscountsService');
keepActivityState(ActivityCMD.SUBTRACTION_DISCOUNTS, 33553, { buyRecordSet: [], detailedList: [] });
