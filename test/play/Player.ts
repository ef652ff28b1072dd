import { mkdir } from 'node:fs/promises';
import type { Page } from 'playwright-core';
import type { Node } from '../../src/engine/Node.ts';

const PICTURES = '.cache/play';
const PATIENCE = 20_000;

interface Spot {
  x: number;
  y: number;
}

/** What the page offers to whoever plays in it. */
declare global {
  interface Window {
    stage: Node;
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

  /** Waits until a text, or a node with this field of its view, can be seen. */
  async sees(what: string | RegExp): Promise<Spot> {
    const pattern = typeof what === 'string' ? what : what.source;
    const options = { timeout: PATIENCE, polling: 100 };
    const spot = await this.page
      .waitForFunction(findOnStage, { pattern, isPattern: typeof what !== 'string' }, options)
      .catch(() => undefined);
    if (!spot) {
      await this.picture('lost');
      throw new Error(`${this.name}: nothing says "${pattern}"; see ${PICTURES}/${this.name}-lost.png`);
    }
    return (await spot.jsonValue()) as Spot;
  }

  async tap(what: string | RegExp): Promise<void> {
    const { x, y } = await this.sees(what);
    await this.page.mouse.click(x, y, { delay: 40 });
  }
  async tapAt(x: number, y: number): Promise<void> {
    await this.page.mouse.click(x, y, { delay: 40 });
  }

  async picture(name: string): Promise<void> {
    await mkdir(PICTURES, { recursive: true });
    await this.page.waitForFunction(() => window.isSettled?.(), undefined, { timeout: PATIENCE }).catch(() => {});
    await this.page.waitForTimeout(300);
    await this.page.screenshot({ path: `${PICTURES}/${this.name}-${name}.png` });
  }
}

/** Runs in the page. The middle of the topmost thing that shows the text or has the name, in pixels of the page. */
function findOnStage({ pattern, isPattern }: { pattern: string; isPattern: boolean }): Spot | undefined {
  type Shown = Node & { text?: unknown; markup?: unknown; label?: unknown };
  const stage = window.stage;
  if (!stage) return undefined;
  const plain = (text: string) => text.replace(/\s/g, '');
  const says = (text: unknown) =>
    typeof text === 'string' && (isPattern ? new RegExp(pattern).test(text) : plain(text).includes(plain(pattern)));
  const spotOf = (node: Node): Spot => {
    const middle = node.localToGlobal({ x: node.width / 2, y: node.height / 2 });
    return { x: (middle.x * stage.scaleX) / devicePixelRatio, y: (middle.y * stage.scaleY) / devicePixelRatio };
  };
  const search = (node: Shown): Spot | undefined => {
    if (!node.visible || node.alpha === 0) return undefined;
    for (const child of [...node.children].reverse()) {
      const found = search(child);
      if (found) return found;
    }
    const field = (node as unknown as Record<string, Node | undefined>)[pattern];
    if (/^[a-z]\w+$/i.test(pattern) && field?.visible && field.stage) return spotOf(field);
    return says(node.text) || says(node.markup) || node.name === pattern ? spotOf(node) : undefined;
  };
  return search(stage as Shown);
}
