import { MsgCMD } from '../../core/events.ts';
import { Message } from '../../core/Message.ts';
import { getInstance } from '../../core/registry.ts';

/** Works out the red dots of the lead button and of the tabs anew. */
export function refreshLeadRed(): void {
  Message.send(MsgCMD.RUSH_LEAD_RED);
  getInstance('PanelControl').refreshRed();
}
