import { getInstance } from '../../core/registry.ts';
import type { HBox } from '../../engine/Box.ts';
import type { Image } from '../../engine/Image.ts';
import type { BitmapFontUi } from '../../ui/widgets/BitmapFontUi.ts';
import { FntCMD } from '../../ui/widgets/FntCMD.ts';
import type { HeroInfo } from '../hero/HeroInfo.ts';

interface HeroHeadNodes {
  x_icon: Image;
  x_lvBox: HBox;
  x_fntRunTime: BitmapFontUi;
  x_support: Image;
}

/** The player's own support hero. */
function isOwnSupport(hero: HeroInfo): boolean {
  const isSupport = hero.getPosition() === getInstance('HeroService').supportPos;
  return isSupport && getInstance('PublicGame2Fun').supportIsCanOpen();
}

/** Fills a cell with the scene `Equip/EquipHeroList`: head, level and the mark of a support hero. */
export function showHeroHead(nodes: HeroHeadNodes, hero: HeroInfo, isSupport = isOwnSupport(hero)): void {
  const level = hero.getLv();
  nodes.x_icon.skin = hero.getIcon(false);
  nodes.x_lvBox.visible = level > 0;
  if (level) nodes.x_fntRunTime.rushFntHBox(nodes.x_lvBox, level, FntCMD.PROP_WHITE, FntCMD.TOP, FntCMD.RIGHT);
  nodes.x_support.visible = isSupport;
}
