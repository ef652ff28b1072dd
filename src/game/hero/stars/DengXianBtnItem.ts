/*
 * Draws one page button for the selected hero. The ascension service knows which page is open and
 * is told of a tap, while a table picks the hero's check that decides on the red dot.
 */
import { getInstance } from '../../../core/registry.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { sceneItem } from '../../../ui/views/scenes.ts';
import { type StarPage, starPage } from '../ascension/pages.ts';
import type { HeroInfo } from '../HeroInfo.ts';
import { growthStep } from '../record/stepCosts.ts';

/**
 * Typed as a Record, so a new page doesn't compile until it has a check here.
 */
const redDots: Record<StarPage, (hero: HeroInfo) => boolean> = {
  [starPage.stars]: (hero) => hero.getSatrRed(growthStep.star),
  [starPage.platform]: (hero) => hero.getDengXianRed(),
  [starPage.soar]: (hero) => hero.getSatrRed(growthStep.soar),
  [starPage.world]: (hero) => hero.getSatrRed(growthStep.world),
};

/** The button of a page on the star-up screen. */
export class DengXianBtnItem extends sceneItem('HeroDengXian/DengXianBtnItem')<{ id: StarPage; name: string }> {
  override dataChange({ id, name }: { id: StarPage; name: string }): void {
    const ascension = getInstance('DengXianService');
    const hero = getInstance('HeroService').getHeroDataById();
    this.x_img.skin = `HeroDengXian/page${id}.png`;
    // Pages after the platform are grey until the hero passes this check, and also when no hero is
    // selected. Grey is only a look here: the tap still calls turnTo.
    this.x_img.gray = id > starPage.platform && !hero?.getBXDengXian();
    this.x_name.text = name;
    this.x_select.visible = id === ascension.getSelectId();
    this.x_red.visible = hero !== null && redDots[id](hero);
    onTap(this, () => ascension.turnTo(id));
  }
}
