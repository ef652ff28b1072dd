/*
 * Lists the relics that can be recycled and previews what the ticked ones return. The ticks live
 * in ArtifactService, not in this view: the cells change them there and send
 * ARTIFACT_RE_SELECT_WON, upon which the preview is read anew. Closing the panel clears the ticks,
 * whichever button closed it.
 */
import { MsgCMD } from '../../../../core/events.ts';
import { getInstance, registerView } from '../../../../core/registry.ts';
import { TxtContents as T } from '../../../../core/texts.ts';
import type { Touch } from '../../../../engine/Node.ts';
import { EuiUtil } from '../../../../ui/views/EuiUtil.ts';
import { smallPanel } from '../../../../ui/views/scenes.ts';
import { PublicIconListUI } from '../../icon/PublicIconListUI.ts';
import { ArtifactRecoverItem } from './ArtifactRecoverItem.ts';

/** Recycles relics: the player ticks some and sees what they give. */
export class ArtifactRecover extends smallPanel('Pack/ArtifactRecover') {
  override initData(): void {
    this.x_noBtn.label = T.QVXIAO;
    this.x_okBtn.label = T.QUEDING;
    this.x_titLab.text = T.ZHUANGHUANJIEGUO;
    EuiUtil.setListData(this.x_list, ArtifactRecoverItem, getInstance('ArtifactService').getRecoverData());
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.ARTIFACT_RE_SELECT_WON);
  }
  /**
   * Also called once by initData, to fill the preview before any message has come. The hint shows
   * only without returns, and it differs by whether there are relics to tick at all.
   */
  override recvMsg(): void {
    const returns = getInstance('ArtifactService').getRecoverProp();
    EuiUtil.setListData(this.x_addList, PublicIconListUI, returns);
    const hint = this.x_list.array.length ? T.XUANZEYULAN : T.RELICS_NONE_TO_RECYCLE;
    this.x_emptyLab.text = returns.length ? '' : hint;
  }
  override removeViewHandler(): void {
    getInstance('ArtifactService').removeRecover();
  }

  override touchTapHandler({ target }: Touch): void {
    // The request must go out before cost() closes the panel, because closing drops the ticks it
    // is made from.
    if (target === this.x_okBtn) getInstance('ArtifactService').recoverMsg();
    if (target === this.x_okBtn || target === this.x_noBtn) this.cost();
  }
}
registerView('ArtifactRecover', ArtifactRecover);
