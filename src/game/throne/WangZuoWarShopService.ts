import { register } from '../../core/registry.ts';
import { Table } from '../../core/Table.ts';
import { CountedShop } from '../shop/hub/CountedShop.ts';
import { type Commodity, shopGroup } from '../shop/hub/shops.ts';

/** The shop's id in the contests' group of the shop hub. */
export const THRONE_SHOP = 6;

/** The shop that takes the currency of the throne war. */
export class WangZuoWarShopService extends CountedShop {
  constructor() {
    super(shopGroup.contests, THRONE_SHOP);
  }
  goods(): readonly Commodity[] {
    return Table.getAll('storeThroneConfig').map(({ limitationNum: num, ...row }) => ({ ...row, num }));
  }
}
register('WangZuoWarShopService', WangZuoWarShopService);
