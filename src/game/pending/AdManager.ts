import { register } from '../../core/registry.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    AdManager: AdManager;
  }
}

/** What happens on the way through the idle adventure. */
export class AdManager {
  /** Tells the server how the fight for a checkpoint has ended. */
  finishEvent1(_randomSeed: number, _fightMap: string, _winUserId: number, _fightType: number): void {}
  pauseGame(): void {}
  /** The player's figure looks different now. */
  changePlayer(): void {}
}
register('AdManager', AdManager);
