/*
 * Ties the championship's screens to the names by which they are opened. A control passes the name
 * of its view to the shared base class, which adds `CHAMPIONSHIP` for `BaseControl`, and is then
 * registered under its own name.
 */
import type { Views } from '../../../core/registry.ts';
import { getInstance2, register } from '../../../core/registry.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { CHAMPIONSHIP } from './ZhengBaService.ts';

abstract class ChampionshipPage extends BaseControl {
  constructor(view: keyof Views) {
    super(view, CHAMPIONSHIP);
  }
}

export class ZhengBaControl extends ChampionshipPage {
  constructor() {
    super('ZhengBaUi');
  }
}
register('ZhengBaControl', ZhengBaControl);

export class ZhengBaMyFightControl extends ChampionshipPage {
  constructor() {
    super('ZhengBaMyFightUi');
  }
}
register('ZhengBaMyFightControl', ZhengBaMyFightControl);

export class ZhengBaStakeControl extends ChampionshipPage {
  constructor() {
    super('ZhengBaStakeUi');
  }
  /**
   * The red dot belongs to the betting screen and depends on the state of the bets alone.
   */
  override redHandler(): boolean {
    return getInstance2('ZhengBaService').bets.jingCaiRed();
  }
}
register('ZhengBaStakeControl', ZhengBaStakeControl);

export class ZhengBaMatchControl extends ChampionshipPage {
  constructor() {
    super('ZhengBaMatchUi');
  }
}
register('ZhengBaMatchControl', ZhengBaMatchControl);
