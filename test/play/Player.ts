import { mkdir } from 'node:fs/promises';
import type { Page } from 'playwright-core';
import type { Node } from '../../src/engine/Node.ts';

const PICTURES = '.cache/play';
const PATIENCE = 20_000;

interface Spot {
  x: number;
  y: number;
}

interface Search {
  pattern: string;
  isPattern: boolean;
  until: 'still' | 'gone';
}

/** What the page offers to whoever plays in it. */
declare global {
  interface Window {
    stage: Node;
    /** The game is drawn. */
    isWatched: boolean;
    /** Frames since the page was opened. */
    frame: number;
    lastLook: { frame: number; spot: Spot | undefined };
    /** Nothing is loading any more. */
    isSettled: () => boolean;
  }
}

/** Plays the game as a person would: looks for texts, taps where they stand. */
export class Player {
  readonly page: Page;
  /** Names the window, in the files of its pictures. */
  readonly name: string;
  readonly complaints: string[] = [];

  constructor(page: Page, name: string) {
    this.page = page;
    this.name = name;
    page.on('pageerror', (error) => this.complaints.push(error.stack ?? error.message));
    page.on('console', (message) => {
      if (message.type() === 'error') this.complaints.push(`${message.text()} (${message.location().url})`);
    });
  }

  /** Waits until a text, or a node with this field of its view, can be seen and stands still: windows grow in. */
  async sees(what: string | RegExp): Promise<Spot> {
    return (await this.#wait(what, 'still')) as Spot;
  }
  async seesNoMore(what: string | RegExp): Promise<void> {
    await this.#wait(what, 'gone');
  }
  async #wait(what: string | RegExp, until: Search['until']): Promise<unknown> {
    const isPattern = typeof what !== 'string';
    const search: Search = { pattern: isPattern ? what.source : what, isPattern, until };
    const options = { timeout: PATIENCE, polling: 50 };
    const found = await this.page.waitForFunction(findOnStage, search, options).catch(() => undefined);
    if (found) return found.jsonValue();
    await this.picture('lost');
    throw new Error(`${this.name}: "${what}" is not ${until}; see ${PICTURES}/${this.name}-lost.png`);
  }

  async tap(what: string | RegExp): Promise<void> {
    const { x, y } = await this.sees(what);
    await this.tapAt(x, y);
  }
  async tapAt(x: number, y: number): Promise<void> {
    await this.page.mouse.click(x, y, { delay: 40 });
  }

  async picture(name: string): Promise<void> {
    await mkdir(PICTURES, { recursive: true });
    await this.page.waitForFunction(() => window.isSettled?.(), undefined, { timeout: PATIENCE }).catch(() => {});
    await this.page.waitForTimeout(300);
    await this.page.evaluate(() => {
      window.isWatched = true;
      return new Promise((drawn) => requestAnimationFrame(() => requestAnimationFrame(drawn)));
    });
    await this.page.screenshot({ path: `${PICTURES}/${this.name}-${name}.png` });
    await this.page.evaluate(() => {
      window.isWatched = false;
    });
  }
}

/** Runs in the page. The middle of the topmost thing that shows the text or has the name, in pixels of the page. */
function findOnStage({ pattern, isPattern, until }: Search): Spot | boolean {
  type Shown = Node & { text?: unknown; markup?: unknown; label?: unknown };
  const stage = window.stage;
  if (!stage) return false;
  const plain = (text: string) => text.replace(/\s/g, '');
  const says = (text: unknown) =>
    typeof text === 'string' && (isPattern ? new RegExp(pattern).test(text) : plain(text).includes(plain(pattern)));
  const spotOf = (node: Node): Spot => {
    const middle = node.localToGlobal({ x: node.width / 2, y: node.height / 2 });
    return { x: (middle.x * stage.scaleX) / devicePixelRatio, y: (middle.y * stage.scaleY) / devicePixelRatio };
  };
  /** While a window grows in, it takes no taps. */
  const takesTaps = (node: Node | undefined): boolean =>
    !node || ((node.mouseEnabled || !('scenePath' in node)) && takesTaps(node.parent));
  const isShown = (node: Node | undefined): node is Node =>
    node === stage || Boolean(node?.visible && isShown(node.parent));
  const search = (node: Shown): Node | undefined => {
    if (!node.visible || node.alpha === 0) return undefined;
    for (const child of [...node.children].reverse()) {
      const found = search(child);
      if (found) return found;
    }
    const field = (node as unknown as Record<string, Node | undefined>)[pattern];
    if (/^[a-z]\w+$/i.test(pattern) && isShown(field)) return field;
    return says(node.text) || says(node.markup) || node.name === pattern ? node : undefined;
  };
  const found = search(stage as Shown);
  if (until === 'gone') return !found;
  const spot = found && takesTaps(found.parent) ? spotOf(found) : undefined;
  const { lastLook: last, frame } = window;
  if (frame === last?.frame) return false;
  window.lastLook = { frame, spot };
  return spot && last?.spot && Math.hypot(spot.x - last.spot.x, spot.y - last.spot.y) < 1 ? spot : false;
}
