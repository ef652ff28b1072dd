import { setTimeout as sleep } from 'node:timers/promises';
import type { Browser, Page } from 'playwright-core';
import { type Standin, startStandin } from '../../standin/main.ts';
import type { SetUp } from '../../standin/server/setUp.ts';
import type { Difference } from '../support/books.ts';
import { START } from '../support/start.ts';
import { PROBE } from './build.ts';
import { type Host, openHost } from './host.ts';

declare global {
  interface Window {
    /** Pictures and sounds aren't loaded. */
    isBlind: boolean;
    /** The game is drawn, for a picture. Otherwise drawing is switched off. */
    isWatched: boolean;
    /** No frames come, so that the game is drawn only once for a picture. */
    isStopped: boolean;
    /** How many times faster than usual the game's frames follow each other. */
    pace: number;
    /** Nothing is loading any more. */
    isSettled?: () => boolean;
  }
}

/**
 * Without a graphics card, drawing leaves no time for the game itself. So it gets fewer frames, and draws them only for
 * pictures. Each frame counts the same time, so that on a busy machine the game slows down and no request runs out of
 * time. `__name` is what the runner of TypeScript wraps functions in.
 */
const PAGE = `
  window.__name = (it) => it;
  window.pace = 1;
  const FRAME = 40;
  let [time, waiting] = [0, []];
  window.requestAnimationFrame = (draw) => waiting.push(draw);
  (function frame() {
    setTimeout(frame, FRAME / window.pace);
    if (window.isStopped) return;
    time += FRAME;
    for (const draw of waiting.splice(0)) draw(time);
  })();
  const { prototype } = WebGL2RenderingContext;
  for (const name of ['clear', 'drawArrays', 'drawElements', 'drawElementsInstanced']) {
    const draw = prototype[name];
    prototype[name] = function (...given) { if (window.isWatched) draw.apply(this, given); };
  }
`;

/** An error that isn't one: the tour itself has switched the network off. */
const OFFLINE = /ERR_INTERNET_DISCONNECTED/;

/** Ms by which the stand-in's answers are late, as if it were far away. */
const LAG = 100;

/** Warnings that only tell of a slow machine without a graphics card, and of the files that a blind visit doesn't have. */
const OF_THE_MACHINE = /WebGL|GL Driver|ping大于|status 410/;

export interface BrowserWindow {
  width: number;
  height: number;
  deviceScaleFactor?: number;
}
export const DESIGN_WINDOW: BrowserWindow = { width: 720, height: 1280 };

export interface VisitOptions {
  browser: Browser;
  /** The folder of the built game. */
  client: string;
  player: SetUp;
  /** What the stand-in's clock shows at first, in ms. */
  time?: number | undefined;
  window?: BrowserWindow;
  /** Loads no pictures and sounds, which take half of a visit's time. */
  isBlind?: boolean;
  /** The page lies on a host of its own, as docs/nginx.conf describes it. */
  isHosted?: boolean | undefined;
  /** Hears of every error in the page. */
  onError(text: string): void;
  onWarning(text: string): void;
}

/** The built game in a page, with a stand-in and a player of its own. */
export class Visit {
  readonly page: Page;
  readonly standin: Standin;
  readonly #host: Host | undefined;

  static async open(options: VisitOptions): Promise<Visit> {
    const { browser, client, player, time = START, window = DESIGN_WINDOW, onError, onWarning } = options;
    const { deviceScaleFactor = 1, ...viewport } = window;
    const standin = await startStandin({ client, tests: true, player, time, lag: LAG });
    const host = options.isHosted ? await openHost(standin.address) : undefined;
    const page = await browser.newPage({ viewport, deviceScaleFactor });
    page.on('pageerror', (error) => onError(error.stack ?? error.message));
    page.on('console', (message) => {
      const [type, text] = [message.type(), message.text()];
      if (type === 'error' && !OFFLINE.test(text)) onError(`${text} (${message.location().url})`);
      if (type === 'warning' && !OF_THE_MACHINE.test(text)) onWarning(text);
    });
    // The probe follows the first screen, also when the page loads anew.
    await page.addInitScript(
      `${PAGE}; window.isBlind = ${options.isBlind}; addEventListener('load', () => import('${PROBE}'));`,
    );
    // On a machine that others use, the game may take long to load.
    await page.goto(`http://${(host ?? standin).address}/`, { timeout: 120_000 });
    return new Visit(page, standin, host);
  }

  private constructor(page: Page, standin: Standin, host: Host | undefined) {
    this.page = page;
    this.standin = standin;
    this.#host = host;
  }

  /** Takes a picture once all has loaded, as JPEG. */
  async picture(patience = 20_000): Promise<Buffer> {
    const { page } = this;
    await page.waitForFunction(() => window.isSettled?.(), null, { timeout: patience, polling: 50 }).catch(() => {});
    await page.evaluate(async () => {
      window.isWatched = true;
      await new Promise(requestAnimationFrame);
      window.isStopped = true;
    });
    const picture = await page.screenshot({ type: 'jpeg', quality: 85 });
    await page.evaluate(() => void Object.assign(window, { isWatched: false, isStopped: false }));
    return picture;
  }

  /** Where what the client holds differs from what the stand-in holds. */
  async differences(): Promise<Difference[]> {
    let found: Difference[] = [];
    // A reply may still be on its way, for seconds on a busy machine.
    for (let tries = 0; tries < 120; tries++) {
      found = await this.page.evaluate((books) => window.probe.differences(books), this.standin.books());
      if (!found.length) break;
      await sleep(250);
    }
    return found;
  }

  async close(): Promise<void> {
    // Closing a page while it loads anew may never end.
    await Promise.race([this.page.close(), sleep(5000, undefined, { ref: false })]);
    this.#host?.stop();
    await this.standin.stop();
  }
}
