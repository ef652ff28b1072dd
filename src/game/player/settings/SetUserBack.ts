/*
 * Lets the player send a message of one of two kinds, and shows the answer to an earlier one. The
 * draft, the count of messages and the answer live in the service, so the view only reads them
 * again whenever a message arrives. Only the chosen kind is kept here, and it starts anew at each
 * opening.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { typedWords } from '../../../core/words.ts';
import type { Touch } from '../../../engine/Node.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { untilTold } from '../../common/untilTold.ts';
import { FEEDBACK_A_DAY } from './SetUserService.ts';

/** The player writes to those who run the game. */
export class SetUserBack extends smallPanel('SetUser/SetUserBack') {
  /** 1 a fault, 2 a wish; 0: not chosen yet. */
  #kind = 0;

  override initData(): void {
    getInstance('SetUserService').showDraft(this.x_input, this.x_contact);
    this.#choose(0);
    this.#showCount();
    untilTold(() => getInstance('SetUserService').answerTold.isKnown, this.x_welcome);
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.FEEDBACK_SENT);
    this.addMessage(MsgCMD.FEEDBACK_ANSWER);
    getInstance('SetUserService').getAnswer();
  }
  /**
   * The count is refreshed for both messages. Sending closes the view; an empty answer leaves the
   * words that are already there.
   */
  override recvMsg(...[cmd]: Received): void {
    this.#showCount();
    if (cmd === MsgCMD.FEEDBACK_SENT) this.cost();
    else this.x_welcome.text = getInstance('SetUserService').answer || this.x_welcome.text;
  }

  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_kind1) this.#choose(1);
    else if (target === this.x_kind2) this.#choose(2);
    else if (target === this.x_no) this.cost();
    else if (target === this.x_btn)
      getInstance('SetUserService').getBack(this.#kind, typedWords(this.x_input.text), typedWords(this.x_contact.text));
  }
  #showCount(): void {
    this.x_count.text = `${getInstance('SetUserService').fkCount}/${FEEDBACK_A_DAY}`;
  }
  /**
   * At most one tick shows; 0 clears both.
   */
  #choose(kind: number): void {
    this.#kind = kind;
    this.x_check1.visible = kind === 1;
    this.x_check2.visible = kind === 2;
  }
}
registerView('SetUserBack', SetUserBack);
