/*
 * Registers a service that answers false when asked whether its button is visible.
 */
import { register } from '../../core/registry.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    RetrieveService: RetrieveService;
  }
}

/** Awards that the player missed yesterday. */
export class RetrieveService {
  isVisBtn(): boolean {
    return false;
  }
}
register('RetrieveService', RetrieveService);
