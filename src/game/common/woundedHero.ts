import { clamp } from '../../core/clamp.ts';
import type { HBox } from '../../engine/Box.ts';
import type { Image } from '../../engine/Image.ts';
import type { BitmapFontUi } from '../../ui/widgets/BitmapFontUi.ts';
import { FntCMD } from '../../ui/widgets/FntCMD.ts';

export interface WoundedHeroNodes {
  icon: Image;
  levelBox: HBox;
  level: BitmapFontUi;
  barGround: Image;
  bar: Image;
  fallen: Image;
}

interface WoundedHero {
  icon: string;
  /** Left out: no level, as in an empty place. */
  lv?: number;
  /** Hit points left, and in full health. Left out: neither a bar nor the mark. */
  hp?: readonly [left: number, full: number];
}

const FULL_BAR = 92;

/**
 * Draws a `woundedHero`. Without hit points left he is grey and bears the mark of the fallen.
 *
 *     showWoundedHero(this.hero, { icon, lv, hp: [left, full] });
 */
export function showWoundedHero(nodes: WoundedHeroNodes, { icon, lv, hp }: WoundedHero): void {
  const [left, full] = hp ?? [1, 1];
  const isFallen = left <= 0;
  nodes.icon.skin = icon;
  nodes.icon.gray = isFallen;
  nodes.fallen.visible = isFallen;
  nodes.levelBox.visible = lv !== undefined;
  if (lv !== undefined) nodes.level.rushFntHBox(nodes.levelBox, lv, FntCMD.PROP_WHITE, 'top', 'right');
  nodes.barGround.visible = nodes.bar.visible = hp !== undefined;
  nodes.bar.width = full > 0 ? FULL_BAR * clamp(left / full, 0, 1) : 0;
}
