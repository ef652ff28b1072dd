import { register } from '../../core/registry.ts';
import { Table } from '../../core/Table.ts';
import { CountedShop } from '../shop/hub/CountedShop.ts';
import { type Commodity, shopGroup } from '../shop/hub/shops.ts';

/** The contests between servers: the imperial city and its shop open with them. */
export const CROSS_SERVER = 54;
/** In the group of the contests. */
export const IMPERIAL_SHOP = 8;

/** The shop that takes what the imperial city brings. */
export class HuangChengShopService extends CountedShop {
  constructor() {
    super(shopGroup.contests, IMPERIAL_SHOP);
  }
  goods(): readonly Commodity[] {
    return Table.getAll('storeHczbConfig').map(({ limitationNum: num, ...row }) => ({ ...row, num }));
  }
}
register('HuangChengShopService', HuangChengShopService);
