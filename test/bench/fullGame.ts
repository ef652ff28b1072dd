/** Red dots and windows of the built game, for a player who has much of everything. */
import type { CDPSession, Page } from 'playwright-core';
import { startStandin } from '../../standin/main.ts';
import { launchBrowser } from '../../tools/browser.ts';
import { buildGame, PROBE } from '../browser/build.ts';
import { declared } from '../support/registered.ts';
import { START } from '../support/start.ts';
import { NO_DRAWING, signIn, tapEnter } from './entering.ts';
import { fullPlayer } from './fullPlayer.ts';
import { type Line, middle } from './line.ts';
import type {} from './page/probe.ts';

const BAG = 'PackUi';
/** All views but those of the login, and the two that are there all the time. */
const views = declared.filter(
  ({ kind, area, name }) => kind === 'view' && area !== 'frame' && !['MainCityUi', 'NavStuffBar'].includes(name),
);
const SLOWEST = 5;
/** How many of the slowest windows are measured again: at a single opening, the garbage collector may have run. */
const SUSPECTS = 20;
const ROUNDS = 9;
/** How many passes over the red dots, or frames, are timed together. */
const STRETCH = 100;

/** The page's frames come by themselves until the probe is there. From then on, they come when it calls `nextFrame`. */
const FRAMES_BY_HAND = `
  let [time, waiting] = [0, []];
  window.requestAnimationFrame = (draw) => waiting.push(draw);
  window.nextFrame = () => {
    time += 1000 / 60;
    for (const draw of waiting.splice(0)) draw(time);
  };
  const ticking = setInterval(() => (window.deeds ? clearInterval(ticking) : nextFrame()), 16);
`;

type Deeds = Window['deeds'];

class Session {
  readonly #tools: CDPSession;

  constructor(tools: CDPSession) {
    this.#tools = tools;
  }

  async do<Name extends keyof Deeds>(deed: Name, ...given: Parameters<Deeds[Name]>): Promise<void> {
    // The deed runs in a task of its own, so that it doesn't count as work of the browser's tools.
    const expression = `new Promise((go) => setTimeout(go)).then(() => deeds.${deed}(...${JSON.stringify(given)}))`;
    const { exceptionDetails } = await this.#tools.send('Runtime.evaluate', { expression, awaitPromise: true });
    if (exceptionDetails) throw new Error(exceptionDetails.exception?.description);
  }
  /** Ms for which the page's thread has worked: waiting for the server, or for a busy machine, doesn't count. */
  async time<Name extends keyof Deeds>(deed: Name, ...given: Parameters<Deeds[Name]>): Promise<number> {
    const before = await this.#worked();
    await this.do(deed, ...given);
    return (await this.#worked()) - before;
  }
  async timeToOpen(name: string): Promise<number> {
    await this.do('choose', name);
    const ms = await this.time('open');
    await this.do('loadPictures');
    await this.do('backToCity');
    return ms;
  }

  async #worked(): Promise<number> {
    const { metrics } = await this.#tools.send('Performance.getMetrics');
    const seconds = (name: string) => metrics.find((it) => it.name === name)!.value;
    return 1000 * (seconds('TaskDuration') - seconds('DevToolsCommandDuration'));
  }
}

async function enter(page: Page, address: string): Promise<Session> {
  page.on('pageerror', (error) => console.error(`page: ${error.stack}`));
  page.on('console', (message) => message.type() === 'error' && console.error(`page: ${message.text()}`));
  await page.addInitScript(NO_DRAWING + FRAMES_BY_HAND);
  await signIn(page, address);
  await page.evaluate(tapEnter);
  await page.waitForFunction(() => window.city() && window.isSettled?.(), null, { timeout: 120_000, polling: 100 });
  await page.evaluate(`import('${PROBE}').then(() => {})`);
  const tools = await page.context().newCDPSession(page);
  await tools.send('Performance.enable', { timeDomain: 'threadTicks' });
  const session = new Session(tools);
  await session.do('begin', declared);
  // Power and red dots are worked out some seconds after a login.
  await session.do('frames', 300);
  await session.do('loadPictures');
  return session;
}

let building: Promise<string> | undefined;

async function inFullGame(measure: (session: Session) => Promise<Line[]>): Promise<Line[]> {
  building ??= buildGame('test/bench/page/probe.ts');
  const standin = await startStandin({ client: await building, player: await fullPlayer(), time: START });
  const browser = await launchBrowser();
  try {
    const page = await browser.newPage({ viewport: { width: 720, height: 1280 } });
    return await measure(await enter(page, standin.address));
  } finally {
    await browser.close();
    await standin.stop();
  }
}

/** One pass over every red dot, against the city's script for a frame. */
export const dots = (): Promise<Line[]> =>
  inFullGame(async (session) => {
    const [passes, frames]: [number[], number[]] = [[], []];
    for (let round = 0; round < ROUNDS; round++) {
      passes.push((await session.time('dots', STRETCH)) / STRETCH);
      frames.push((await session.time('frames', STRETCH)) / STRETCH);
    }
    const [ours, other] = [middle(passes), middle(frames)];
    return [{ name: 'dots (ms a pass, a frame)', ours, other, ratio: ours / other }];
  });

/** Compares a window with the bag, by opening them in turn again and again. */
async function againstBag(session: Session, name: string): Promise<Line> {
  const [window, bag]: [number[], number[]] = [[], []];
  for (let round = 0; round < ROUNDS; round++) {
    window.push(await session.timeToOpen(name));
    bag.push(await session.timeToOpen(BAG));
  }
  const [ours, other] = [middle(window), middle(bag)];
  return { name: `windows, ${name}`, ours, other, ratio: ours / other };
}

/** The windows and pop-ups whose second opening takes the most script, against the bag's. */
export const windows = (): Promise<Line[]> =>
  inFullGame(async (session) => {
    const secondOpenings: { name: string; ms: number }[] = [];
    for (const { name } of views) {
      await session.timeToOpen(name);
      secondOpenings.push({ name, ms: await session.timeToOpen(name) });
    }
    const lines: Line[] = [];
    for (const { name } of secondOpenings.sort((a, b) => b.ms - a.ms).slice(0, SUSPECTS)) {
      lines.push(await againstBag(session, name));
    }
    return lines.sort((a, b) => b.ratio - a.ratio).slice(0, SLOWEST);
  });
