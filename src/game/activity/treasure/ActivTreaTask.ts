import { MsgCMD } from '../../../core/events.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';
import { showClaim } from '../../common/claimRow.ts';
import { targetOf } from '../tallies.ts';
import type { TreasureTaskRow } from './ActivTreasureService.ts';

declare module '../../../core/registry.ts' {
  interface Views {
    ActivTreaTask: typeof ActivTreaTask;
  }
}

const lottery = () => getInstance('ActivTreasureService');

class ActivTreaTaskItem extends sceneItem('ActivTreasure/ActivTreaTaskItem')<TreasureTaskRow> {
  override addViewHandler(): void {
    this.addMessage(MsgCMD.ACTIV_TREA_TASK);
  }
  override recvMsg(): void {
    this.dataChange(this.data);
  }
  override dataChange(row: TreasureTaskRow): void {
    showClaim(this.claim, {
      title: row.name,
      award: row.award,
      progress: [lottery().getTaskSpeed(row.type), targetOf(row.num)],
      state: lottery().getTaskState(row),
      claim: () => lottery().taskDraw(row),
      go: () => getInstance('PackService').jumpView(row.skipId),
    });
  }
}

/** The tasks of the lottery. */
export class ActivTreaTask extends smallPanel('ActivTreasure/ActivTreaTask') {
  override addViewHandler(): void {
    this.addMessage(MsgCMD.ACTIV_TREA_TASK_GETMSG);
    lottery().taskGetMsg();
  }
  override recvMsg(): void {
    EuiUtil.setListData(this.x_list, ActivTreaTaskItem, lottery().getTaskArr());
  }
}
registerView('ActivTreaTask', ActivTreaTask);
