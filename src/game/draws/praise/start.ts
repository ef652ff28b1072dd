/*
 * Offers the praise draw's page, keeps its state with these starting values, and has its tickets
 * counted from `lizanNum` in that state.
 */
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { offerActivityPage } from '../../../ui/offers.ts';
import { countInState } from '../../activity/stateItems.ts';
import { keepActivityState } from '../../activity/states.ts';
import { praiseTickets } from './LuckyPraiseService.ts';

offerActivityPage(ActivityCMD.LUCKYPRAISE, 'LuckyPraiseService');
keepActivityState(ActivityCMD.LUCKYPRAISE, 33135, {
  number: 1,
  optionalAwardNum: [],
  optionalAward: [],
  location: '',
  extractNum: 0,
  lizanNum: 0,
});
countInState(ActivityCMD.LUCKYPRAISE, 'lizanNum', praiseTickets);
