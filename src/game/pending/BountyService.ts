import { register } from '../../core/registry.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    BountyService: BountyService;
  }
}

/** Heroes sent out for tasks. */
export class BountyService {
  /** How many tickets the player can hold. */
  getBountyMax(): number {
    return Number.POSITIVE_INFINITY;
  }
}
register('BountyService', BountyService);
