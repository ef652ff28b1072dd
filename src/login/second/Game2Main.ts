import { getInstance, register } from '../../core/registry.ts';
import { bindAreaPushes, handOutLogin } from '../loginPushes.ts';

declare module '../../core/registry.ts' {
  interface Instances2 {
    Game2Main: Game2Main;
  }
}

/** Starts the second package for a player. Its areas have entered their share with `takeLogin` and `takePush`. */
export class Game2Main {
  initData(): void {
    const { userData } = getInstance('UserService');
    if (userData) handOutLogin(userData.userModel, userData);
  }

  addAllPackListener(): void {
    bindAreaPushes();
  }
}
register('Game2Main', Game2Main);
