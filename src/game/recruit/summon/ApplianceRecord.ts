import { MsgCMD } from '../../../core/events.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { DrawLog } from '../../common/DrawLog.ts';

const research = () => getInstance('ApplianceZhaoMuService');

/** Who has drawn the best machine parts. */
export class ApplianceRecord extends DrawLog {
  override addViewHandler(): void {
    this.addMessage(MsgCMD.RECRUIT_MSG);
    research().loadWins();
  }
  override recvMsg(): void {
    // The other draws send this event, too.
    if (research().told.isKnown) this.show(research().wins);
  }
}
registerView('ApplianceRecord', ApplianceRecord);
