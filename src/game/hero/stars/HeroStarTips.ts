/*
 * Builds a price list with one row for each star of a hero, in which the shard cells of the star
 * screen are reused as plain amounts. An unknown hero gives an empty list.
 */
import { getInstance, registerView } from '../../../core/registry.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';
import type { StarTip } from '../record/HeroSteps.ts';
import { ASCENDED_STAGE, starWords } from '../record/starWords.ts';
import { showStars } from '../screen/heroStage.ts';
import { HeroStarItemUi } from './HeroStarItemUi.ts';

class HeroStarTipItem extends sceneItem('Hero/HeroStarTipItem')<StarTip> {
  override dataChange({ starNum, classStarNum, costArr }: StarTip): void {
    // From ASCENDED_STAGE on, the icon takes the place of the stars, which are drawn with a count
    // of 0.
    const hasStars = starNum < ASCENDED_STAGE;
    this.x_lab2.text = starWords(starNum, classStarNum);
    showStars(this.x_stars, hasStars ? classStarNum : 0, starNum);
    this.x_icon.visible = !hasStars;
    // The costs are copied with `isListed`, so the cells offer no choice and the hero's own cost
    // entries stay unmarked.
    EuiUtil.setListData(
      this.x_list,
      HeroStarItemUi,
      costArr.map((cost) => ({ ...cost, isListed: true })),
    );
  }
}

/** Every star of a hero with the shards that it takes, scrolled to his next one. */
export class HeroStarTips extends smallPanel('Hero/HeroStarTips')<number> {
  override initData(heroId: number): void {
    const hero = getInstance('HeroService').getHeroDataById1(heroId);
    EuiUtil.setListData(this.x_list, HeroStarTipItem, hero?.getStarTipArr() ?? []);
    this.x_list.scrollTo(hero?.getStarLv() ?? 0);
  }
}
registerView('HeroStarTips', HeroStarTips);
