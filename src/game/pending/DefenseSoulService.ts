/*
 * Registers a service and hands it the soul level from the login data.
 */
import { getInstance, register } from '../../core/registry.ts';
import { takeLogin } from '../../login/loginPushes.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    DefenseSoulService: DefenseSoulService;
  }
}

/** The soul that defends the guild's cities. */
export class DefenseSoulService {
  initData(_level: number): void {}
}
register('DefenseSoulService', DefenseSoulService);
// A missing level becomes 0, so `initData` gets a number either way.
takeLogin((user) => getInstance('DefenseSoulService').initData(user.soulMilitaryLv || 0));
