/** What an attack on a city is worth. */
import { getInstance } from '../../../core/registry.ts';
import { numberSetting } from '../../../core/settings.ts';

/** So many stars make a city a ruin. */
export const RUIN = 3;

/** About what the player wins at a strength of 1 to 3. It counts more against a stronger defender. */
export function featsFor(star: number, cityPower: number): number {
  const ownPower = Math.max(getInstance('PowerUtil').getPlayerPower(), 0) || 1;
  const base = numberSetting('faction_feats_num') * (cityPower / ownPower + 1);
  return Math.floor(base * numberSetting(`faction_feats_coefficient${star}`));
}
