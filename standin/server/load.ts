/** Finds every file below `areas/`; nobody keeps a list of them. */
import { readdir } from 'node:fs/promises';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { root } from './files.ts';
import { joinTables, type Pictures, type Rows, setTables } from './tables.ts';

const AREAS = join(root, 'standin/areas');

interface AreaFile {
  rows?: Rows;
  /** Rows that are made from the `rows` of other areas, such as the pool of a draw. */
  derivedRows?: () => Rows;
  pictures?: Pictures;
}

interface Loaded {
  pictures: Pictures[];
  /** Rows that are given twice. The game works without them; a test of its own allows none. */
  problems: string[];
}

async function load(): Promise<Loaded> {
  const found = await readdir(AREAS, { recursive: true });
  const files = found.filter((file) => file.endsWith('.ts') && !file.endsWith('.test.ts')).sort();
  const loaded: Loaded = { pictures: [], problems: [] };
  const rowsByFile: Record<string, Rows> = {};
  const derived: [file: string, make: () => Rows][] = [];
  // One after the other, so that the pushes of a login always come in the same order.
  for (const file of files) {
    const { rows, derivedRows, pictures }: AreaFile = await import(
      /* @vite-ignore */ pathToFileURL(join(AREAS, file)).href
    );
    if (rows) rowsByFile[file] = rows;
    if (derivedRows) derived.push([file, derivedRows]);
    if (pictures) loaded.pictures.push(pictures);
  }
  setTables(joinTables(rowsByFile, () => {}));
  for (const [file, make] of derived) rowsByFile[`${file} (derived)`] = make();
  setTables(joinTables(rowsByFile, (problem) => loaded.problems.push(problem)));
  for (const problem of loaded.problems) process.stderr.write(`standin/areas: ${problem}\n`);
  return loaded;
}

let loading: Promise<Loaded> | undefined;

export function loadAreas(): Promise<Loaded> {
  loading ??= load();
  return loading;
}
