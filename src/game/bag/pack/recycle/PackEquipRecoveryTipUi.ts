import { MsgCMD } from '../../../../core/events.ts';
import { Message } from '../../../../core/Message.ts';
import { registerView } from '../../../../core/registry.ts';
import { TxtContents as T } from '../../../../core/texts.ts';
import type { Touch } from '../../../../engine/Node.ts';
import { smallPanel } from '../../../../ui/views/scenes.ts';

declare module '../../../../core/registry.ts' {
  interface Views {
    PackEquipRecoveryTipUi: typeof PackEquipRecoveryTipUi;
  }
}
declare module '../../../../core/Message.ts' {
  interface EventData {
    /** The quality. */
    EQUIP_RESEL: number;
  }
}

/** Asks whether equipment of a quality is really to be recycled. */
export class PackEquipRecoveryTipUi extends smallPanel('Pack/PackEquipRecoveryTip') {
  declare data: number;

  initData(): void {
    this.x_title.text = T.TISHI;
    this.x_btn1.label = T.QVXIAO;
    this.x_btn2.label = T.QUEDING;
    this.x_html.markup = T.SHIFOUXUANZE;
  }
  touchTapHandler({ target }: Touch): void {
    if (target !== this.x_btn1 && target !== this.x_btn2) return;
    this.cost();
    if (target === this.x_btn2) Message.send(MsgCMD.EQUIP_RESEL, this.data);
  }
}
registerView('PackEquipRecoveryTipUi', PackEquipRecoveryTipUi);
