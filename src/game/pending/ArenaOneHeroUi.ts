/*
 * Registers a panel that takes a hero with the equipment he wears and destroys itself in its open
 * handler.
 */
import { registerView } from '../../core/registry.ts';
import { BaseSmallPanel } from '../../ui/views/BaseSmallPanel.ts';
import type { EquipInfoModel } from '../equip/EquipInfoModel.ts';
import type { HeroInfo } from '../hero/HeroInfo.ts';

declare module '../../core/registry.ts' {
  interface Views {
    ArenaOneHeroUi: typeof ArenaOneHeroUi;
  }
}

interface ShownHero {
  hero: HeroInfo;
  /** The pieces that the hero wears. */
  equip: readonly EquipInfoModel[];
  /**
   * May be left out, so code that reads it has to treat undefined like false.
   */
  isSupport?: boolean;
}

/** A hero of any player, close up. */
export class ArenaOneHeroUi extends BaseSmallPanel {
  constructor(hero: ShownHero) {
    super('', hero);
  }
  override openHandler(): void {
    this.destroy();
  }
}
registerView('ArenaOneHeroUi', ArenaOneHeroUi);
