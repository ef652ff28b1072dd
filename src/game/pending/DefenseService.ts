/*
 * Registers a service whose overall red-dot check is a constant false and reads no state.
 */
import { register } from '../../core/registry.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    DefenseService: DefenseService;
  }
}

/** The war for the cities. */
export class DefenseService {
  allRed(): boolean {
    return false;
  }
}
register('DefenseService', DefenseService);
