/*
 * Hooks dispatches into the game: a push and the login go to BountyService, and way 702 leads to
 * the place that opens its panel.
 */
import { getInstance } from '../../../core/registry.ts';
import { takeLogin, takePush } from '../../../login/loginPushes.ts';
import { addWay } from '../../bag/pack/ways.ts';
import { goTo, leadTo } from '../../city/places.ts';

takePush(1000269, 'BountyService');
takeLogin(() => getInstance('BountyService').init());

leadTo(
  'dispatch',
  () => getInstance('ViewControl').addPanel('BountyService'),
  () => getInstance('BountyService').getRed(),
);
addWay(702, () => goTo('dispatch'));
