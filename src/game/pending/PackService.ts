import { register } from '../../core/registry.ts';
import { PropUse } from '../bag/use/PropUse.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    PackService: PackService;
  }
}

/** The bag, and the ways to all places that tables name. */
export class PackService extends PropUse {
  jumpView(_skipId: number, _taskType = 0, _isRecharge = false): void {}
}
register('PackService', PackService);
