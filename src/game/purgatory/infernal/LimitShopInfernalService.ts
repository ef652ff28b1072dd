/*
 * Reshapes the rows of `infernalStoreConfig` into the fields that the shared `LimitShop` works
 * with, and takes in the player's highest level from `Runs` after each counted fight.
 */
import { register } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { type LimitedCommodity, LimitShop } from '../../shop/hub/LimitShop.ts';

export const INFERNAL_SHOP = 4;

/** The infernal trial's shop. Its goods unlock with the highest level that the player has passed. */
export class LimitShopInfernalService extends LimitShop {
  protected readonly words = { prefix: T.LIMITSHOPTIP4, unit: T.GUAN };

  constructor() {
    super(INFERNAL_SHOP);
  }
  protected rows(): readonly LimitedCommodity[] {
    return Table.getAll('infernalStoreConfig').map(({ needLevelNum, limitationNum, ...row }) => ({
      ...row,
      conditionNum: needLevelNum,
      num: limitationNum,
    }));
  }
  /**
   * Keeps the maximum, so a lower level that comes later takes nothing back: 17 followed by 12
   * leaves 17.
   */
  override setSpeedNum(level: number): void {
    this.progress = Math.max(this.progress, level);
  }
}
register('LimitShopInfernalService', LimitShopInfernalService);
