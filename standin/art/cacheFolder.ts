/** Where drawn pictures are kept: one folder for each state of the drawing code and of the machine's fonts. */
import { createHash } from 'node:crypto';
import { readdirSync, readFileSync } from 'node:fs';
import { readdir, rm, stat } from 'node:fs/promises';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { fontFiles } from './fonts.ts';

const here = dirname(fileURLToPath(import.meta.url));
const pictures = join(here, '..', '..', '.cache', 'pictures');
const DAY = 24 * 60 * 60 * 1000;

const isDrawingCode = (file: string): boolean => /^(draw[\\/].*|[^\\/]*)\.ts$/.test(file) && !file.endsWith('.test.ts');

function versionOfDrawings(): string {
  const hash = createHash('sha256').update(fontFiles().join());
  const sources = readdirSync(here, { recursive: true, encoding: 'utf8' }).filter(isDrawingCode);
  for (const file of sources.sort()) hash.update(readFileSync(join(here, file)));
  return hash.digest('hex').slice(0, 12);
}

/** Deletes the folders of earlier drawings, but only after a day: another process may still use them. */
async function forgetOldPictures(current: string): Promise<void> {
  for (const version of await readdir(pictures)) {
    const folder = join(pictures, version);
    const { mtimeMs } = await stat(folder);
    if (folder !== current && mtimeMs < Date.now() - DAY) await rm(folder, { recursive: true, force: true });
  }
}

let folder: string | undefined;

export function cacheFolder(): string {
  if (!folder) {
    folder = join(pictures, versionOfDrawings());
    forgetOldPictures(folder).catch(() => {
      // There are no folders yet, or another process has deleted them first.
    });
  }
  return folder;
}
