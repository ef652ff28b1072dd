/*
 * Ties the main line-up into the game at load: its pushes and login request, its place among the
 * line-ups, and the bonds' share of a hero's power.
 */
import { MsgCMD } from '../../core/events.ts';
import { Message } from '../../core/Message.ts';
import { getInstance } from '../../core/registry.ts';
import { takeLogin, takePush } from '../../login/loginPushes.ts';
import { sharePower } from '../hero/power/shares.ts';
import { offerLineup } from './mode.ts';
import { mainLineup } from './modes/owned.ts';

takePush(1000259, 'HeroDmblService');
takeLogin(() => getInstance('FightDmblService').getMsg());

offerLineup(mainLineup);

sharePower('bonds', (hero, { places }, position) => {
  const bonds = getInstance('HeroRaceService');
  // Only the player's own heroes wait for the feature; without a position nobody has bonds.
  if (!position || (hero.isMy && !bonds.getCanOpen())) return undefined;
  return { percent: bonds.getMeetConfigArr(places.map(({ info }) => info)) };
});
// With their feature, the bonds begin to count.
Message.add(MsgCMD.FEATURE_OPENED, { recvMsg: () => getInstance('PowerUtil').refreshPower() });
