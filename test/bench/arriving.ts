import { randomBytes } from 'node:crypto';
import { writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { Browser, Page } from 'playwright-core';
import { startStandin } from '../../standin/main.ts';
import { launchBrowser } from '../../tools/browser.ts';
import { START } from '../support/start.ts';
import { NO_DRAWING, REACTION, signIn } from './entering.ts';
import { fullPlayer } from './fullPlayer.ts';
import { type Line, middle } from './line.ts';
import { buildClient, openPhone } from './starting.ts';

const ROUNDS = 3;
/** A file as long as all that the game got over its socket, for the plain page to fetch. */
const PUSHES = 'pushes.bin';

interface Arrival {
  ms: number;
  /** The files that were fetched since the tap. */
  files: string[];
  pushBytes: number;
}

interface Entering {
  waitsForPictures: boolean;
  /** Ms from seeing the city to tapping it. */
  reaction: number;
}

/** Runs in the page: taps 进入游戏, and then the forge in each frame until its window opens. */
function enterCity({ waitsForPictures, reaction }: Entering): Promise<Omit<Arrival, 'pushBytes'>> {
  const hasWindow = () => window.stage?.getChildByName('一级弹窗层')?.numChildren;
  performance.setResourceTimingBufferSize(10_000);
  performance.clearResourceTimings();
  const start = performance.now();
  window.tapOn('loginBtn');
  let seen: number | undefined;
  return new Promise((resolve) => {
    (function tap() {
      if (window.city() && (!waitsForPictures || window.isSettled?.())) seen ??= performance.now();
      if (seen && performance.now() - seen > reaction) window.tapOn('x_tjpImg');
      if (!hasWindow()) return void requestAnimationFrame(tap);
      const files = performance.getEntriesByType('resource').map(({ name }) => name);
      resolve({ ms: performance.now() - start - reaction, files: files.filter((it) => /\/(assets|res)\//.test(it)) });
    })();
  });
}

async function onPhone<T>(browser: Browser, use: (page: Page) => Promise<T>): Promise<T> {
  const page = await openPhone(browser);
  try {
    return await use(page);
  } finally {
    await page.context().close();
  }
}

async function arrive(page: Page, address: string, waitsForPictures: boolean): Promise<Arrival> {
  let pushBytes = 0;
  page.on('websocket', (socket) =>
    socket.on('framereceived', ({ payload }) => {
      pushBytes += payload.length;
    }),
  );
  await page.addInitScript(NO_DRAWING);
  await signIn(page, address);
  return { ...(await page.evaluate(enterCity, { waitsForPictures, reaction: REACTION })), pushBytes };
}

/** Ms for a page that knows all the files beforehand, asks for them at once and does nothing with them. */
async function fetchAll(page: Page, address: string, files: readonly string[]): Promise<number> {
  await page.goto(`http://${address}/settings.json`);
  return page.evaluate(async (all) => {
    const start = performance.now();
    await Promise.all(all.map(async (file) => (await fetch(file)).arrayBuffer()));
    return performance.now() - start;
  }, files);
}

/** From 进入游戏 to a city that answers a tap, on a first visit, against a plain page that fetches the same bytes. */
export async function arriving(): Promise<Line[]> {
  const client = await buildClient();
  const { address, stop } = await startStandin({ client, player: await fullPlayer(), time: START });
  const browser = await launchBrowser();
  const compare = async (name: string, waitsForPictures: boolean): Promise<Line> => {
    const [game, plain]: [number[], number[]] = [[], []];
    for (let round = 0; round < ROUNDS; round++) {
      const { ms, files, pushBytes } = await onPhone(browser, (page) => arrive(page, address, waitsForPictures));
      await writeFile(join(client, PUSHES), randomBytes(pushBytes));
      game.push(ms);
      plain.push(await onPhone(browser, (page) => fetchAll(page, address, [...files, `/${PUSHES}`])));
    }
    const [ours, other] = [middle(game), middle(plain)];
    return { name, ours, other, ratio: ours / other };
  };
  try {
    // The stand-in draws each picture when it is first asked for.
    await onPhone(browser, (page) => arrive(page, address, true));
    return [await compare('arrive (ms)', false), await compare('arrive, all pictures (ms)', true)];
  } finally {
    await browser.close();
    await stop();
  }
}
