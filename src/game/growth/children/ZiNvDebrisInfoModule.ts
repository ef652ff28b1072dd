/*
 * Ties a stack of fragments to its row in the design table and to the child of the same id.
 */
import { getInstance } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import type { Row } from '../../../schema/types.ts';
import { FragmentStack } from '../../common/fragments.ts';

/** The fragments of one child; they have its id. */
export class ZiNvDebrisInfoModule extends FragmentStack<Row<'childrenDebrisConfig'>> {
  get debris_id(): number {
    return this.id;
  }
  get debris_num(): number {
    return this.num;
  }
  get config(): Readonly<Row<'childrenDebrisConfig'>> | null {
    return Table.get('childrenDebrisConfig', this.id);
  }
  /**
   * 1 also stands in when the id has no row, so sorting by quality still works.
   */
  get quality(): number {
    return this.config?.quality ?? 1;
  }
  /**
   * Asked anew each time, so a child gained later counts at once.
   */
  override get isOwned(): boolean {
    return getInstance('ZiNvService').getZiNvById(this.id) !== undefined;
  }

  isCanCompound(): boolean {
    return this.makes > 0;
  }
}
