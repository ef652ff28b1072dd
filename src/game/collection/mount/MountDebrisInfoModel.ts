/*
 * Ties a pile of fragments to its table row and to the player's mounts. The base class works out
 * what stands in the way of composing; this one tells it whether the mount is owned and picks the
 * tip.
 */
import { getInstance } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import type { Row } from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { FragmentStack } from '../../common/fragments.ts';

/**
 * The keys are the values of `obstacle`, which picks the tip.
 */
const TIP = { short: 44, owned: 115 } as const;

/** The fragments of one mount; they have its id. */
export class MountDebrisInfoModel extends FragmentStack<Row<'mountDebrisConfig'>> {
  get mount_debris_id(): number {
    return this.id;
  }
  get mount_debris_num(): number {
    return this.num;
  }
  get config(): Readonly<Row<'mountDebrisConfig'>> | null {
    return Table.get('mountDebrisConfig', this.id);
  }
  override get isOwned(): boolean {
    return getInstance('MountService').getById(this.id) !== undefined;
  }

  /**
   * Without `isTip` it merely answers, as the red dots need it.
   */
  isCanCompound(isTip = false): boolean {
    const { obstacle } = this;
    if (obstacle && isTip) TipsControl.showById(TIP[obstacle]);
    return !obstacle;
  }
}
