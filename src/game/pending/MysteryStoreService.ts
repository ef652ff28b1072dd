/*
 * Registers a service whose red-dot check is a constant false and depends on no state.
 */
import { register } from '../../core/registry.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    MysteryStoreService: MysteryStoreService;
  }
}

/** The wandering merchant. */
export class MysteryStoreService {
  getRed(): boolean {
    return false;
  }
}
register('MysteryStoreService', MysteryStoreService);
