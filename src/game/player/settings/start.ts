/*
 * Hooks the settings into the game when loaded: an activity, the way to the player's card with its
 * red dot, and the day's feedback count, which a login sets to 0 if it brings none.
 */
import { getInstance, makeView } from '../../../core/registry.ts';
import { takeLogin } from '../../../login/loginPushes.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { offerSmallActivity } from '../../../ui/offers.ts';
import { leadTo } from '../../city/places.ts';
import { isCardRed } from './SetUser.ts';

offerSmallActivity(ActivityCMD.YIJIANFANKUI, 'SetUserService');
leadTo('settings', () => getInstance('ViewControl').addSmallPanel(makeView('SetUser')), isCardRed);
takeLogin((_, login) => {
  getInstance('SetUserService').fkCount = login.feedBackNum || 0;
});
