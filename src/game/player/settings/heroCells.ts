/*
 * Shows heroes as cells in a list and opens the details of the one tapped. The list gives a cell
 * its data through dataChange, which draws the head by show. A tap later reads the same data again
 * through shown, which the two subclasses map from their own kinds of data.
 */
import { getInstance, makeView } from '../../../core/registry.ts';
import type { Touch } from '../../../engine/Node.ts';
import { sceneItem } from '../../../ui/views/scenes.ts';
import { showHeroHead } from '../../common/heroHead.ts';
import type { EquipInfoModel } from '../../equip/EquipInfoModel.ts';
import type { HeroInfo } from '../../hero/HeroInfo.ts';
import type { TeamPlace } from './SetUserService.ts';

/** A hero's head with his level. A tap opens his details. */
abstract class HeroCell extends sceneItem('Equip/EquipHeroList') {
  protected show(hero: HeroInfo, isSupport: boolean): void {
    showHeroHead(this, hero, isSupport);
    this.x_select.visible = false;
  }
  /**
   * Read at the tap, not kept from dataChange, so a cell that was given another hero opens that
   * one.
   */
  protected abstract readonly shown: { hero: HeroInfo; isSupport?: boolean };

  override touchTapHandler({ target }: Touch): void {
    if (target !== this.x_icon) return;
    const { shown } = this;
    const hero = { ...shown, equip: wornBy(shown.hero) };
    getInstance('ViewControl').addSmallPanel(makeView('ArenaOneHeroUi', hero));
  }
}

/**
 * Looks up the six equipment slots in order. An id without equipment yields an empty array, which
 * flatMap drops: with only slots 1 and 4 filled, the result has two entries.
 */
function wornBy({ equip1, equip2, equip3, equip4, equip5, equip6 }: HeroInfo): EquipInfoModel[] {
  const equipment = getInstance('EquipService');
  return [equip1, equip2, equip3, equip4, equip5, equip6].flatMap((id) => equipment.getById(id) ?? []);
}

/** A hero of the player's line-up. */
export class SetMyHeroList extends HeroCell {
  /**
   * With declare, the type is narrowed without creating a field that would hide the inherited
   * data.
   */
  declare data: TeamPlace;
  protected get shown(): { hero: HeroInfo; isSupport: boolean } {
    return { hero: this.data.heroInfo, isSupport: this.data.isSupport };
  }
  override dataChange({ heroInfo, isSupport }: TeamPlace): void {
    this.show(heroInfo, isSupport);
  }
}

/** Any hero, without the mark of a supporting one. */
export class SetUserHeroList extends HeroCell {
  declare data: HeroInfo;
  protected get shown(): { hero: HeroInfo } {
    return { hero: this.data };
  }
  override dataChange(hero: HeroInfo): void {
    this.show(hero, false);
  }
}
