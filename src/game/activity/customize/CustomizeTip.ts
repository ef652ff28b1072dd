/*
 * Shows the recruit's rules with the number of draws that makes the featured hero certain, and
 * below them the prizes whose chance is told. Both come from `CustomizeService` once, when the
 * panel is set up.
 */
import { getInstance, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';
import { itemType } from '../../bag/items/itemType.ts';
import { showAward } from '../../common/AwardStrip.ts';
import { chanceWords } from '../chance.ts';
import type { CustomizePrize } from './CustomizeService.ts';

/** A prize with its chance; the guaranteed hero has a frame. */
class CustomizeAwardList extends sceneItem('Customize/CustomizeAwardList')<CustomizePrize> {
  override dataChange({ award, showRecruit }: CustomizePrize): void {
    const { id, type, isWholeHero } = showAward(this.x_icon, award);
    // Ids of heroes and of other items may coincide, so the id is compared only for heroes.
    const isHero = type === itemType.hero || isWholeHero;
    this.x_selImg.visible = isHero && id === getInstance('CustomizeService').getHeroId();
    // The chance is cut, not rounded: 12,900 becomes "0.12%".
    this.x_chance.text = chanceWords(showRecruit);
  }
}

/** The rules of the custom recruit, and the chances of its prizes. */
export class CustomizeTip extends smallPanel('Customize/CustomizeTip') {
  override initData(): void {
    const draw = getInstance('CustomizeService');
    this.x_rules.text = fillIn(T.DINGZHI_RULES, [draw.getTargetNum()]);
    EuiUtil.setListData(this.x_list, CustomizeAwardList, draw.getShowArr1());
  }
}
registerView('CustomizeTip', CustomizeTip);
