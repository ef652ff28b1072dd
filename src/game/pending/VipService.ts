import { register } from '../../core/registry.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    VipService: VipService;
  }
}

/** What a VIP level brings. */
export class VipService {
  /** How much of a privilege the player has: 1 is the room for equipment, 2 that for relics; 0: no limit. */
  getTypeAuthorityNum(_type: number): number {
    return 0;
  }
}
register('VipService', VipService);
