import { register } from '../../core/registry.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    MonthSignService: MonthSignService;
  }
}

/** Signing in day by day. */
export class MonthSignService {
  init(_signed: string): void {}
}
register('MonthSignService', MonthSignService);
