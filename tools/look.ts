/**
 * Draws scenes into PNG files.
 *
 *     npm run look -- Pack/Pack                     one scene
 *     npm run look -- Pack/Pack+Pack/PackPropTip    one over the other
 *     npm run look -- Task/Task:x_dayBox,x_mainBox  shows what is hidden at first, and hides what shows
 *     npm run look -- Pack/ Shop/ShopPanel          all of a folder, and one more, beside each other
 *     npm run look -- bag/                          all of an area
 *     npm run look                                  all there are
 *
 * --height 1560  the height of the screen;  --out file.png, else a file in .cache/look/ that is this run's own
 */
import { mkdir } from 'node:fs/promises';
import type { AddressInfo } from 'node:net';
import { dirname } from 'node:path';
import { parseArgs } from 'node:util';
import { chromium, type Page } from 'playwright-core';
import { samplesOf } from './look/samples.ts';
import { startServer } from './look/server.ts';
import { type Layer, layOut } from './look/sheets.ts';
import { generateScenes, readLayouts } from './scenes.ts';

const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: {
    height: { type: 'string', default: '1280' },
    out: { type: 'string', default: `.cache/look/${process.pid}.png` },
  },
});

await generateScenes();
const layouts = await readLayouts();
const scenes = new Map(layouts.map(({ name, scene }) => [name, scene]));

function wanted(): string[] {
  if (!positionals.length) return [...scenes.keys()];
  const inFolder = (folder: string) =>
    layouts.filter(({ name, file }) => name.startsWith(folder) || file.startsWith(folder)).map(({ name }) => name);
  return positionals.flatMap((name) => (name.endsWith('/') ? inFolder(name) : [name]));
}

/** "Pack/Pack+Task/Task:x_dayBox" are two layers, the second with a node that changes. */
function shot(text: string) {
  const layers: Layer[] = text.split('+').map((layer) => {
    const [name = '', fields] = layer.split(':');
    const scene = scenes.get(name);
    if (!scene) throw new Error(`There is no scene "${name}"`);
    const { shown, ground, window, subTabs } = scene;
    return { name, toggled: fields?.split(',') ?? [], shown, ground, window, subTabs };
  });
  const { width, height } = scenes.get(layers[0]!.name)!;
  return { layers, width, height: height < 1280 ? height : Number(values.height) };
}

async function openPage(address: string): Promise<Page> {
  const page = await browser.newPage();
  page.on('console', (message) => {
    if (/warn|error/.test(message.type()) && !/GPU stall/.test(message.text())) console.log(message.text());
  });
  page.on('pageerror', (error) => console.log(error.stack));
  await page.goto(address);
  await page.waitForFunction(() => document.title === 'ready', undefined, { timeout: 60_000 });
  const specs = Object.fromEntries(layouts.map(({ name, spec }) => [name, spec]));
  await page.evaluate((data) => window.takeScenes(data), { specs, samples: samplesOf(layouts) });
  return page;
}

const [server, browser] = await Promise.all([
  startServer(),
  chromium.launch({ executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium' }),
]);
try {
  const page = await openPage(`http://127.0.0.1:${(server.address() as AddressInfo).port}/index.html`);
  const sheets = layOut(wanted().map(shot));
  await mkdir(dirname(values.out), { recursive: true });
  for (const [i, { width, height, shots }] of sheets.entries()) {
    const file = sheets.length > 1 ? values.out.replace(/(\.\w+)?$/, `-${i + 1}$1`) : values.out;
    await page.setViewportSize({ width, height });
    await page.evaluate((shots) => window.look(shots), shots);
    await page.screenshot({ path: file });
    console.log(`${file}: ${shots.map((it) => it.layers[0]!.name).join(', ')}`);
  }
} finally {
  await browser.close();
  server.close();
}
