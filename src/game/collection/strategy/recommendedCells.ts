/*
 * Draws recommended line-ups as list cells, folded or unfolded. Both kinds fill their title, hero
 * icons and taps through the same function, and the unfolded one then adds its texts. The cells
 * keep no state: taps go to the service, with the id to choose a line-up and the whole line-up to
 * fight.
 */
import type { Scenes } from '../../../../generated/scenes/fields.ts';
import { getInstance } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { Contents } from '../../../ui/Contents.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem } from '../../../ui/views/scenes.ts';
import { HeroConfig } from '../../hero/HeroConfig.ts';
import type { Recommended } from './RecommendBattleService.ts';

/**
 * Looked up at each use, so importing this module doesn't fetch the service yet.
 */
const lineUps = () => getInstance('RecommendBattleService');

class RecommendBattleIconItem extends sceneItem('RecommendBattle/RecommendBattleIconItem')<number> {
  override dataChange(heroId: number): void {
    // An id that HeroConfig doesn't know still gets a name and the colour of quality 0, but its
    // tap handler is undefined.
    const hero = HeroConfig.getByHeroId(heroId);
    this.x_icon.skin = HeroConfig.getIcon(heroId) || 'RecommendBattle/img_4.png';
    this.x_name.text = hero?.name || T.RECOMMEND_NAMELESS;
    this.x_name.color = Contents.nameColour(hero?.quality ?? 0);
    onTap(this.x_icon, hero ? () => lineUps().showHero(heroId) : undefined);
  }
}

function showHead(cell: Scenes['RecommendBattle/RecommendBattleItem1'], lineUp: Recommended): void {
  cell.x_title.text = lineUp.teamName;
  EuiUtil.setListData(cell.x_iconList, RecommendBattleIconItem, lineUp.heroIds);
  for (const toggle of [cell.x_Btn_1, cell.x_details]) onTap(toggle, () => lineUps().setRecommendInfo(lineUp.id));
  onTap(cell.x_Btn_2, () => lineUps().fight(lineUp));
}

/** A folded line-up. */
export class RecommendBattleItem1 extends sceneItem('RecommendBattle/RecommendBattleItem1')<Recommended> {
  override dataChange(lineUp: Recommended): void {
    showHead(this, lineUp);
  }
}

/** An unfolded line-up, with its texts. */
export class RecommendBattleItem2 extends sceneItem('RecommendBattle/RecommendBattleItem2')<Recommended> {
  override dataChange(lineUp: Recommended): void {
    showHead(this, lineUp);
    this.x_trait.text = lineUp.teamTrait;
    this.x_core.text = lineUp.teamCore;
    // The height is cleared with each new text, as synopses differ in length.
    Object.assign(this.x_synopsis, { text: lineUp.teamSynopsis, height: undefined });
  }
}
