/*
 * Registers a service and hands it two values of the login answer: the record of claimed awards
 * and the total online time.
 */
import { getInstance, register } from '../../core/registry.ts';
import { takeLogin } from '../../login/loginPushes.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    OnlineRewardsService: OnlineRewardsService;
  }
}

/** Awards for time spent in the game. */
export class OnlineRewardsService {
  init(_claimed: string, _seconds: number): void {}
}
register('OnlineRewardsService', OnlineRewardsService);
// The order matters: claimed awards first, then the time.
takeLogin((_, login) => getInstance('OnlineRewardsService').init(login.totalOnlineAwardMsg, login.totalOnlineTime));
