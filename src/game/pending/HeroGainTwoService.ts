/*
 * Registers a second such service under its own name; it too takes a quality and keeps nothing.
 */
import { register } from '../../core/registry.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    HeroGainTwoService: HeroGainTwoService;
  }
}

/** An activity that counts recruited heroes. */
export class HeroGainTwoService {
  setHeroNum(_quality: number): void {}
}
register('HeroGainTwoService', HeroGainTwoService);
