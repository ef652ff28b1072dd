/*
 * Registers a control that overrides `setOpenFun` of `BaseControl` with a constant false; the rest
 * of its behaviour is inherited.
 */
import { register } from '../../core/registry.ts';
import { BaseControl } from '../../ui/BaseControl.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    LimitStore999Service: LimitStore999Service;
  }
}

/** The limited store beside the war-soul draw. */
export class LimitStore999Service extends BaseControl {
  override setOpenFun(): boolean {
    return false;
  }
}
register('LimitStore999Service', LimitStore999Service);
