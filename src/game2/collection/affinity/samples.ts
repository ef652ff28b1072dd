import { getInstance } from '../../../core/registry.ts';
import type { Samples } from '../../../ui/views/samples.ts';

const heroId = 102;
const hero = () => getInstance('HeroService').getHaveHeroById(heroId)!;

/**
 * Supplies example data for opening affinity views by name; functions delay the hero lookup until
 * a sample is used.
 */
export const samples: Samples = {
  FavorabilityGive: hero,
  FavorabilityDetails: hero,
  FavorabilityGiveOK: () => ({ heroId, giftId: 1, giftNum: 3 }),
  FavorabilityHuiLi: () => ({ heroId, award: '2:1:5000' }),
  FavorabilityUpLv: () => ({ heroId, lv: 3 }),
};
