/*
 * Connects war souls to the rest of the game: two pushes go to the service, while the city
 * entrance, the heroes' red dots and their power ask it whenever they need an answer.
 */
import { getInstance } from '../../../core/registry.ts';
import { takePush } from '../../../login/loginPushes.ts';
import { leadTo } from '../../city/places.ts';
import { sharePower } from '../../hero/power/shares.ts';
import { heroRedDots } from '../../hero/redDots.ts';

const souls = () => getInstance('SoulService');

takePush(1000303, 'SoulService');
takePush(1100303, 'SoulService', 'addNewInfo');

leadTo(
  'warSouls',
  () => getInstance('ViewControl').addPanel('SoulService'),
  () => souls().redHandler(),
);
heroRedDots.warSouls = (hero) => souls().getRedPoint(hero);
sharePower('warSouls', (hero) => ({ flat: souls().getArrByHero(hero) }));
