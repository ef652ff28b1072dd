/** The rows of `totemConfig` as the main screen lists them, and the suits. */
import { isGiven, ParseData, ParseData1 } from '../../core/parse.ts';
import { Table } from '../../core/Table.ts';
import type { Row } from '../../schema/types.ts';
import type { TotemInfo, TotemRow } from './TotemInfo.ts';

/** The tab that shows all types. */
export const ALL = 0;
/** A place without a totem. */
export const BLANK = -1;
/** The height of a row in the main list, in pixels. */
export const ROW_HEIGHT = 334;

export type Slot = TotemRow | typeof BLANK;
export type CollectionRow = readonly Slot[];
export type SuitRow = Readonly<Row<'totemSuitConfig'>>;

export const totemsOf = (type: number): readonly TotemRow[] =>
  type === ALL ? Table.getAll('totemConfig') : Table.findArrByObj('totemConfig', { type });

export const bestFirst = (one: TotemRow, other: TotemRow): number => other.quality - one.quality;

/** Cuts a list into rows of `length` things. A new quality begins a new row. */
export function rowsByQuality<Thing extends { quality: number }>(things: readonly Thing[], length: number): Thing[][] {
  const rows: Thing[][] = [];
  for (const thing of things) {
    const row = rows.at(-1);
    if (row && row.length < length && row[0]?.quality === thing.quality) row.push(thing);
    else rows.push([thing]);
  }
  return rows;
}

/** The suits with their steps, which are neighbours in the table. */
export function suitGroups(): SuitRow[][] {
  const groups: SuitRow[][] = [];
  for (const row of Table.getAll('totemSuitConfig')) {
    const group = groups.at(-1);
    if (group?.[0]?.type === row.type) group.push(row);
    else groups.push([row]);
  }
  return groups;
}

export const isSuitComplete = ({ totemId, classStar }: SuitRow, totemOf: (id: number) => TotemInfo | undefined) =>
  ParseData1(totemId).every((id) => (totemOf(id)?.totemStar ?? -1) >= classStar);

/** A talent, and the level or star that unlocks it. */
export interface TalentPreview {
  /** The unit that is written behind `lv`: level or star. */
  txt: string;
  talent: number;
  lv: number;
  is: boolean;
  /** The most steps by which a counter can multiply the talent; 0: it has no counter. */
  max: number;
}

export const previewOf = (pairs: string, reached: number, txt: string, max = 0): TalentPreview[] | null =>
  isGiven(pairs)
    ? ParseData(pairs).map(([lv = 0, talent = 0]) => ({ txt, talent, lv, is: reached >= lv && reached >= 0, max }))
    : null;
