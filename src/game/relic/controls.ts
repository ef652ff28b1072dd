/** The four tabs of the relics' window. All show the same view, which asks its control for the page. */
import { getInstance, register } from '../../core/registry.ts';
import { BaseControl } from '../../ui/BaseControl.ts';
import type { ArtifactInfo } from './ArtifactInfo.ts';
import { feature } from './tables.ts';

export type Page = 'information' | 'level' | 'star' | 'class';

/**
 * Asked anew at each call, so a tab's red point follows whichever relic the service returns at
 * that moment; without one the tabs answer false.
 */
const shownRelic = (): ArtifactInfo | undefined => getInstance('ArtifactService').getArtifactData();

export class ArtifactViewControl extends BaseControl {
  /**
   * The wide type is needed: a readonly field set to a literal would otherwise take that literal
   * as its type, and the subclasses could not override it with their own page.
   */
  readonly page: Page = 'information';

  /**
   * The other three tabs declare no constructor, so they pass on this same view name and feature.
   */
  constructor() {
    super('ArtifactView', feature.relics);
  }
}
export class ArtifactLvControl extends ArtifactViewControl {
  override readonly page = 'level';

  override redHandler(): boolean {
    return shownRelic()?.getLvRedPoint() ?? false;
  }
}
export class ArtifactStarControl extends ArtifactViewControl {
  override readonly page = 'star';

  override redHandler(): boolean {
    return shownRelic()?.getSatrRedPoint() ?? false;
  }
}
export class ArtifactClassControl extends ArtifactViewControl {
  override readonly page = 'class';

  override redHandler(): boolean {
    return shownRelic()?.getClassLvRed() ?? false;
  }
}
register('ArtifactViewControl', ArtifactViewControl);
register('ArtifactLvControl', ArtifactLvControl);
register('ArtifactStarControl', ArtifactStarControl);
register('ArtifactClassControl', ArtifactClassControl);
