/*
 * Connects the beacon cities to the rest of the game: their activity page, the two server pushes
 * about single cities, and their kind of fight. The handlers fetch the service when they are
 * called.
 */
import { getInstance2 } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { FightCMD } from '../../../game/battle/FightCMD.ts';
import { enterFightType } from '../../../game/battle/fightTypes.ts';
import { takeLogin, takePush } from '../../../login/loginPushes.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { offerActivityPage } from '../../../ui/offers.ts';

const cities = () => getInstance2('FireCityService');

offerActivityPage(ActivityCMD.FIRECITY, 'FireCityService');
takePush(33680, 'FireCityService', 'replaceMap');
takePush(33681, 'FireCityService', 'replaceMapOver');
// Makes the service at the login, because it has to follow the clock from then on.
takeLogin(() => void cities());

enterFightType(FightCMD.FIRE_CITY, {
  name: () => T.FIRECITY_NAME,
  enemiesAreNpcs: () => true,
  progress: () => cities().siege.pointsLeft,
  // The siege receives the result and reports it to the server before the city counts as taken.
  report: (result) => cities().siege.fireCityfight(result),
  wayBack: () => cities().siege.wayBack(),
});
