/*
 * Registers a service that accepts task progress and returns nothing; the last two arguments may
 * be left out.
 */
import { register } from '../../core/registry.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    TargetSevenDayService: TargetSevenDayService;
  }
}

/** The targets of the first seven days. */
export class TargetSevenDayService {
  setTaskMsg(_type: number, _num: number, _isAbsolute = false, _condition = 0): void {}
}
register('TargetSevenDayService', TargetSevenDayService);
