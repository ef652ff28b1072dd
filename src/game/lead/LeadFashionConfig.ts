/*
 * Reads the fashion table and picks the pictures for one sex out of a row. A caller first looks up
 * a row by id, which may give null, and passes it to `looksOf` once it is known to exist.
 */
import { register } from '../../core/registry.ts';
import { Table } from '../../core/Table.ts';
import type { Row } from '../../schema/types.ts';

export type FashionRow = Readonly<Row<'leadingActorFashionConfig'>>;

/** The fashion that every player has. */
export const FIRST_FASHION = 1;
const FEMALE = 0;

/** The pictures of a fashion for one sex. */
export function looksOf(row: FashionRow, sexId: number): Record<'head' | 'card' | 'action' | 'largeAction', string> {
  // Just 0 counts as female: 1, 2 or any other number gets the man's pictures.
  return sexId === FEMALE
    ? { head: row.girlCircleIcon, card: row.showGirl, action: row.girlAction, largeAction: row.girlImageAction }
    : { head: row.manCircleIcon, card: row.showMan, action: row.manAction, largeAction: row.manImageAction };
}

export class LeadFashionConfig {
  getArr(): readonly FashionRow[] {
    return Table.getAll('leadingActorFashionConfig');
  }
  getMsgById(id: number): FashionRow | null {
    return Table.get('leadingActorFashionConfig', id);
  }
}
register('LeadFashionConfig', LeadFashionConfig);
