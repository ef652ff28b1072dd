/*
 * Registers a service whose red-dot check is a constant false, whatever the player has done.
 */
import { register } from '../../core/registry.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    DayCopyService: DayCopyService;
  }
}

/** The daily trials. */
export class DayCopyService {
  getRed(): boolean {
    return false;
  }
}
register('DayCopyService', DayCopyService);
