import { register } from '../../core/registry.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    AdService: AdService;
  }
}

/** The idle adventure. */
export class AdService {
  /** The checkpoint that the player takes next; 0 and -1 lock nothing. */
  level = 0;
  /** One checkpoint is challenged after the other. */
  isAuto = false;
  /** A window covers the screen. */
  activityShow = false;
}
register('AdService', AdService);
