import { MsgCMD } from '../../core/events.ts';
import type { Samples } from '../../ui/views/samples.ts';

export const samples: Samples = {
  TPCaiRecordPanel: () => ({ title: '竞猜记录', event: MsgCMD.WZ_JINGCAI_MSG, load: () => {}, records: () => [] }),
  TPRecordDetailPanel: () => ({ left: undefined, right: undefined, fights: [{ fight: 1, winUserId: 0 }] }),
};
