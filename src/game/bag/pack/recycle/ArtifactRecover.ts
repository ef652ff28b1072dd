import { MsgCMD } from '../../../../core/events.ts';
import { ObjectPool } from '../../../../core/ObjectPool.ts';
import { getInstance, registerView } from '../../../../core/registry.ts';
import { TxtContents as T } from '../../../../core/texts.ts';
import type { Touch } from '../../../../engine/Node.ts';
import { EuiUtil } from '../../../../ui/views/EuiUtil.ts';
import { smallPanel } from '../../../../ui/views/scenes.ts';
import { PublicIconListUI } from '../../icon/PublicIconListUI.ts';
import type { PropParsingTools } from '../../items/PropParsingTools.ts';
import { ArtifactRecoverItem } from './ArtifactRecoverItem.ts';

declare module '../../../../core/registry.ts' {
  interface Views {
    ArtifactRecover: typeof ArtifactRecover;
  }
}

/** Recycles relics: the player ticks some and sees what they give. */
export class ArtifactRecover extends smallPanel('Pack/ArtifactRecover') {
  #returns: PropParsingTools[] = [];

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
  override recvMsg(): void {
    ObjectPool.pushArr(this.#returns);
    this.#returns = getInstance('ArtifactService').getRecoverProp();
    EuiUtil.setListData(this.x_addList, PublicIconListUI, this.#returns);
    this.x_emptyLab.text = this.#returns.length ? '' : T.XUANZEYULAN;
  }
  override removeViewHandler(): void {
    ObjectPool.pushArr(this.#returns);
    this.#returns = [];
    getInstance('ArtifactService').removeRecover();
  }

  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_okBtn) getInstance('ArtifactService').recoverMsg();
    if (target === this.x_okBtn || target === this.x_noBtn) this.cost();
  }
}
registerView('ArtifactRecover', ArtifactRecover);
