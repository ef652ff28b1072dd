import { register } from '../../core/registry.ts';
import { BaseControl } from '../../ui/BaseControl.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    EquipPackIntoControl: EquipPackIntoControl;
  }
}

/** The screen of a piece of equipment in the bag. */
export class EquipPackIntoControl extends BaseControl {
  override isCanOpen(): boolean {
    return false;
  }
}
register('EquipPackIntoControl', EquipPackIntoControl);
