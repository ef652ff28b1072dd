/*
 * Registers a service whose points start at 0; `redHandler` answers false whatever they are.
 */
import { register } from '../../core/registry.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    UnifyWarMakesService: UnifyWarMakesService;
  }
}

/** The daily battle pass. */
export class UnifyWarMakesService {
  /** Its points. */
  exp = 0;
  redHandler(): boolean {
    return false;
  }
}
register('UnifyWarMakesService', UnifyWarMakesService);
