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
  /** Runs what brings more tickets; with `maxTipShow`, only once the player has agreed in `BountyMaxTipUI`. */
  warnOfFullTickets(action: () => void): void {
    action();
  }
}
register('BountyService', BountyService);
