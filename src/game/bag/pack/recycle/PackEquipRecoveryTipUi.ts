/*
 * Puts a yes-or-no question before equipment of one quality is ticked. Yes sends EQUIP_RESEL with
 * that quality, and the recycling panel sets the tick when it receives it; no sends nothing.
 */
import { MsgCMD } from '../../../../core/events.ts';
import { Message } from '../../../../core/Message.ts';
import { registerView } from '../../../../core/registry.ts';
import { TxtContents as T } from '../../../../core/texts.ts';
import { Question } from '../../../common/Question.ts';

/**
 * Adds the type of what EQUIP_RESEL carries to the shared list of messages.
 */
declare module '../../../../core/Message.ts' {
  interface EventData {
    /** The quality. */
    EQUIP_RESEL: number;
  }
}

/** Asks whether equipment of a quality is really to be recycled. */
export class PackEquipRecoveryTipUi extends Question {
  constructor(quality: number) {
    super('Secret/SecretCountTip', { text: T.SHIFOUXUANZE, yes: () => Message.send(MsgCMD.EQUIP_RESEL, quality) });
  }
}
registerView('PackEquipRecoveryTipUi', PackEquipRecoveryTipUi);
