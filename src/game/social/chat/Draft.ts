import { TxtContents as T } from '../../../core/texts.ts';
import { typedWords } from '../../../core/words.ts';
import type { TextInput } from '../../../engine/TextInput.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { searchBanWords } from '../../../ui/tools/typedText.ts';

/** Hears whether the server has taken the words. Where it seemed not to answer, it may say so later. */
export type Ended = (isTaken: boolean) => void;
/** False when nothing went. */
type Send = (words: string, ended: Ended) => boolean;

/** An input, also one that has closed, or nowhere in sight. */
type Place = Pick<TextInput, 'text'> & Partial<Pick<TextInput, 'isEmpty'>>;

const shown = new WeakMap<TextInput, Draft>();

/**
 * What the player writes to one talk, or in one pop-up. It waits there while he looks at another talk or has closed the
 * chat, so that no other talk gets it; and what doesn't arrive comes back there.
 */
export class Draft {
  /** Where the words stand. */
  #place: Place = { text: '' };
  /** What didn't arrive while he was writing more. Each comes back when there is room, the latest first. */
  #unsent: string[] = [];

  /** Takes the place of the draft that stands there. */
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

  /** Words ready to send, unless the player has begun something himself. */
  suggest(words: string): void {
    this.#place.text ||= words;
  }

  /** Its words have arrived. */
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
    // At once: the filter may answer late, and a second tap must not send them again.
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
