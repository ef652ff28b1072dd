import { register } from '../../core/registry.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    JingJieOrderService: JingJieOrderService;
  }
}

/** The battle pass of the realm; all about the tier to which the player's realm belongs. */
export class JingJieOrderService {
  jjOrderJump(): void {}
  /** Whether it is bought. */
  jjOrderLock(): boolean {
    return false;
  }
  jjOrderRed(): boolean {
    return false;
  }
  /** The same red dot, once it is bought. */
  jjOrderRed1(): boolean {
    return false;
  }
}
register('JingJieOrderService', JingJieOrderService);
