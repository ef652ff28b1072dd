/*
 * Registers a service that answers false for whatever skin id it is asked about.
 */
import { register } from '../../core/registry.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    HeroSkinService: HeroSkinService;
  }
}

/** Skins of heroes. */
export class HeroSkinService {
  getIsActiv(_skinId: number): boolean {
    return false;
  }
}
register('HeroSkinService', HeroSkinService);
