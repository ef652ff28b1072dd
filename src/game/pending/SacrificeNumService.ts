import { register } from '../../core/registry.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    SacrificeNumService: SacrificeNumService;
  }
}

/** The event that counts offerings and quick idles. */
export class SacrificeNumService {
  getTypeIsHave(_type: number): boolean {
    return false;
  }
  setSpeed(_type: number, _amount: number): void {}
}
register('SacrificeNumService', SacrificeNumService);
