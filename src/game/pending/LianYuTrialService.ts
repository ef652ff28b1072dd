import { register } from '../../core/registry.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    LianYuTrialService: LianYuTrialService;
  }
}

/** The purgatory trial. */
export class LianYuTrialService {
  redHandler(): boolean {
    return false;
  }
}
register('LianYuTrialService', LianYuTrialService);
