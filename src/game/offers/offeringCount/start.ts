/*
 * Registers the page of the counting activity and its state, whose count begins at 0.
 */
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { offerActivityPage } from '../../../ui/offers.ts';
import { keepActivityState } from '../../activity/states.ts';

offerActivityPage(ActivityCMD.GONG_FENG_NUM, 'SacrificeNumService');
keepActivityState(ActivityCMD.GONG_FENG_NUM, 31853, { typeNum: 0, awardMsg: '' });
