/*
 * Shows a pop-up in which the player ticks unworn souls and previews what they give back. The
 * ticks live in `SoulService`, not in the views: a tap changes them there, the service sends
 * `SOUL_RE_SELECT_WON`, and both the rows and the panel redraw from its state. The ticks are
 * cleared when the view is removed.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { Contents } from '../../../ui/Contents.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';
import { FntCMD } from '../../../ui/widgets/FntCMD.ts';
import { PublicIconListUI } from '../../bag/icon/PublicIconListUI.ts';
import { powerWords } from '../../common/powerWords.ts';
import type { SoulInfo } from './SoulInfo.ts';

const souls = () => getInstance('SoulService');

class SoulRecoverItem extends sceneItem('Artifact/ArtifactRecoverItem')<SoulInfo> {
  override dataChange(soul: SoulInfo): void {
    this.x_lvRunTime.rushFntHBox(this.x_lvBox, soul.lv || '', FntCMD.PROP_WHITE, FntCMD.TOP, FntCMD.RIGHT);
    this.x_icon.skin = soul.getIcon();
    this.x_name.text = soul.getNameAndLv();
    this.x_name.color = Contents.nameColour(soul.getQuality());
    this.x_expLab.text = powerWords(soul.power);
    this.x_exp.text = '';
    // Draws the tick for this soul at once, since the message comes only when a tick changes.
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.SOUL_RE_SELECT_WON);
  }
  override recvMsg(): void {
    // Compares by object identity, which works because the list and the ticks hold the same
    // `SoulInfo` objects.
    this.x_tick.visible = souls().recoverInfo.includes(this.data);
  }
  override touchTapHandler({ target }: Touch): void {
    if (target !== this.x_bg && target !== this.x_box) return;
    // Unticking takes effect at once, but a trained soul is ticked only after the player has
    // confirmed it.
    if (this.x_tick.visible) souls().delRecoverInfo(this.data);
    else souls().getRecoverIsSelect(this.data);
  }
}

/** Recycles war souls: the player ticks some and sees what they give. */
export class SoulRecover extends smallPanel('Pack/ArtifactRecover') {
  override initData(): void {
    this.x_noBtn.label = T.QVXIAO;
    this.x_okBtn.label = T.QUEDING;
    this.x_titLab.text = T.ZHUANGHUANJIEGUO;
    EuiUtil.setListData(this.x_list, SoulRecoverItem, souls().getRecoveryData());
    // Must follow the filling of `x_list`, whose length decides between the two hints for an empty
    // preview.
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.SOUL_RE_SELECT_WON);
  }
  override recvMsg(): void {
    const returns = souls().getRecoverProp();
    EuiUtil.setListData(this.x_addList, PublicIconListUI, returns);
    const hint = this.x_list.array.length ? T.XUANZEYULAN : T.SOUL_NONE_TO_RECYCLE;
    this.x_emptyLab.text = returns.length ? '' : hint;
  }
  override removeViewHandler(): void {
    souls().removeRecover();
  }
  override touchTapHandler({ target }: Touch): void {
    // The request is built before the panel goes, because `removeViewHandler` clears the ticks
    // that it is built from.
    if (target === this.x_okBtn) souls().soulRecovery();
    if (target === this.x_okBtn || target === this.x_noBtn) this.cost();
  }
}
registerView('SoulRecover', SoulRecover);
