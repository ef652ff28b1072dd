import { mkdir, readdir, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { flatten } from '../layouts/kit/flatten.ts';
import { allParts, type Part } from '../layouts/kit/part.ts';
import type { Scene } from '../layouts/kit/scenes.ts';
import type { NodeSpec, SceneSpec } from '../src/engine/scene.ts';

const SOURCE = 'layouts';
const TARGET = 'generated/scenes';

/** Scenes that the first screens need, before the game's own package is there. */
const START = /^(SelectService|Loading)\//;

interface Layout {
  name: string;
  scene: Scene;
}

/** Only these take taps without being told to: they hold others, or scroll. */
const HOLDERS = new Set(['Box', 'HBox', 'VBox', 'List', 'ScrollPanel', 'ABaseList']);
const QUIET = new Set(['Image', 'Label', 'Sprite', 'RichText']);

export function nodeSpec(it: Part): NodeSpec {
  const { place, w, h, sized } = it;
  const [anchorX, anchorY] = typeof place.anchor === 'object' ? place.anchor : [place.anchor, place.anchor];
  const touch = QUIET.has(it.is) ? (place.touch ?? false) : place.touch;
  const set = {
    ...(sized && { width: w, height: h }),
    ...it.set,
    ...{ anchorX, anchorY, scaleX: place.scale, scaleY: place.scale, rotation: place.rotation, alpha: place.alpha },
    ...{ x: place.x, y: place.y, left: place.left, right: place.right, top: place.top, bottom: place.bottom },
    ...{ centerX: place.centerX, centerY: place.centerY, name: place.name, mouseEnabled: touch },
    ...(place.hidden && { visible: false }),
    ...(touch && HOLDERS.has(it.is) && { mouseThrough: false }),
  };
  return {
    is: it.is,
    ...(it.as && { as: it.as }),
    set: Object.fromEntries(Object.entries(set).filter(([, value]) => value !== undefined)),
    ...(it.scripts.length && { scripts: it.scripts }),
    ...(it.parts.length && { children: it.parts.map(nodeSpec) }),
  };
}

export const sceneSpec = ({ width, height, flat, parts }: Scene): SceneSpec => ({
  width,
  height,
  ...(flat && { name: 'baseList' }),
  nodes: flatten(parts).map(nodeSpec),
});

export async function readLayouts(): Promise<Layout[]> {
  const files = (await readdir(SOURCE, { recursive: true }))
    .map((file) => file.replaceAll('\\', '/'))
    .filter((file) => file.endsWith('.ts') && !file.endsWith('.test.ts') && !/^(kit|shared)\//.test(file))
    .sort();
  const read = async (file: string): Promise<Layout> => {
    const module = (await import(pathToFileURL(join(SOURCE, file)).href)) as { default: Scene };
    return { name: file.replace(/\.ts$/, ''), scene: module.default };
  };
  return Promise.all(files.map(read));
}

const packageOf = (name: string): string => (name.startsWith('Game2/') ? 'game2' : START.test(name) ? 'start' : 'game');

function fieldTypes(layouts: readonly Layout[]): string {
  const scenes = layouts.map(({ name, scene }) => {
    const named = allParts(scene.parts).filter((it) => it.as);
    return `  '${name}': { ${named.map((it) => `${it.as}: Widget<'${it.is}'>`).join('; ')} };`;
  });
  return [
    "import type { Widget } from '../../src/engine/scene.ts';",
    '/** The nodes with a field, scene by scene. */',
    `export interface Scenes {\n${scenes.join('\n')}\n}`,
    '',
  ].join('\n');
}

export async function generateScenes(): Promise<void> {
  const layouts = await readLayouts();
  const packages: Record<string, Record<string, SceneSpec>> = { start: {}, game: {}, game2: {} };
  for (const { name, scene } of layouts) packages[packageOf(name)]![name] = sceneSpec(scene);
  const hints = Object.assign({}, ...layouts.flatMap(({ scene }) => allParts(scene.parts).map((it) => it.hints)));
  await mkdir(TARGET, { recursive: true });
  const write = (file: string, text: string) => writeFile(join(TARGET, file), text);
  await Promise.all([
    ...Object.entries(packages).map(([name, scenes]) => write(`${name}.json`, JSON.stringify(scenes))),
    write('pictures.json', JSON.stringify(hints)),
    write('fields.ts', fieldTypes(layouts)),
  ]);
}
