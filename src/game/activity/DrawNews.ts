import { MsgCMD } from '../../core/events.ts';
import { Message } from '../../core/Message.ts';
import { register } from '../../core/registry.ts';
import type { Replies, TreasureRecordInfo } from '../../schema/types.ts';

declare module '../../core/Message.ts' {
  interface EventData {
    DRAW_NEWS: TreasureRecordInfo;
  }
}

/** Several draws announce their big wins with one push, which can have only one listener: they hear it on the bus. */
export class DrawNews {
  getMsgCall({ model }: Replies[600601]): void {
    if (model) Message.send(MsgCMD.DRAW_NEWS, model);
  }
}
register('DrawNews', DrawNews);
