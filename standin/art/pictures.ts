/** Pictures on request: each drawn once, in a thread, and kept on disk. */
import { createHash } from 'node:crypto';
import { mkdir, readFile, rename, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { cacheFolder } from './cacheFolder.ts';
import { drawingFor, type PictureHint } from './choose.ts';
import { type Drawing, svgOf } from './kinds.ts';
import { rasterise } from './raster.ts';
import { inThread } from './workers.ts';

export interface Picture {
  type: string;
  body: Buffer;
  /** Pixels for each design unit. */
  scale: number;
}

/** Small pictures are sharp on every screen; large soft grounds would only cost time and memory. */
function scaleOf({ width, height }: Pick<Drawing, 'width' | 'height'>): number {
  const area = width * height;
  if (area > 500_000) return 1;
  const isEven = width % 2 === 0 && height % 2 === 0;
  return area > 100_000 && isEven ? 1.5 : 2;
}

async function keep(file: string, body: Buffer): Promise<void> {
  try {
    await mkdir(cacheFolder(), { recursive: true });
    const part = `${file}.${process.pid}`;
    await writeFile(part, body);
    await rename(part, file);
  } catch {
    // A folder that can't be written only means that the picture is drawn again next time.
  }
}

async function fromDiskOrDrawn(key: string, drawing: Drawing, scale: number): Promise<Buffer> {
  const file = join(cacheFolder(), `${key}.png`);
  const kept = await readFile(file).catch(() => undefined);
  if (kept) return kept;
  try {
    const body = await inThread({ picture: drawing, scale });
    void keep(file, body);
    return body;
  } catch (error) {
    console.warn(`The picture "${drawing.name}" is drawn as a plain thing:`, error);
    return rasterise(svgOf({ ...drawing, kind: 'thing' }), scale);
  }
}

const underWay = new Map<string, Promise<Buffer>>();

export async function drawPicture(path: string, hint?: PictureHint): Promise<Picture> {
  const drawing = drawingFor(path, hint);
  const scale = scaleOf(drawing);
  const key = createHash('sha256').update(JSON.stringify(drawing)).digest('hex').slice(0, 24);
  let body = underWay.get(key);
  if (!body) {
    body = fromDiskOrDrawn(key, drawing, scale).finally(() => underWay.delete(key));
    underWay.set(key, body);
  }
  return { type: 'image/png', body: await body, scale };
}
