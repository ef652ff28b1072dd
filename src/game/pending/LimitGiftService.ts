import { register } from '../../core/registry.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    LimitGiftService: LimitGiftService;
  }
}

/** Gifts for a short time. */
export class LimitGiftService {
  /** Writes the time that is left into the entrance. */
  showMinTime(_button: object): void {}
  /** Offers the gifts of a kind whose condition is met. */
  isReachConditions(_kind: number, _value?: number): void {}
}
register('LimitGiftService', LimitGiftService);
