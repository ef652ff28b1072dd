/*
 * Registers a service and passes it the ten-day award string of the login answer.
 */
import { getInstance, register } from '../../core/registry.ts';
import { takeLogin } from '../../login/loginPushes.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    TenDayLoginService: TenDayLoginService;
  }
}

/** Awards of the first ten days. */
export class TenDayLoginService {
  /**
   * Starts as true, and `init` leaves it so.
   */
  isFrist = true;
  init(_claimed: string): void {}
}
register('TenDayLoginService', TenDayLoginService);
takeLogin((_, login) => getInstance('TenDayLoginService').init(login.tenDaysLoginAward));
