/** Typing without a browser: as much of the page and its input element as `TextInput` uses. */
import { vi } from 'vitest';

class FakeElement extends EventTarget {
  value = '';
  selectionStart = 0;
  selectionEnd = 0;
  style = { cssText: '' };
  focus(): void {
    page.activeElement = this;
  }
  blur(): void {
    if (page.activeElement !== this) return;
    page.activeElement = undefined;
    this.dispatchEvent(new Event('blur'));
  }
  remove(): void {
    page.element = undefined;
  }
  setSelectionRange(start: number, end: number): void {
    Object.assign(this, { selectionStart: start, selectionEnd: end });
  }
  getContext(): null {
    return null;
  }
  happens(type: string, details: object = {}): void {
    this.dispatchEvent(Object.assign(new Event(type), details));
  }
  get selected(): string {
    return this.value.slice(this.selectionStart, this.selectionEnd);
  }
  /** Puts in the text that stands there after a key or a paste, with the cursor at its end. */
  type(text: string): void {
    this.value = text;
    this.setSelectionRange(text.length, text.length);
  }
}
const canvas = {
  width: 1440,
  getBoundingClientRect: () => ({ left: 10, top: 20, width: 720 }),
  after: (element: FakeElement) => {
    page.element = element;
  },
};
export const page = {
  activeElement: undefined as FakeElement | undefined,
  /** The page's input element, which lies over the field in which the player types. */
  element: undefined as FakeElement | undefined,
  querySelector: () => canvas,
  createElement: () => new FakeElement(),
};

/** Gives the game this page, until `vi.unstubAllGlobals()`. */
export const haveKeyboard = (): void => void vi.stubGlobal('document', page);
