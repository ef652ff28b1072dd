/*
 * Registers a service whose one check answers false on each call, so callers find nothing to show.
 */
import { register } from '../../core/registry.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    AdClearanceService: AdClearanceService;
  }
}

/** Awards for cleared chapters. */
export class AdClearanceService {
  isShow(): boolean {
    return false;
  }
}
register('AdClearanceService', AdClearanceService);
