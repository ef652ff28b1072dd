/*
 * Registers a service that reports skin 0, so callers take the mount as wearing none.
 */
import { register } from '../../core/registry.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    MountSkinService: MountSkinService;
  }
}

/** The skins of mounts. */
export class MountSkinService {
  /** 0: none. */
  getNowWear(): number {
    return 0;
  }
}
register('MountSkinService', MountSkinService);
