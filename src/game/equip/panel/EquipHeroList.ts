/*
 * Draws one hero's head, marked when he is selected and dotted when one of his pieces can gain a
 * level. A tap stores his id in `HeroService` and sends `EQUIP_HEROSEL`; the heads listen for it,
 * so that the old and the new one both redraw their marks.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance } from '../../../core/registry.ts';
import type { Touch } from '../../../engine/Node.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { sceneItem } from '../../../ui/views/scenes.ts';
import { showHeroHead } from '../../common/heroHead.ts';
import type { HeroInfo } from '../../hero/HeroInfo.ts';
import { tip } from '../tips.ts';

/** A hero's head on the equipment panel. */
export class EquipHeroList extends sceneItem('Equip/EquipHeroList')<HeroInfo> {
  override dataChange(hero: HeroInfo): void {
    showHeroHead(this, hero);
    // Mark and dot depend on the hero, so new data must redraw them without a message.
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.EQUIP_HEROSEL);
    this.addMessage(MsgCMD.EQUIP_LV);
    this.addMessage(MsgCMD.GOOD_NUM_REFRESH);
  }
  override recvMsg(): void {
    this.x_select.visible = this.#isSelected;
    this.x_red.visible = getInstance('EquipService').heroRed(this.data);
  }

  override touchTapHandler({ target }: Touch): void {
    if (target !== this.x_icon || this.#isSelected) return;
    if (!this.data.getIsDressEquip()) {
      TipsControl.showById(tip.wearsNothing);
      return;
    }
    // Store the id before sending: the receivers read it back from `HeroService`.
    getInstance('HeroService').setSelectHeroId(this.data.heroId);
    Message.send(MsgCMD.EQUIP_HEROSEL);
  }
  get #isSelected(): boolean {
    return this.data.heroId === getInstance('HeroService').getSelectHeroId();
  }
}
