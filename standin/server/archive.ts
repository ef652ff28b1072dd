/** The design tables as the client downloads them. */
import { readdir } from 'node:fs/promises';
import { zipSync } from 'fflate';
import type { Archive } from '../../src/schema/types.ts';
import { type Draft, writeTables } from '../../tools/schema/server.ts';
import type { PictureHint } from '../art/index.ts';

/** Rows by the name of their table. A row without an id is numbered by its place. */
export type Rows = Draft<Archive>;

/** Several files may add to one table; they are joined in the order of their names. */
export function joinTables(files: Record<string, Rows>): Rows {
  const tables: Record<string, { id: number }[]> = {};
  for (const [file, rows] of Object.entries(files))
    for (const [name, added] of Object.entries(rows)) {
      tables[name] ??= [];
      const table = tables[name];
      const taken = new Set(table.map(({ id }) => id));
      for (const row of added) {
        const id = row.id ?? table.length + 1;
        if (taken.has(id)) throw new Error(`standin/tables/${file}: ${name} has the id ${id} twice`);
        taken.add(id);
        table.push({ ...row, id });
      }
    }
  return tables as Rows;
}

/** A file of tables may say what its pictures show, where their paths don't. */
interface TableFile {
  rows: Rows;
  pictures?: Readonly<Record<string, PictureHint>>;
}

async function readTables(): Promise<Record<string, TableFile>> {
  const files = (await readdir(new URL('../tables', import.meta.url))).filter((file) => file.endsWith('.ts')).sort();
  const modules = await Promise.all(files.map((file) => import(`../tables/${file.slice(0, -3)}.ts`)));
  return Object.fromEntries(modules.map((module, index) => [files[index]!, module]));
}
const rowsOf = (files: Record<string, TableFile>): Rows =>
  joinTables(Object.fromEntries(Object.entries(files).map(([file, { rows }]) => [file, rows])));

export async function makeArchive(): Promise<Uint8Array> {
  return zipSync({ protoConfig: writeTables(rowsOf(await readTables())) });
}

/** What the tables know of the pictures that they name: the quality of each thing, and what the files add. */
export async function tablePictures(): Promise<Record<string, PictureHint>> {
  const files = await readTables();
  const things = Object.values(rowsOf(files)).flat() as { icon?: unknown; quality?: unknown }[];
  const hints: Record<string, PictureHint> = {};
  for (const { icon, quality } of things) {
    if (typeof icon === 'string' && typeof quality === 'number') hints[icon] = { quality };
  }
  for (const { pictures = {} } of Object.values(files))
    for (const [path, hint] of Object.entries(pictures)) hints[path] = { ...hints[path], ...hint };
  return hints;
}
