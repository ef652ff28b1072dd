import { register } from '../../core/registry.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    TenDayLoginService: TenDayLoginService;
  }
}

/** Awards of the first ten days. */
export class TenDayLoginService {
  init(_claimed: string): void {}
}
register('TenDayLoginService', TenDayLoginService);
