/*
 * Adds to a general stack of fragments what is particular to talismans: the table row, the check
 * for ownership and the messages about composing.
 */
import { getInstance } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Row } from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { FragmentStack } from '../../common/fragments.ts';

/** The fragments of one talisman; they have its id. */
export class TalismanDebrisInfoModel extends FragmentStack<Row<'talismanDebrisConfig'>> {
  get talisman_id(): number {
    return this.id;
  }
  get talisman_num(): number {
    return this.num;
  }
  get config(): Readonly<Row<'talismanDebrisConfig'>> | null {
    return Table.get('talismanDebrisConfig', this.id);
  }
  override get isOwned(): boolean {
    return getInstance('TalismanService').getById(this.id) !== undefined;
  }

  /**
   * With `isTip` the player also learns the reason: the obstacle 'owned' has its own text, and any
   * other one is reported as too few fragments.
   */
  isCanCompound(isTip = false): boolean {
    const { obstacle } = this;
    if (obstacle && isTip) TipsControl.show(obstacle === 'owned' ? T.YIYONGYOUFABAO : T.SUIPIANBUZU);
    return !obstacle;
  }
}
