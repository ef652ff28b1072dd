/*
 * Registers a service whose red-dot check answers false on each call, so its entrance shows no
 * dot.
 */
import { register } from '../../core/registry.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    AsgardIndianaService: AsgardIndianaService;
  }
}

/** The treasure dungeon in layers. */
export class AsgardIndianaService {
  baowuRed(): boolean {
    return false;
  }
}
register('AsgardIndianaService', AsgardIndianaService);
