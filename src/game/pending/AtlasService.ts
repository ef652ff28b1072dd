import { register } from '../../core/registry.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    AtlasService: AtlasService;
  }
}

/** The codex of heroes. */
export class AtlasService {
  /** The hero on whom it opens. */
  heroId = 0;

  newHeroAdd(_heroId: number): void {}
}
register('AtlasService', AtlasService);
