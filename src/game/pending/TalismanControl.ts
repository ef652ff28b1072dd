/*
 * Registers a control whose `isCanOpen` overrides the inherited check and answers false without
 * reading any state.
 */
import { register } from '../../core/registry.ts';
import { BaseControl } from '../../ui/BaseControl.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    TalismanControl: TalismanControl;
  }
}

/** The screen of the talismans. */
export class TalismanControl extends BaseControl {
  override isCanOpen(): boolean {
    return false;
  }
}
register('TalismanControl', TalismanControl);
