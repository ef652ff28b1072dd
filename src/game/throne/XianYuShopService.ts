import { register } from '../../core/registry.ts';
import { Table } from '../../core/Table.ts';
import { CountedShop } from '../shop/hub/CountedShop.ts';
import { type Commodity, shopGroup } from '../shop/hub/shops.ts';

/** The shop's id in the contests' group of the shop hub. */
export const REALM_SHOP = 7;

/** The shop that takes the currency of the team cup. */
export class XianYuShopService extends CountedShop {
  constructor() {
    super(shopGroup.contests, REALM_SHOP);
  }
  goods(): readonly Commodity[] {
    return Table.getAll('storeXianyuConfig').map(({ limitationNum: num, ...row }) => ({ ...row, num }));
  }
}
register('XianYuShopService', XianYuShopService);
