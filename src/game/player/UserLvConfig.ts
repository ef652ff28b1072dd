/*
 * Finds the row of a level and the highest level there is, asking `Table` at each call; with no
 * rows the highest is 0.
 */
import { register } from '../../core/registry.ts';
import { Table } from '../../core/Table.ts';
import type { Row } from '../../schema/types.ts';

export type LevelRow = Readonly<Row<'expConfig'>>;

/** The levels that a player can have. */
export class UserLvConfig {
  getByLv(level: number): LevelRow | null {
    return Table.find('expConfig', 'lv', level);
  }
  getMaxLv(): number {
    return Math.max(0, ...Table.getAll('expConfig').map(({ lv }) => lv));
  }
}
register('UserLvConfig', UserLvConfig);
