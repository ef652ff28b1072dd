/*
 * Offers the claw machine's page together with the name of its service.
 */
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { offerActivityPage } from '../../../ui/offers.ts';

offerActivityPage(ActivityCMD.LUCKBABYMACHINE, 'LuckBabyMachineService');
