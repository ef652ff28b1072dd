import { MsgCMD } from '../../core/events.ts';
import { Message } from '../../core/Message.ts';
import { register } from '../../core/registry.ts';
import { extractText } from '../../core/words.ts';
import { takePush } from '../../login/loginPushes.ts';
import type { Replies } from '../../schema/types.ts';
import type { HeroInfo } from '../hero/HeroInfo.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    ChatService: ChatService;
  }
}

export const channel = { world: 1, system: 4 } as const;
export interface ChatLine {
  /** Its channel. */
  cmd: number;
  /** Who said it; notices of the game have nobody. */
  name?: string;
  text: string;
}
declare module '../../core/Message.ts' {
  interface EventData {
    CHAT_ADD_DATA: ChatLine;
  }
}

/** What players say and show to each other. */
export class ChatService {
  /** The hero of another player that is being looked at. */
  chatHeroInfo: HeroInfo | undefined;
  /** His attributes, as the other player's client has told them. */
  showShuxing: [hp: number, atk: number, def: number, sp: number] = [0, 0, 0, 0];

  /** A coloured line of the game's own; a tap on its link calls `fun` on `thisObj`. */
  recvScoketMsg(line: { text: string; thisObj?: object; fun?: () => void; jumpType?: number }, cmd: number): void {
    Message.send(MsgCMD.CHAT_ADD_DATA, { cmd, text: extractText(line.text) });
  }
  takeLine({ model }: Replies[1000320]): void {
    if (model) Message.send(MsgCMD.CHAT_ADD_DATA, { cmd: channel.world, name: model.name, text: model.text });
  }
  takeNotice({ notice }: Replies[200201]): void {
    if (notice) Message.send(MsgCMD.CHAT_ADD_DATA, { cmd: channel.system, text: extractText(notice.noticeMsg) });
  }
}
register('ChatService', ChatService);
takePush(1000320, 'ChatService', 'takeLine');
takePush(200201, 'ChatService', 'takeNotice');
