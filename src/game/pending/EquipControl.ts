/*
 * Registers a screen control that refuses each request to open, and does so without a message to
 * the player.
 */
import { register } from '../../core/registry.ts';
import { BaseControl } from '../../ui/BaseControl.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    EquipControl: EquipControl;
  }
}

/** The screen of a hero's equipment. */
export class EquipControl extends BaseControl {
  override isCanOpen(): boolean {
    return false;
  }
}
register('EquipControl', EquipControl);
