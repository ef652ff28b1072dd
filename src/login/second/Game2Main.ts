import { getInstance, register } from '../../core/registry.ts';
import { timer } from '../../engine/timer.ts';
import { bindAreaPushes, handOutLogin } from '../loginPushes.ts';

/** Ms until the pushes that have waited for the second package's listeners are surely taken, one after the other. */
const PUSHES_TAKEN = 2000;

/** Hands the login and its pushes to the second package, whose areas ask for them with `takeLogin` and `takePush`. */
export class Game2Main {
  initData(): void {
    const { userData } = getInstance('UserService');
    if (userData) handOutLogin(userData.userModel, userData);
  }

  addAllPackListener(): void {
    bindAreaPushes();
    const facade = getInstance('PublicGame2Fun');
    timer.once(PUSHES_TAKEN, facade, facade.catchUp);
  }
}
register('Game2Main', Game2Main);
