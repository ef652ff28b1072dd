import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance } from '../../../core/registry.ts';
import type { Touch } from '../../../engine/Node.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { sceneItem } from '../../../ui/views/scenes.ts';
import { FntCMD } from '../../../ui/widgets/FntCMD.ts';
import type { HeroInfo } from '../../hero/HeroInfo.ts';
import { tip } from '../tips.ts';

/** A hero's head on the equipment panel. */
export class EquipHeroList extends sceneItem('Equip/EquipHeroList')<HeroInfo> {
  override dataChange(hero: HeroInfo): void {
    const heroes = getInstance('HeroService');
    this.x_icon.skin = hero.getIcon(false);
    this.x_fntRunTime.rushFntHBox(this.x_lvBox, hero.getLv(), FntCMD.PROP_WHITE, FntCMD.TOP, FntCMD.RIGHT);
    this.x_support.visible =
      getInstance('PublicGame2Fun').supportIsCanOpen() && hero.getPosition() === heroes.supportPos;
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.EQUIP_HEROSEL);
    this.addMessage(MsgCMD.EQUIP_LV);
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
    getInstance('HeroService').setSelectHeroId(this.data.heroId);
    Message.send(MsgCMD.EQUIP_HEROSEL);
  }
  get #isSelected(): boolean {
    return this.data.heroId === getInstance('HeroService').getSelectHeroId();
  }
}
