/*
 * Registers a control that answers false when asked whether it can open, in place of the inherited
 * check.
 */
import { register } from '../../core/registry.ts';
import { BaseControl } from '../../ui/BaseControl.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    MountControl: MountControl;
  }
}

/** The screen of the mounts. */
export class MountControl extends BaseControl {
  override isCanOpen(): boolean {
    return false;
  }
}
register('MountControl', MountControl);
