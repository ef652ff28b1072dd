/*
 * Turns the hero and mount lists into records keyed by id.
 */
import { getInstance } from '../../src/core/registry.ts';
import type { ClientBooks } from '../support/books.ts';

export const books: ClientBooks = {
  // Heroes without intimacyExp are dropped: hero 1 with 0 and hero 2 with 5 give { 2: 5 }.
  affinity: () =>
    Object.fromEntries(
      getInstance('HeroService')
        .getAllHeroData()
        .flatMap(({ heroId, intimacyExp }) => (intimacyExp ? [[heroId, intimacyExp]] : [])),
    ),
  mounts: () => ({
    ridden: getInstance('MountService').ride_id,
    owned: Object.fromEntries(
      getInstance('MountService').mountArr.map((it) => [
        it.mountId,
        [it.mountLv, it.mountStar, it.mountHxStage, it.mountHxTypeLv, it.mountBloodLv],
      ]),
    ),
  }),
};
