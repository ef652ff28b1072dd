import { TxtLogin } from './texts.ts';

const heading = (text: string, size: number): HTMLHeadingElement => {
  const element = document.createElement('h1');
  element.textContent = text;
  element.style.cssText = `color:#fff;text-align:center;font:${size}px sans-serif;margin:12px`;
  return element;
};

declare global {
  interface Window {
    /** The page itself brings it: src/pages/waiting.js. */
    sayWhy(reason: string, note: string): void;
  }
}

/** The web page around the game. */
export const gamePage = {
  isCovering: () => document.getElementById('parentBox') !== null,
  /** The game takes the place of the box that says that it loads. */
  show(): void {
    document.getElementById('game')?.style.removeProperty('display');
    document.getElementById('parentBox')?.remove();
  },
  /** Fetches the second package without starting it. */
  fetchSecondPackage(): void {
    const link = document.querySelector<HTMLLinkElement>('link#secondPackage');
    if (!link) return;
    link.remove();
    link.rel = 'modulepreload';
    // Where browsers don't know such links, as before iOS 17, a script of the build fetches them, and sees only new ones.
    document.head.append(link);
  },
  /** No server is open yet: the page says so and the game ends. */
  showClosed(): void {
    document.body.style.cssText = 'display:grid;place-content:center;height:100vh';
    document.body.replaceChildren(heading(TxtLogin.CLOSED, 32), heading(TxtLogin.CLOSED_NOTE, 20));
  },
  /** The game can't start, or go on: the player reads why, and may load the page anew. */
  fail(reason: string, note: string): void {
    if (!gamePage.isCovering()) document.body.append(Object.assign(document.createElement('div'), { id: 'parentBox' }));
    window.sayWhy(reason, note);
  },
};
