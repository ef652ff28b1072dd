/*
 * Turns the layouts below `layouts/` into the files the game loads: scene specs split into three
 * packages, hints for drawing the pictures, and the types of each scene's named nodes.
 * `generateScenes` reads and compiles all layouts first and then derives every output from that
 * one list. Problems go through `report`, which prints them and marks the process as failed but
 * lets the work go on, so the files are still written from the layouts that could be read.
 */
import { readdir } from 'node:fs/promises';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { compile } from '../layouts/kit/compile.ts';
import { allParts, fieldsOf, type Part, partsIn } from '../layouts/kit/part.ts';
import { type Scene, sceneNameOf } from '../layouts/kit/scenes.ts';
import type { SceneSpec } from '../src/engine/scene.ts';
import type { PictureHint } from '../standin/art/index.ts';
import { writeGenerated } from './generated.ts';

const SOURCE = 'layouts';
const TARGET = 'generated/scenes';

/** Scenes that the first screens need, before the game's own package is there. */
const START = /^(SelectService|Loading)\//;

export interface Layout {
  name: string;
  /** Below `layouts/`: the area's folder, then the name. */
  file: string;
  /**
   * The layout as written. Samples, fields and picture hints are read from here, while `spec` is
   * what goes into the packages.
   */
  scene: Scene;
  spec: SceneSpec;
}

/**
 * Messages printed so far, so that reading the layouts again in one process doesn't repeat them.
 */
const reported = new Set<string>();
/** A broken layout is left out, so that one slip stops nobody else's work; the process fails in the end. */
export function report(file: string, problem: unknown): void {
  const message = `layouts/${file}: ${problem instanceof Error ? problem.message : problem}`;
  if (!reported.has(message)) console.error(message);
  reported.add(message);
  // Sets the code instead of exiting, which would cut off the remaining layouts and the writing.
  process.exitCode = 1;
}

/**
 * Gives a list of one, or an empty one after a failure in loading or compiling, so that `flat` in
 * `readLayouts` drops broken layouts.
 */
async function readLayout(file: string): Promise<Layout[]> {
  try {
    const { default: scene } = (await import(pathToFileURL(join(SOURCE, file)).href)) as { default: Scene };
    return [{ name: sceneNameOf(file), file, scene, spec: compile(scene) }];
  } catch (error) {
    report(file, error);
    return [];
  }
}

export async function readLayouts(): Promise<Layout[]> {
  // Backslashes are replaced before the filter, since its pattern and the scene names count on
  // forward slashes. Sorting makes the result independent of the order in which the system lists
  // folders.
  const files = (await readdir(SOURCE, { recursive: true }))
    .map((file) => file.replaceAll('\\', '/'))
    .filter((file) => file.endsWith('.ts') && !file.endsWith('.test.ts') && !/^(kit|shared)\//.test(file))
    .sort();
  const layouts = new Map<string, Layout>();
  for (const layout of (await Promise.all(files.map(readLayout))).flat()) {
    // Of two layouts with one scene name, the first in sorted order stays and the second is
    // reported. `Promise.all` keeps that order, however long each import takes.
    const known = layouts.get(layout.name);
    if (known) report(layout.file, `the scene ${layout.name} stands in layouts/${known.file} already`);
    else layouts.set(layout.name, layout);
  }
  return [...layouts.values()];
}

/**
 * The results must be keys of `packages` in `generateScenes`.
 */
const packageOf = (name: string): string => (name.startsWith('Game2/') ? 'game2' : START.test(name) ? 'start' : 'game');

/** The type of an object with these nodes; those of a shared piece stand together one level down. */
function typeOf(fields: readonly (readonly [path: readonly string[], it: Part])[]): string {
  // Groups the paths by their first step and calls itself for the rest. The paths `a` (a Label),
  // `b.c` (an Image) and `b.d` (a Label) give `{ a: Widget<'Label'>; b: { c: Widget<'Image'>; d:
  // Widget<'Label'> } }`.
  const members = [...new Set(fields.map(([path]) => path[0]))].map((member) => {
    const inside = fields.filter(([path]) => path[0] === member).map(([path, it]) => [path.slice(1), it] as const);
    const [path, it] = inside[0]!;
    return `${member}: ${path.length ? typeOf(inside) : `Widget<'${it.is}'>`}`;
  });
  return `{ ${members.join('; ')} }`;
}

function fieldTypes(layouts: readonly Layout[]): string {
  const scenes = layouts.map(({ name, scene }) => {
    const fields = allParts(scene.parts).flatMap((it) => fieldsOf(it).map((field) => [field.split('.'), it] as const));
    return `  '${name}': ${typeOf(fields)};`;
  });
  return [
    "import type { Widget } from '../../src/engine/scene.ts';",
    '/** The nodes with a field, scene by scene. */',
    `export interface Scenes {\n${scenes.join('\n')}\n}`,
    '',
  ].join('\n');
}

/**
 * A hint that lacks a side counts as 0, so one with a full size replaces it.
 */
const area = ({ width = 0, height = 0 }: PictureHint): number => width * height;

/** What the pictures of all scenes show, by path. Where scenes show one in several sizes, it is drawn in the largest. */
function joinHints(layouts: readonly Layout[]): Record<string, PictureHint> {
  const joined: Record<string, PictureHint> = {};
  // The hint without its size: scenes may differ in size, but a difference in anything else is
  // reported.
  const told = ({ width: _, height: __, ...hint }: PictureHint) => JSON.stringify(hint);
  const join = (file: string, it: Part) => {
    for (const [path, hint] of Object.entries(it.hints)) {
      const known = joined[path];
      if (known && told(known) !== told(hint)) {
        report(file, `"${path}" shows ${told(hint)} here, but ${told(known)} in another scene`);
      }
      // A hint of 40 × 40 (1600) gives way to one of 80 × 60 (4800). With equal areas the earlier
      // one stays.
      if (!known || area(hint) > area(known)) joined[path] = hint;
    }
  };
  for (const { file, scene } of layouts) {
    const parts = allParts(scene.parts);
    // Parts that samples put into a scene are not among its own parts, yet their pictures must be
    // drawn too.
    const put = allParts(parts.flatMap((it) => partsIn(it.place.sample) ?? []));
    for (const it of [...parts, ...put]) join(file, it);
  }
  return joined;
}

export async function generateScenes(): Promise<void> {
  const layouts = await readLayouts();
  // All three exist from the start, so each file is written even when no scene belongs to it.
  const packages: Record<string, Record<string, SceneSpec>> = { start: {}, game: {}, game2: {} };
  for (const { name, spec } of layouts) packages[packageOf(name)]![name] = spec;
  const write = (file: string, text: string) => writeGenerated(join(TARGET, file), text);
  await Promise.all([
    ...Object.entries(packages).map(([name, scenes]) => write(`${name}.json`, JSON.stringify(scenes))),
    write('pictures.json', JSON.stringify(joinHints(layouts))),
    write('fields.ts', fieldTypes(layouts)),
  ]);
}
