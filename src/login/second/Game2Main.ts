import { getInstance, register } from '../../core/registry.ts';
import { timer } from '../../engine/timer.ts';
import { bindAreaPushes, handOutLogin } from '../loginPushes.ts';

/** Pushes that have waited for their listeners, above all the player's state, reach them one after the other. In ms. */
const STATE_TAKEN = 2000;

/** Starts the second package for a player. Its areas have entered their share with `takeLogin` and `takePush`. */
export class Game2Main {
  initData(): void {
    const { userData } = getInstance('UserService');
    if (userData) handOutLogin(userData.userModel, userData);
  }

  addAllPackListener(): void {
    bindAreaPushes();
    const facade = getInstance('PublicGame2Fun');
    timer.once(STATE_TAKEN, facade, facade.catchUp);
  }
}
register('Game2Main', Game2Main);
