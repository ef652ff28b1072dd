/*
 * Registers a service whose combined red-dot check answers false without looking at any state.
 */
import { register } from '../../core/registry.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    RecruitMountService: RecruitMountService;
  }
}

/** The summons of the five elements. */
export class RecruitMountService {
  allRed(): boolean {
    return false;
  }
}
register('RecruitMountService', RecruitMountService);
