import { getInstance, makeView } from '../../core/registry.ts';
import { AsgardIndianaDiListBaseItem, AsgardIndianaHeroListBaseItem } from '../../ui/cells.ts';
import { showWoundedHero } from '../common/woundedHero.ts';
import type { HeroInfo } from '../hero/HeroInfo.ts';
import { getDrNpcRes } from './guards.ts';
import type { Plot } from './map.ts';

export interface HeroEntry {
  /** Absent while the place is empty. */
  hero?: HeroInfo;
  isSelected?: boolean;
  /** Shows the hero's health, which he keeps from fight to fight. */
  showsHealth?: boolean;
  tap?: () => void;
}

const EMPTY = 'PublicImage/img_quality_00.png';

/** A hero in any list of the dungeon. */
export class AsgardIndianaHeroList extends AsgardIndianaHeroListBaseItem<HeroEntry> {
  override dataChange({ hero, isSelected = false, showsHealth = false }: HeroEntry): void {
    const { party } = getInstance('AsgardIndianaService');
    showWoundedHero(this.hero, {
      icon: hero?.getIcon(false) ?? EMPTY,
      ...(hero && { lv: hero.getLv() }),
      ...(hero && showsHealth && { hp: [party.hpOf(hero), hero.hp] }),
    });
    this.x_select.visible = isSelected;
    this.x_num.visible = false;
  }
  override touchHandler(): void {
    this.data?.tap?.();
  }
}

export interface GuardEntry {
  guard: Plot;
  isSelected: boolean;
  tap(): void;
}

/** One of the guards among whom the player picks. */
export class AsgardIndianaDiList extends AsgardIndianaDiListBaseItem<GuardEntry> {
  override dataChange({ guard, isSelected }: GuardEntry): void {
    this.x_head.skin = getDrNpcRes(guard)?.head ?? '';
    this.x_select.visible = isSelected;
  }
  override touchHandler(): void {
    this.data?.tap();
  }
}

/** Shows a hero close up, and if he is the player's own, also his equipment. */
export function lookAt(hero: HeroInfo): void {
  const ids = hero.isMy ? hero.getDressEquipId() : [];
  const equip = ids.flatMap((id) => getInstance('EquipService').getById(id) ?? []);
  if (!hero.power) hero.refreshPower();
  getInstance('ViewControl').addSmallPanel(makeView('ArenaOneHeroUi', { hero, equip }));
}
