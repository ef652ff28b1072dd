/*
 * Registers a service that takes the quality of a recruited hero and keeps nothing, so calls
 * change no state.
 */
import { register } from '../../core/registry.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    HeroGainOneService: HeroGainOneService;
  }
}

/** An activity that counts recruited heroes. */
export class HeroGainOneService {
  setHeroNum(_quality: number): void {}
}
register('HeroGainOneService', HeroGainOneService);
