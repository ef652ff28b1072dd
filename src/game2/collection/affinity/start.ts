/*
 * Connects affinity to the login, the push of claimed awards, its place in the city and the
 * heroes' power.
 */
import { getInstance, getInstance2 } from '../../../core/registry.ts';
import { leadTo } from '../../../game/city/places.ts';
import { sharePower } from '../../../game/hero/power/shares.ts';
import { takeLogin, takePush } from '../../../login/loginPushes.ts';
import { totalRow } from './levels.ts';

const affinity = () => getInstance2('FavorabilityService');

takePush(1000327, 'FavorabilityService');
takeLogin((user) => affinity().setIntimacy(user.intimacyExp));

leadTo(
  'affinity',
  () => getInstance('ViewControl').addPanel('FavorabilityControl'),
  () => affinity().favorabilityAllRed(),
);
sharePower('affinity', () => {
  // Undefined below the first total level. The same row supplies both flat and percentage bonuses;
  // talents come from the stages.
  const row = totalRow(affinity().totalLv);
  return { flat: [row], percent: [row], talents: affinity().getFavAllJiaChengId() };
});
