import { register } from '../../core/registry.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    ShuraBattlefieldService: ShuraBattlefieldService;
  }
}

/** The battlefield of the shura. */
export class ShuraBattlefieldService {
  allRed(): boolean {
    return false;
  }
}
register('ShuraBattlefieldService', ShuraBattlefieldService);
