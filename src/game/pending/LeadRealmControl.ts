/*
 * Registers a control whose `isCanOpen` replaces the one of `BaseControl` with a constant false,
 * whatever the player's state.
 */
import { register } from '../../core/registry.ts';
import { BaseControl } from '../../ui/BaseControl.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    LeadRealmControl: LeadRealmControl;
  }
}

/** The panel of the realm. */
export class LeadRealmControl extends BaseControl {
  override isCanOpen(): boolean {
    return false;
  }
}
register('LeadRealmControl', LeadRealmControl);
