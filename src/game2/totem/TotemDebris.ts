import { getInstance2 } from '../../core/registry.ts';
import { Table } from '../../core/Table.ts';
import { FragmentStack } from '../../game/common/fragments.ts';
import type { Row } from '../../schema/types.ts';

export type TotemDebrisRow = Readonly<Row<'totemDebrisConfig'>>;

export const debrisRow = (id: number): TotemDebrisRow | undefined => Table.findArrByObj('totemDebrisConfig', { id })[0];

/** Fragments of one totem, which has the same id. */
export class TotemDebris extends FragmentStack<TotemDebrisRow> {
  get config(): TotemDebrisRow | null {
    return debrisRow(this.id) ?? null;
  }
  override get isOwned(): boolean {
    return getInstance2('TotemService').getTotemById(this.id) !== undefined;
  }
  /** Whether the fragments are enough to activate their totem. */
  isJiHuo(): boolean {
    return this.makes > 0;
  }
}
