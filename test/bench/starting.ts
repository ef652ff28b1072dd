import { writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import type { Browser, Page } from 'playwright-core';
import { build } from 'vite';
import type { Node } from '../../src/engine/Node.ts';
import { startStandin } from '../../standin/main.ts';
import { launchBrowser } from '../../tools/browser.ts';
import { REACTION } from './entering.ts';
import type { Line } from './line.ts';

const client = join(fileURLToPath(new URL('../../', import.meta.url)), '.cache/bench/client');
const ROUNDS = 5;
/** A phone on the road: bytes each second, and ms there and back. */
const NETWORK = { offline: false, downloadThroughput: 1_250_000, uploadThroughput: 250_000, latency: 60 };

/** The first screen as plain HTML: no page that looks the same can be there sooner. */
const plainPage = `<!doctype html><head></head><body>
  <img src="/res/HtmlRes/logoImg_BTMEROL.jpg"><img src="/res/HtmlRes/logoImg2.png">
  <img src="/res/PublicImage/btn_public_yellow.png"><img src="/res/HtmlRes/logoImg3.png">
  <button onclick="channelShell.bridge.call()" style="position:fixed;inset:0">`;

interface Start {
  ms: number;
  kB: number;
}
declare global {
  interface Window {
    start?: Start;
    stage?: Node;
  }
}

/** Runs in the page: taps where the button stands until the shell is asked to sign the player in. */
function tapUntilAnswered(reaction: number): void {
  const { channelShell: shell } = window as unknown as { channelShell: { bridge: { call(): void } } };
  shell.bridge.call = () => {
    const files = [...performance.getEntriesByType('navigation'), ...performance.getEntriesByType('resource')];
    const bytes = files.reduce((sum, it) => sum + (it as PerformanceResourceTiming).transferSize, 0);
    window.start ??= { ms: performance.now() - reaction, kB: bytes / 1000 };
  };
  let seen: number | undefined;
  function tap(): void {
    const page = window.stage?.children[0] as Record<'btn' | 'bgImg', { isLoaded: boolean }> | undefined;
    const shows = page ? page.btn?.isLoaded && page.bgImg.isLoaded : [...document.images].every((it) => it.complete);
    const target = document.querySelector<HTMLElement>('canvas, button');
    if (shows && target) seen ??= performance.now();
    if (target && seen && performance.now() - seen > reaction) {
      const at = { clientX: innerWidth / 2, clientY: innerHeight * 0.82, pointerId: 1, isPrimary: true };
      for (const type of ['pointerdown', 'pointerup']) target.dispatchEvent(new PointerEvent(type, at));
      target.click();
    }
    if (!window.start) requestAnimationFrame(tap);
  }
  tap();
}

async function open(page: Page, address: string): Promise<Start> {
  await page.goto(address, { waitUntil: 'commit' });
  await page.waitForFunction(() => 'channelShell' in window);
  await page.evaluate(tapUntilAnswered, REACTION);
  const start = await page.waitForFunction(() => window.start, undefined, { timeout: 60_000 });
  return (await start.jsonValue()) as Start;
}

/** A page with nothing in its cache. */
export async function openPhone(browser: Browser): Promise<Page> {
  const context = await browser.newContext({ viewport: { width: 360, height: 640 }, deviceScaleFactor: 2 });
  const page = await context.newPage();
  // Functions that are sent to the page call `__name`, which the bundler has put in and the page doesn't have.
  await page.addInitScript('globalThis.__name = (it) => it');
  await (await context.newCDPSession(page)).send('Network.emulateNetworkConditions', NETWORK);
  return page;
}

/** Builds the game as it is shipped, and returns its folder. */
export async function buildClient(): Promise<string> {
  await build({ logLevel: 'error', build: { outDir: client, emptyOutDir: true } });
  return client;
}

/** A phone's first visit, with an empty cache, and its next one. */
async function visit(browser: Browser, address: string): Promise<{ cold: Start; warm: Start }> {
  const page = await openPhone(browser);
  const visits = { cold: await open(page, address), warm: await open(page, address) };
  await page.context().close();
  return visits;
}

const middle = (starts: readonly Start[], part: keyof Start): number =>
  starts.map((it) => it[part]).sort((a, b) => a - b)[starts.length >> 1]!;

/** From opening the page to the first screen that answers a tap, against plain HTML with the same pictures. */
export async function starting(): Promise<Line[]> {
  await writeFile(join(await buildClient(), 'plain.html'), plainPage);
  const [standin, browser] = await Promise.all([startStandin({ client }), launchBrowser()]);
  const address = `http://${standin.address}`;
  const [ours, other]: Awaited<ReturnType<typeof visit>>[][] = [[], []];
  try {
    for (let round = 0; round < ROUNDS; round++) {
      ours!.push(await visit(browser, `${address}/`));
      other!.push(await visit(browser, `${address}/plain.html`));
    }
  } finally {
    await browser.close();
    await standin.stop();
  }
  const line = (name: string, visit: 'cold' | 'warm', part: keyof Start): Line => {
    const [one, another] = [ours!, other!].map((visits) =>
      middle(
        visits.map((it) => it[visit]),
        part,
      ),
    );
    return { name, ours: one!, other: another!, ratio: one! / another! };
  };
  return [
    line('start, first visit (ms)', 'cold', 'ms'),
    line('start, first visit (kB)', 'cold', 'kB'),
    line('start, next visit (ms)', 'warm', 'ms'),
    line('start, next visit (kB)', 'warm', 'kB'),
  ];
}
