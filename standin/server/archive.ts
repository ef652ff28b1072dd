/** The design tables as the client downloads them. */
import { readdir } from 'node:fs/promises';
import { zipSync } from 'fflate';
import type { Archive } from '../../src/schema/types.ts';
import { type Draft, writeTables } from '../../tools/schema/server.ts';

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

async function readTables(): Promise<Record<string, Rows>> {
  const files = (await readdir(new URL('../tables', import.meta.url))).filter((file) => file.endsWith('.ts')).sort();
  const modules = await Promise.all(files.map((file) => import(`../tables/${file.slice(0, -3)}.ts`)));
  return Object.fromEntries(modules.map(({ rows }, index) => [files[index]!, rows]));
}

export async function makeArchive(): Promise<Uint8Array> {
  return zipSync({ protoConfig: writeTables(joinTables(await readTables())) });
}
