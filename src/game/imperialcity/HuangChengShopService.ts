import { register } from '../../core/registry.ts';
import { Table } from '../../core/Table.ts';
import { CountedShop } from '../shop/hub/CountedShop.ts';
import { type Commodity, shopGroup } from '../shop/hub/shops.ts';

/** The feature of all contests between servers. The imperial city and its shop open with it. */
export const CROSS_SERVER = 54;
/** The shop's id in the contests' group of the shop hub. */
export const IMPERIAL_SHOP = 8;

/** The shop that takes the currency of the imperial city. */
export class HuangChengShopService extends CountedShop {
  constructor() {
    super(shopGroup.contests, IMPERIAL_SHOP);
  }
  goods(): readonly Commodity[] {
    return Table.getAll('storeHczbConfig').map(({ limitationNum: num, ...row }) => ({ ...row, num }));
  }
}
register('HuangChengShopService', HuangChengShopService);
