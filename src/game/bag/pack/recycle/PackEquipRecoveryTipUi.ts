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
export class PackEquipRecoveryTipUi extends smallPanel('Secret/SecretCountTip')<number> {
  override initData(): void {
    this.x_title.text = T.TISHI;
    this.x_noBtn.label = T.QVXIAO;
    this.x_okBtn.label = T.QUEDING;
    this.x_text.markup = T.SHIFOUXUANZE;
  }
  override touchTapHandler({ target }: Touch): void {
    if (target !== this.x_noBtn && target !== this.x_okBtn) return;
    this.cost();
    if (target === this.x_okBtn) Message.send(MsgCMD.EQUIP_RESEL, this.data);
  }
}
registerView('PackEquipRecoveryTipUi', PackEquipRecoveryTipUi);
