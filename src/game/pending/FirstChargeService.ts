import { register } from '../../core/registry.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    FirstChargeService: FirstChargeService;
  }
}

/** The gift for the first payment. */
export class FirstChargeService {
  /** Offers it after a checkpoint, if that is due. */
  openShowByLevel(): void {}
}
register('FirstChargeService', FirstChargeService);
