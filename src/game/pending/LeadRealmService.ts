import { register } from '../../core/registry.ts';
import type { Row } from '../../schema/types.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    LeadRealmService: LeadRealmService;
  }
}

/** The realm that the player has reached. */
export class LeadRealmService {
  getConfig(_offset = 0): Readonly<Row<'leadingRealmConfig'>> | null {
    return null;
  }
  getRedPoint(): boolean {
    return false;
  }
}
register('LeadRealmService', LeadRealmService);
