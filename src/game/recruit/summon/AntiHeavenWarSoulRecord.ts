/*
 * Lists the big wins of the war-soul draw. Opening it subscribes first and then asks the service,
 * whose reply stores the wins and sends the message that shows them.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { DrawLog } from '../../common/DrawLog.ts';

/** Who has drawn the best war souls. */
export class AntiHeavenWarSoulRecord extends DrawLog {
  override addViewHandler(): void {
    this.addMessage(MsgCMD.ANTIHEAVENWARSOULRECORD_GETRECORDMSG);
    getInstance('AntiHeavenWarSoulService').getBigAwardMsg();
  }
  override recvMsg(): void {
    this.show(getInstance('AntiHeavenWarSoulService').bigAwardMsg);
  }
}
registerView('AntiHeavenWarSoulRecord', AntiHeavenWarSoulRecord);
