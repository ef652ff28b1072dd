/*
 * Offers the pages of both hero-gain activities, gives each type a starting state, and has the
 * login set up the reminders of a run's last day.
 */
import { takeLogin } from '../../../login/loginPushes.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { offerActivityPage } from '../../../ui/offers.ts';
import { keepActivityState } from '../../activity/states.ts';
import { remindOfLastDay } from './lastDay.ts';

offerActivityPage(ActivityCMD.HERO_GAIN_ONE, 'HeroGainOneService');
offerActivityPage(ActivityCMD.HERO_GAIN_TWO, 'HeroGainTwoService');
for (const type of [ActivityCMD.HERO_GAIN_ONE, ActivityCMD.HERO_GAIN_TWO]) {
  keepActivityState(type, 31830, { awardMsg: '', typeHeroNumMap: [] });
}
takeLogin(remindOfLastDay);
