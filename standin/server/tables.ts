/** The design tables, joined from the rows that the areas' files export. */
import type { Archive, Row, TableName } from '../../src/schema/types.ts';
import { type Draft, readRecord, writeTables } from '../../tools/schema/server.ts';
import type { PictureHint } from '../art/index.ts';

/** Rows by the name of their table. A row without an id gets the lowest that is free. */
export type Rows = Draft<Archive>;
/** What pictures show, by path, if the path alone doesn't say it. */
export type Pictures = Readonly<Record<string, PictureHint>>;

interface AnyRow {
  id?: number;
  name?: string;
}
type Complain = (problem: string) => void;

/** Settings are found by their names, all other rows by their ids. */
function keyOf(table: string, { id, name }: AnyRow): string | undefined {
  if (table === 'gameConfig') return `${table} "${name}"`;
  return id === undefined ? undefined : `${table} ${id}`;
}

function numbered(rows: AnyRow[]): AnyRow[] {
  const taken = new Set(rows.map(({ id }) => id));
  let last = 0;
  const nextFree = (): number => {
    do last++;
    while (taken.has(last));
    return last;
  };
  return rows.map((row) => ({ ...row, id: row.id ?? nextFree() }));
}

/** Several files may add to one table. Of a row that is given twice, the first holds. */
export function joinTables(files: Record<string, Rows>, complain: Complain): Rows {
  const tables = new Map<string, AnyRow[]>();
  const givenIn = new Map<string, string>();
  for (const [file, added] of Object.entries(files))
    for (const [name, rows] of Object.entries<AnyRow[]>(added)) {
      const isNew = (row: AnyRow): boolean => {
        const key = keyOf(name, row);
        const first = key && givenIn.get(key);
        if (first) complain(`${key} stands in ${first} and in ${file}; what areas share belongs in common/`);
        else if (key) givenIn.set(key, file);
        return !first;
      };
      tables.set(name, [...(tables.get(name) ?? []), ...rows.filter(isNew)]);
    }
  return Object.fromEntries([...tables].map(([name, rows]) => [name, numbered(rows)]));
}

let joined: Rows | undefined;
let complete: Partial<Archive> = {};

export function setTables(tables: Rows): void {
  joined = tables;
  complete = {};
}

/** The tables that a client downloads. */
export const servedTables = (hasGuide: boolean): Rows => ({
  ...allTables(),
  ...(!hasGuide && { triggerEventConfig: [] }),
});

export function allTables(): Rows {
  if (!joined) throw new Error('The tables are joined when all areas have loaded: read them inside a function');
  return joined;
}

/** The rows of all areas as the client gets them: a column that was left out holds 0 or "". */
export function rowsOf<Name extends TableName>(name: Name): readonly Row<Name>[] {
  complete[name] ??= readRecord<Archive>('allConfig', writeTables({ [name]: allTables()[name] ?? [] }))[name];
  return complete[name] ?? [];
}

export const rowOf = <Name extends TableName>(name: Name, id: number): Row<Name> | undefined =>
  rowsOf(name).find((row) => row.id === id);

/** The value of a row of `gameConfig`. */
export function setting(name: string): string {
  const row = rowsOf('gameConfig').find((one) => one.name === name);
  if (!row) throw new Error(`No area has the setting "${name}"`);
  return row.value;
}
