/*
 * Registers a service whose red-dot check reads no state and answers false each time.
 */
import { register } from '../../core/registry.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    LeadingRoleService: LeadingRoleService;
  }
}

/** The tree of cultivation. */
export class LeadingRoleService {
  getRed(): boolean {
    return false;
  }
}
register('LeadingRoleService', LeadingRoleService);
