import { Table } from '../../../core/Table.ts';
import { fragmentsNeeded } from '../../../schema/columns.ts';
import type { Row } from '../../../schema/types.ts';

export type ShardRow = Readonly<Row<'heroDebrisConfig'>>;

/** The shards of one hero that the player holds. */
export class HeroDebrisInfo {
  /** The hero whom they make. */
  readonly hero_debris_id: number;
  hero_debris_num: number;
  /** Kept, because red dots ask every stack for its row. */
  #row: ShardRow | null = null;

  constructor(id: number, num: number) {
    this.hero_debris_id = id;
    this.hero_debris_num = num;
  }

  getConfig(): ShardRow | null {
    this.#row ??= Table.get('heroDebrisConfig', this.hero_debris_id);
    return this.#row;
  }
  /** Whether these shards serve a requirement; race 0 is any. */
  serves(race: number, quality: number): boolean {
    const row = this.hero_debris_num > 0 ? this.getConfig() : null;
    return row?.quality === quality && (!race || row.race === race);
  }
  /** There are enough shards for the hero. */
  getIsCompose(): boolean {
    const needed = fragmentsNeeded(this.getConfig()?.compound ?? '');
    return needed > 0 && this.hero_debris_num >= needed;
  }
}
