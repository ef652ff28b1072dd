/**
 * Draws scenes into a PNG file: `npm run look -- Pack/Pack`, several over each other with "+", several beside each
 * other with a blank, all of a folder with "Pack/", all there are with nothing.
 * --height 1560  the height of full views;  --out file.png
 */
import { mkdir, readFile } from 'node:fs/promises';
import { dirname } from 'node:path';
import { parseArgs } from 'node:util';
import { chromium } from 'playwright-core';
import { createServer } from 'vite';
import type { SceneSpec } from '../src/engine/scene.ts';
import { startStandin } from '../standin/main.ts';
import type { LookScene } from './look/page.ts';
import { generateScenes } from './scenes.ts';

const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: { height: { type: 'string' }, out: { type: 'string', default: '.cache/look.png' } },
});
const SHEET = 1800;
const GAP = 16;

await generateScenes();
const scenes: Record<string, SceneSpec> = {};
for (const name of ['start', 'game', 'game2']) {
  Object.assign(scenes, JSON.parse(await readFile(`generated/scenes/${name}.json`, 'utf8')));
}

function wanted(): string[] {
  const all = Object.keys(scenes);
  if (!positionals.length) return all;
  return positionals.flatMap((name) => (name.endsWith('/') ? all.filter((it) => it.startsWith(name)) : [name]));
}

/** Places the scenes in rows; a single one keeps its size. */
function arrange(groups: string[]): { views: LookScene[]; width: number; height: number } {
  const scale = groups.length > 1 ? 0.5 : 1;
  const views: LookScene[] = [];
  let [x, y, rowHeight, width] = [0, 0, 0, 0];
  for (const group of groups) {
    const names = group.split('+');
    const spec = scenes[names[0]!];
    if (!spec) throw new Error(`No scene "${names[0]}"`);
    const full = spec.width >= 720 && spec.height >= 1280;
    const height = full ? Number(values.height ?? spec.height) : spec.height;
    if (x && x + spec.width * scale > SHEET) [x, y, rowHeight] = [0, y + rowHeight + GAP, 0];
    for (const name of names) views.push({ name, x, y, scale, ...(full && { width: spec.width, height }) });
    rowHeight = Math.max(rowHeight, height * scale);
    width = Math.max(width, x + spec.width * scale);
    x += spec.width * scale + GAP;
  }
  return { views, width: Math.ceil(width), height: Math.ceil(y + rowHeight) };
}

const { views, width, height } = arrange(wanted());
const standin = await startStandin();
const server = await createServer({
  configFile: false,
  root: '.',
  logLevel: 'error',
  server: {
    port: 0,
    host: '127.0.0.1',
    proxy: {
      '/tools/look/res': { target: `http://${standin.address}`, rewrite: (path) => path.replace('/tools/look', '') },
    },
  },
});
await server.listen();
const browser = await chromium.launch({ executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium' });
try {
  const page = await browser.newPage({ viewport: { width, height } });
  page.on('console', (message) => message.type() !== 'debug' && console.log(`page: ${message.text()}`));
  page.on('pageerror', (error) => console.log(`page: ${error.stack}`));
  await page.goto(`${server.resolvedUrls!.local[0]}tools/look/index.html`);
  await page.waitForFunction(() => document.title === 'ready', undefined, { timeout: 60_000 });
  await page.evaluate((list) => window.look(list), views);
  await mkdir(dirname(values.out), { recursive: true });
  await page.screenshot({ path: values.out });
  console.log(`${values.out}: ${views.length} scenes, ${width} x ${height}`);
} finally {
  await browser.close();
  await server.close();
  await standin.stop();
}
