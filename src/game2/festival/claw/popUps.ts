/*
 * Holds the two small panels that the claw machine's page opens. The chances are read from the
 * service at once, while the records are requested and drawn when their event comes.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance2, registerView } from '../../../core/registry.ts';
import { DrawLog } from '../../../game/common/DrawLog.ts';
import { showOdds } from '../../../game/common/odds.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';

const claw = () => getInstance2('LuckBabyMachineService');

/** The prizes of the claw machine, with their chances. */
export class LuckBabyMachineDetail extends smallPanel('Game2/LuckBabyMachine/LuckBabyMachineDetail') {
  override initData(): void {
    showOdds(this.x_list, claw().getShowArr());
  }
}
registerView('LuckBabyMachineDetail', LuckBabyMachineDetail);

/** Who has won grand prizes of the claw machine. */
export class LuckBabyMachineRecord extends DrawLog {
  override addViewHandler(): void {
    this.addMessage(MsgCMD.LUCKBABYMACHINE_GETRECORDMSG);
    // Requests both lists. Each answer sends its own event, so the panel is drawn once per list.
    claw().getBigAwardMsg();
  }
  override recvMsg(): void {
    this.show(claw().getRecordMsg());
  }
}
registerView('LuckBabyMachineRecord', LuckBabyMachineRecord);
