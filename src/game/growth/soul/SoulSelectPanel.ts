/*
 * Lists the souls that could take one slot of the selected hero and lets the player put one on or
 * take the current one off. `SoulService` supplies the offers and keeps the filter for worn souls.
 * A row's button only sends a request; the success message that follows the reply is what ends the
 * panel.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { Contents } from '../../../ui/Contents.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';
import { powerWords } from '../../common/powerWords.ts';
import { summonKind } from '../../recruit/summon/kinds.ts';
import { attributeLines } from '../attributes.ts';
import type { SoulOffer } from './SoulWearing.ts';

const souls = () => getInstance('SoulService');

class SoulItem extends sceneItem('Soul/SoulItem')<SoulOffer> {
  override dataChange({ soul, dressPos, heroId, isRemove }: SoulOffer): void {
    // A free soul has the wearer id 0; when no hero is found, the label stays empty.
    const wearer = getInstance('HeroService').getHeroDataById1(soul.getDressNum());
    this.x_icon.skin = soul.getIcon();
    this.x_name.text = soul.getNameAndLv();
    this.x_name.color = Contents.nameColour(soul.getQuality());
    this.x_power.text = powerWords(soul.power);
    const lines = attributeLines(soul).slice(0, 2);
    // Rounds to two decimals and drops trailing zeros: 12.5 stays 12.5 instead of becoming 12.50,
    // and 3.004 becomes 3.
    this.x_att.text = lines.map(({ name, now, unit }) => `${name}+${Number(now.toFixed(2))}${unit}`).join('   ');
    this.x_wearer.text = wearer ? fillIn(T.SOUL_WORN_BY, [wearer.getName()]) : '';
    this.x_okBtn.label = isRemove ? T.SOUL_OFF : T.SOUL_ON;
    paintButton(this.x_okBtn, isRemove ? 'blue' : 'yellow');
    onTap(this.x_okBtn, () => {
      // A soul can also be taken over from another hero, so the request to wear it names its
      // present wearer, or 0 if it is free.
      if (isRemove) souls().soulRemove(heroId, dressPos);
      else souls().soulWear(dressPos, soul.id, heroId, soul.getDressNum());
    });
  }
}

/** The war souls that could take a slot of the selected hero. */
export class SoulSelectPanel extends smallPanel('Soul/SoulSelectPanel')<number> {
  override initData(position: number): void {
    this.x_okBtn.label = T.SOUL_LAB7;
    this.x_skipLab.text = T.SOUL_LAB6;
    // The tick mirrors the filter in `SoulService`, so the choice outlasts this panel.
    this.x_check.visible = souls().getWearStage();
    EuiUtil.setListData(this.x_list, SoulItem, souls().getDressDataByPos(position));
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.SOUL_WEAR_SUCCESS);
    this.addMessage(MsgCMD.SOUL_REMOVE_SUCCESS);
  }
  override recvMsg(): void {
    this.cost();
  }
  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_okBtn) getInstance('ViewControl').addPanel('RecruitMountControl', summonKind.warSoul);
    if (target !== this.x_checkBg) return;
    souls().setWearStage(!souls().getWearStage());
    // Builds the list again for the same slot, because the filter changes which souls are offered.
    this.initData(this.data);
  }
}
registerView('SoulSelectPanel', SoulSelectPanel);
