import { register } from '../../core/registry.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    AdManager: AdManager;
  }
}

/** What happens on the way through the idle adventure. */
export class AdManager {
  pauseGame(): void {}
  /** The player's figure looks different now. */
  changePlayer(): void {}
}
register('AdManager', AdManager);
