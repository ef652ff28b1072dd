/*
 * Gives sample constructor arguments for three hero pop-ups, all about hero 301.
 */
import type { Samples } from '../../ui/views/samples.ts';

export const samples: Samples = {
  HeroBreakUi: () => 301,
  HeroBreakSuccessUi: () => ({ type: 1, heroId: 301, skillType: 2, skillId: 3012, lv: 2 }),
  HeroTalentSuccess: () => ({ heroId: 301, isTalent: true }),
};
