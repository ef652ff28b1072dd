/*
 * Registers a service whose overall red-dot check is a constant false and reads no state.
 */
import { register } from '../../core/registry.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    DunJiaService: DunJiaService;
  }
}

/** The trial in stages. */
export class DunJiaService {
  allRed(): boolean {
    return false;
  }
}
register('DunJiaService', DunJiaService);
