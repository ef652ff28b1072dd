/** Where drawn pictures are kept: one folder for each state of the drawing code and of the machine's fonts. */
import { createHash } from 'node:crypto';
import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { fontFiles } from './fonts.ts';

const here = dirname(fileURLToPath(import.meta.url));
const root = join(here, '..', '..');

function versionOfDrawings(): string {
  const hash = createHash('sha256').update(fontFiles().join());
  const sources = readdirSync(here, { recursive: true, encoding: 'utf8' }).filter(
    (file) => file.endsWith('.ts') && !file.endsWith('.test.ts'),
  );
  for (const file of sources.sort()) hash.update(readFileSync(join(here, file)));
  return hash.digest('hex').slice(0, 12);
}

let folder: string | undefined;

export function cacheFolder(): string {
  folder ??= join(root, '.cache', 'pictures', versionOfDrawings());
  return folder;
}
