import { playerData } from '../../../core/playerData.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { chapterOf } from '../checkpoints.ts';
import type { AdPanelUi } from './AdPanelUi.ts';
import { landPictures } from './Backdrop.ts';

/** The main view of the idle adventure. */
export class AdPanelControl extends BaseControl<AdPanelUi> {
  readonly #state = playerData(() => ({ isLoaded: false }));

  constructor() {
    super('AdPanelUi');
  }

  /** What to load before the first opening: the land where the player stands. `ViewControl` then unsets it. */
  get res(): readonly string[] | undefined {
    const here = getInstance('AdService').getIdleConfig();
    return this.#state.isLoaded ? undefined : ['Adventure/Ad_door.png', ...landPictures(here ? chapterOf(here) : 1)];
  }
  set res(files: readonly string[] | undefined) {
    this.#state.isLoaded = files === undefined;
  }
}
register('AdPanelControl', AdPanelControl);
