/*
 * Turns each hero into a plain record. The values in ascension and chosenSkills have no names, so
 * their order must stay as it is.
 */
import { getInstance } from '../../src/core/registry.ts';
import type { ClientBooks } from '../support/books.ts';

export const books: ClientBooks = {
  heroes: () =>
    getInstance('HeroService')
      .getAllHeroData()
      .map((hero) => ({
        heroId: hero.heroId,
        lv: hero.heroLv,
        breaks: hero.heroBreak,
        stars: hero.heroStar,
        skin: hero.skinId,
        ascension: [hero.godBXActivation, hero.godActivation, hero.apotheosisLv, hero.apotheosisStar],
        chosenSkills: [hero.apotheosisBXSkill, hero.apotheosisSkill],
      })),
};
