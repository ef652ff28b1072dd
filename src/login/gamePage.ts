import { TxtLogin } from './texts.ts';

const heading = (text: string, size: number): HTMLHeadingElement => {
  const element = document.createElement('h1');
  element.textContent = text;
  element.style.cssText = `color:#fff;text-align:center;font:${size}px sans-serif;margin:12px`;
  return element;
};

/** The web page around the game. */
export const gamePage = {
  isCovering: () => document.getElementById('parentBox') !== null,
  /** The game takes the place of the box that says that it loads. */
  show(): void {
    document.getElementById('game')?.style.removeProperty('display');
    document.getElementById('parentBox')?.remove();
  },
  /** No server is open yet: the page says so and the game ends. */
  showClosed(): void {
    gamePage.say(TxtLogin.CLOSED, TxtLogin.CLOSED_NOTE);
  },
  /** Puts words in the place of the whole page. */
  say(title: string, note = ''): void {
    document.body.style.cssText = 'display:grid;place-content:center;height:100vh';
    document.body.replaceChildren(heading(title, 32), heading(note, 20));
  },
};
