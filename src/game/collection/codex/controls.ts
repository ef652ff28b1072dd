/** The tabs of the codex's windows. */
import { getInstance, register } from '../../../core/registry.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { feature } from '../../relic/tables.ts';
import { codexEntryOf } from './AtlasService.ts';

/**
 * Shared by the board and both story tabs, so they open together.
 */
const CODEX_FEATURE = 65;
const codex = () => getInstance('AtlasService');

export function openHeroPage(heroId: number): void {
  // The hero must be set before the window opens, because the story tab asks for heroId to decide
  // whether it is there and has a dot.
  codex().heroId = heroId;
  getInstance('ViewControl').addPanel('AtlasDetailsControl');
}

export class AtlasUiControl extends BaseControl {
  constructor() {
    super('AtlasUi', CODEX_FEATURE);
  }
  override redHandler(): boolean {
    return codex().red();
  }
}
register('AtlasUiControl', AtlasUiControl);

/** Never locked: the strategy guide leads here too. */
export class AtlasDetailsControl extends BaseControl {
  constructor() {
    super('AtlasDetails');
  }
}
// openHeroPage opens the window by this name, so the two must agree.
register('AtlasDetailsControl', AtlasDetailsControl);

export class AtlasStoryControl extends BaseControl {
  constructor() {
    super('AtlasStory', CODEX_FEATURE);
  }
  override setOpenFun(): boolean {
    // A hero without an entry has no story tab. The answer changes with the arrows, which is why
    // the story refreshes the tabs after each step.
    return codexEntryOf(codex().heroId) !== undefined;
  }
  override redHandler(): boolean {
    // The hero is passed on purpose: without one, getStoryRed asks about the hero selected in
    // HeroService.
    return codex().getStoryRed(codex().heroId);
  }
}
register('AtlasStoryControl', AtlasStoryControl);

/** The story among the tabs of a hero whom the player owns. */
export class OwnHeroStoryControl extends BaseControl {
  constructor() {
    super('OwnHeroStory', CODEX_FEATURE);
  }
  override setOpenFun(): boolean {
    return codexEntryOf(getInstance('HeroService').getSelectHeroId()) !== undefined;
  }
  override redHandler(): boolean {
    // Here that default is the right hero, the same one that setOpenFun asks about.
    return codex().getStoryRed();
  }
}
register('OwnHeroStoryControl', OwnHeroStoryControl);

export class AtlasSkinControl extends BaseControl {
  constructor() {
    super('AtlasSkinUi');
  }
  override isCanOpen(isTip?: boolean): boolean {
    // Skins have their own condition for opening, so no feature number is given above.
    return getInstance('HeroSkinService').isCanOpen(isTip);
  }
}
register('AtlasSkinControl', AtlasSkinControl);

export class AtlasSkinDetailsControl extends BaseControl {
  constructor() {
    super('AtlasSkinDetails');
  }
}
register('AtlasSkinDetailsControl', AtlasSkinDetailsControl);

export class AtlasSkinStoryControl extends BaseControl {
  constructor() {
    super('AtlasSkinStory');
  }
}
register('AtlasSkinStoryControl', AtlasSkinStoryControl);

export class ArtifactAtlasControl extends BaseControl {
  constructor() {
    super('ArtifactAtlas', feature.relics);
  }
}
register('ArtifactAtlasControl', ArtifactAtlasControl);
