/*
 * Shows the newest part of the team's chat and passes typed words to the chat service, which holds
 * the lines and the sending gate. A sent line isn't added here: it appears when the service has
 * taken the server's push and sends TEAMARENA_CHAT, which leads to recvMsg.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { LineList } from '../../social/chat/LineList.ts';

const chat = () => getInstance('TeamArenaChatService');
const PAGE = 50;

/** The chat of the player's team. */
export class TeamArenaChat extends smallPanel('TeamArena/TeamArenaChat') {
  readonly #lines = new LineList(this.x_lines);
  /** How many of the last lines show. When the player scrolls to the top, older ones are added. */
  #count = PAGE;

  override initData(): void {
    chat().draft.showIn(this.x_input);
    this.recvMsg();
    this.#lines.toEnd();
    this.upDate();
    this.x_lines.vScrollBar.on('change', ({ value, min }) => value <= min && this.#showOlder());
  }
  #showOlder(): void {
    // With 120 lines stored, the count goes from 50 to 100 and then to 150, where slice returns
    // all 120; after that this returns early.
    if (this.#count >= chat().chatData.length) return;
    this.#count += PAGE;
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.TEAMARENA_CHAT);
    this.addMessage(MsgCMD.TEAMARENA_DISTEAM);
    TimeUtil.addTimer(this);
  }
  override recvMsg(): void {
    const { chatData } = chat();
    // Must be read before show() changes the list, so that a new line doesn't pull a player away
    // from older ones he is reading.
    const wasAtEnd = this.#lines.isAtEnd;
    this.#lines.show(chatData.slice(-this.#count));
    if (wasAtEnd) this.#lines.toEnd();
    this.x_empty.visible = !chatData.length;
  }
  upDate(): void {
    const { left } = chat();
    // Rounds up, so 2300 ms reads 3s and the last millisecond still reads 1s, not 0s.
    this.x_send.label = left > 0 ? `${Math.ceil(left / 1000)}s` : T.SEND;
  }

  override touchTapHandler({ target }: Touch): void {
    if (target !== this.x_send) return;
    chat().draft.send((words, ended) => {
      const hasGone = chat().chat(words, ended);
      // Shows the wait at once, since chat() has just closed the gate. A destroyed view is left
      // alone, but the result still goes back to the draft.
      if (!this.destroyed) this.upDate();
      return hasGone;
    });
  }
}
registerView('TeamArenaChat', TeamArenaChat);
