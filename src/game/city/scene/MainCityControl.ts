import { register } from '../../../core/registry.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import type { MainCityUi } from './MainCityUi.ts';

declare module '../../../core/registry.ts' {
  interface Instances {
    MainCityControl: MainCityControl;
  }
}

/** The main view of the city. */
export class MainCityControl extends BaseControl<MainCityUi> {
  constructor() {
    super('MainCityUi');
  }
}
register('MainCityControl', MainCityControl);
