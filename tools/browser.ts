/** A page of the project in a browser, with the stand-in behind it. */
import { type Browser, chromium, type Page } from 'playwright-core';
import { createServer, type ViteDevServer } from 'vite';
import { type Options, type Standin, startStandin } from '../standin/main.ts';

export interface OpenPage {
  page: Page;
  standin: Standin;
  /** Where the page's own files are served. */
  address: string;
}

export interface PageOptions {
  /** The page's file in the project. */
  file: string;
  width: number;
  height: number;
  standin?: Options;
  /** Further switches of the browser. */
  args?: string[];
}

/**
 * Newer Chromium draws its own toolbar as web pages, one set for each window, and keeps a spare process: a third of
 * what a visit costs. It only reads the last list of features, so those of Playwright's list that matter are repeated.
 */
const UNWANTED = [
  'InitialWebUI',
  'WebUIReloadButton',
  'WebUIOmniboxPopup',
  'WebUIOmniboxAimPopup',
  'WebUIOmniboxFullPopup',
  'PreloadTopChromeWebUI',
  'SpareRendererForSitePerProcess',
  'PaintHolding',
  'MediaRouter',
  'OptimizationHints',
  'NetworkTimeServiceQuerying',
];

export async function launchBrowser(args: string[] = []): Promise<Browser> {
  return chromium.launch({
    executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium',
    args: [
      `--disable-features=${UNWANTED.join(',')}`,
      '--disable-quic',
      '--disable-background-networking',
      '--mute-audio',
      ...args,
    ],
  });
}

/** Serves the sources as they are; paths that only the stand-in knows go there. */
async function serveSources(standin: string): Promise<ViteDevServer> {
  const forward = { target: `http://${standin}`, changeOrigin: false };
  const server = await createServer({
    configFile: false,
    root: '.',
    logLevel: 'error',
    server: {
      port: 0,
      host: '127.0.0.1',
      proxy: { '/res/': forward, '/settings.json': forward },
      // A file that somebody saves meanwhile doesn't reload the page.
      hmr: false,
      watch: null,
    },
  });
  await server.listen();
  return server;
}

export async function withPage<T>(options: PageOptions, use: (open: OpenPage) => Promise<T>): Promise<T> {
  const standin = await startStandin(options.standin);
  const server = await serveSources(standin.address);
  const browser = await launchBrowser(options.args);
  try {
    const page = await browser.newPage({ viewport: { width: options.width, height: options.height } });
    page.on('pageerror', (error) => console.error(`page: ${error.stack}`));
    const address = server.resolvedUrls!.local[0]!;
    await page.goto(address + options.file);
    return await use({ page, standin, address });
  } finally {
    await browser.close();
    await server.close();
    await standin.stop();
  }
}
