import { getInstance, register } from '../../../core/registry.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { chapterOf } from '../checkpoints.ts';
import type { AdPanelUi } from './AdPanelUi.ts';
import { landPictures } from './Backdrop.ts';

declare module '../../../core/registry.ts' {
  interface Instances {
    AdPanelControl: AdPanelControl;
  }
}

/** The main view of the idle adventure. */
export class AdPanelControl extends BaseControl<AdPanelUi> {
  /** Loaded before it opens for the first time. */
  res: readonly string[] | undefined;

  constructor() {
    super('AdPanelUi');
    const here = getInstance('AdService').getIdleConfig();
    this.res = ['Adventure/Ad_door.png', ...landPictures(here ? chapterOf(here) : 1)];
  }
}
register('AdPanelControl', AdPanelControl);
