import { register } from '../../core/registry.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    ArenaService: ArenaService;
  }
}

/** Fights against players of the same server. */
export class ArenaService {
  /** Opens the details of another player. */
  lookEmenyMsg(_userId: number): void {}
  getRedPoint(): boolean {
    return false;
  }
}
register('ArenaService', ArenaService);
