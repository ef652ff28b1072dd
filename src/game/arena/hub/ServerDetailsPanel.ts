/*
 * Shows which servers play together and when their contests open, in a small window. It asks the
 * service for the details on opening and fills its list when the event tells that they have come.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { ServerDetailsItemBaseItem } from '../../../ui/cells.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import type { DetailRow } from './ServerDetailsService.ts';

class ServerDetailsItem extends ServerDetailsItemBaseItem<DetailRow> {
  override dataChange({ showBg, lab1, labColor, lab2 }: DetailRow): void {
    // Alpha hides the background and the dot on plain rows, and a reused cell gets them back when
    // it becomes a heading.
    this.x_bg.alpha = this.x_dianImg.alpha = showBg ? 1 : 0;
    this.x_label.text = showBg ? `  ${lab1}` : lab1;
    this.x_label.color = labColor;
    this.x_openTime.text = lab2;
  }
}

export class ServerDetailsPanel extends smallPanel('Challenge/ServerDetailsPanel') {
  override initData(): void {
    this.x_title.text = T.KFXQLAB1;
    this.x_rule.text = T.KFXQLAB2;
  }
  /**
   * Listens before asking, so the event can't be missed.
   */
  override addViewHandler(): void {
    this.addMessage(MsgCMD.CHALLENGE_KFXQMSG);
    getInstance('ServerDetailsService').getMsg();
  }
  override recvMsg(): void {
    this.x_kFList.setData(getInstance('ServerDetailsService').getKfxqMsgArr(), ServerDetailsItem);
  }
}
registerView('ServerDetailsPanel', ServerDetailsPanel);
