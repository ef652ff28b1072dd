/** Fills what `layouts/shared/heroStage.ts` lays out. */

import { TxtContents as T } from '../../../core/texts.ts';
import type { HBox } from '../../../engine/Box.ts';
import { FrameAnimation } from '../../../engine/FrameAnimation.ts';
import type { Image } from '../../../engine/Image.ts';
import type { Label } from '../../../engine/Label.ts';
import type { Node } from '../../../engine/Node.ts';
import { spaced } from '../../../engine/text/spaced.ts';
import { Contents } from '../../../ui/Contents.ts';
import type { BitmapFontUi } from '../../../ui/widgets/BitmapFontUi.ts';
import { FntCMD } from '../../../ui/widgets/FntCMD.ts';
import type { Spot } from '../ascension/routes.ts';
import type { HeroInfo } from '../HeroInfo.ts';
import { getStarNum } from '../limits.ts';

/** Plays an effect in a box, with its upper left corner at a spot, unless one is still playing there. */
export function playOnce(box: Node, path: string, { x, y }: Spot): void {
  // The first child is kept and replayed, and `path` counts only when it is first made. A box
  // should therefore serve a single effect.
  const [made] = box.children;
  if (made?.visible) return;
  const effect = made instanceof FrameAnimation ? made : box.addChild(new FrameAnimation(path));
  Object.assign(effect, { x, y, visible: true, mouseEnabled: false });
  // Being visible is what marks the effect as playing, so hiding it on completion is what lets the
  // next call play again. The listener is set before play starts, so the end cannot be missed.
  effect.once('complete', () => Object.assign(effect, { visible: false }));
  effect.play(0, false);
}

/** `stage` decides the colour. */
export function showStars(group: HBox, count: number, stage: number): void {
  const skin = `PublicImage/HeroStar/img_big_star_${stage}.png`;
  // The first `count` children show: 3 of 5 leaves the last two hidden. All get the skin, and the
  // refresh then lays the row out for the stars that remain.
  for (const [i, star] of group.children.entries()) Object.assign(star, { visible: i < count, skin });
  group.refresh();
}

interface RankNodes {
  x_name: Label;
  x_stageName: Label;
  x_starIcon: Image;
  x_xianImg: Image;
  x_starBg: Image;
  x_starGroup: HBox;
}

function ascensionMark(hero: HeroInfo): string {
  // This state is asked first, so it wins when both would hold; a hero in neither gets an empty
  // skin.
  if (hero.getIsDengXian()) return 'HeroDengXian/img_dengxian_25.png';
  return hero.getBXDengXian() ? 'HeroDengXian/img_dengxian_26.png' : '';
}

/** Shows the hero's name and star stage, and his stars or else the mark of his ascension. */
export function showRank(view: RankNodes, hero: HeroInfo): void {
  view.x_name.text = spaced(hero.getName());
  view.x_name.color = Contents.nameColour(hero.getQuality(), 1);
  view.x_stageName.text = T.HEROSTAR[hero.star_num] ?? '';
  view.x_starIcon.skin = hero.getStarIcon();
  view.x_xianImg.skin = ascensionMark(hero);
  // Reads the mark set just above, so the order matters. Stars show only without a mark and from a
  // star level of 1.
  view.x_starBg.visible = view.x_starGroup.visible = !view.x_xianImg.skin && hero.getSatrNum() >= 1;
  showStars(view.x_starGroup, getStarNum(hero.getSatrNum()), hero.star_num);
}

interface PowerNodes {
  x_classes: Image;
  x_raceIcon: Image;
  x_power: HBox;
  x_fntRunTime: BitmapFontUi;
}

/**
 * Expects the hero's power to be up to date: it draws the string he gives and recomputes nothing
 * itself.
 */
export function showPower(view: PowerNodes, hero: HeroInfo): void {
  view.x_classes.skin = Contents.getHeroClasses(hero.getClasses());
  view.x_raceIcon.skin = Contents.getHeroRace(hero.getRace());
  view.x_fntRunTime.rushFntHBox(view.x_power, hero.getPowerStr(), FntCMD.POWER);
}
