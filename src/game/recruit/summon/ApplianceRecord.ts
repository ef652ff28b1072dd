import { MsgCMD } from '../../../core/events.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { DrawLog } from '../../common/DrawLog.ts';

/** Who has drawn the best machine parts. */
export class ApplianceRecord extends DrawLog {
  override addViewHandler(): void {
    this.addMessage(MsgCMD.RECRUIT_MSG);
    getInstance('ApplianceZhaoMuService').loadWins();
  }
  override recvMsg(): void {
    this.show(getInstance('ApplianceZhaoMuService').wins);
  }
}
registerView('ApplianceRecord', ApplianceRecord);
