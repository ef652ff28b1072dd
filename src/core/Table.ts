import { loader } from '../engine/Loader.ts';
import { warnOnce } from '../engine/report.ts';
import type { Row, TableName } from '../schema/types.ts';
import { deploy } from './deploy.ts';
import { MsgCMDCore } from './events.ts';
import { Message } from './Message.ts';
import { loadSchema } from './ProtoUtil.ts';
import { getGameObj } from './registry.ts';
import { TableRows } from './TableRows.ts';
import { fixRows } from './tableFixes.ts';

declare module './Message.ts' {
  interface EventData {
    /** A step of the start-up, in words for the player. */
    LOAD_NUM: string;
  }
}

/** Rows belong to everybody, so nobody changes them. */
type Found<Name extends TableName> = Readonly<Row<Name>>;
/** A number may be given as a text. */
type Values<Name extends TableName> = { readonly [Column in keyof Row<Name>]?: string | number };
type Tables = { readonly [Name in TableName]?: readonly Partial<Row<Name>>[] };

const bindDict = new Map<string, TableRows>();
let edition = 0;

const rowsOf = (name: TableName): TableRows | undefined => (deploy.isDebugTable ? undefined : bindDict.get(name));

function missing(name: TableName, asked: string): null {
  if (!deploy.isDebugTable) warnOnce(`table.get 数据不存在[${name}]${asked}`);
  return null;
}

/** The rules of the game that are data, in named tables: `Table.get('heroConfig', heroId)?.name`. */
export const Table = {
  /** Another number whenever other tables have come. */
  get edition(): number {
    return deploy.isDebugTable ? 0 : edition;
  },

  /**
   * Takes the downloaded archive. `broken`: it has to be downloaded again. `noDecoders`: the script that reads it has
   * not arrived.
   */
  async OnLoadZipOver(zip: ArrayBuffer): Promise<'ready' | 'broken' | 'noDecoders'> {
    Message.send(MsgCMDCore.LOAD_NUM, '即将全力解压配置,此时会卡顿1~3秒... ... [4/8]');
    let failure: 'broken' | 'noDecoders' = 'noDecoders';
    try {
      const [{ readArchive }] = await Promise.all([import('./archive.ts'), loadSchema()]);
      failure = 'broken';
      Table.setConfig(await readArchive(new Uint8Array(zip)));
      return 'ready';
    } catch (error) {
      console.warn('No design tables:', error);
      return failure;
    } finally {
      loader.release(deploy.zippName);
    }
  },

  /** Puts these tables in place of all earlier ones. Tests give the few columns that they need. */
  setConfig(tables: Tables): void {
    edition++;
    bindDict.clear();
    for (const [name, rows] of Object.entries(tables)) bindDict.set(name, new TableRows(rows, fixRows(name, rows)));
    const tips = getGameObj('TipsControl');
    if (tips) tips.arr = Table.getAll('tipsConfig');
  },

  has(name: TableName): boolean {
    return bindDict.has(name);
  },

  getAll<Name extends TableName>(name: Name): readonly Found<Name>[] {
    return (rowsOf(name)?.rows ?? []) as readonly Found<Name>[];
  },

  /** An id of 0 stands for no row: it gives null without a warning. */
  get<Name extends TableName>(name: Name, id: number | string): Found<Name> | null {
    if (Number(id) === 0) return null;
    return (rowsOf(name)?.byId(id) as Found<Name> | undefined) ?? missing(name, `[${id}]`);
  },

  find<Name extends TableName, Column extends keyof Row<Name> & string>(
    name: Name,
    column: Column,
    value: Row<Name>[Column] & (string | number),
  ): Found<Name> | null {
    const table = rowsOf(name);
    const row = table?.isMap && column === 'id' ? table.byId(value) : table?.where(column, value)[0];
    return (row as Found<Name> | undefined) ?? missing(name, `[${column}]${value}`);
  },

  /** The first row with all of these values. */
  findByObj<Name extends TableName>(name: Name, values: Values<Name>): Found<Name> | null {
    const row = rowsOf(name)?.matching(values)[0] as Found<Name> | undefined;
    return row ?? missing(name, JSON.stringify(values));
  },

  /** Like `findArrByObj`, but warns if no row has these values. */
  findsByObj<Name extends TableName>(name: Name, values: Values<Name>): readonly Found<Name>[] {
    const rows = Table.findArrByObj(name, values);
    if (!rows.length) missing(name, JSON.stringify(values));
    return rows;
  },

  /** Every row with all of these values. */
  findArrByObj<Name extends TableName>(name: Name, values: Values<Name>): readonly Found<Name>[] {
    return (rowsOf(name)?.matching(values) ?? []) as readonly Found<Name>[];
  },

  /** Every row with one of these values. */
  findArr<Name extends TableName, Column extends keyof Row<Name> & string>(
    name: Name,
    column: Column,
    values: readonly (Row<Name>[Column] & (string | number))[],
  ): Found<Name>[] {
    const table = rowsOf(name);
    if (table?.isMap && column === 'id')
      return values.map((id) => table.byId(id)).filter((row) => row !== undefined) as Found<Name>[];
    const wanted = new Set<unknown>(values);
    return Table.getAll(name).filter((row) => wanted.has(row[column]));
  },
};
