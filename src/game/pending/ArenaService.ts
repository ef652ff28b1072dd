import { register } from '../../core/registry.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    ArenaService: ArenaService;
  }
}

/** Fights against players of the same server. */
export class ArenaService {
  getRedPoint(): boolean {
    return false;
  }
}
register('ArenaService', ArenaService);
