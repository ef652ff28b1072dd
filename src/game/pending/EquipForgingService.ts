/*
 * Registers a service whose red-dot check answers false on each call, so no smithing is announced.
 */
import { register } from '../../core/registry.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    EquipForgingService: EquipForgingService;
  }
}

/** Smithing that takes its time. */
export class EquipForgingService {
  getRed(): boolean {
    return false;
  }
}
register('EquipForgingService', EquipForgingService);
