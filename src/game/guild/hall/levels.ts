import { Table } from '../../../core/Table.ts';

export interface GuildLevel {
  /** How many members the guild may have. */
  maxpeople: number;
  /** The experience at which the level begins, and how much it takes to the next. */
  leftexp: number;
  maxexp: number;
}

/** The top level has no end, so it is shown as long as the one below it. */
export function guildLevel(lv: number): GuildLevel {
  const rows = Table.getAll('associationLvConfig');
  const place = rows.findLastIndex((row) => row.lv === lv);
  const row = rows[place];
  if (!row) return { maxpeople: 0, leftexp: 0, maxexp: 0 };
  const [from, to] = place + 1 < rows.length ? [row, rows[place + 1]!] : [rows[place - 1] ?? row, row];
  return { maxpeople: row.propleNum, leftexp: row.exp, maxexp: to.exp - from.exp };
}
