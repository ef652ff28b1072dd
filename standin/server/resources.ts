/** The game's resource files. One that isn't there is made from its path alone. */
import { readFile, stat } from 'node:fs/promises';
import { join } from 'node:path';
import type { PictureHint } from '../art/index.ts';
import { fileReply, root } from './files.ts';
import { json, type Reply } from './web.ts';

/** What the layouts say about the pictures that they show; the build writes it. */
const HINTS = join(root, 'generated/scenes/pictures.json');

let hints: { written: number; of: Record<string, PictureHint> } = { written: 0, of: {} };

/** What the design tables say about pictures. */
let tableHints: Promise<Record<string, PictureHint>> | undefined;

async function readHints(): Promise<void> {
  try {
    const { mtimeMs: written } = await stat(HINTS);
    if (written !== hints.written) hints = { written, of: JSON.parse(await readFile(HINTS, 'utf8')) };
  } catch {
    // The build is just writing the file; until it has, the old hints hold.
  }
}
async function hintFor(path: string): Promise<PictureHint> {
  await readHints();
  tableHints ??= import('./archive.ts').then(({ tablePictures }) => tablePictures());
  return { ...(await tableHints)[path], ...hints.of[path] };
}

async function picture(path: string): Promise<Reply> {
  const { drawPicture } = await import('../art/index.ts');
  const { sheetPicture } = await import('../art/skeleton/index.ts');
  const { type, body, scale } = (await sheetPicture(path)) ?? (await drawPicture(path, await hintFor(path)));
  return { type, body, headers: { 'content-dpr': String(scale) } };
}

async function skeleton(path: string): Promise<Reply> {
  const { skeletonFile } = await import('../art/skeleton/index.ts');
  return json(skeletonFile(path));
}

async function frames(path: string): Promise<Reply> {
  const { frameFile } = await import('../art/skeleton/index.ts');
  return json(frameFile(path));
}

async function sound(path: string): Promise<Reply> {
  const { makeSound } = await import('../art/index.ts');
  return makeSound(path);
}

/** The design tables, with and without the steps of the guide. */
const archives = new Map<boolean, Promise<Uint8Array>>();

async function tables(_path: string, hasGuide: boolean): Promise<Reply> {
  const archive = archives.get(hasGuide) ?? import('./archive.ts').then(({ makeArchive }) => makeArchive(hasGuide));
  archives.set(hasGuide, archive);
  return { type: 'application/zip', body: await archive };
}

/** What makes a missing file, by the end of its path. */
const makers: [RegExp, (path: string, hasGuide: boolean) => Promise<Reply>][] = [
  [/\.(png|jpg)$/i, picture],
  [/^[^.]+\.sk$/, skeleton],
  [/^[^.]+\.json$/, frames],
  [/\.mp3$/i, sound],
  [/^Config\/Config\.zipp$/, tables],
];

export async function resourceReply(path: string, hasGuide = true): Promise<Reply | undefined> {
  const maker = makers.find(([paths]) => paths.test(path));
  return (await fileReply('resources', path)) ?? maker?.[1](path, hasGuide);
}
