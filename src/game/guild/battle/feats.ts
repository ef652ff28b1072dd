/** What an attack on a city is worth. */
import { getInstance } from '../../../core/registry.ts';
import { numberSetting } from '../../../core/settings.ts';

/** How many lost stars make a city a ruin. */
export const RUIN = 3;

/** About how many feats an attack at a strength of 1 to 3 brings. A stronger defender brings more. */
export function featsFor(star: number, cityPower: number): number {
  const ownPower = Math.max(getInstance('PowerUtil').getPlayerPower(), 0) || 1;
  const base = numberSetting('faction_feats_num') * (cityPower / ownPower + 1);
  return Math.floor(base * numberSetting(`faction_feats_coefficient${star}`));
}
