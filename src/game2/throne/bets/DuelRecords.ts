import type { EventId } from '../../../core/Message.ts';
import { registerView } from '../../../core/registry.ts';
import { spaced } from '../../../engine/text/spaced.ts';
import { type DuelRecord, showDuelRecord } from '../../../game/common/duelRecord.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';

interface DuelRecords {
  title: string;
  /** Asks the server for the records. `event` is sent when they have come. */
  load(): void;
  event: EventId;
  records(): readonly DuelRecord[];
}

class RecordCell extends sceneItem('Game2/ThronePeak/TPCaiRecordItem')<DuelRecord> {
  override dataChange(record: DuelRecord): void {
    showDuelRecord(this.duel, record);
  }
}

/** The player's bets on a contest, or his own duels. */
export class TPCaiRecordPanel extends smallPanel('Game2/ThronePeak/TPCaiRecordPanel')<DuelRecords> {
  override addViewHandler(): void {
    const { title, event, load } = this.data;
    this.x_title.text = spaced(title);
    this.addMessage(event);
    load();
  }
  override recvMsg(): void {
    EuiUtil.setListData(this.x_list, RecordCell, this.data.records());
  }
}
registerView('TPCaiRecordPanel', TPCaiRecordPanel);
