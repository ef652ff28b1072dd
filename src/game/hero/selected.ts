import { getInstance } from '../../core/registry.ts';
import type { HeroInfo } from './HeroInfo.ts';

/** The hero whom the hero screens show. */
export const selected = (): HeroInfo | null => getInstance('HeroService').getHeroDataById();
