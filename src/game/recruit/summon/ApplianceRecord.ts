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
    // Other draws send `RECRUIT_MSG`, too, maybe before these wins are known.
    if (research().told.isKnown) this.show(research().wins);
  }
}
registerView('ApplianceRecord', ApplianceRecord);
