/*
 * Ties a contest's chat to a list, an input and a button that the caller hands in. News of a
 * change leads to a redraw that is put off with `callLater`, while a tap takes the words from the
 * chat's draft and lets the chat decide whether they go. The button also counts down the pause,
 * both by the outer timer and straight after a send. The typed words belong to the draft, not to
 * this view.
 */
import { Message } from '../../../core/Message.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Button } from '../../../engine/Button.ts';
import type { List } from '../../../engine/List.ts';
import type { TextInput } from '../../../engine/TextInput.ts';
import { timer } from '../../../engine/timer.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem } from '../../../ui/views/scenes.ts';
import { type ContestChat, type ContestLine, lineKind } from './ContestChat.ts';
import { inOneLine } from './lines.ts';

export interface ContestChatNodes {
  list: List;
  input: TextInput;
  send: Button;
}

class LineCell extends sceneItem('Chat/ContestChatLine')<ContestLine> {
  override dataChange({ type, txtStr }: ContestLine): void {
    const isSpoken = type === lineKind.spoken;
    // A spoken `3:Ann:at 8:30` gives server 3, the name Ann and, with its later colons put back,
    // the words `at 8:30`.
    const [first = '', second = '', ...more] = inOneLine(txtStr).split(':');
    // A bet reads "somebody / has backed a candidate"; other news is one text.
    const bet = second ? `${T.DEFENSELAB48}${second}${T.WZWJINGCAI0}！` : first;
    this.x_server.text = isSpoken ? `S${first}.` : '';
    this.x_name.text = isSpoken ? `${second}：` : first;
    this.x_words.text = isSpoken ? more.join(':') : bet;
    this.x_who.visible = isSpoken || second !== '';
    this.x_words.color = isSpoken ? '#414f64' : '#a54a04';
  }
}

/** Fills the chat of a `chatSheet` and follows its chat until the view closes. */
export class ContestChatBox {
  readonly #nodes: ContestChatNodes;
  readonly #chat: ContestChat;

  constructor(nodes: ContestChatNodes, chat: ContestChat) {
    this.#nodes = nodes;
    this.#chat = chat;
    onTap(nodes.send, () => this.#send());
    nodes.list.on('leave', () => {
      Message.forget(this);
      timer.clearAll(this);
    });
    Message.add(chat.changed, this);
    chat.draft.showIn(nodes.input);
    this.#showLines();
    this.upDate();
  }

  /** The view's timer calls it once a second. */
  upDate(): void {
    const { left } = this.#chat;
    // Rounded down: 2999 ms read `2s`, and the last part of a second reads `0s` though the pause
    // still runs.
    this.#nodes.send.label = left > 0 ? `${Math.floor(left / 1000)}s` : T.SEND;
  }
  /** Puts words into the input, ready to send, for a task. */
  suggest(words: string): void {
    this.#chat.draft.suggest(words);
  }

  recvMsg(): void {
    timer.callLater(this, this.#showLines);
  }
  #showLines(): void {
    const { lines } = this.#chat;
    EuiUtil.setListData(this.#nodes.list, LineCell, lines);
    this.#nodes.list.scrollTo(lines.length - 1);
  }

  #send(): void {
    this.#chat.draft.send((words, ended) => {
      const hasGone = this.#chat.send(words, ended);
      // The word filter may answer after the view has closed, when the button is gone.
      if (!this.#nodes.send.destroyed) this.upDate();
      return hasGone;
    });
  }
}
