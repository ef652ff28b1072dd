import { register } from '../../core/registry.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    ShuraBattlefieldService: ShuraBattlefieldService;
  }
}

/** The battlefield of the shura. */
export class ShuraBattlefieldService {
  /** Takes the main line-up, as position:heroId pairs. */
  saveOtherDeployModel(_formation: string): void {}
  allRed(): boolean {
    return false;
  }
}
register('ShuraBattlefieldService', ShuraBattlefieldService);
