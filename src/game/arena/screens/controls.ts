/*
 * Registers the panel controls of the arena's pages, under the names by which `ViewControl` opens
 * them. Each control names its view, and the shared base class adds the arena's feature id.
 */
import type { Views } from '../../../core/registry.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { ARENA_FEATURE } from '../service/ArenaSeason.ts';

abstract class ArenaPage extends BaseControl {
  constructor(view: keyof Views) {
    super(view, ARENA_FEATURE);
  }
}

export class ArenaControl extends ArenaPage {
  constructor() {
    super('ArenaUi');
  }
  /**
   * Asks the service anew at each call: a free fight, a claimable chest, a new record or the
   * shop's own red point is enough, provided the arena can be opened.
   */
  override redHandler(): boolean {
    return getInstance('ArenaService').getRedPoint();
  }
}
register('ArenaControl', ArenaControl);

export class ArenaRankControl extends ArenaPage {
  constructor() {
    super('ArenaRankUi');
  }
}
register('ArenaRankControl', ArenaRankControl);

export class ArenaFightDayControl extends ArenaPage {
  constructor() {
    super('ArenaFightDay');
  }
}
register('ArenaFightDayControl', ArenaFightDayControl);

export class ArenaSeasonControl extends ArenaPage {
  constructor() {
    super('ArenaFightSeason');
  }
}
register('ArenaSeasonControl', ArenaSeasonControl);

export class ArenaFightPanelControl extends ArenaPage {
  constructor() {
    super('ArenaFightPanel');
  }
}
register('ArenaFightPanelControl', ArenaFightPanelControl);
