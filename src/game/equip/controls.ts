/*
 * Ties the equipment windows to their view names and features, and tells for each whether its red
 * dot is lit by asking a service. EquipPackIntoControl inherits window and dot from EquipControl,
 * so a change there reaches it as well. The registrations at the end make the controls available
 * by name.
 */
import { getInstance, register } from '../../core/registry.ts';
import { BaseControl } from '../../ui/BaseControl.ts';
import type { EquipComposeUi } from './compose/EquipComposeUi.ts';
import type { EquipUI } from './panel/EquipUI.ts';
import type { EquipSmithingUI } from './smithing/EquipSmithingUI.ts';
import { feature } from './tables.ts';

/** The equipment panel, with the heroes of the line-up. */
export class EquipControl extends BaseControl<EquipUI> {
  constructor() {
    super('EquipUI', feature.equipment);
  }
  override redHandler(): boolean {
    return getInstance('EquipService').allRed();
  }
}
/** The same panel for a piece of the bag; it is opened with one of `bagEntry`. */
export class EquipPackIntoControl extends EquipControl {}

export class EquipComposeControl extends BaseControl<EquipComposeUi> {
  constructor() {
    super('EquipComposeUi', feature.compose);
  }
  override redHandler(): boolean {
    return getInstance('EquipService').comRed();
  }
}

export class EquipSmithingControl extends BaseControl<EquipSmithingUI> {
  constructor() {
    super('EquipSmithingUI', feature.smithing);
  }
  override redHandler(): boolean {
    // This dot depends on the forging service, whereas the other controls ask EquipService.
    return getInstance('EquipForgingService').getRed();
  }
}
register('EquipControl', EquipControl);
register('EquipPackIntoControl', EquipPackIntoControl);
register('EquipComposeControl', EquipComposeControl);
register('EquipSmithingControl', EquipSmithingControl);
