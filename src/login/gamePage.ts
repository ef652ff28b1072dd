import { TxtLogin } from './texts.ts';

const heading = (text: string, size: number): HTMLHeadingElement => {
  const element = document.createElement('h1');
  element.textContent = text;
  element.style.cssText = `color:#fff;text-align:center;font:${size}px sans-serif;margin:12px`;
  return element;
};

declare global {
  interface Window {
    /** Defined by the page itself, in src/pages/waiting.js. */
    sayWhy(reason: string, note: string): void;
  }
}

/** The web page around the game. */
export const gamePage = {
  isCovering: () => document.getElementById('parentBox') !== null,
  /** Uncovers the game, which was hidden below the box that tells the progress. */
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
    // In browsers without such links, as before iOS 17, a script of the build fetches them, but only newly added ones.
    document.head.append(link);
  },
  /** No server is open yet: the page says so and the game ends. */
  showClosed(): void {
    document.body.style.cssText = 'display:grid;place-content:center;height:100vh';
    document.body.replaceChildren(heading(TxtLogin.CLOSED, 32), heading(TxtLogin.CLOSED_NOTE, 20));
  },
  /** Covers the game with the reason why it can't start or go on. The player may load the page anew. */
  fail(reason: string, note: string): void {
    if (!gamePage.isCovering()) document.body.append(Object.assign(document.createElement('div'), { id: 'parentBox' }));
    window.sayWhy(reason, note);
  },
};
