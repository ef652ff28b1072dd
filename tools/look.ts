/**
 * Draws scenes into a PNG file: `npm run look -- Pack/Pack`, several over each other with "+", several beside each
 * other with a blank, all of a folder with "Pack/", all there are with nothing. "Task/Task:x_dayBox,x_mainBox" shows
 * what is hidden at first and hides what shows.
 * --height 1560  the height of full views;  --out file.png
 */
import { mkdir } from 'node:fs/promises';
import { createServer, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { dirname } from 'node:path';
import { parseArgs } from 'node:util';
import { type Browser, chromium } from 'playwright-core';
import { build } from 'vite';
import { compile } from '../layouts/kit/compile.ts';
import { drawPicture, type Kind } from '../standin/art/index.ts';
import { resourceReply } from '../standin/server/resources.ts';
import type { Reply } from '../standin/server/web.ts';
import type { LookData, LookScene } from './look/page.ts';
import { samplesOf } from './look/samples.ts';
import { generateScenes, readLayouts } from './scenes.ts';

const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: { height: { type: 'string' }, out: { type: 'string', default: '.cache/look.png' } },
});
const SHEET = 1800;
const GAP = 16;

await generateScenes();
const layouts = await readLayouts();
const specs = Object.fromEntries(layouts.map(({ name, scene }) => [name, compile(scene)]));
const sceneOf = new Map(layouts.map(({ name, scene }) => [name, scene]));

function wanted(): string[] {
  const all = Object.keys(specs);
  if (!positionals.length) return all;
  return positionals.flatMap((name) => (name.endsWith('/') ? all.filter((it) => it.startsWith(name)) : [name]));
}

/** Places the scenes in rows; a single one keeps its size. */
function arrange(groups: readonly string[]): { scenes: LookScene[]; width: number; height: number } {
  const scale = groups.length > 1 ? 0.5 : 1;
  const scenes: LookScene[] = [];
  let [x, y, rowHeight, width] = [0, 0, 0, 0];
  for (const group of groups) {
    const layers = group.split('+').map((layer) => {
      const [name = '', fields] = layer.split(':');
      const scene = sceneOf.get(name);
      if (!scene) throw new Error(`There is no scene "${name}"`);
      const { width, shown, window = [], subTabs = [] } = scene;
      const height = scene.height < 1280 ? scene.height : Number(values.height ?? scene.height);
      return { name, scale, toggled: fields?.split(',') ?? [], width, height, shown, window, subTabs };
    });
    const box = layers[0]!;
    if (x && x + box.width * scale > SHEET) [x, y, rowHeight] = [0, y + rowHeight + GAP, 0];
    scenes.push(...layers.map((layer) => ({ ...layer, x, y })));
    rowHeight = Math.max(rowHeight, box.height * scale);
    width = Math.max(width, x + box.width * scale);
    x += box.width * scale + GAP;
  }
  return { scenes, width: Math.ceil(width), height: Math.ceil(y + rowHeight) };
}

/** The page that draws, as files by path. */
async function buildPage(): Promise<Map<string, string | Uint8Array>> {
  const options = { configFile: false, root: 'tools/look', logLevel: 'warn' } as const;
  const built = await build({ ...options, build: { write: false, minify: false, target: 'es2022' } });
  if (!('output' in built)) throw new Error('The page was not built');
  return new Map(built.output.map((file) => [`/${file.fileName}`, 'code' in file ? file.code : file.source]));
}

/** Serves the page, and the game's pictures drawn on request. */
async function startServer(): Promise<Server> {
  const files = await buildPage();
  const server = createServer(async (request, response) => {
    const path = decodeURIComponent(request.url ?? '');
    const page = files.get(path);
    const reply = page
      ? { type: path.endsWith('.js') ? 'text/javascript' : 'text/html', body: page }
      : await picture(path);
    response.writeHead(
      reply ? 200 : 404,
      reply && { 'content-type': reply.type, ...('headers' in reply && reply.headers) },
    );
    response.end(reply?.body);
  });
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  return server;
}

/** "look/openPanelTab/任务.png" is of the named kind and has the word. */
async function picture(path: string): Promise<Reply | undefined> {
  const [, kind, word] = /^\/res\/look\/(\w+)\/(.*)\.png$/.exec(path) ?? [];
  if (!kind) return resourceReply(path.replace('/res/', ''));
  const { type, body, scale } = await drawPicture(path, { kind: kind as Kind, word: word! });
  return { type, body, headers: { 'content-dpr': String(scale) } };
}

async function draw(browser: Browser, server: Server): Promise<void> {
  const { scenes, width, height } = arrange(wanted());
  const page = await browser.newPage({ viewport: { width, height } });
  page.on(
    'console',
    (message) => /warn|error/.test(message.type()) && !/GPU stall/.test(message.text()) && console.log(message.text()),
  );
  page.on('pageerror', (error) => console.log(error.stack));
  await page.goto(`http://127.0.0.1:${(server.address() as AddressInfo).port}/index.html`);
  await page.waitForFunction(() => document.title === 'ready', undefined, { timeout: 60_000 });
  const data: LookData = { specs, samples: samplesOf(layouts), scenes };
  await page.evaluate((data) => window.look(data), data);
  await mkdir(dirname(values.out), { recursive: true });
  await page.screenshot({ path: values.out });
  console.log(`${values.out}: ${scenes.length} scenes, ${width} x ${height}`);
}

const [server, browser] = await Promise.all([
  startServer(),
  chromium.launch({ executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium' }),
]);
try {
  await draw(browser, server);
} finally {
  await browser.close();
  server.close();
}
