/*
 * Registers a service and passes it the sign-in string of the login answer.
 */
import { getInstance, register } from '../../core/registry.ts';
import { takeLogin } from '../../login/loginPushes.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    MonthSignService: MonthSignService;
  }
}

/** Signing in day by day. */
export class MonthSignService {
  init(_signed: string): void {}
}
register('MonthSignService', MonthSignService);
// The instance is looked up inside the callback, after the registration above.
takeLogin((_, login) => getInstance('MonthSignService').init(login.monthSignMsg));
