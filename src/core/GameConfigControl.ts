import { fromTables } from './fromTables.ts';
import { register } from './registry.ts';
import { Table } from './Table.ts';

const setting = fromTables((key: string) => Table.find('gameConfig', 'name', key)?.value ?? '');

/** The global numbers and texts of the game, by key. */
export class GameConfigControl {
  getVal(key: string): string {
    return setting(key);
  }
  getValToNum(key: string): number {
    return Number(this.getVal(key)) || 0;
  }
}
register('GameConfigControl', GameConfigControl);
