import { beginningOf } from './letters.ts';

export interface TypingRules {
  numeric: boolean;
  maxChars: number | undefined;
}

interface Typed {
  text: string;
  caret: number;
}

/** Input methods may write digits as wide as Chinese characters. */
const narrow = (text: string): string =>
  text.replace(/[０-９]/g, (digit) => String.fromCharCode(digit.charCodeAt(0) - 0xfee0));

/** Cuts a typed text down to what the rules allow. A text that is too long loses letters before the caret first. */
export function allowed({ text, caret }: Typed, { numeric, maxChars = Number.POSITIVE_INFINITY }: TypingRules): Typed {
  const clean = (part: string) => (numeric ? narrow(part).replace(/\D/g, '') : part);
  const after = clean(text.slice(caret));
  const before = beginningOf(clean(text.slice(0, caret)), Math.max(0, maxChars - after.length));
  return { text: beginningOf(before + after, maxChars), caret: before.length };
}

export interface TypingOptions {
  text: string;
  multiline: boolean;
  numeric: boolean;
  /** Enter was pressed in a field of one line, or the keyboard has gone. */
  onEnd: () => void;
}

/** Pixels of the page: no phone's keyboard is lower, and no two of its panels differ by more. */
const LOWEST_KEYBOARD = 150;

/** An input element of the page over the canvas. It brings keyboard, caret and input methods. */
export class TypingField {
  readonly #element: HTMLInputElement | HTMLTextAreaElement;
  readonly #numeric: boolean;
  readonly #closed = new AbortController();
  #composing = false;
  #css = '';

  constructor(canvas: HTMLCanvasElement, { text, multiline, numeric, onEnd }: TypingOptions) {
    const element = document.createElement(multiline ? 'textarea' : 'input');
    this.#element = element;
    this.#numeric = numeric;
    element.value = text;
    element.autocomplete = 'off';
    element.spellcheck = false;
    element.inputMode = numeric ? 'numeric' : 'text';
    element.enterKeyHint = multiline ? 'enter' : 'done';
    element.addEventListener('compositionstart', () => {
      this.#composing = true;
    });
    element.addEventListener('compositionend', () => {
      this.#composing = false;
    });
    element.addEventListener('keydown', (event) => {
      // 229 marks keys that belong to an input method, such as the Enter that takes its proposal.
      const { key, keyCode, isComposing } = event as KeyboardEvent;
      if (key === 'Enter' && !multiline && !isComposing && keyCode !== 229) onEnd();
    });
    element.addEventListener('blur', () => {
      // When only the window lost the keyboard, the element stays the active one and gets it back.
      if (document.activeElement !== element) onEnd();
    });
    this.#watchKeyboard(onEnd);
    canvas.after(element);
  }

  /** Tells when the player has put the keyboard away. On Android, the caret stays in the field then. */
  #watchKeyboard(gone: () => void): void {
    const { visualViewport: view } = globalThis;
    // The keyboard of the field before may still be on its way out and back in: only what comes from now on counts.
    let least = Number.POSITIVE_INFINITY;
    const resized = () => {
      least = Math.min(least, view!.height);
      if (view!.height - least > LOWEST_KEYBOARD) gone();
    };
    view?.addEventListener('resize', resized, { signal: this.#closed.signal });
  }

  focus(): void {
    const element = this.#element;
    element.focus();
    this.#selectNumber();
    // On phones, the tap that opened the field ends with a click in it, which would put the caret beside the number.
    element.addEventListener('click', this.#selectNumber, { once: true });
    element.addEventListener('pointerdown', () => element.removeEventListener('click', this.#selectNumber));
  }
  /** The first digit takes the place of the number that stands there. */
  readonly #selectNumber = (): void => {
    if (this.#numeric) this.#element.setSelectionRange(0, this.#element.value.length);
  };
  /** Takes the element away, after the input method has handed over what it holds. */
  close(): void {
    this.#closed.abort();
    this.#element.blur();
    this.#composing = false;
    this.#element.remove();
  }

  get empty(): boolean {
    return this.#element.value === '';
  }

  /** Returns what the rules allow of the text; undefined while an input method writes it, except in a numeric field. */
  read(rules: TypingRules): string | undefined {
    if (this.#composing && !rules.numeric) return undefined;
    const { value, selectionEnd } = this.#element;
    const { text, caret } = allowed({ text: value, caret: selectionEnd ?? value.length }, rules);
    if (text !== value && !this.#composing) {
      this.#element.value = text;
      this.#element.setSelectionRange(caret, caret);
    }
    return text;
  }
  write(text: string): void {
    if (text === this.#element.value) return;
    this.#element.value = text;
    this.#selectNumber();
  }

  style(css: string): void {
    if (css === this.#css) return;
    this.#css = css;
    this.#element.style.cssText = css;
  }
}
