/*
 * Registers a screen that stays shut: its `isCanOpen` answers false without asking the base class
 * or any state.
 */
import { register } from '../../core/registry.ts';
import { BaseControl } from '../../ui/BaseControl.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    ZiNvControl: ZiNvControl;
  }
}

/** The screen of the children. */
export class ZiNvControl extends BaseControl {
  override isCanOpen(): boolean {
    return false;
  }
}
register('ZiNvControl', ZiNvControl);
