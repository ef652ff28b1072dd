import { register } from '../../core/registry.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    HeavenWarTokenService: HeavenWarTokenService;
  }
}

/** The tower pass. */
export class HeavenWarTokenService {
  /** Whether the tower's screen shows its button. */
  isCanOpen(): boolean {
    return false;
  }
  open(): void {}
  /** The main tower's floor may have changed. */
  doGetMsg(): void {}
  redHandler(): boolean {
    return false;
  }
}
register('HeavenWarTokenService', HeavenWarTokenService);
