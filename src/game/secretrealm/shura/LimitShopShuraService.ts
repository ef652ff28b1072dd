/*
 * Runs the shared limited shop on the shura store table, with stars as the measure that unlocks
 * goods.
 */
import { register } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { type LimitedCommodity, LimitShop } from '../../shop/hub/LimitShop.ts';

export const SHURA_SHOP = 3;

/** A limited shop, whose goods unlock with the player's stars on the shura battlefield. */
export class LimitShopShuraService extends LimitShop {
  protected readonly words = { prefix: T.LIMITSHOPTIP3, unit: T.XING };

  constructor() {
    super(SHURA_SHOP);
  }
  protected rows(): readonly LimitedCommodity[] {
    // Only two columns are renamed, to the names the shared shop reads: a needStarNum of 30
    // becomes a conditionNum of 30. The others pass through unchanged.
    return Table.getAll('shuraStoreConfig').map(({ needStarNum, limitationNum, ...row }) => ({
      ...row,
      conditionNum: needStarNum,
      num: limitationNum,
    }));
  }
  override setSpeedNum(stars: number): void {
    this.progress = stars;
  }
}
register('LimitShopShuraService', LimitShopShuraService);
