import { TxtContents as T } from '../../../core/texts.ts';
import { typedWords } from '../../../core/words.ts';
import type { TextInput } from '../../../engine/TextInput.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { searchBanWords } from '../../../ui/tools/typedText.ts';

/** Hears whether the server has taken the words. If its answer is late, false comes first and true later. */
export type Ended = (isTaken: boolean) => void;
/** Sends the words. Returns false if they may not go. */
type Send = (words: string, ended: Ended) => boolean;

/** What holds a draft's words: an input, even after it has closed, or a plain record while no input shows them. */
type Place = Pick<TextInput, 'text'> & Partial<Pick<TextInput, 'isEmpty'>>;

const shown = new WeakMap<TextInput, Draft>();

/**
 * What the player is typing in one talk or one pop-up. It is kept while he looks at another talk or has closed the
 * chat, so that no other talk gets it. Words that don't arrive come back to it.
 */
export class Draft {
  #place: Place = { text: '' };
  /** Words that didn't arrive while the player typed others. They come back to an empty input, the latest first. */
  #unsent: string[] = [];

  /** Shows the draft in an input, in place of the one that stood there. */
  showIn(input: TextInput): void {
    const before = shown.get(input);
    if (before === this) return;
    if (before) before.#moveTo({ text: '' });
    shown.set(input, this);
    this.#moveTo(input);
  }
  #moveTo(place: Place): void {
    place.text = this.#place.text;
    this.#place = place;
  }

  /** Puts in words ready to send, unless the player has begun to type himself. */
  suggest(words: string): void {
    this.#place.text ||= words;
  }

  /** Empties the draft, because its words have arrived. */
  clear(): void {
    this.#place.text = '';
  }

  send(send: Send): void {
    const typed = typedWords(this.#place.text);
    if (!typed) {
      TipsControl.show(T.CHAT0);
      return;
    }
    let isBack = false;
    const ended = (isTaken: boolean) => {
      if (!isTaken) this.#unsent.push(typed);
      else if (isBack) this.#forget(typed);
      isBack = !isTaken;
      const { text, isEmpty = !text } = this.#place;
      if (isEmpty) this.#place.text = this.#unsent.pop() ?? '';
    };
    // Before the filter answers, which may be late: a second tap must not send the words again.
    this.#place.text = '';
    searchBanWords(typed, (words, isAllowed) => {
      if (!isAllowed) TipsControl.show(`${T.CHAT1}！`);
      if (!isAllowed || !send(words, ended)) ended(false);
    });
  }
  #forget(words: string): void {
    if (this.#place.text === words) this.#place.text = '';
    else this.#unsent = this.#unsent.filter((it) => it !== words);
  }
}
