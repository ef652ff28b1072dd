/*
 * Builds a hero from closures over the given values; quality and level are fixed, while name and
 * picture paths follow from the id alone.
 */
import type { LineupHero } from '../../src/game/lineup/draft/team.ts';

/** A hero with only the fields that line-ups need. */
export const lineupHero = (heroId: number, { race = 1, kind = 1, power = 0, userId = 1 } = {}): LineupHero => ({
  heroId,
  userId,
  getRace: () => race,
  getClasses: () => kind,
  getPower: () => power,
  getQuality: () => 3,
  getLv: () => 1,
  getName: () => `英雄${heroId}`,
  getIcon: () => `image/HeroHead/hero${heroId}_3_0.png`,
  getAction: () => `image/HeroAction/hero${heroId}.sk`,
});
