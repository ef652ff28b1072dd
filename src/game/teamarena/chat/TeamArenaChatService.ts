import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { ParseData3 } from '../../../core/parse.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Replies } from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { channel } from '../../social/chat/channels.ts';
import { Draft, type Ended } from '../../social/chat/Draft.ts';
import { storedList, storeList } from '../../social/chat/history.ts';
import { type ChatMsgModel, spokenLine } from '../../social/chat/lines.ts';
import { SendGate } from '../../social/chat/SendGate.ts';

declare module '../../../core/Message.ts' {
  interface EventData {
    TEAMARENA_CHAT: ChatMsgModel;
  }
}

const SEND = 33630;
const HISTORY = 'TeamArenaChat';

const team = () => getInstance('TeamArenaService');

/** Replaces ":" and "#" in a message, because they separate the fields of a line. */
const plain = (words: string): string => words.replaceAll(':', '：').replaceAll('#', '＃');

/** Reads a line: "userId:name:sex:fashion:frame:bubble:words:duty". */
function readLine(line: string): ChatMsgModel {
  const [userId, name, sex, fashion, frameId, bubble, text] = ParseData3(line, ':');
  const serverId = team().getMyTeamPlayer(Number(userId))?.serverId ?? getInstance('UserDataModel').serverId;
  const [sender, sexId, fashionId, frame] = [userId, sex, fashion, frameId].map(Number);
  const face = { userId: sender, name, sex: sexId, fashion: fashionId, frameId: frame, serverId: Number(serverId) };
  return { ...spokenLine(channel.guild, { ...face, text }), bubble: Number(bubble) };
}

/** The team's chat. The device keeps its lines until the team is dissolved or left. */
export class TeamArenaChatService {
  /** All lines, the oldest first. */
  chatData: readonly ChatMsgModel[] = [];
  readonly draft = new Draft();
  readonly #gate = new SendGate();
  #lines: readonly string[] = [];

  /** Called at the login. */
  init(): void {
    this.#lines = storedList(HISTORY).filter((it) => typeof it === 'string');
    this.chatData = this.#lines.map(readLine);
  }

  /** Milliseconds until the player may send the next line; 0 or less if he may now. */
  get left(): number {
    return this.#gate.left;
  }
  /** Sends a line. If that can't be done, the player is told why. The line shows when the server sends it back. */
  chat(words: string, ended?: Ended): boolean {
    if (!team().hasTeam) TipsControl.show(T.TEAMARENA_9);
    else if (this.#gate.lets(words)) {
      const { user_id: userId, petName, sexId, dressFashion, dressHeadFrame } = getInstance('UserDataModel');
      const bubble = getInstance('ChatBubbleService').useId || 1;
      const sex = sexId === 0 ? 0 : 1;
      const face = [userId, plain(petName), sex, dressFashion || 1, dressHeadFrame || 1, bubble];
      this.#gate.close();
      const line = [...face, plain(words), team().duty].join(':');
      const taken = () => ended?.(true);
      SocketControl.send(SEND, { text: line }, taken, this, (text) => {
        this.#gate.open();
        TipsControl.show(text, true);
        ended?.(false);
      });
      return true;
    }
    return false;
  }

  /** Takes the push of a new line. */
  chatCall({ text }: Replies[33629]): void {
    const line = readLine(text);
    this.#lines = [...this.#lines, text];
    this.chatData = [...this.chatData, line];
    storeList(HISTORY, this.#lines);
    Message.send(MsgCMD.TEAMARENA_CHAT, line);
  }
  /** Forgets all lines, because the player has no team any more. */
  removeLocalChat(): void {
    this.#lines = [];
    this.chatData = [];
    storeList(HISTORY, []);
  }
}
register('TeamArenaChatService', TeamArenaChatService);
