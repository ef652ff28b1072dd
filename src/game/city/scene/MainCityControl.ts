/*
 * Hands BaseControl the name under which MainCityUi is registered, and registers the control
 * itself for getInstance.
 */
import { register } from '../../../core/registry.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import type { MainCityUi } from './MainCityUi.ts';

/** The main view of the city. */
export class MainCityControl extends BaseControl<MainCityUi> {
  constructor() {
    super('MainCityUi');
  }
}
register('MainCityControl', MainCityControl);
