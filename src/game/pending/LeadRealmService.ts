import { register } from '../../core/registry.ts';
import type { Row } from '../../schema/types.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    LeadRealmService: LeadRealmService;
  }
}

/** The realm that the player has reached. */
export class LeadRealmService {
  getRealmLv(): number {
    return 1;
  }
  /** Adds to the realm's tasks of a condition. */
  setTaskSpeed(_condition: number, _num: number, _isTip = true): void {}
  /** Announces a finished task of a condition. */
  addTaskOverTip(_condition: number): void {}
  getConfig(_offset = 0): Readonly<Row<'leadingRealmConfig'>> | null {
    return null;
  }
  getRedPoint(): boolean {
    return false;
  }
}
register('LeadRealmService', LeadRealmService);
