/*
 * Lists relics and the heroes' exclusive equipment as rows.
 */
import { getInstance } from '../../src/core/registry.ts';
import type { ClientBooks } from '../support/books.ts';

export const books: ClientBooks = {
  // A relic that nobody wears gets 0 as its last entry, so a row has eight entries either way.
  relics: () =>
    getInstance('ArtifactService').infoArr.map((it) => [
      ...[it.id, it.artifactId, it.artifactLv, it.artifactExp, it.artifactStar, it.artifactStage, it.isLock],
      it.wearer?.heroId ?? 0,
    ]),
  exclusiveArtifacts: () =>
    getInstance('HeroService')
      .getAllHeroData()
      .map(({ heroId, belongEquip }) => [heroId, belongEquip]),
};
