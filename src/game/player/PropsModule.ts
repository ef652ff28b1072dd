import { Table } from '../../core/Table.ts';
import type { Row } from '../../schema/types.ts';

export type PropsRow = Readonly<Row<'propsConfig'>>;

/** How many the player holds of one prop. */
export class PropsModule {
  readonly prop_id: number;
  prop_num: number;
  readonly quality: number;
  /** What the bag does with it: the categories stand in `propCategory`. */
  readonly type: number | undefined;
  /** What using the prop takes: a key, or a number of pieces. For a treasure map, the materials that make one. */
  readonly cost: string | undefined;
  readonly award: string | undefined;

  constructor(id: number, count: number) {
    this.prop_id = id;
    this.prop_num = count;
    const row = this.getConfig();
    this.quality = row?.quality ?? 0;
    this.type = row?.type;
    this.cost = row?.cost;
    this.award = row?.award;
  }

  change(by: number): void {
    this.prop_num = Math.max(0, this.prop_num + by);
  }
  getConfig(): PropsRow | null {
    return Table.get('propsConfig', this.prop_id);
  }
  getQuality(): number {
    return this.getConfig()?.quality ?? 0;
  }
  /** Whether the player holds enough pieces to make the whole thing. */
  isComRed(): boolean {
    const needed = this.cost?.split(':')[2];
    return needed !== undefined && this.prop_num >= Number.parseInt(needed, 10);
  }
}
