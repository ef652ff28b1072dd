/*
 * Holds the cells of the relics' screen and the one way to change its hero. A tap on a head goes
 * through `selectHero`, whose message makes the heads and the screen refresh themselves; a tap on
 * a slot changes the chosen materials in `ArtifactService`.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance } from '../../../core/registry.ts';
import type { Touch } from '../../../engine/Node.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { sceneItem } from '../../../ui/views/scenes.ts';
import { showHeroHead } from '../../common/heroHead.ts';
import type { HeroInfo } from '../../hero/HeroInfo.ts';
import { showMaterial } from '../pickers/tile.ts';
import type { Slot } from '../service/RelicSlots.ts';
import { tip } from '../tables.ts';

export function selectHero({ heroId }: HeroInfo): void {
  const heroes = getInstance('HeroService');
  // Selecting the same hero again sends no message and so causes no redraw.
  if (heroes.getSelectHeroId() === heroId) return;
  heroes.setSelectHeroId(heroId);
  Message.send(MsgCMD.EQUIP_HEROSEL);
}

/** A hero's head on the relics' screen. */
export class ArtifactHeroList extends sceneItem('Equip/EquipHeroList')<HeroInfo> {
  override dataChange(hero: HeroInfo): void {
    showHeroHead(this, hero);
    // A cell may be given another hero, so mark and dot are worked out at once and not only at the
    // next message.
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.EQUIP_HEROSEL, MsgCMD.RUSH_HERO_RED, MsgCMD.GOOD_NUM_REFRESH);
  }
  override recvMsg(): void {
    this.x_select.visible = this.data.heroId === getInstance('HeroService').getSelectHeroId();
    this.x_red.visible = getInstance('ArtifactService').getRedPoint(this.data.heroId);
  }
  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_icon) selectHero(this.data);
  }
}

/** A slot for materials: a tap fills an empty one and empties a full one. */
export class ArtifactLvItem extends sceneItem('Artifact/ArtifactLvItem')<Slot> {
  override dataChange({ data, num }: Slot): void {
    // An empty slot passes undefined, since a 0 would be drawn as a count.
    showMaterial(this.tile, data, num || undefined);
    this.x_add.visible = num === 0;
  }
  override touchTapHandler(): void {
    const relics = getInstance('ArtifactService');
    // The message is needed for the screen to redraw the emptied slot, the price and the bars.
    // Once the chosen experience reaches the maximum, an empty slot gives a notice and opens no
    // panel.
    if (this.data.num) {
      relics.delSelectProp(this.data.id);
      Message.send(MsgCMD.ARTIFACT_SELECT_OVER);
    } else if (relics.getLvIsMaxByExp()) TipsControl.showById(tip.enoughChosen);
    else relics.addLvSelectPanel();
  }
}
